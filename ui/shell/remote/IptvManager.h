// Lets a remote control work the panels: the arrows move a focus between widgets by where they lie, confirm clicks.
//
// The keys go to the navigable panel that was switched on last. The finger, a picture, shows where the focus stands, as long
// as the player does not use real fingers.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/render/Camera.h"
#include "engine/scene/Template.h"
#include "ui/shell/remote/IptvPanel.h"

class ScrollView;

class IptvManager : public Component {
 public:
  static const Class description;
  static inline Singleton<IptvManager> Instance;

  // Set by the layout of a device that has no touch screen. Elsewhere a keyboard can do the same as a remote control.
  bool isSetTopBox = false;

  struct PanelInfo {
    Ref<IptvPanel> CurrentPanel;
    bool IsShowFinger = true;
  };

  // Puts a panel on top that was switched on, but a window on its panel.
  void InitButtons(IptvPanel& panel, bool showFinger);
  void outPanel(IptvPanel& pe);     // takes one away that was switched off
  void raise(const Object& panel);  // puts one on top again, with the parts that stand on it

  void buttonsAdded(const IptvPanel& panel, int place, int count);  // the focus stays on its widget
  void resized(const IptvPanel& panel);  // a list on it may show fewer rows, and not the one with the focus
  void RefreshButtonID();                // chooses the focus anew: for a panel that shows a widget later
  void focus(const IptvPanel& panel, int button);  // scrolls there, if the keys go to this panel
  void setFingerTip();
  void ReSetFingerTip();
  void HideFingerTip();

  Ref<IptvPanel> CurrentPanel() const { return m_current; }
  int curButtonID() const { return m_focus; }  // the focus, by its place in the panel's list; -1 for none
  Ref<Control> focused() const;                // the widget with the focus, or none
  const std::vector<PanelInfo>& PanelList() const { return m_panels; }

  bool CheckUIComponentVisible(Vec3 worldPos) const;  // lies on the screen
  bool isInSight(const Control& widget) const;        // the same, and no list hides it

  Ref<Camera> UICamera;
  Asset<Template> fingerTemplate;  // grows to the size of the widget
  float yOffsetMax = 20;           // units by which widgets of one row may differ in height

  void onCreated() override { Instance = this; }
  void onFrame() override { MainControl(); }
  void onLateFrame() override { placeFinger(); }

 private:
  struct Key;
  static const Key kKeys[];

  std::vector<PanelInfo>::iterator levelOf(const IptvPanel& panel);
  void takeTop();
  void MainControl();
  void press(const Key& key, bool& isDown);
  void release(bool& isDown);
  void comeBack();
  void click();
  void move(Vec2 way);
  int nextWidget(Vec2 way, const Ref<ScrollView>& list) const;
  Vec2 wayTo(Control& widget) const;  // from the focus

  bool showsFinger() const;
  void watch();
  void placeFinger();
  Rect placeOf(Control& widget) const;  // on the current panel

  std::vector<PanelInfo> m_panels;  // the last one is on top
  Ref<IptvPanel> m_current;
  bool m_wasFight = false;  // the last panel on top, which may be gone
  int m_focus = -1;
  Ref<Object> m_finger;
  Ref<Control> m_pressed;    // as long as confirm is held
  bool m_isDown[5] = {};     // which keys were already down in the last frame
  bool m_usesTouch = false;  // and not the keys
};

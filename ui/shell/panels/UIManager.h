// Shows and hides panels by name, and keeps those that are shown on a stack.
//
//   UIManager::instance->ShowPanel("ShopPanel");
//   UIManager::instance->HidePanel("ShopPanel");
//
// A panel is made from the template "UI/" + its name. The manager calls these operations of its class, if it has them:
// "OnClose" when the back key is pressed, "GainFocus" and "LooseFocus" when it comes on top of the stack or leaves it.
#pragma once

#include "core/toolkit/InterfaceHolder.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Signal.h"
#include "ui/shell/panels/PanelStack.h"

class UIAlertItem;

class UIManager : public PanelStack, public InterfaceHolder {
 public:
  static const Class description;
  static inline Singleton<UIManager> instance;

  // A higher priority stands nearer to the viewer; what is shown last is drawn over the others.
  void ShowPanel(const std::string& panelName, int priority = 0);
  void PrefarePanel(const std::string& panelName);  // ready to be shown without a delay
  void HidePanel(const std::string& panelName, bool isDestroy = false);
  void HidePanels();                                      // all that are shown
  void MovePanel(const std::string& panelName, float x);  // out of the way; it runs on

  int GetTopPanelZ() const;  // the priority of the top panel, without a sign
  Ref<Object> GetContainerPanel(const Ref<Object>& obj) const;  // the panel on which it lies
  Vec3 GetScale() const { return scale; }                       // of every panel

  // A panel's name, whether it is shown, and all that are shown now.
  Signal<std::string, bool, Panels> PanelEvent;

  // A line of text that floats up over everything and vanishes.
  void showAlertTip(const std::string& tip);
  // Without a delay of its own a tip follows behind those that are still on their way.
  void ShowAlertTip(const std::string& tip, float delayTime, float time, Vec3 fromPos, Vec3 toPos,
                    Vec3 endPos);
  void HideAlertTips();  // all that are still seen

  Vec3 defaultFromPos{0}, defaultTopPos{0}, defaultEndPos{0};
  float defaultTime = 0;  // seconds; half of it for the way to the top
  bool isAutoScale = false;
  bool loadImagesOnLoad = false;

  void onCreated() override;
  void onFrame() override;

 private:
  void show(const std::string& panelName, bool isEnable, int priority);
  Ref<Object> copyOfPlaced(const std::string& panelName);
  void placeTips();
  float turnOfNextTip() const;

  float m_tipsHeight = 0;                 // above the lower edge of the screen
  std::vector<Ref<UIAlertItem>> showing;  // tips that are still on their way to the top
  Vec3 scale{1};
};

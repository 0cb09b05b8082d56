// A panel that the remote control can work, as nearly all are.
//
//   class UISet : public IptvPanel {
//    public:
//     static const Class description;      // lists the fields that the layout fills and the operations that it calls
//     void OnClose() override;             // the back key and the close button
//   };
//
// The focus visits the widgets of `buttonList`; by itself it goes to the one that lies next. A panel that wants a key for
// itself overrides its hook.
#pragma once

#include "engine/scene/Class.h"
#include "engine/ui/Control.h"

class IptvPanel : public Component {
 public:
  static const Class description;

  std::vector<Ref<Control>> buttonList;
  int defaultButtonIndex = 0;   // gets the focus when the panel comes on top
  Ref<Object> fingerContainer;  // carries what shows the focus; one is made where the layout has none

  virtual void OnClose() {}
  virtual void Cancel() { OnClose(); }
  void GainFocus();  // it was shown again while it was open: the keys come back to it

  // The focus stands on this widget of the list, now and whenever the panel comes on top again. While it cannot be pressed, the
  // first one that can be has the focus.
  void focusOn(const Object& widget);

  // When a key goes down. True: the panel has used it up, so the focus stays and nothing is clicked.
  virtual bool OnPressedLeft() { return false; }
  virtual bool OnPressedRight() { return false; }
  virtual bool OnPressedUp() { return false; }
  virtual bool OnPressedDown() { return false; }
  virtual bool OnPressedConfirm() { return false; }

  // In every later frame in which it is still held.
  virtual void OnHoldLeft() {}
  virtual void OnHoldRight() {}
  virtual void OnHoldUp() {}
  virtual void OnHoldDown() {}
  virtual void OnHoldConfirm() {}

  // The player strikes on it. Whoever goes on so means no button of the panel that comes next.
  virtual bool isFight() const { return false; }

  bool CheckButtonEnable(int index) const;  // it is there, switched on and in sight, and no guide covers it
  void FindAllButtons();                    // puts every button and toggle below the panel into the list
  // The focus visits the same widgets of the copy as of the first cell, after those of the last one.
  void addCopy(const Object& first, const Object& last, const Object& copy);

  // Whoever overrides these calls them, too, or the remote control passes his panel by.
  void onEnabled() override;
  void onDisabled() override;
  void onRectResized() override;
};

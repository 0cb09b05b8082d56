// A button. Its layout names the operation that a click calls: <button clicked="OnClose"/>
//
// Where a press costs something, or cannot be taken back, it has an offer: <button clicked="OnClickBuy" offer="package"/>
// Nobody has asked for what has just come under his finger. So a press counts only when the same offer has stood there for a moment,
// and no series of quick presses has begun before it. Further presses on the same offer need not wait.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"
#include "engine/ui/Pointer.h"

class Button : public Control {
 public:
  static const Class description;

  Signal<> clicked;
  void click();  // does nothing while the button is not interactable

  void setOffer(std::string offer);               // empty when a press costs nothing
  bool isFree = false;                            // it has an offer only because it cannot be taken back
  bool isMeant(const Pointer& press = {}) const;  // the press counts

  // The player has to see first what has come.
  static void panelsChanged();
  static void focusMoved();       // by itself; fingers have none
  static void focusShown();       // which fingers had hidden; what is free need not wait for that
  static void playInterrupted();  // whoever plays on means no button at all

  void onClick(const Pointer&) override { clicked.emit(); }
  void onEnabled() override;

 private:
  std::string m_offer;
  double m_offeredAt = 0;  // real seconds
};

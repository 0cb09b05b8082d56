// A button. Its layout names the operation that a click calls: <button clicked="OnClose"/>
//
// Where a press costs something, or cannot be taken back, it has an offer: <button clicked="OnClickBuy" offer="package"/>
// Nobody has asked for what has just come under his finger. So a press counts only when the same offer has stood there for a moment
// that no other press has disturbed. Whoever goes on with it need not wait.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class Button : public Control {
 public:
  static const Class description;

  Signal<> clicked;
  void click();  // does nothing while the button is not interactable

  void setOffer(std::string offer);  // empty when a press costs nothing
  bool isSeen(double time) const;    // a press at this time counts; real seconds
  void wait();
  static void waitAll();  // the player has to see first where he is now

  void onClick(const Pointer&) override { clicked.emit(); }
  void onEnabled() override { wait(); }

 private:
  std::string m_offer;
  double m_waitsSince = 0;  // real seconds
};

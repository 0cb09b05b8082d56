// Leads a beginner through the panel of his first defeats: he makes his fighter stronger, and then goes on. Nothing else can be
// pressed meanwhile.
#pragma once

#include "core/guide/GuidManager.h"

class FirstUpgrade {
 public:
  void begin(const Ref<GuidManager>& guide, bool isBeginner);  // without a guide nobody is led
  bool isOn() const { return m_guide && m_guide->isGuiding(); }
  bool wantsUpgrade() const { return isOn() && m_guide->isCurStep(1); }  // the finger points at the offer

  void upgraded(bool canGoOn);  // to the button that revives him, if he can press it
  void refused();               // whoever cannot pay, or does not want to, must be able to leave
  void done();

 private:
  Ref<GuidManager> m_guide;
};

// Asks whether the player really wants to pay. It has a panel of its own, so a question of another panel neither takes its place nor
// closes it. Whatever hides it, a change of the scene as well, means no. The remote control begins on "no": whoever presses twice
// pays nothing.
//
// `PaymentManager` asks through it. Panels that sell something call `GameHelper::dealPay` and never this.
#pragma once

#include "core/toolkit/Answer.h"
#include "engine/base/Singleton.h"
#include "ui/shell/dialogs/UniversalDialog.h"

class PaymentQuestion final : public UniversalDialog {
 public:
  static const Class description;
  static inline Singleton<PaymentQuestion> instance;
  static constexpr const char* Name = "PaymentQuestion";

  struct Offer {
    std::string title, text;
    std::string spriteName;  // of what is sold, or none
    std::string video;       // on a third button, for those who watch a video instead; or none
    Callback<> watch;
    int depth = 1000;  // above the top panel by so much
  };
  static void Ask(const Offer& offer, Answer<bool> answer);

  static void install();  // from now on `PaymentManager` asks here

  Ref<Object> m_buttonVideo;

  void OnClickVideo() { m_watch(); }

  void onCreated() override;
  void onDisabled() override;

 private:
  void hear(int answer);

  Answer<bool> m_answer;
  Callback<> m_watch;
};

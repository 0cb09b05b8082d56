// Offers to buy what is missing right where it is missed. Whoever asked hides it when the answer has come.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/dialogs/UniversalDialog.h"

class UIQuickToBuyView final : public UniversalDialog {
 public:
  static const Class description;
  static inline Singleton<UIQuickToBuyView> instance;
  static constexpr const char* Name = "UIQuickToBuyView";

  // `callback` hears whether the player wants it, whatever the question's own one is.
  static void Show(Question question, const Callback<bool>& callback);
  static void Hide();

  void onCreated() override;
};

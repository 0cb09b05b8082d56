// Asks players whom the payment service marks as special, and may frame the text for them.
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "ui/shell/dialogs/UniversalDialog.h"

class UIUniversalViewSpecial final : public UniversalDialog {
 public:
  static const Class description;
  static inline Singleton<UIUniversalViewSpecial> instance;
  static constexpr const char* Name = "UIUniversalViewSpecial";
  static inline Global<bool> m_isSpecial;  // the text is framed

  static void Show(Question question);
  static void Hide();

  void OnCancel() { m_callback(kSecond); }

  void onCreated() override;
};

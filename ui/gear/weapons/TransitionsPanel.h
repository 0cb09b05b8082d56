// Shows for a moment how the weapon of the present role will look on its next stage.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/figures/PosInfo.h"
#include "ui/shell/remote/IptvPanel.h"

class UIModelHelper;

class TransitionsPanel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<TransitionsPanel> instance;
  static constexpr const char* Name = "TransitionsPanel";

  static void Show();
  void WaitAnimation();  // closes it and calls back: the weapon has shown itself
  void OnClose() override { WaitAnimation(); }
  bool OnPressedConfirm() override {  // nobody has to watch it
    WaitAnimation();
    return true;
  }

  Callback<> callBack;  // called once, when it closes

  // Set by the layout.
  Ref<UIModelHelper> m_mode;
  Ref<Object> m_paricletWeapon;
  PosInfo m_paricletWeaponPos;

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  bool SetWeaponModel();
  void OnEnablef();
};

// The cover of the game. Whoever wants to play agrees to the terms here.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class SelectModelUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<SelectModelUI> s_instance;
  static constexpr const char* Name = "SelectModelUI";

  static void Show();

  Ref<Object> legalObj;       // the tick
  Ref<Object> legalTutArrow;  // shows new players where to agree

  void OnClickStart();
  void OnClickPolicyChange();
  void OnClose() override;  // leaves the game

  void onCreated() override;
  void onEnabled() override;

 private:
  void StartGame();
  void RefreshLegalToogle();

  bool AgreePrivetePolicy = true;
};

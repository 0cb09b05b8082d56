// The cover of the game. Whoever wants to play agrees to the terms here.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

class SelectModelUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<SelectModelUI> s_instance;
  static constexpr const char* Name = "SelectModelUI";

  static void Show();

  Ref<Object> legalObj;       // the tick
  Ref<Object> legalTutArrow;  // shows new players where to agree

  Ref<Text> labPlayerID;
  Ref<Object> ButtonComplaints, m_objectMoreGame;

  void OnClickStart();
  void OnClickPolicyChange();
  void RefreshLegalToogle();
  void OnClose() override;  // leaves the game

  // The buttons at the sides.
  void OnSetupButtonClick();
  void ShowHelp();
  void ShowAbout();
  void OnClickAge();
  void OnClickPolicyDetail();
  void OnClicklegalProvisions();
  void OpenKefu();
  void ShowMoreGame();
  void onClickWheels();

  void onCreated() override;
  void onFirstFrame() override;
  void onEnabled() override;

 private:
  void StartGame();

  bool AgreePrivetePolicy = true;
};

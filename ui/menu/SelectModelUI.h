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
  static void ShowEffect(bool isShow);  // a panel with figures of its own hides those of the cover

  Ref<Object> legalObj;       // the tick
  Ref<Object> legalTutArrow;  // shows new players where to agree

  Ref<Text> labPlayerID;
  Ref<Object> ButtonComplaints, m_objectMoreGame;
  Ref<Object> m_obejctEffect;  // the figures
  // Of these a system shows some; each may be missing.
  Ref<Object> closeButton, IOSRestoreButton, exchangeButton, activityButton;

  void OnClickStart();
  void StarExcting() { StartGame(); }  // without a look at the terms
  void StartNormal() { StartGame(); }
  void OnClickPolicyChange();
  void RefreshLegalToogle();
  void LooseFocus();        // another panel opens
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
  static void ShowWheels();
  void onClickWheels() { ShowWheels(); }
  void OnVIP();

  // The maker's pages.
  void OnTask();         // ranks
  void GetGiftReward();  // the same page, with gifts
  void GetNewActivity();
  void OnClickEmail();
  void OnClickInputCode();  // gift codes

  void onCreated() override;
  void onFirstFrame() override;
  void onEnabled() override;

  // The store says that the player has paid for a package before, on another device.
  void RestoreCallback(bool result, int chargeId, const std::string& productIdentifier);

 private:
  void StartGame();
  void showButtonsOfSystem();
  void InitAd();  // the maker's start page

  bool AgreePrivetePolicy = true;
};

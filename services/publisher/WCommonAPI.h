// The maker's pages about accounts, privacy and the licence of the game.
#pragma once

#include "core/toolkit/Answer.h"

struct WCommonAPI {
  static void AccountCancellation(Answer<bool> callback);      // whether the player has deleted his account
  static void OpenBeianWebPage(const LateCallback<>& closed);  // the state's register of games
  static std::string GetGameLicense();  // the number in that register; empty when there is none
  static void ShowPersionInfo(const std::string& nickname);
  static void ShowSDKInfo();
};

struct UserJumpAPI {
  static void jumpUserprivacyPage();
  static void jumpUserServerPage();
};

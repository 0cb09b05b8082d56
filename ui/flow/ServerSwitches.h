// What the server lets the player see. Most of it counts only while the server's general switch is on. A value that needs no rule
// is read with `ServerData::GetIntParam`.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Ref.h"
#include "services/server/ServerData.h"

class Object;
struct Item;

enum class CardType { None, 最后一张VIP, 全部普通, 关闭 };

class ServerSwitches {
 public:
  static bool IsGeneralControl();
  static bool IsSpecialControl();

  static bool GetShowFingerInButton(bool defaultVal) {
    return ServerData::GetBoolParam("showFinger", defaultVal);
  }
  static bool isShowFinger() { return GetShowFingerInButton(false); }
  static int GetResurrectMax(int defaultVal) { return ServerData::GetIntParam("resurrectMax", defaultVal); }
  static bool GetCloseAllColliderInVIPUI(bool defaultVal) {
    return ServerData::GetBoolParam("closeAllColliderInVIPUI", defaultVal);
  }
  static bool ShowDropBox(bool defaultVal) { return ServerData::GetBoolParam("showDropBox", defaultVal); }
  static std::string GetDropBoxRate() { return ServerData::GetStringParam("dropBoxRate", ""); }
  static int GetRewardShowType(int defaultVal) {
    return ServerData::GetIntParam("levelRewardShowType", defaultVal);
  }
  static int GetFishCount() { return ServerData::GetIntParam("play_fish_count", 5); }
  static bool ShowExchangeButton() { return ServerData::GetBoolParam("iscode", false); }
  static bool ShowIOSMoreGame() { return ServerData::GetBoolParam("iosmore", false); }

  static bool GetIsTryShowButtonInLevelDescPanel(int level);
  static std::shared_ptr<Item> GetCardVipReward();

  static bool IsShowPushBuyButton();  // in the level that was chosen last
  static bool IsMapCollectionOpen();
  static bool IsShowPrepareOffer();  // between the menu and the map, after so many victories
  static std::string GameEndPush();
  static bool IsBackMap();  // results lead back to the map
  static bool IsShowGoldSkin();
  static bool IsRandomRole();
  static std::string ShowGiftsbox();

  static bool UseValidateUI();  // plain payment panels, for whoever reviews the game
  static void HidePushButtons(const Ref<Object>& obj1, const Ref<Object>& obj2, const Ref<Object>& obj3,
                              const Ref<Object>& obj4);
};

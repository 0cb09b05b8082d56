/*
 * Turns the parameters that ServerData holds into yes-or-no answers and small values for the UI.
 * Integer switches that depend on the general switch go through controlled(), and the two text
 * ones make the same check themselves. The button of the level description and the card reward are
 * read without it. Nothing is kept here, so each call reads its parameter anew.
 */
#include "ui/flow/ServerSwitches.h"

#include "core/items/ItemManager.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Random.h"
#include "engine/scene/Object.h"
#include "services/facade/TavrinSDK.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

constexpr int kFirstLevelWithTryButton = 5;
constexpr int kVictoriesBeforeOffers = 4;  // unless the server says another number; -1 is never

// Neutral while the general switch is off.
int controlled(const char* key, int defaultVal, int neutral) {
  // Two different fallbacks: defaultVal belongs to a switch that is on but has no number for the
  // key, neutral to one that is off. For the prepare offer these are 4 and -1.
  return ServerSwitches::IsGeneralControl() ? ServerData::GetIntParam(key, defaultVal) : neutral;
}

}  // namespace

bool ServerSwitches::IsGeneralControl() {
  return ServerData::GetIntParam("GeneralControl", 0) == 1;
}
bool ServerSwitches::IsSpecialControl() {
  return ServerData::GetIntParam("SpecialControl", 0) == 1;
}

// The server lists the levels, or every second one has the button.
bool ServerSwitches::GetIsTryShowButtonInLevelDescPanel(int level) {
  if (level < kFirstLevelWithTryButton) return false;
  LevelValues<int> levels(ServerData::GetStringParam("showButtonInLevelDesc", ""), '_', -1);
  // Even levels from 5 up pass whatever the list holds, so the list matters for odd ones: 7 needs
  // an entry, 8 does not.
  return std::ranges::find(levels.values(), level) != levels.values().end() || level % 2 == 0;
}

std::shared_ptr<Item> ServerSwitches::GetCardVipReward() {
  constexpr int kUsual = 1000;
  LevelValues<int> reward(ServerData::GetStringParam("cardVipReward", ""), '_', 0);
  int item = reward.exact(1), count = reward.exact(2);
  // Item and count stand or fall together: if either is not above 0, the reward is 1000 coins.
  bool isGood = item > 0 && count > 0;
  return ItemManager::instance->CloneItem(isGood ? item : ItemID::Coin, isGood ? count : kUsual);
}

bool ServerSwitches::IsShowPushBuyButton() {
  int after = controlled("isReviveShow", -1, -1);
  // The threshold itself is excluded: with 3, level 4 is the first that shows the button.
  return after != -1 && after < ModelLevelManager::instance->CurLevelID;
}
bool ServerSwitches::IsMapCollectionOpen() {
  return controlled("MapCollection_Open", 0, 0) == 1;
}
bool ServerSwitches::IsShowPrepareOffer() {
  int victories = controlled("isPrepareShow", kVictoriesBeforeOffers, -1);
  // Here the threshold is included, unlike the one for reviving.
  return victories != -1 && ModelLevelCompleteManager::highestLevel() >= victories;
}
std::string ServerSwitches::GameEndPush() {
  return IsGeneralControl() ? ServerData::GetStringParam("model_level_end_buy", "") : "";
}
bool ServerSwitches::IsBackMap() {
  // Reversed against the other switches: 0 means yes, and both fallbacks are 1, which means no.
  return controlled("isBackMap", 1, 1) == 0;
}
bool ServerSwitches::IsShowGoldSkin() {
  return controlled("ShowGoldSkin", 0, 0) == 1;
}
bool ServerSwitches::IsRandomRole() {
  // The draw starts at 0, so a share of 0 is never met.
  return Random::range(0, 100) < controlled("randomRole", 0, 0);
}
std::string ServerSwitches::ShowGiftsbox() {
  return IsGeneralControl() ? ServerData::GetStringParam("ShowGiftsbox", "") : "";
}

bool ServerSwitches::UseValidateUI() {
  return !TavrinSDK::IsHaveInternet() || !IsGeneralControl() || TavrinSDK::UseValidateUI();
}

void ServerSwitches::HidePushButtons(const Ref<Object>& obj1, const Ref<Object>& obj2,
                                     const Ref<Object>& obj3, const Ref<Object>& obj4) {
  // Buttons are only hidden here, never shown again; empty references are skipped.
  if (!UseValidateUI()) return;
  for (const Ref<Object>& button : {obj1, obj2, obj3, obj4})
    if (button) button->setActive(false);
}

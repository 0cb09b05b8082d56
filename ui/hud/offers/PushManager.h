// What is said beside an offer. The table "pushNoticeCfg" has the texts; "pushCfg" lists offers by level, which nothing reads
// so far.
//
//   label->setText(PushManager::getPushNotice(PushManager::PushType::Random, item->itemId, item->Level()).message);
#pragma once

#include <map>

#include "engine/base/Global.h"
#include "engine/base/Record.h"

struct PushMessage;
struct PushNotice;

class PushManager {
 public:
  enum class PushType { Random = 1, Role, Skin, Pet, Equipment, Wing, Package };

  static constexpr const char* Push_Cfg_Name = "pushCfg";
  static constexpr const char* PUSh_NOTICE_CFG_NAME = "pushNoticeCfg";

  static void Initialize();  // reads both tables
  static void LoadPushItemConfig();
  static void LoadPushNoticeCfg();

  // One of those that fit, by chance. Notices for exactly that level come before those for any level, and an item below 1
  // stands for all. Whatever kind is asked for, only notices of the kind `Random` are given.
  static PushNotice getPushNotice(PushType type, int itemId, int level);

  static inline Global<std::map<int, std::vector<PushMessage>>> pushItemsForLevel;
  static inline Global<std::map<PushType, std::vector<PushNotice>>> pushNotices;

 private:
  static void OnCfgUpdateResult(const std::string& cfgName);
};
const Names& names(PushManager::PushType);

struct PushNotice {
  static const Record description;
  std::string message;
  int itemId = 31;
  int level = -1;  // -1: any
  PushManager::PushType type = PushManager::PushType::Random;

  static const PushNotice Empty;
};

struct PushMessage {
  static const Record description;
  int id = 0, levelId = 0;
  int roleId = 0, equipId = 0, petId = 0, skinId = 0, riderId = 0;
  bool isRoleGift = false, isPetGift = false, isRiderGift = false, isPropGift = false;
  bool isRandomRole = false, isRandomPet = false, isRandomRider = false, isRandomSkin = false;
  int pushTime = 0;
  float pushRate = 0;
};

// The end of a level: a victory with its stars and rewards. A defeat has the panel "UIGameResultFailure".
#pragma once

#include "core/tables/ShareTable.h"
#include "engine/animation/TweenAnimation.h"
#include "engine/base/Global.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "ui/hud/rewards/LuckyMananger.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shell/widgets/RewardItemUI.h"

class ButtonPayConfig;
class UITextAdd;
enum class GameModel;

class UIGameResult final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIGameResult> instance;
  static constexpr const char* Name = "UIGameResult";

  static void Show(const GameOverMessage& message, bool isSuccess);
  static GameModel getType();  // what was played
  static void InitShareConfig(const Callback<ShareConfig>& showSharePanel) {
    *m_showSharePanel = showSharePanel;
  }

  void Refresh();
  void OnClickVideo();
  void OnDoubleReward();  // the rewards of all stars once more
  void OnClickShare();
  void OnClickCards();    // one of them is his
  void OnClickRewards();  // all that the level has brought
  void OnClickMap();
  void OnClickUpgrade();
  void OnClickUnlockUpgrade();
  void OnClickGiftLog();
  void OnClose() override;

  using Cells = std::vector<Ref<RewardItemUI>>;
  Ref<TweenAnimation> m_TitleSuccess;
  std::vector<Ref<TweenAnimation>> m_listAniamtorStar;            // each lands with its motion
  Cells m_listRewardItem0, m_listRewardItem1, m_listRewardItem2;  // the rewards of each star
  std::vector<Ref<Object>> m_listObjectReceived;                  // marks the rows that the player has
  Cells m_listDropItemUI;                                         // what else the level has left
  std::string m_stringRewardFormat = GameHelper::kCountFormat;
  Ref<UITextAdd> m_coins;  // of this run

  Ref<ButtonPayConfig> m_buttonMenu, m_buttonUpgrade;
  Vec3 m_vec3MenuOne{0};  // the place of the menu button when there is nothing to upgrade
  std::string m_stringUpgrade;
  Ref<Object> m_objectPackage;                     // offers a package to whoever has won all stars
  Ref<Object> m_model;                             // a chest, in a layout that has one
  std::vector<Ref<Object>> m_listObjectModelOpen;  // seen when the chest is open
  Ref<Text> m_textButtonUpgradeUnlock;
  std::vector<std::string> m_listStringUpgradeUnlock;  // one of them, by chance
  Ref<Object> m_againObj, m_finger;
  Ref<Object> m_videoObj, m_shareObj;
  Ref<Object> m_cardsObj, m_rewardsObj;  // each opens its panel once
  ShareConfig shareConfig;

  // For motions of a layout that has a chest.
  void initModelOpen();
  void RefreshModel();

  void onCreated() override;

 private:
  void init(const GameOverMessage& message);
  void receiveDrop();
  void RefreshDouble();
  void RefreshReward();
  void RefreshDropItemUI();
  void RefreshButton();
  void RefreshGuid();
  void OnItemUpgradeEvent();
  void onChestOpen();
  void offerPackage() const;
  Routine RefreshAnimator1();

  static inline Global<Callback<ShareConfig>> m_showSharePanel;

  GameOverMessage m_message;
  ItemManager::Items m_finds;  // on the way: coins and diamonds, as they were paid
  ItemManager::Items m_listDropItem;
  LuckyMananger::Way m_luck;
  Vec3 m_vec3MenuStart{0};
  int m_IUnlockUpgrade = 0;
  // The rewards can be had once more. A video may be answered when the panel shows another result.
  std::shared_ptr<bool> enableButton = std::make_shared<bool>(false);
  RoutineSlot m_showing;
};

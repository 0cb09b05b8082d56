// The big wheel's tables, and which of its wheels is open. Whoever opens one chooses it first:
//
//   UIBigWheelManager::instance->init(2, 1, false);          // any wheel of version 2 whose prize can still be won
//   UIBigWheelManager::instance->init(1, itemId, 5);         // the wheel of version 1 for five of this item
//   UIBigWheelMainPanel::Show();
//
// `BigWheelRules` says what a spin costs and brings.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "ui/events/wheel/BigWheelConfig.h"

class UIBigWheelManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<UIBigWheelManager> instance;

  using Configs = std::vector<std::shared_ptr<BigWheelConfig>>;

  void init(int version, int rewardCount, bool clearStar);
  void init(int version, int rewardItemId, int rewardCount);

  int GetBigWheelCfgId(int version, int rewardItemId) const;  // 0 when no wheel of that version has the prize
  Configs MakeCurCompetitionVersionBigWheelConfigList(int version) const;
  Configs winnable(int version) const;  // those whose prize the player can still get
  Configs others(int prize) const;      // of them, those with another prize than the player sees
  void change(int prize);               // to one of those
  void keepUntilWon();                  // the player has paid for the open prize
  void onWon(int prize);

  int curCompetition_version = 0;
  int RewardNums = 1;                              // how many of the prize there are
  std::shared_ptr<BigWheelConfig> config() const;  // of the open wheel; none when its version has no wheels
  const CompetitionConfig* competition() const;    // what all wheels of its version have in common
  std::vector<int> chancesAt(int place) const;
  std::vector<Rgba> colours() const;

  std::string broadcast() const;  // a line about a made-up winner
  const std::vector<BigWheelBroadCastConfig>& broadcasts() const { return m_broadcasts; }
  void initBroadCast(int version);

  void clearAllStars();
  void clearStars(int version, int rewardItemId);

  // For authors: tables to be filled by hand.
  void CreateXml() const;
  void CreateCompetitionXml() const;

  bool isUseBroadCast = true;
  int BroadCast_MaxTime = 8;    // seconds between two such lines at most
  bool isClearAllStars = true;  // every start of the game takes all stars

  void onCreated() override;

 private:
  void LoadConfigXml();
  void OnCfgUpdateResult(const std::string& table);
  template <class Row>
  void load(const char* table, std::vector<Row>& rows);
  void choose(int version, int rewardCount, int configuration);
  void draw(int version, int rewardCount, const Configs& choice);

  ConfigTable<BigWheelConfig> m_configs{"BigWheelConfigList", &BigWheelConfig::id};
  // These rows are found by their places.
  std::vector<BigWheelChanceConfig> m_chances;
  std::vector<BigWheelDengColorsConfig> m_colours;
  std::vector<BigWheelBroadCastConfig> m_broadcasts;
  std::vector<CompetitionConfig> m_competitions;
  int bigWheelCfgId = 0;
  bool m_isOffer = false;  // beside the results of a level, where a prize can be many of its kind
  float allBroadCastchance = 0;
};

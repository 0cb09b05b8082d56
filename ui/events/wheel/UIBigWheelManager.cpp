/*
 * Loads the wheel tables, picks one wheel for a version and keeps what the player has paid for
 * until he wins it. Both init calls, and change through draw, end in choose, which sets version,
 * count and wheel id together; config and broadcast then read that state. Two saved values for
 * each version, the last wheel and the paid prize, steer the next random choice. init has to run
 * before config, competition or change say anything useful.
 */
#include "ui/events/wheel/UIBigWheelManager.h"

#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/audio/AudioSource.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/gifts/CallsManager.h"
#include "ui/events/wheel/BigWheelRules.h"

const Class UIBigWheelManager::description =
    Class::of<UIBigWheelManager>("UIBigWheelManager")
        .FIELDS(UIBigWheelManager, isUseBroadCast, BroadCast_MaxTime, isClearAllStars);

namespace {

constexpr const char* kWheels = "BigWheelConfigList";
constexpr const char* kChances = "BigWheelChanceConfigList";
constexpr const char* kLamps = "BigWheelDengColorsConfigList";
constexpr const char* kBroadcasts = "BigWheelBroadCastConfigList";
constexpr const char* kCompetitions = "CompetitionConfigList";

// The wheel that was open last.
Saved<int> lastOf(int version) {
  return {"BigWheelCompetitionVersion." + toText(version), Store::Scrambled};
}

// A prize that waits until the player has won it; 0 when there is none.
Saved<int> paidPrize(int version) {
  return {"BigWheelManager." + toText(version) + ".Paid", Store::Scrambled};
}

// Leaves those that fit, if any do.
template <class Fits>
void narrow(UIBigWheelManager::Configs& choice, Fits fits) {
  // Asks before it erases, so a filled list never becomes empty. From wheels 3, 5 and 8 a
  // condition that only 5 meets leaves 5; one that none meets leaves all three.
  if (std::ranges::any_of(choice, fits)) std::erase_if(choice, std::not_fn(fits));
}

template <class Row>
const Row* at(const std::vector<Row>& rows, int place) {
  return place >= 0 && place < int(rows.size()) ? &rows[place] : nullptr;
}

}  // namespace

void UIBigWheelManager::onCreated() {
  instance = this;
  object().keepAcrossScenes();
  LoadConfigXml();
  // Has to follow LoadConfigXml, because the stars are cleared by walking the loaded wheels.
  if (isClearAllStars) clearAllStars();
  if (auto voice = object().get<AudioSource>(); voice && MusicManager::instance)
    MusicManager::instance->uiBigWheelAudio = voice;
}

// --- tables

void UIBigWheelManager::LoadConfigXml() {
  m_configs.load();
  load(kChances, m_chances);
  load(kLamps, m_colours);
  load(kBroadcasts, m_broadcasts);
  load(kCompetitions, m_competitions);
  // Happens only on this full load; an update of the competition table alone leaves these marks as
  // they are.
  for (const CompetitionConfig& row : m_competitions) BigWheelRules::hintSeen(row.competition_id) = 0;
}

template <class Row>
void UIBigWheelManager::load(const char* table, std::vector<Row>& rows) {
  // Reads into a separate list, so a load that brings no rows leaves the former ones in use.
  std::vector<Row> fresh;
  FileUtil::loadConfig(table, fresh, {*this, &UIBigWheelManager::OnCfgUpdateResult});
  if (!fresh.empty()) rows = std::move(fresh);
}

// The wheels have no branch here, since they are held by m_configs and not by one of these
// vectors.
void UIBigWheelManager::OnCfgUpdateResult(const std::string& table) {
  if (table == kChances) load(kChances, m_chances);
  if (table == kLamps) load(kLamps, m_colours);
  if (table == kCompetitions) load(kCompetitions, m_competitions);
  if (table != kBroadcasts) return;
  load(kBroadcasts, m_broadcasts);
  // The sum of the chances belongs to the old rows and must be taken anew, or broadcast would draw
  // from a wrong range.
  initBroadCast(curCompetition_version);
}

void UIBigWheelManager::CreateXml() const {
  OstrunLog::Log("转盘配置信息");
  FileUtil::writeConfigToFile(kWheels, std::vector<BigWheelConfig>(1), false);
  OstrunLog::Log("转盘每颗星时不同的概率配置信息");
  FileUtil::writeConfigToFile(kChances, std::vector<BigWheelChanceConfig>(1), false);
  OstrunLog::Log("转盘灯颜色配置信息");
  FileUtil::writeConfigToFile(kLamps, std::vector<BigWheelDengColorsConfig>(1), false);
  OstrunLog::Log("转盘广播信息");
  FileUtil::writeConfigToFile(kBroadcasts, std::vector<BigWheelBroadCastConfig>(1), false);
}

void UIBigWheelManager::CreateCompetitionXml() const {
  OstrunLog::Log("赛事版本配置信息");
  FileUtil::writeConfigToFile(kCompetitions, std::vector<CompetitionConfig>(1), false);
}

// --- the open wheel

UIBigWheelManager::Configs UIBigWheelManager::MakeCurCompetitionVersionBigWheelConfigList(int version) const {
  Configs found = m_configs.rows();
  // Only pointers are dropped from this list; the table keeps its rows.
  std::erase_if(found, [=](const auto& one) { return one->competition_version != version; });
  return found;
}

UIBigWheelManager::Configs UIBigWheelManager::winnable(int version) const {
  Configs found = MakeCurCompetitionVersionBigWheelConfigList(version);
  std::erase_if(found, [](const auto& one) { return one->isWonForGood(); });
  return found;
}

// Whoever has paid for a prize or has begun to collect stars finds them again.
void UIBigWheelManager::init(int version, int rewardCount, bool clearStar) {
  m_isOffer = false;
  Configs choice = winnable(version);
  // The paid prize goes first and so outranks begun stars. With the paid prize on wheel 5 and
  // stars on wheel 8, this leaves 5, and the next step finds no match in it and changes nothing.
  narrow(choice, [paid = paidPrize(version).get()](const auto& one) { return one->rewarditem_id() == paid; });
  narrow(choice, [last = lastOf(version).get()](const auto& one) {
    return one->id == last && BigWheelRules::starsOf(last) > 0;
  });
  // With no prize left to win, the wheel id stays as it was and clearStar has no effect. If that
  // id belongs to another version, config looks for a wheel of this one.
  if (choice.empty()) {
    OstrunLog::Error("玩家奖品都获得了，无法随机显示");
    return choose(version, rewardCount, bigWheelCfgId);
  }
  draw(version, rewardCount, choice);
  // Must come after draw, which sets the wheel id whose stars are meant.
  if (clearStar) BigWheelRules::starsOf(bigWheelCfgId) = 0;
}

// The type of the third argument alone tells the two overloads apart: false or true draws a wheel,
// while a number such as 5 asks for a certain item.
void UIBigWheelManager::init(int version, int rewardItemId, int rewardCount) {
  m_isOffer = true;
  choose(version, rewardCount, GetBigWheelCfgId(version, rewardItemId));
}

UIBigWheelManager::Configs UIBigWheelManager::others(int prize) const {
  Configs found = winnable(curCompetition_version);
  std::erase_if(found, [=](const auto& one) { return one->rewarditem_id() == prize; });
  return found;
}

// Nobody spins for a single coin.
void UIBigWheelManager::change(int prize) {
  Configs choice = others(prize);
  if (choice.empty()) return;
  // A new wheel starts with a count of 1. For an offer the next line replaces it, and has to come
  // later because config must already give the new wheel.
  draw(curCompetition_version, 1, choice);
  if (m_isOffer) RewardNums = CallsManager::instance->getRewardNumber(config()->rewarditem_id());
}

void UIBigWheelManager::keepUntilWon() {
  paidPrize(curCompetition_version) = config()->rewarditem_id();
}

void UIBigWheelManager::onWon(int prize) {
  // Winning some other prize leaves the paid one waiting.
  if (paidPrize(curCompetition_version) == prize) paidPrize(curCompetition_version) = 0;
}

// If the player has paid for a prize that he can no longer win, he has paid for the one that takes its place.
void UIBigWheelManager::draw(int version, int rewardCount, const Configs& choice) {
  // The list must not be empty; both callers see to that. If prize 40 was paid for and the draw
  // brings 52, the saved value becomes 52. That works only after choose, as keepUntilWon reads the
  // open wheel and version.
  choose(version, rewardCount, Lots::oneOf(choice)->id);
  if (paidPrize(version) != 0) keepUntilWon();
}

void UIBigWheelManager::choose(int version, int rewardCount, int configuration) {
  curCompetition_version = version;
  RewardNums = rewardCount;
  bigWheelCfgId = configuration;
  initBroadCast(version);
  // Saved at every choice, so that a later random init can return to this wheel if it has stars.
  lastOf(version) = configuration;
}

int UIBigWheelManager::GetBigWheelCfgId(int version, int rewardItemId) const {
  for (const auto& one : m_configs.rows())
    if (one->competition_version == version && one->rewarditem_id() == rewardItemId) return one->id;
  return 0;
}

// An update can have taken the wheel away.
std::shared_ptr<BigWheelConfig> UIBigWheelManager::config() const {
  // The version is checked too, since choose can keep a wheel id from another version when nothing
  // is left to win.
  auto chosen = m_configs.find(bigWheelCfgId);
  return chosen && chosen->competition_version == curCompetition_version
             ? chosen
             : m_configs.findBy(&BigWheelConfig::competition_version, curCompetition_version);
}

const CompetitionConfig* UIBigWheelManager::competition() const {
  // The version serves as a place in the table, counted from 0, and is not compared with
  // competition_id: version 2 gives the third row, or null if there are only two.
  return at(m_competitions, curCompetition_version);
}

std::vector<int> UIBigWheelManager::chancesAt(int place) const {
  const BigWheelChanceConfig* row = at(m_chances, place);
  if (row) return row->chances;
  return {};
}

std::vector<Rgba> UIBigWheelManager::colours() const {
  std::vector<Rgba> colours;
  for (const LampColour& row : m_colours) colours.push_back(row.colour());
  return colours;
}

// --- made-up winners

void UIBigWheelManager::initBroadCast(int version) {
  if (!isUseBroadCast) return;
  // Starts from 0, so repeated calls don't pile up. With chances 10 and 30 for this version and 60
  // for another, the sum is 40.
  allBroadCastchance = 0;
  for (const auto& row : m_broadcasts)
    if (row.competition_version == version) allBroadCastchance += float(row.chance);
}

std::string UIBigWheelManager::broadcast() const {
  if (m_broadcasts.empty()) return "";
  auto chance = [this](const BigWheelBroadCastConfig& row) {
    // Rows of other versions get weight 0 but stay in the list, so the drawn place still fits
    // m_broadcasts.
    return row.competition_version == curCompetition_version ? row.chance : 0;
  };
  const auto& prize =
      m_broadcasts[Lots::byRate(m_broadcasts, chance, Random::range(0.f, allBroadCastchance))];
  // The wording is drawn from all rows, whatever their version or chance, and need not come from
  // the row of the prize.
  const auto& way = Lots::oneOf(m_broadcasts);
  return fmt::format(
      "恭喜手机尾号为{}的玩家{}{}x{}!", Random::range(1001, 9999), way.desc, prize.itemname, prize.itemnum);
}

// --- stars

void UIBigWheelManager::clearAllStars() {
  for (const auto& one : m_configs.rows()) BigWheelRules::starsOf(one->id) = 0;
}

void UIBigWheelManager::clearStars(int version, int rewardItemId) {
  BigWheelRules::starsOf(GetBigWheelCfgId(version, rewardItemId)) = 0;
}

/*
 * Loads the three tables of the game once, when the component is created, and answers from them
 * which prize is being played for. The choice is saved separately for each competition version,
 * and `init` must set the version before `config`, `others` or `change` mean anything. A changed
 * choice goes through the saved value and back through `init`. The lamp colours and the invented
 * winner lines are read from the other two tables and do not depend on the version.
 */
#include "ui/events/guess/UIGuessManager.h"

#include "core/log/OstrunLog.h"
#include "core/tables/FileUtil.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class UIGuessManager::description =
    Class::of<UIGuessManager>("UIGuessManager").FIELDS(UIGuessManager, isUseBroadCast, BroadCast_MaxTime);

namespace {

constexpr const char* kPrizes = "GuessConfigList";
constexpr const char* kColours = "PaoMaDengColorsConfigList";
constexpr const char* kGuessLines = "GuessBroadCastConfigList";

// What the player guesses for; -1 before the first time.
Saved<std::string> choiceOf(int version) {
  // Version 3 is kept under "GuessCompetitionVersion.3". The default "-1" can never be a place in
  // the table, so `find` rejects it and `init` chooses a prize.
  return {"GuessCompetitionVersion." + toText(version), Store::Scrambled, "-1"};
}

}  // namespace

void UIGuessManager::onCreated() {
  instance = this;
  object().keepAcrossScenes();
  LoadConfigXml();
}

void UIGuessManager::LoadConfigXml() {
  FileUtil::loadConfig(kPrizes, guessConfigList);
  FileUtil::loadConfig(kColours, pmdColorsConfigList);
  FileUtil::loadConfig(kGuessLines, gBroadCastConfigList);
}

// Writes one row with default values for each table, which shows an author the columns to fill in.
void UIGuessManager::CreateXml() const {
  OstrunLog::Log("猜大小配置信息");
  FileUtil::writeConfigToFile(kPrizes, std::vector<GuessConfig>(1), false);
  OstrunLog::Log("跑马灯颜色配置信息");
  FileUtil::writeConfigToFile(kColours, std::vector<PaoMaDengColorsConfig>(1), false);
  OstrunLog::Log("广播信息");
  FileUtil::writeConfigToFile(kGuessLines, std::vector<GuessBroadCastConfig>(1), false);
}

// --- the prize

std::vector<const GuessConfig*> UIGuessManager::MakeCurCompetitionVersionGuessConfigList(int cv) const {
  // The pointers lead into `guessConfigList`, so they must not be kept beyond a new loading of the
  // table.
  std::vector<const GuessConfig*> found;
  for (const GuessConfig& one : guessConfigList)
    if (one.competition_version == cv) found.push_back(&one);
  return found;
}

// An update can have taken it away, or given it to somebody else.
const GuessConfig* UIGuessManager::find(int id) const {
  // The id is used as the place in the table, so each row's `id` must equal its position, counted
  // from 0. The id of the row found is not compared.
  if (id < 0 || id >= int(guessConfigList.size())) return nullptr;
  const GuessConfig& found = guessConfigList[id];
  return found.competition_version == curCompetition_version ? &found : nullptr;
}

void UIGuessManager::init(int cv) {
  curCompetition_version = cv;
  guessCfgId = toInt(choiceOf(cv).get(), -1);
  auto offered = MakeCurCompetitionVersionGuessConfigList(cv);
  // A saved choice that is still offered stays. If nothing is offered, nothing is saved either,
  // and `config` falls back to its empty row.
  if (find(guessCfgId) || offered.empty()) return;
  guessCfgId = offered.front()->id;
  choiceOf(cv) = toText(guessCfgId);
}

const GuessConfig& UIGuessManager::config() const {
  // Static, so the returned reference stays valid and callers need no test for null.
  static const GuessConfig none;
  const GuessConfig* found = find(guessCfgId);
  return found ? *found : none;
}

std::vector<const GuessConfig*> UIGuessManager::others() const {
  auto found = MakeCurCompetitionVersionGuessConfigList(curCompetition_version);
  std::erase_if(
      found, [this](const GuessConfig* one) { return one->id == guessCfgId || one->isWonForGood(); });
  return found;
}

void UIGuessManager::change() {
  auto choice = others();
  if (choice.empty()) return;
  // Saved first and then read back by `init`, so the memory and the saved value cannot differ.
  // With no other prize left, the present one stays.
  choiceOf(curCompetition_version) = toText(Lots::oneOf(choice)->id);
  init(curCompetition_version);
}

// --- what is seen beside it

std::vector<Rgba> UIGuessManager::colours() const {
  std::vector<Rgba> colours;
  for (const LampColour& row : pmdColorsConfigList) colours.push_back(row.colour());
  return colours;
}

std::string UIGuessManager::broadcast() const {
  const auto& lines = gBroadCastConfigList;
  if (lines.empty()) return "";
  float all = 0;
  for (const BroadCastRow& row : lines) all += float(row.chance);
  // The draw goes up to the sum of all chances, so they need not add up to 100. The phrase comes
  // from a second draw that ignores `chance`, so it can belong to another row than the prize.
  const auto& prize = lines[Lots::byRate(lines, &BroadCastRow::chance, Random::range(0.f, all))];
  const auto& way = Lots::oneOf(lines);
  return fmt::format(
      "玩家：*******{}{}{}x{}!", Random::range(1001, 9999), way.desc, prize.itemname, prize.itemnum);
}

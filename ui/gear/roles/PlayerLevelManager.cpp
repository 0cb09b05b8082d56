/*
 * Keeps the player's level and experience in memory and stores both whenever one of them is set.
 * The constructor reads the stored values first and then replaces the built-in level table by the
 * configured one. Experience comes in through ExpUp, which can raise the level once and then sends
 * the event.
 */
#include "ui/gear/roles/PlayerLevelManager.h"

#include "core/events/GameEventDispatcher.h"
#include "core/saved/Saved.h"
#include "core/tables/FileUtil.h"

const Record PlayerLevelExpsCfg::description =
    Record::of<PlayerLevelExpsCfg>("PlayerLevelExpsCfg").FIELDS(PlayerLevelExpsCfg, maxLevel, exps);

namespace {

Saved<int> savedLevel{"player_level____", Store::Scrambled};
Saved<int> savedExperience{"player_experence____", Store::Scrambled};

}  // namespace

PlayerLevelManager::PlayerLevelManager() {
  mAttribute.level = savedLevel;
  mAttribute.experience = savedExperience;
  save();
  load();
}

void PlayerLevelManager::load() {
  PlayerLevelExpsCfg table{mAttribute.maxLevel, mAttribute.levelExps};
  FileUtil::loadConfig(
      PlayerLevelExperience, table, FileUtil::CallBack_Void_S([](const std::string&) { Instance->load(); }));
  // A need of 0 would give a level for nothing.
  if (table.exps.text().empty() || !table.exps.problem().empty()) return;
  // A rejected table leaves the limits in use as they were.
  mAttribute.maxLevel = table.maxLevel;
  mAttribute.levelExps = table.exps;
}

void PlayerLevelManager::save() const {
  savedLevel = mAttribute.level;
  savedExperience = mAttribute.experience;
}

void PlayerLevelManager::setLevel(int level) {
  mAttribute.level = level;
  save();
}

void PlayerLevelManager::setExp(int experience) {
  mAttribute.experience = experience;
  save();
}

void PlayerLevelManager::ExpUp(int value, const Callback<bool>& onLevelUp) {
  setExp(Exp() + value);
  // With 60 needed, 50 experience and 30 more make 80: the level rises by one and 20 remain. The
  // need is read before the level rises, since afterwards it would be that of the next level.
  if (int needed = getLevelExp(Level()); Exp() >= needed) {
    setLevel(Level() + 1);
    setExp(Exp() - needed);
    mEvent.curLevel = Level();
    GameEventDispatcher::dispatcherEvent(nullptr, mEvent);
  }
  onLevelUp(false);
}

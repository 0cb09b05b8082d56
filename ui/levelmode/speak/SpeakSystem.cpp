/*
 * Loads the dialogue lines and scripts and keeps a saved mark for each script that was seen.
 * visit() writes the mark and isVisit() reads it, so both need the same id and key.
 */
#include "ui/levelmode/speak/SpeakSystem.h"

#include "core/saved/Saved.h"

const Record SpeakItem::description =
    Record::of<SpeakItem>("SpeakItem")
        .FIELDS(SpeakItem, ID, headIcon, messeage, appearWay, time, name, headModleID, soundID);

const Record SpeakModelLevel::description =
    Record::of<SpeakModelLevel>("SpeakModelLevel")
        .FIELDS(SpeakModelLevel, ID, UILevelID, speaks, onlyOne, Background, isBreak);

namespace {

Saved<int> seen(int id, const std::string& key) {
  return {key.empty() ? "speak_system_level" + std::to_string(id) : key, Store::Scrambled};
}

}  // namespace

void SpeakSystem::Initialize() {
  // Set before the scripts are loaded, so that their lists are filled on the way: "3_5" becomes 3
  // and 5, and a part that is no number is skipped.
  m_scripts.parse = [](SpeakModelLevel& script) {
    script.speaksList.clear();
    for (const std::string& line : split(script.speaks, '_'))
      if (auto id = parseInt(line)) script.speaksList.push_back(*id);
  };
  m_lines.load();
  m_scripts.load();
}

bool SpeakSystem::isVisit(int id, const std::string& key) const {
  auto script = getSpeakModelLevel(id);
  // A missing script counts as seen; one without onlyOne can be played again whatever its mark
  // says.
  return !script || (script->onlyOne && seen(id, key) == 1);
}

void SpeakSystem::visit(int id, const std::string& key) {
  seen(id, key) = 1;
}

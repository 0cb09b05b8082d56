#include "ui/levelmode/speak/SpeakSystem.h"

#include "core/saved/Saved.h"

const Record SpeakItem::description =
    Record::of<SpeakItem>("SpeakItem")
        .field("ID", &SpeakItem::ID)
        .field("headIcon", &SpeakItem::headIcon)
        .field("messeage", &SpeakItem::messeage)
        .field("appearWay", &SpeakItem::appearWay)
        .field("time", &SpeakItem::time)
        .field("name", &SpeakItem::name)
        .field("headModleID", &SpeakItem::headModleID)
        .field("soundID", &SpeakItem::soundID);

const Record SpeakModelLevel::description =
    Record::of<SpeakModelLevel>("SpeakModelLevel")
        .field("ID", &SpeakModelLevel::ID)
        .field("UILevelID", &SpeakModelLevel::UILevelID)
        .field("speaks", &SpeakModelLevel::speaks)
        .field("onlyOne", &SpeakModelLevel::onlyOne)
        .field("Background", &SpeakModelLevel::Background)
        .field("isBreak", &SpeakModelLevel::isBreak);

namespace {

Saved<int> seen(int id, const std::string& key) {
  return {key.empty() ? "speak_system_level" + std::to_string(id) : key, Store::Scrambled};
}

}  // namespace

void SpeakSystem::Initialize() {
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
  return !script || (script->onlyOne && seen(id, key) == 1);
}

void SpeakSystem::visit(int id, const std::string& key) {
  seen(id, key) = 1;
}

/*
 * Plays one dialogue at a time on a shared panel and tells the caller whether it was played. Show
 * either refuses or calls start, and Refresh then shows the line at m_progress or finishes behind
 * the last one. Clicks and timed calls raise m_progress and return to Refresh. While m_speakLevel
 * is set, a dialogue is running and its callbacks are still owed an answer. The ShowPush methods
 * put a dialogue in front of an offer and open the offer only if it was played.
 */
#include "ui/hud/speak/UISpeak.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "engine/base/Console.h"
#include "ui/audio/MusicManager.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/offers/GameRunPush.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/speak/UISpeakItem.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/levelmode/speak/SpeakSystem.h"
#include "ui/shell/panels/UIManager.h"

const Class UISpeak::description =
    Class::of<UISpeak, IptvPanel>("UISpeak")
        .FIELDS(UISpeak, m_listSpeakItem, m_listObjectModel, m_objectBackground, m_objectBreak)
        .OPERATIONS(UISpeak, OnClickNextStep, OnClickBreak, OnTouch, ShowPoint);

namespace {

bool isInDuel() {
  return GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式;
}

}  // namespace

bool UISpeak::Show(int speakId, const Callback<bool>& callback, const std::string& key,
                   const Callback<int>& callbackProgress, int soundID) {
  // Visits are kept under this key; dialogue 7 without a key of its own gets
  // "speak_system_level7".
  const std::string own = key.empty() ? "speak_system_level" + toText(speakId) : key;
  // A refusal answers both callbacks, so nobody who relies on them is left waiting.
  auto refuse = [&] {
    callback(false);
    callbackProgress(-1);
    return false;
  };
  if (SpeakSystem::instance->isVisit(speakId, own)) return refuse();
  // A loop, because the callback that finish runs may start another dialogue. Passing false leaves
  // the interrupted one unvisited, so it can be shown again.
  while (instance && instance->m_speakLevel)
    instance->finish(false);  // nobody waits for ever, nor for what that answer has opened
  UIManager::instance->ShowPanel(Name);
  if (!instance) return refuse();  // the panel could not be loaded
  if (soundID != -1) MusicManager::PKTeaching(soundID);
  instance->start(speakId, callback, own, callbackProgress);
  return true;
}

void UISpeak::Hide() {
  if (instance) UIManager::instance->HidePanel(Name, true);
}

bool UISpeak::ShowStory(int speakId, const Callback<bool>& callback, const std::string& key) {
  if (isInDuel()) {  // it has no stories
    UIManager::instance->HidePanel(Name);
    return false;
  }
  // The wrapper below sets this back to true after the caller's own callback. That also happens
  // when Show refuses, since it then answers with false.
  GameRunUI::instance->SetStatePause(false);
  return Show(speakId, Callback<bool>([callback](bool wasPlayed) {
                callback(wasPlayed);
                if (GameRunUI::instance) GameRunUI::instance->SetStatePause(true);
              }),
              key);
}

// --- the lines

void UISpeak::start(int speakId, const Callback<bool>& callback, const std::string& key,
                    const Callback<int>& progress) {
  m_speakLevel = SpeakSystem::instance->getSpeakModelLevel(speakId);
  m_callback = callback;
  m_callbackProgress = progress;
  m_key = key;
  m_progress = 0;
  m_objectBreak->setActive(m_speakLevel->isBreak);
  m_objectBackground->setActive(m_speakLevel->Background);
  Refresh();
}

void UISpeak::Refresh() {
  constexpr float kUntilPoint = 0.5f;  // the player begins to read before he is asked to go on
  // A click may come before the line's time is up. Its timed call would then skip the next line,
  // and an old ShowPoint would come too early.
  cancelCalls();
  // With three lines, a progress of 3 ends the dialogue; an empty list ends at once.
  if (m_progress >= std::ssize(m_speakLevel->speaksList)) return finish(true);
  auto line = SpeakSystem::instance->getSpeakItem(m_speakLevel->speaksList[m_progress]);
  // A line that cannot be found is passed over, and not taken for the end.
  if (!line) return OnClickNextStep();
  for (const Ref<UISpeakItem>& bubble : m_listSpeakItem) bubble->object().setActive(false);
  UISpeakItem& bubble = *m_listSpeakItem.at(line->appearWay);
  bubble.show(*line);
  m_objectPoint = bubble.m_objectPoint;
  // While the point is hidden, OnTouch does nothing.
  m_objectPoint->setActive(false);
  showFigure(*line, *bubble.m_model);
  if (line->soundID >= 0) MusicManager::PlaySpeak(line->soundID);
  // A line without a time stays until the player goes on.
  if (line->time > 0) callLater("OnClickNextStep", line->time);
  callLater("ShowPoint", kUntilPoint);
  m_callbackProgress(m_progress);
}

// A speaker without a picture stands there as a figure, but not in a duel.
void UISpeak::showFigure(const SpeakItem& line, UIModelHelper& view) {
  constexpr int kPlayer = -1;
  int figure = line.headModleID, ownFigures = int(m_listObjectModel.size());
  bool hasFigure = line.headIcon.empty() && !isInDuel();
  for (int i = 0; i < ownFigures; ++i) m_listObjectModel[i]->setActive(hasFigure && i == figure);
  // A number inside the panel's own list was handled by the loop above, so the view stays empty.
  // With four own figures, 2 shows the third of them, 7 goes to the view as it is, and -1 becomes
  // the item of the fighting role.
  if (!hasFigure || (figure >= 0 && figure < ownFigures)) return view.init(nullptr, false, false);
  auto role = RoleManager::instance->fighting();
  view.init(figure == kPlayer ? role->itemID : figure, false);
}

void UISpeak::OnClickNextStep() {
  // After finish there is no dialogue left to advance, so a late click must stop here.
  if (!m_speakLevel) return;
  ++m_progress;
  Refresh();
}
void UISpeak::OnClickBreak() {
  if (!m_speakLevel || !m_speakLevel->isBreak) return;
  // Jumping behind the last line lets Refresh finish as usual, so a skipped dialogue counts as
  // played and visited.
  m_progress = int(m_speakLevel->speaksList.size());
  Refresh();
}
// Whoever has just been fighting still strikes, and has read nothing yet.
void UISpeak::OnTouch() {
  if (m_objectPoint->isActive()) OnClickNextStep();
}

// The answer may open another dialogue on this panel.
void UISpeak::finish(bool wasPlayed) {
  // Cleared before any callback runs, so that a Show from inside one finds the panel free and does
  // not finish this dialogue again.
  auto dialogue = std::exchange(m_speakLevel, nullptr);
  if (wasPlayed) {
    SpeakSystem::instance->visit(dialogue->ID, m_key);
    // Hidden before the answer is given; afterwards it would take away a dialogue that the answer
    // has opened.
    Hide();
  }
  // Taken out before the answer runs, because a new dialogue would overwrite it.
  auto progress = std::exchange(m_callbackProgress, {});
  std::exchange(m_callback, {})(wasPlayed);
  progress(wasPlayed ? m_progress : -1);
}

// --- offers

bool UISpeak::offer(int speakID, const Callback<bool>& callback, Vec3 screenPos, const std::string& key,
                    Offer show) {
  // -1 means that there is no dialogue, and the offer opens directly.
  if (speakID == -1) {
    show(callback, screenPos);
    return true;
  }
  if (!SpeakSystem::instance->getSpeakModelLevel(speakID))
    Console::error("an offer has dialogue {}, which does not exist", speakID);
  // A dialogue already visited under this key is refused, and the caller gets false without seeing
  // the offer.
  return Show(
      speakID,
      Callback<bool>([=](bool wasPlayed) { wasPlayed ? show(callback, screenPos) : callback(false); }), key);
}

bool UISpeak::ShowPush_Pet(int speakID, const Callback<bool>& callback, Vec3 screenPos,
                           const std::string& key) {
  auto pet = GameRunPush::getPushPet();
  // No pet to suggest, or one at its highest level, is answered with false and no dialogue.
  if (pet && !GameHelper::isMaxLevelTrue(*pet))
    return offer(speakID, callback, screenPos, key, [](const Callback<bool>& done, Vec3 place) {
      GameRunUI::instance->m_pushUI->ShowPet(done, place);
    });
  callback(false);
  return false;
}

bool UISpeak::ShowPush_Equipment(int speakID, const Callback<bool>& callback, Vec3 screenPos,
                                 const std::string& key) {
  if (GameRunUI::instance->isPushEquipment())
    return offer(speakID, callback, screenPos, key, [](const Callback<bool>& done, Vec3 place) {
      GameRunUI::instance->m_pushUI->ShowEquipment(done, place);
    });
  callback(false);
  return false;
}

bool UISpeak::ShowPush_Wing(int speakID, const Callback<bool>& callback, Vec3 screenPos,
                            const std::string& key) {
  // Whether wings should be offered at all is not asked here, unlike with the pet and the
  // equipment.
  return offer(speakID, callback, screenPos, key, [](const Callback<bool>& done, Vec3 place) {
    GameRunUI::instance->m_pushUI->ShowWingCollider(done, place);
  });
}

// The wings appear with the third line, and fly to the hero after the last one.
bool UISpeak::ShowPush_WingSpecial(const Callback<bool>& callback, const Callback<>& callbackWing,
                                   Vec3 screenPos, const std::string& key) {
  constexpr int kWingLine = 2;
  if (!GameRunUI::instance->isPushWing()) {
    callback(false);
    return false;
  }
  GameRunPush& offer = *GameRunUI::instance->m_pushUI;
  auto answered = [callback, &offer](bool wasPlayed) {
    if (!wasPlayed) return callback(false);
    offer.ShowWingModel();  // the player may have skipped their line
    offer.ShowWingMove();
  };
  auto progress = [&offer](int line) {
    if (line == kWingLine) offer.ShowWingModel();
  };
  // On level 3 this is GamePush_Start + 3.
  int dialogue = GamePush_Start + GameRunUI::s_levelMessage()->levelID;
  // On a refusal the answer above has already passed false to the callback, so it is not called
  // again here.
  if (!Show(dialogue, {offer, answered}, key, {offer, progress})) return false;
  // Called as soon as the dialogue has started, not after its last line.
  offer.ShowWing(callback, screenPos, callbackWing);
  return true;
}

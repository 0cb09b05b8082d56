/*
 * Takes a new player through one lesson at a time. ShowTeching clears the previous lesson and has
 * the line spoken; the callback of the speech, announce, then brings up the dark layer and the
 * hand. A skill lesson takes one step more, as RefreshFinger is handed on to the guide of the
 * skill UI. m_teaching carries the lesson across these callbacks, so it is set before the speech
 * begins.
 */
#include "ui/hud/lessons/GameRunTeachingUI.h"

#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/hud/speak/UISpeak.h"

const Names& names(TypeTeaching) {
  using enum TypeTeaching;
  static const Names table{{"None", None},       {"Left", Left},   {"Right", Right}, {"Attack", Attack},
                           {"Attacks", Attacks}, {"Skill", Skill}, {"Roll", Roll},   {"Defend", Defend}};
  return table;
}

const Record GameRunTeaching::description =
    Record::of<GameRunTeaching>("GameRunTeaching")
        .FIELDS(GameRunTeaching, type, distance, speakID, soundID, fingerParent, position, timeFingerMove,
                transformHightLight);

const Class GameRunTeachingUI::description =
    Class::of<GameRunTeachingUI>("GameRunTeachingUI")
        .FIELDS(
            GameRunTeachingUI, m_listTeaching, m_objectFinger, m_objectBackground, m_objectParticle, testID)
        .operation("test", &GameRunTeachingUI::test);

// The object itself stays active, only its parts go. The motion is stopped as well, since at its
// end it would switch the particle on again.
void GameRunTeachingUI::HideFinger() {
  object().setActive(true);
  m_pointing.stop();
  for (const Ref<Object>& one : {m_objectBackground, m_objectFinger, m_objectParticle}) one->setActive(false);
}

void GameRunTeachingUI::ShowTeching(const GameRunTeaching& teaching) {
  GameRunSkillUI& skills = *GameRunUI::instance->m_skillUI;
  HideFinger();
  // announce sets this flag, so the skill guide is ended once, and only if it was asked for.
  if (std::exchange(isSkill, false)) {
    skills.endGuid();
    skills.ShowButtonSkill(true);
  }
  m_teaching = teaching;
  // Without a lesson nothing is said and no hand comes; the objects named in it are still brought
  // to the front.
  if (teaching.type == TypeTeaching::None) return brighten();
  if (teaching.type == m_listTeaching.front().type) skills.ShowButtonSkill(false);
  UISpeak::Show(teaching.speakID, {*this, [this](bool) { announce(); }});
}

void GameRunTeachingUI::announce() {
  isSkill = m_teaching.type == TypeTeaching::Skill;
  if (isSkill)
    GameRunUI::instance->m_skillUI->ShowGuid({*this, &GameRunTeachingUI::RefreshFinger});
  else
    RefreshFinger();
}

void GameRunTeachingUI::brighten() {
  for (const Ref<Object>& bright : m_teaching.transformHightLight) bright->makeLastSibling();
}

void GameRunTeachingUI::RefreshFinger() {
  m_objectBackground->setActive(true);
  m_objectBackground->makeLastSibling();
  // Has to follow the line above: the dark layer goes over its siblings first, then the bright
  // ones over it.
  brighten();
  m_objectFinger->setActive(true);
  m_objectFinger->setParent(m_teaching.fingerParent);
  m_pointing =
      Motion::move(*m_objectFinger, m_teaching.position, m_teaching.timeFingerMove).onDone(*this, [this] {
        // Same parent and same local position as the hand, so the sparkle appears where the hand
        // came to rest.
        m_objectParticle->setParent(m_objectFinger->parent(), Pose::KeepLocal);
        m_objectParticle->setLocalPosition(m_objectFinger->localPosition());
        m_objectParticle->setActive(true);
      });
  if (m_teaching.soundID >= 0) MusicManager::PlayOneShotUI("teachSpeak", false, m_teaching.soundID);
}

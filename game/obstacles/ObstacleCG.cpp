/*
 * Plays a scene with a boss when the hero enters the box, and keeps him in the `CG` state until
 * the clips of all players have ended. `Deserialize` sets up the box and loads the scene, a
 * contact leads to `Begin`, `onFrame` moves the clips on, and `Finish` hands the lead back. The
 * flags for begun and finished let this happen once, until `onEnabled` clears them.
 */
#include "game/obstacles/ObstacleCG.h"

#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "game/enemies/boss/BossCG.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"
#include "game/run/schemes/TriggerBox.h"
#include "game/skills/SkillManage.h"
#include "ui/hud/run/GameRunUI.h"

const Class ObstacleCG::description = Class::of<ObstacleCG>("ObstacleCG").field("data", &ObstacleCG::m_data);

void ObstacleCG::Deserialize(const ObstacleCGData& record) {
  m_data = record;
  fieldID = record.fildId;
  TriggerBox::place(object(), record, record.center, record.size);
  m_objectCG = Object::create("CG位置", object());
  // Loading needs the object made just above, which was not there if the obstacle was switched on
  // earlier.
  onEnabled();
}

ObstacleCGData ObstacleCG::Serialize() const {
  ObstacleCGData record = m_data;
  record.readPlaceOf(object());
  TriggerBox::read(object(), record.center, record.size);
  return record;
}

void ObstacleCG::onEnabled() {
  m_isRun = isFinish = false;
  // A scene that already hangs there is kept for the next use.
  if (m_objectCG && m_objectCG->childCount() == 0) Load();
}

void ObstacleCG::Load() {
  auto scene = Resources::load<Template>(CGPath);
  if (!scene) return;
  m_bossCG = scene->copy(m_objectCG).get<BossCG>();
  if (m_bossCG) m_bossCG->Reset();
}

void ObstacleCG::onContactEnter(Collider& other) {
  // `m_isRun` stays set after the end, so a hero who still stands in the box does not start it
  // again.
  if (m_isRun || SkillManage::isSkillLockMove() || !PlayerControl::instance->lead.isFreeFor(Leader::Entrance))
    return;
  if (other.object().layer() == Project::layer("Player")) Begin();
}

void ObstacleCG::Begin() {
  m_isRun = true;
  PlayerControl::instance->lead.take(Leader::Entrance, *this);
  PlayerControl::instance->playerAction->SetState(ActionState::CG);
  GameRunUI::clearView(true);
  if (m_bossCG) m_bossCG->init();
  m_animationCG.clear();
  for (const Ref<ClipPlayer>& player : m_objectCG->getAllBelow<ClipPlayer>()) {
    m_animationCG.push_back({player, player->states()});
    m_animationCG.back().Play();
  }
}

void ObstacleCG::onFrame() {
  if (!m_isRun || isFinish || !Master::IsGameRun()) return;
  bool isPlaying = false;
  // With `|=` each chain advances in every frame; `||` would skip the rest after the first that
  // plays.
  for (AnimaitonCG& chain : m_animationCG) isPlaying |= chain.Advance();
  if (!isPlaying) Finish();
}

void ObstacleCG::Finish() {
  isFinish = true;
  if (m_bossCG) m_bossCG->Finish();
  GameRunUI::clearView(false);
  if (PlayerControl::instance->lead.giveBack(Leader::Entrance, *this))
    PlayerControl::instance->playerAction->SetState(ActionState::None);
}

// A clip that stands still would hold the hero for ever, so it counts as one that plays.
void ObstacleCG::AnimaitonCG::Play() {
  if (index >= clips.size()) return;
  const ClipState& clip = clips[index];
  float speed = std::abs(clip.speed());
  // A clip of 3 seconds at speed -2 takes 1.5 seconds.
  time = clip.length() / (speed > 0 ? speed : 1);
  animation->stop();
  animation->play(clip.name());
}

bool ObstacleCG::AnimaitonCG::Advance() {
  if (index >= clips.size()) return false;
  if (time > 0) {
    time -= Clock::delta();
    return true;
  }
  ++index;
  Play();
  return index < clips.size();
}

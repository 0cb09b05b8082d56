/*
 * Moves both fighters to a distant stage for a finisher and puts them back. `begin` saves place
 * and scale, performer first, and `end` restores them in the same order, while `show` switches
 * cameras, pets, circles and the panel. A second `begin` without `end` would save the stage as
 * their place.
 */
#include "game/pk/PKFinisher.h"

#include "game/hero/camera/CameraFollow.h"
#include "game/pk/Fighter.h"
#include "game/skills/SkillBase.h"
#include "ui/pk/fight/PKGameRunPanel.h"

namespace {

constexpr Vec3 kStage{0, 2000, 0};
constexpr int kRoleOfFirstWeapon = 2;  // the others show theirs with their third weapon

}  // namespace

void PKFinisher::begin(Fighter& performer) {
  SkillBase::ClearSkill();
  m_performer = performer;
  Fighter& victim = performer.other();
  victim.SetState(ActionState::PKFinishHurt, performer.role);
  Place* place = m_places;
  for (Fighter* fighter : {&performer, &victim}) {
    Object& object = fighter->object();
    *place++ = {object.position(), object.localScale()};
    object.setPosition(kStage);
    object.setLocalScale(Vec3(1));
  }
  performer.putOn(performer.role == kRoleOfFirstWeapon ? 1 : 3);
  if (performer.finishCamera) performer.finishCamera->setPosition(kStage);
  show(true);
}

void PKFinisher::end() {
  // Without a finisher under way this does nothing, so it may be called twice.
  if (!m_performer) return;
  // `show` still reads m_performer, so it has to come before that is emptied.
  show(false);
  Fighter& performer = *m_performer;
  m_performer = nullptr;
  const Place* place = m_places;
  for (Fighter* fighter : {&performer, &performer.other()}) {
    fighter->object().setLocalScale(place->scale);
    fighter->object().setPosition((place++)->position);
  }
  performer.putOn(performer.weapon);
}

void PKFinisher::show(bool isOn) const {
  CameraFollow::instance->isPKStopLogic = isOn;
  for (Fighter* fighter : {m_performer.get(), &m_performer->other()}) {
    fighter->showPet(!isOn);
    fighter->showCircle(!isOn);
  }
  for (const Ref<Object>& part : {m_performer->finishCamera, m_performer->finishEffect})
    if (part) part->setActive(isOn);
  // If the performer has no camera of his own, the follow camera stays on; at the end it is
  // switched on in both cases.
  if (m_performer->finishCamera || !isOn) CameraFollow::instance->SetCameraEnable(!isOn);
  if (!PKGameRunPanel::instance) return;
  PKGameRunPanel::instance->SetFinisher(isOn);
}

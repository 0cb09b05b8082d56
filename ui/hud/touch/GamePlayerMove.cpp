/*
 * Turns events on the strip and the attack button into calls that walk the hero and strike. The
 * handlers set m_hold and m_SkillClick, and onFrame acts on them, so a finger that rests and sends
 * no events still counts in each frame. A drag also walks at once and moves the knob.
 */
#include "ui/hud/touch/GamePlayerMove.h"

#include "core/toolkit/EventTriggerListener.h"
#include "engine/scene/Class.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/pieces/PopUps.h"

const Class GamePlayerMove::description =
    Class::of<GamePlayerMove>("GamePlayerMove")
        .FIELDS(GamePlayerMove, m_drgaImage, m_moveImage, m_skillImage, minX, maxX, isForDuel);

namespace {

void walk(bool toRight) {
  toRight ? WQUIInterface::instance->MoveToRight() : WQUIInterface::instance->MoveToLeft();
}

}  // namespace

void GamePlayerMove::onCreated() {
  EventTriggerListener& strip = *EventTriggerListener::Get(m_drgaImage);
  strip.onDown = {*this, &GamePlayerMove::OnPointDown};
  strip.onUp = {*this, [this](const Pointer&) { letGo(); }};
  strip.onDrag = {*this, [this](const Ref<Object>&, const Pointer& pointer) { OnDrag(pointer); }};
  strip.onEndDrag = {*this, [this](const Pointer&) { letGo(); }};
  // The duel reuses the handler of onEndDrag, so that one has to be set first. Elsewhere a drag
  // switches to Hold::Drag, which OnDrag leaves alone there.
  if (isForDuel)
    strip.onExit = strip.onEndDrag;
  else
    strip.onBeginDrag = {*this, [this](const Pointer&) { m_hold = Hold::Drag; }};

  EventTriggerListener& attack = *EventTriggerListener::Get(m_skillImage);
  attack.onDown = {*this, [this](const Pointer&) { m_SkillClick = true; }};
  attack.onUp = attack.onExit = {*this, [this](const Pointer&) { m_SkillClick = false; }};
}

void GamePlayerMove::init() {
  letGo();
  m_SkillClick = false;
}

// Each of these calls counts for one frame.
void GamePlayerMove::onFrame() {
  // After a drag the hero's own direction decides, not the place of the finger.
  if (m_hold == Hold::Drag)
    walk(WQUIInterface::instance->RoleDiretion());
  else if (m_hold != Hold::Nothing)
    walk(m_hold == Hold::Right);
  if (m_SkillClick) WQUIInterface::instance->ReleaseAttackSkill();
}

GamePlayerMove::Hold GamePlayerMove::sideOf(const Pointer& pointer) const {
  // The pointer is brought into the coordinates of the HUD before it is compared. A point exactly
  // at the strip's x counts as right.
  float x = PopUps::onHud(Vec3(pointer.position, 0)).x;
  return x < m_drgaImage->position().x ? Hold::Left : Hold::Right;
}

void GamePlayerMove::OnDrag(const Pointer& pointer) {
  // Leaving the strip has ended the hold; a drag that goes on outside must not start it again.
  if (isForDuel && pointer.over != m_drgaImage) return;
  if (isForDuel) m_hold = sideOf(pointer);
  m_moveImage->setActive(true);
  walk(sideOf(pointer) == Hold::Right);
  Vec3 place = m_moveImage->localPosition();
  place.x = m_moveImage->parent()->toLocal(PopUps::onHud(Vec3(pointer.position, 0))).x;
  // Only the knob is limited, not the walking: with the default ends, a finger at 150 leaves it at
  // 120.
  m_moveImage->setLocalPosition({glm::clamp(place.x, minX, maxX), place.y, place.z});
}

void GamePlayerMove::letGo() {
  m_hold = Hold::Nothing;
  m_moveImage->setActive(false);
}

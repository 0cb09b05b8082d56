/*
 * Moves the list a tenth of the remaining way to its target in each frame, then draws the target
 * back if the list stands past an end. Nothing moves while isRegisterHeight is false.
 */
#include "ui/menu/settings/AchievementList.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class AchievementList::description =
    Class::of<AchievementList>("AchievementList")
        .FIELDS(AchievementList, trans, maxHeight, panelHeight, isRegisterHeight, isFixed);

namespace {

constexpr float kMargin = 180, kGlide = 0.1f;  // of the rest of the way, in each frame

}  // namespace

void AchievementList::onCreated() {
  if (!trans) trans = object();
}

void AchievementList::onFrame() {
  if (!isRegisterHeight) return;
  Vec3 place = trans->localPosition();
  trans->setLocalPosition(place + (targetPos - place) * kGlide);
  OnPress(false);
}

void AchievementList::OnPress(bool isPressed) {
  if (isPressed) return;
  // Judges where the list stands, not its target: with heights 1200 and 680 the limit is 340, so
  // at 400 the target returns to 340.
  float y = trans->localPosition().y, limit = maxHeight - panelHeight - kMargin;
  if (y < 0)
    targetPos.y = 0;
  else if (y > limit)
    targetPos.y = maxHeight < panelHeight ? 0 : limit;
}

Routine AchievementList::generalCollider(float height) {
  maxHeight = height;
  if (!object().get<Collider>()) object().add<BoxCollider>();
  co_await nextFrame();
}

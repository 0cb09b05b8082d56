/*
 * Fits a pet's model with its animator control, switches its two sets of parts, and turns animator
 * events into animations. `getAnimatorCtrl` has to run before anything is played, since it adds
 * the control and collects the parts. The menus' selection scene runs as a routine in the slot
 * `m_showcase`, across several frames.
 */
#include "game/pets/PetModelController.h"

#include "core/events/GameEventDispatcher.h"
#include "core/toolkit/LimitedWait.h"
#include "engine/scene/Class.h"
#include "game/pets/PetAnimatorControl.h"
#include "game/pets/PetAnimatorEvent.h"

const Class PetModelController::description =
    Class::of<PetModelController>("PetModelController")
        .field("modelObject", &PetModelController::modelObject)
        .OPERATIONS(PetModelController, init, ChangeSkin, playSelectAni, playLevelUp, playPreviews);

void PetModelController::onCreated() {
  // Listening starts at creation, which can be before `init`. That is why `onAnimatorEvent` checks
  // for the control first.
  GameEventDispatcher::addListener<PetAnimatorEvent>(*this, &PetModelController::onAnimatorEvent);
}

// --- fitting

void PetModelController::getAnimatorCtrl() {
  // A repeated `init` stops here, so the model does not get a second control.
  if (aniControl) return;
  if (!modelObject) modelObject = object().child(0);
  aniControl = modelObject->add<PetAnimatorControl>();
  // `skins[0]` holds the parts tagged Weapon1 and `skins[1]` those tagged Weapon2. They are
  // searched under the whole object, not only under `modelObject`.
  for (int i : {0, 1}) skins[i] = CommonTools::FindChildByTags(object(), fmt::format("Weapon{}", i + 1));
  AutoFit();
}

void PetModelController::AutoFit() {
  aniControl->Init();
  // The effect object is looked up and hidden once; a later call only runs `Init` on the control
  // again.
  if (selectTransform) return;
  selectTransform = CommonTools::FindChildByName(object(), "select");
  CommonTools::SetSafeActive(selectTransform, false);
}

void PetModelController::ChangeSkin(int skinId) {
  // Skin numbers count from 1 and the array from 0: for skin 2, the parts in `skins[0]` go off and
  // those in `skins[1]` go on.
  for (int i : {0, 1})
    for (const Ref<Object>& part : skins[i]) part->setActive(skinId == i + 1);
}

// --- animations

void PetModelController::playLevelUp() {
  aniControl->playLevelUp();
}
void PetModelController::playPreviews() {
  aniControl->playPreviews();
}

void PetModelController::onAnimatorEvent(const PetAnimatorEvent& event) {
  if (!aniControl) return;
  switch (event.eventType) {
    case PetAnimatorEventType::Stand:
      return aniControl->playStand();
    case PetAnimatorEventType::Run:
      return aniControl->playRun();
    case PetAnimatorEventType::Attack:
      return aniControl->playAttack();
    case PetAnimatorEventType::Skill:
      return aniControl->playPreviews();
  }
}

// It shows itself in its best dress, and then as it is.
Routine PetModelController::showcase(int selectId) {
  ChangeSkin(2);
  aniControl->playSelect(2);
  // The glow waits for the animation named Select3, so that it starts together with that part of
  // the selection.
  co_await untilOrTooLong([this] { return aniControl->IsName("Select3"); });
  if (selectTransform) {
    selectTransform->setActive(true);
    CommonTools::PlayEffect(*selectTransform);
    CommonTools::PlayAnimation(*selectTransform);
  }
  // The chosen skin returns only once the model stands again; earlier, the dress would change in
  // the middle of the show.
  co_await untilOrTooLong([this] { return aniControl->IsName("Stand"); });
  ChangeSkin(selectId);
}

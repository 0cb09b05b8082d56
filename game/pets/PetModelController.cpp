#include "game/pets/PetModelController.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Class.h"

const Class PetModelController::description =
    Class::of<PetModelController>("PetModelController")
        .operation("init", &PetModelController::init)
        .operation("ChangeSkin", &PetModelController::ChangeSkin)
        .operation("playSelectAni", &PetModelController::playSelectAni)
        .operation("playLevelUp", &PetModelController::playLevelUp)
        .operation("playPreviews", &PetModelController::playPreviews);

void PetModelController::init() {
  if (m_clips) return;
  m_clips = object().getBelow<ClipPlayer>();
  m_skins[0] = CommonTools::FindChildByTags(object(), "Weapon1");
  m_skins[1] = CommonTools::FindChildByTags(object(), "Weapon2");
}

void PetModelController::ChangeSkin(int skinId) {
  for (int skin : {1, 2})
    for (const Ref<Object>& part : m_skins[skin - 1]) part->setActive(skin == skinId);
}

void PetModelController::play(std::string_view clip) {
  if (m_clips) m_clips->play(clip);
}

bool PetModelController::isPlaying(std::string_view clip) const {
  return m_clips && m_clips->isPlaying(clip);
}

void PetModelController::setSpeed(float speed) {
  if (!m_clips) return;
  for (const ClipState& clip : m_clips->states()) clip.setSpeed(speed);
}

Routine PetModelController::showSelect(int selectId) {
  ChangeSkin(2);
  play("Select3");
  co_await until([this] { return !m_clips || !m_clips->isPlaying("Select3"); });
  play("Stand");
  ChangeSkin(selectId);
}

// The model of a pet: how it moves, and which of its two dresses it wears. The menus call its operations by name.
#pragma once

#include "core/toolkit/CommonTools.h"
#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class ClipPlayer;

class PetModelController final : public Component {
 public:
  static const Class description;

  void init();
  void ChangeSkin(int skinId);  // 1 or 2; any other shows neither dress
  void ChangeSkinMax() { ChangeSkin(1); }
  void play(std::string_view clip);
  bool isPlaying(std::string_view clip) const;
  void GamePause() { setSpeed(0); }
  void GameResume() { setSpeed(1); }
  void playSelectAni(int selectId) { m_showing.start(*this, &PetModelController::showSelect, selectId); }
  void playLevelUp() { play("Select1"); }
  void playPreviews() { play("Skill"); }

  void onCreated() override { init(); }

 private:
  void setSpeed(float speed);
  Routine showSelect(int selectId);

  Ref<ClipPlayer> m_clips;
  CommonTools::Objects m_skins[2];
  RoutineSlot m_showing;
};

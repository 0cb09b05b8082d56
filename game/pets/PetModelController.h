// The model of a pet: how it moves, and which of its two dresses it wears. The menus call its operations by name.
#pragma once

#include "core/toolkit/CommonTools.h"
#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class PetAnimatorControl;
struct PetAnimatorEvent;

class PetModelController final : public Component {
 public:
  static const Class description;

  Ref<PetAnimatorControl> aniControl;  // none before `init`
  Ref<Object> modelObject;             // what moves; without one the first child
  Ref<Object> selectTransform;         // shines when the player has chosen the pet

  void init() { getAnimatorCtrl(); }
  void getAnimatorCtrl();
  void AutoFit();

  void ChangeSkin(int skinId);  // 1 or 2; any other shows neither dress
  void ChangeSkinMax() { ChangeSkin(int(std::size(skins)) - 1); }

  void playSelectAni(int selectId) { m_showcase.start(*this, &PetModelController::showcase, selectId); }
  void playLevelUp();
  void playPreviews();

  void onCreated() override;

 private:
  void onAnimatorEvent(const PetAnimatorEvent& event);
  Routine showcase(int selectId);

  CommonTools::Objects skins[2];
  RoutineSlot m_showcase;
};

// A game without the little stage on which gear is shown in use.
#pragma once

#include "tests/ui/flow/FlowTest.h"

struct NoStage : FakeGame {
  void PreviewScenes_initRole(int, int, bool, int, bool) override {}
  void PreviewScenes_initRoleSkill(int, int, bool, int, bool) override {}
  void PreviewScenes_initWeapon(int, int, bool, bool) override {}
  void PreviewScenes_initPet(int, int) override {}
  void PreviewScenes_playSkill() override {}
  void PreviewScenes_playPetSkill() override {}
  void PreviewScenes_playWeapon() override {}
  void PreviewScenes_SetLoop(bool) override {}
  float getIdleTimePlaying(const Ref<Object>&) override { return 0; }
};

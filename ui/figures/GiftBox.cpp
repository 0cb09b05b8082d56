/*
 * Plays the box's opening clip with its particles, or puts it back to the start.
 */
#include "ui/figures/GiftBox.h"

#include "core/toolkit/CommonTools.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/render/ParticleSystem.h"

namespace {

constexpr const char* kOpens = "open";

void show(const Refs<ParticleSystem>& effects, bool isShown) {
  for (const Ref<ParticleSystem>& effect : effects) effect->object().setActive(isShown);
}

}  // namespace

// The longer of clip and effects counts: 1.5 and 2 seconds give 2. The effects are asked for their
// time even when `isParticle` is false.
float GiftBox::open(Object& box, bool isParticle) {
  auto player = box.getBelow<ClipPlayer>();
  float length = player && player->play(kOpens) ? player->state(kOpens).length() : 0;
  auto effects = box.getAllBelow<ParticleSystem>();
  show(effects, isParticle);
  if (isParticle) CommonTools::PlayEffect(effects);
  return std::max(length, CommonTools::GetEffectTime(effects));
}

void GiftBox::close(Object& box) {
  if (auto player = box.getBelow<ClipPlayer>()) {
    // Rewound first, so that the pose is the clip's beginning.
    player->state(kOpens).setTime(0);
    player->pose(kOpens);
  }
  show(box.getAllBelow<ParticleSystem>(), false);
}

/*
 * Holds what the traps share: their placement data, the hit on the hero and a check whether they
 * are in view. Derived traps supply the motion through Init() and OnUpdate().
 */
#include "game/enemies/traps/TrapBase.h"

#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "game/enemies/actions/fight/HurtTypeNames.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/run/control/Master.h"

const Class TrapBase::description = Class::of<TrapBase>("TrapBase").field("hurtType", &TrapBase::hurtType);

void TrapBase::InitData(const TrapControlData& placement) {
  // Stored first, because Init() of a derived trap may read data().
  m_data = placement;
  Init();
}

void TrapBase::onFrame() {
  if (Master::IsGameRun()) OnUpdate();
}

void TrapBase::TriggerEnterEvent() {
  PlayerControl::instance->OnHurt(object(), hurtType, float(m_data.attack));
}

bool TrapBase::CheckTrapVisibleInCamera() {
  // Gathered at the first check and kept for later ones.
  if (m_renderers.empty()) m_renderers = object().getAllBelow<Renderer>();
  const Camera& camera = *CameraFollow::instance->GetMainCamera();
  return std::ranges::any_of(m_renderers, [&](const Ref<Renderer>& part) {
    return part->object().isActive() && camera.sees(part->bounds());
  });
}

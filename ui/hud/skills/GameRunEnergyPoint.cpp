/*
 * Lays a curved path for a spark, and on AddEnergy pays what it carries into the energy bar and
 * removes it.
 */
#include "ui/hud/skills/GameRunEnergyPoint.h"

#include "core/pools/UIBufferHelper.h"
#include "engine/scene/Class.h"
#include "ui/hud/pieces/Bezier.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunEnergyUI.h"

const Class GameRunEnergyPoint::description =
    Class::of<GameRunEnergyPoint>("GameRunEnergyPoint")
        .field("m_bezier", &GameRunEnergyPoint::m_bezier)
        .operation("AddEnergy", &GameRunEnergyPoint::AddEnergy);

void GameRunEnergyPoint::init(const std::vector<Vec3>& points, Vec3 start, Vec3 final, int energy) {
  object().setPosition(start);
  object().setActive(true);
  m_energy = energy;
  m_way.assign({start});
  // On the way from (100, 200) to (300, 600) the point (0.15, -0.5) becomes (130, 0).
  for (Vec3 point : points) m_way.push_back(start + (final - start) * point);
  m_way.push_back(final);
  m_bezier->initWithList(m_way, false);
}

void GameRunEnergyPoint::clear(const GameRunEnergyPoint& original) {
  // Switched off first, so that the loop, which takes only active sparks, spares the original.
  original.object().setActive(false);
  for (const auto& point : original.object().parent()->getAllBelow<GameRunEnergyPoint>())
    if (point->object().isActiveSelf()) GameHelper::DestroyObject(point->object(), original.object());
}

void GameRunEnergyPoint::AddEnergy() {
  GameRunEnergyUI& bar = *GameRunUI::instance->m_energyUI;
  // The exchange leaves zero behind, so a second call would add nothing.
  bar.addEnergy(std::exchange(m_energy, 0));
  bar.ShowEnergyTips();
  GameHelper::DestroyObject(object(), bar.m_point->object());
}

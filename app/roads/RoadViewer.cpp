/*
 * Fetches a road for each map that MapRandom hands out in the first frame, and sets each behind
 * the one before. After that a frame only moves this object along `kForward` while a key is held.
 */
#include "app/roads/RoadViewer.h"

#include "engine/base/Clock.h"
#include "engine/input/Input.h"
#include "engine/render/Atmosphere.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "game/run/loading/AssetManager.h"
#include "game/run/roads/Ground.h"
#include "game/run/scenery/BuildGroup.h"
#include "game/run/schemes/Obstacles.h"
#include "leveldata/track/MapRandom.h"

const Class RoadViewer::description = Class::of<RoadViewer>("RoadViewer").field("speed", &RoadViewer::speed);

void RoadViewer::onFirstFrame() {
  Atmosphere::fog.isOn = true;
  MapRandom& level = *Scene::get<MapRandom>();
  while (std::optional<MapConfig> map = level.GetNextMapContent()) addRoad(*map);
}

void RoadViewer::RemoveRoads() {
  for (const Ref<Object>& road : m_roads)
    if (road) road->destroy();
  m_roads.clear();
}

void RoadViewer::onFrame() {
  if (isResting) return;
  // Both keys together give 1 - 1 = 0, so nothing moves.
  float way = float(Input::isHeld(kKeyRight)) - float(Input::isHeld(kKeyLeft));
  object().setPosition(object().position() + kForward * way * speed * Clock::delta());
}

void RoadViewer::addRoad(const MapConfig& map) {
  Ref<Object> road = AssetManager::instance->GetRoad(map.sceneID, map.mapID);
  if (!road) return;
  m_roads.push_back(road);
  auto ground = road->get<Ground>();
  // The first road stays where it was loaded; each later one starts at the `end` of its
  // predecessor.
  if (m_last) ground->PlaceAt(*m_last->end);
  m_last = ground;
  // `decorationID` counts from 1, so 3 takes `build.at(2)`.
  Object& scenery = *road->get<Obstacles>()->build.at(map.decorationID - 1);
  scenery.setActive(true);
  scenery.get<BuildGroup>()->Init();
  scenery.get<BuildGroup>()->ShowBuild();
}

#include "app/roads/RoadViewer.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/render/Atmosphere.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/records/BuildGroupData.h"
#include "leveldata/track/MapRandom.h"
#include "leveldata/track/Segment.h"
#include "leveldata/track/TrackChunk.h"
#include "leveldata/track/TrackChunkBehavior.h"

const Class RoadViewer::description =
    Class::of<RoadViewer>("RoadViewer")
        .field("camera", &RoadViewer::camera)
        .field("speed", &RoadViewer::speed);

void RoadViewer::onFirstFrame() {
  Atmosphere::fog.isOn = true;
  MapRandom& level = *Scene::get<MapRandom>();
  while (std::optional<MapConfig> map = level.GetNextMapContent()) addRoad(*map);
}

void RoadViewer::onFrame() {
  float way = float(Input::isHeld(kKeyRight)) - float(Input::isHeld(kKeyLeft));
  object().setPosition(object().position() + kForward * way * speed * Clock::delta());
}

void RoadViewer::addRoad(const MapConfig& map) {
  std::string name = fmt::format("Road_{}_{}", map.sceneID, map.mapID);
  std::optional<std::string> bytes = Resources::bytes("Segments/" + name);
  if (!bytes) return Console::error("there is no road {}", name);
  auto segment = DataSerializer::Deserialize(*bytes, SegmentFactory::Instance).as<Segment>();

  Object& road = Object::create(name);
  if (m_lastChunk)
    road.setPosition(m_lastChunk->TransformLocalPositionToGlobal(m_lastChunk->LastWaypoint().position));
  addChunks(*segment, road);
  std::span<const BuildGroupData> schemes = segment->GetBuilds();
  if (map.decorationID > 0 && map.decorationID <= std::ssize(schemes))
    addScenery(schemes[map.decorationID - 1], road);
}

void RoadViewer::addChunks(Segment& segment, Object& road) {
  segment.Init(0);
  while (segment.HasNextChunk()) {
    std::shared_ptr<TrackChunk> chunk = segment.GetNextChunk();
    if (!chunk || !chunk->layOut(m_lastChunk.get()))
      return Console::error("{} has a broken chunk", road.name());
    Object& shown = Object::create("model", &road);
    shown.setPosition(chunk->position);
    shown.setRotation(chunk->rotation);
    auto& behavior = shown.add<TrackChunkBehavior>();
    behavior.Init(chunk, TrackPointGeneratorDefault(), nullptr);
    if (chunk->trackType == TrackMaterialType::River) behavior.AddGroundWave(camera);
    m_lastChunk = chunk;
  }
}

void RoadViewer::addScenery(const BuildGroupData& scheme, Object& road) {
  for (const BuildInfoData& build : scheme.buildList)
    if (auto original = Resources::load<Template>("Build/" + build.buildName)) {
      Object& piece = original->copy(&road);
      piece.setLocalPosition(build.localPosition);
      piece.setLocalEuler(build.localRotation);
      piece.setLocalScale(build.localScale);
    }
  for (const BoxColliderData& box : scheme.boxCollider) {
    Object& wall = Object::create(box.name, &road);
    wall.setLayer(Project::layer("Ground"));
    wall.setLocalPosition(box.localPosition);
    wall.setLocalRotation(box.localRotation);
    wall.setLocalScale(box.localScale);
    auto& collider = wall.add<BoxCollider>();
    collider.setCentre(box.colliderCenter);
    collider.setSize(box.colliderSize);
  }
}

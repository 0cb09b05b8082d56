/*
 * Turns a laid out chunk into child objects with meshes. `Init` makes track points from the
 * waypoints, looks up the material and hands both to a short-lived `Building`; each build step
 * then lets one of the chunk's generators fill the shared builder. The child objects outlive the
 * chunk, so each step also has to hide or empty what the chunk before left behind. `Init` must run
 * before `AddGroundWave`, because it creates the child for the surface and removes an earlier
 * wave.
 */
#include "leveldata/track/TrackChunkBehavior.h"

#include "engine/physics/MeshCollider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "leveldata/mesh/ExtraSidewallMeshGenerator.h"
#include "leveldata/mesh/GroundWave.h"
#include "leveldata/mesh/RoadShoulderMeshGenerator.h"
#include "leveldata/mesh/SidewallMeshGeneratorWall.h"
#include "leveldata/mesh/TrackMaterialFactory.h"
#include "leveldata/mesh/TrackMeshGeneratorDefault.h"
#include "leveldata/track/TrackChunk.h"
#include "leveldata/track/WaypointModifier.h"

const Class TrackChunkBehavior::description = Class::of<TrackChunkBehavior>("TrackChunkBehavior");

namespace {

// All chunks use the same builders, one after the other.
MeshBuilder builder, colliderBuilder;

}  // namespace

// Builds the meshes of one chunk.
struct TrackChunkBehavior::Building {
  const TrackChunk& chunk;
  const TrackChunk* lastChunk;
  std::span<const TrackPoint> trackPoints;
  const TrackMaterial& material;

  // `generator` names a field of `TrackChunk`, so the same kind of generator is taken from this
  // chunk and from the one before. If the builder stays empty, the renderer loses its mesh, but
  // `part.mesh` is kept for the next chunk to reuse.
  template <class Generator>
  void build(Part& part, std::shared_ptr<Generator> TrackChunk::*generator,
             const Asset<Material>& look) const {
    builder.ReuseMesh(part.mesh);
    if (chunk.*generator) {
      MeshGenerator* last = lastChunk ? (lastChunk->*generator).get() : nullptr;
      (chunk.*generator)->GenerateMesh({builder, trackPoints, material}, last);
    }
    part.renderer->mesh = builder.IsEmpty() ? nullptr : (part.mesh = builder.GetMesh());
    part.renderer->setSharedMaterial(look);
  }
};

void TrackChunkBehavior::Init(std::shared_ptr<TrackChunk> chunk, const TrackPointGenerator& pointsGenerator,
                              const TrackChunk* lastChunk, Object* model) {
  m_chunk = std::move(chunk);
  showTrack(model ? *model : object());
  // The modifier changes the chunk's waypoints in place, so it must run before the points are made
  // from them.
  if (m_chunk->waypointModifier) m_chunk->waypointModifier->Modify(m_chunk->interpolatedWaypoints);
  m_trackPoints = pointsGenerator.GeneratePoints(m_chunk->interpolatedWaypoints);
  m_material = TrackMaterialFactory::GetMaterialOrAny(m_chunk->trackType);
  if (!m_material || m_trackPoints.size() < 2) return hideAll();

  Building building{*m_chunk, lastChunk, m_trackPoints, *m_material};
  RoadShoulders shoulders;
  // Bands are filled in only after this check, and that is what makes the `static_cast` in
  // `buildRoadShoulders` valid.
  if (dynamic_cast<RoadShoulderMeshGeneratorDefult*>(m_chunk->roadShoulderMeshGenerator.get()))
    shoulders = RoadShoulders::of(*m_material);
  buildTrack(building);
  buildRoadShoulders(building, shoulders);
  buildSidewall(building, shoulders);
  buildExtraSidewall(building);
}

void TrackChunkBehavior::buildTrack(const Building& building) {
  // The surface of a river moves. Figures stand on a second mesh, which does not.
  std::shared_ptr<TrackMeshGeneratorDefault> river;
  if (building.material.type == TrackMaterialType::River)
    river = std::dynamic_pointer_cast<TrackMeshGeneratorDefault>(m_chunk->trackMeshGenerator);
  // The builder is shared, so the triangles of an earlier river would otherwise become the ground
  // of this chunk.
  colliderBuilder.CreateNewMesh();
  if (river) river->SetColliderMeshCollider(&colliderBuilder);
  building.build(m_track, &TrackChunk::trackMeshGenerator, building.material.surfaceMaterial());
  // Copies of a chunk share the generator, so it must not go on pointing to the shared builder
  // after this build.
  if (river) river->SetColliderMeshCollider(nullptr);

  // The separate mesh wins if the generator filled it, otherwise figures stand on the visible one.
  // With neither, the collider is emptied, or the ground of the former chunk would remain.
  // `showTrack` has made sure that the collider exists.
  MeshCollider& ground = *m_track.renderer->object().get<MeshCollider>();
  if (!colliderBuilder.IsEmpty())
    ground.setTriangles(colliderBuilder.vertices, colliderBuilder.triangles);
  else if (const auto& mesh = m_track.renderer->mesh)
    ground.setTriangles(mesh->positions(), mesh->triangles());
  else
    ground.clear();
}

void TrackChunkBehavior::buildRoadShoulders(const Building& building, const RoadShoulders& shoulders) {
  if (m_roadShoulder) m_roadShoulder->setActive(!shoulders.bands.empty());
  if (shoulders.bands.empty()) return;
  if (!m_roadShoulder) m_roadShoulder = Object::create("RoadShoulder", &object());

  if (m_roadShoulders.size() < shoulders.bands.size()) m_roadShoulders.resize(shoulders.bands.size());
  // The list never shrinks. After a chunk with three bands, one with two shows the first two parts
  // again and leaves the third hidden.
  for (Part& part : m_roadShoulders) part.hide();
  auto& generator = static_cast<RoadShoulderMeshGeneratorDefult&>(*m_chunk->roadShoulderMeshGenerator);
  for (std::size_t i = 0; i < shoulders.bands.size(); ++i) {
    Part& part = m_roadShoulders[i];
    part.show(fmt::format("RoadShoulder{}", i + 1), *m_roadShoulder);
    generator.SetRoadShoulderAttribute(shoulders.bands[i]);
    building.build(part, &TrackChunk::roadShoulderMeshGenerator, building.material.material);
  }
}

void TrackChunkBehavior::buildSidewall(const Building& building, const RoadShoulders& shoulders) {
  const auto& generator = m_chunk->sidewallMeshGenerator;
  if (!generator || generator->type == SidewallMeshGeneratorType::None ||
      generator->type == SidewallMeshGeneratorType::Empty)
    return m_sidewall.hide();
  m_sidewall.show("Sidewall", object());
  generator->Offset(shoulders.leftEnd, shoulders.rightEnd);
  building.build(m_sidewall, &TrackChunk::sidewallMeshGenerator, building.material.material);
}

void TrackChunkBehavior::buildExtraSidewall(const Building& building) {
  const auto& generator = m_chunk->extraSidewallMeshGenerator;
  if (!generator || generator->type == ExtraSidewallMeshGeneratorType::None) return m_extraSidewall.hide();
  m_extraSidewall.show("Extra Sidewall", object());
  building.build(m_extraSidewall, &TrackChunk::extraSidewallMeshGenerator, building.material.material);
}

// --- its children

void TrackChunkBehavior::Part::show(std::string name, Object& parent) {
  // The name and the parent count only when the child is created. Later calls just switch it on,
  // so the track stays below the parent it got first.
  if (renderer) return renderer->object().setActive(true);
  renderer = Object::create(std::move(name), &parent).add<MeshRenderer>();
  renderer->castsShadows = false;
}

void TrackChunkBehavior::Part::hide() {
  if (renderer) renderer->object().setActive(false);
}

void TrackChunkBehavior::showTrack(Object& parent) {
  m_track.show("Track", parent);
  Object& track = m_track.renderer->object();
  track.setLayer(Project::layer("Ground"));
  track.getOrAdd<MeshCollider>();
  // Otherwise it would move the mesh of the new chunk.
  if (Ref<GroundWave> wave = track.get<GroundWave>()) wave->destroyNow();
}

// The track object stays active and `m_track` keeps its mesh for reuse; only the renderer and the
// collider are emptied. The other children may not have been created yet, which `hide` allows for.
void TrackChunkBehavior::hideAll() {
  m_track.renderer->mesh = nullptr;
  m_track.renderer->object().get<MeshCollider>()->clear();
  if (m_material) m_track.renderer->setSharedMaterial(m_material->surfaceMaterial());
  if (m_roadShoulder) m_roadShoulder->setActive(false);
  m_sidewall.hide();
  m_extraSidewall.hide();
}

// --- the rest of its life

void TrackChunkBehavior::onFrame() {
  if (m_material) m_material->DynamicMaterial();
}

void TrackChunkBehavior::AddGroundWave(Ref<Camera> mainCamera) {
  m_track.renderer->object().add<GroundWave>().SetMainCamera(mainCamera);
}

void TrackChunkBehavior::attach(Object& object) {
  // As a child, the object moves with the chunk and is switched off together with it.
  object.setParent(&this->object());
  m_attached.add(object);
}

void TrackChunkBehavior::Clear() {
  for (Object& object : m_attached) object.destroy();
}

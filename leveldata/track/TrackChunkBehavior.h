// Shows one chunk of a road: its surface, which is the ground that others stand on, its shoulders, its side
// walls and what else is around it. The meshes hang on children, in the chunk's own frame; whoever makes the
// object places it.
//
//   object.add<TrackChunkBehavior>().Init(chunk, TrackPointGeneratorDefault(), nullptr);
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Object.h"
#include "leveldata/mesh/TrackMaterial.h"
#include "leveldata/track/TrackPoint.h"

class Camera;
class MeshBuilder;
class MeshRenderer;
class TrackChunk;
struct Mesh;
struct RoadShoulders;

class TrackChunkBehavior : public Component {
 public:
  static const Class description;

  // `chunk` is laid out. Its generators go on from those of `lastChunk`, or begin afresh. "Track" stands
  // below `model`, or below this object. Calling it again shows another chunk with the same children.
  void Init(std::shared_ptr<TrackChunk> chunk, const TrackPointGenerator& pointsGenerator,
            const TrackChunk* lastChunk, Object* model = nullptr);
  void AddGroundWave(Ref<Camera> mainCamera);  // for rivers

  // What belongs to the chunk for as long as it is shown.
  void attach(Object& object);
  void Clear();

  const std::shared_ptr<TrackChunk>& chunk() const { return m_chunk; }
  const std::vector<TrackPoint>& trackPoints() const { return m_trackPoints; }
  const std::shared_ptr<Mesh>& trackMesh() const { return m_track.mesh; }

  void onFrame() override;

 private:
  struct Building;

  // A child that shows one mesh.
  struct Part {
    Ref<MeshRenderer> renderer;
    std::shared_ptr<Mesh> mesh;  // kept for the next chunk

    void show(std::string name, Object& parent);
    void hide();
  };

  void showTrack(Object& parent);
  void hideAll();
  void buildTrack(const Building& building);
  void buildRoadShoulders(const Building& building, const RoadShoulders& shoulders);
  void buildSidewall(const Building& building, const RoadShoulders& shoulders);
  void buildExtraSidewall(const Building& building);

  std::shared_ptr<TrackChunk> m_chunk;
  std::vector<TrackPoint> m_trackPoints;
  Ref<TrackMaterial> m_material;
  Part m_track, m_sidewall, m_extraSidewall;
  Ref<Object> m_roadShoulder;  // holds one child for each
  std::vector<Part> m_roadShoulders;
  std::vector<Ref<Object>> m_attached;
};

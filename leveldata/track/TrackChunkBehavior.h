// Shows one chunk of a road: the surface, on which figures stand, the shoulders, the side walls and the scenery around
// it. Each mesh has a child object. Whoever creates this object must move it to the position of the chunk.
//
//   object.add<TrackChunkBehavior>().Init(chunk, TrackPointGeneratorDefault(), nullptr);
#pragma once

#include "engine/base/Living.h"
#include "engine/scene/Component.h"
#include "engine/scene/Object.h"
#include "leveldata/mesh/TrackMaterial.h"
#include "leveldata/track/TrackPoint.h"

class Camera;
class MeshRenderer;
class TrackChunk;
struct Mesh;
struct RoadShoulders;

class TrackChunkBehavior : public Component {
 public:
  static const Class description;

  // `chunk` must be laid out. Its textures continue those of `lastChunk`, if there is one. The child "Track" is created
  // below `model`, or else below this object. A second call shows another chunk with the same child objects.
  void Init(std::shared_ptr<TrackChunk> chunk, const TrackPointGenerator& pointsGenerator,
            const TrackChunk* lastChunk, Object* model = nullptr);
  void AddGroundWave(Ref<Camera> mainCamera);  // for rivers

  // Attached objects are destroyed by `Clear`.
  void attach(Object& object);
  void Clear();

  const std::shared_ptr<TrackChunk>& chunk() const { return m_chunk; }
  const std::vector<TrackPoint>& trackPoints() const { return m_trackPoints; }
  const std::shared_ptr<Mesh>& trackMesh() const { return m_track.mesh; }

  void onFrame() override;

 private:
  struct Building;

  // A child object with one mesh.
  struct Part {
    Ref<MeshRenderer> renderer;
    std::shared_ptr<Mesh> mesh;  // the next chunk uses its memory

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
  Ref<Object> m_roadShoulder;  // has one child for each shoulder
  std::vector<Part> m_roadShoulders;
  Living<Object> m_attached;
};

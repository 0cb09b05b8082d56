/*
 * Animates a water mesh by rewriting the heights of its vertices on a timer. Creation keeps a copy
 * of the resting shape, and each update computes the heights anew from it, so waves do not add up.
 * Nothing moves until the object is visible and a camera has been set.
 */
#include "leveldata/mesh/GroundWave.h"

#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Standstill.h"
#include "leveldata/track/TrackChunk.h"
#include "leveldata/track/TrackChunkBehavior.h"

const Class GroundWave::description =
    Class::of<GroundWave>("GroundWave").operation("UpdateCurve", &GroundWave::UpdateCurve);

namespace {

constexpr float kInterval = 0.03f;  // seconds

}  // namespace

void GroundWave::onCreated() {
  Ref<TrackChunkBehavior> road = object().getAbove<TrackChunkBehavior>();
  // Returning here also leaves the timer unset, so no timed update runs without a mesh.
  if (!object().get<MeshRenderer>()->mesh) return;  // a chunk with too few waypoints has no mesh
  m_mesh = road->trackMesh();
  m_rows = int(road->chunk()->interpolatedWaypoints.size());
  m_baseHeight = m_vertices = m_mesh->positions();
  m_waveCurve = Scene::get<WaveCurve>();
  callRepeatedly("UpdateCurve", 0, kInterval);
}

void GroundWave::UpdateCurve() {
  if (!m_isSeen || !m_waveCurve || !m_mainCamera) return;
  const WaveCurve& wave = *m_waveCurve;
  const double now = Standstill::now();
  const std::size_t rowLength = m_vertices.size() / m_rows;

  // The first and the last row never move, so that there is no gap between two chunks.
  for (int row = 1; row < m_rows - 1; ++row) {
    std::size_t first = row * rowLength;
    // The first vertex, at its resting height, decides for the whole row. A row out of range goes
    // back to rest.
    bool isMoving = CheckPointInCamera(object().toWorld(m_baseHeight[first]));
    for (std::size_t i = first; i < first + rowLength; ++i)
      m_vertices[i].y = m_baseHeight[i].y + (isMoving ? wave.heightAt(now, m_mesh->uvs()[i]) : 0);
  }
  m_mesh->setPositions(m_vertices);
}

// Tests the depth only; a point beside the picture still passes.
bool GroundWave::CheckPointInCamera(Vec3 point) const {
  float depth = m_mainCamera->toScreen(point).z;
  return depth >= 0 && depth <= m_mainCamera->far;
}

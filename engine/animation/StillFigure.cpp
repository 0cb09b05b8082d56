/*
 * Takes a figure out of the hands of its animators and holds it in a chosen pose, to be measured.
 * The constructor puts a ClipPlayer in place of each Animator that has a controller, and pose()
 * then sets all players that know the clip. Measurements look at the parts anew on each call, so
 * they fit the latest pose.
 */
#include "engine/animation/StillFigure.h"

#include "engine/animation/Animator.h"
#include "engine/render/MeshRenderer.h"

namespace {

// Leaves out what is switched off, has no mesh to show or is not drawn opaque.
Refs<MeshRenderer> solidParts(const Object& figure) {
  Refs<MeshRenderer> parts = figure.getAllBelow<MeshRenderer>(Inactive::LeaveOut);
  std::erase_if(parts, [](const Ref<MeshRenderer>& part) {
    return part->isEmpty() || part->sharedMaterial()->shader().blend != Shader::Blend::Opaque;
  });
  return parts;
}

}  // namespace

// The figure itself, then what has clips of its own, such as wings.
StillFigure::StillFigure(Object& figure) : m_figure(figure) {
  for (const Ref<Animator>& animator : figure.getAllBelow<Animator>()) {
    if (!animator->controller()) continue;
    // Clips and object are fetched first, because the animator is gone after destroyNow().
    Asset<ClipSet> clips = animator->controller()->clips;
    Object& body = animator->object();
    animator->destroyNow();
    body.getOrAdd<ClipPlayer>().setClips(clips);
  }
  // Collected only now, so that the players added above are among them.
  m_players = figure.getAllBelow<ClipPlayer>();
  for (const Ref<ClipPlayer>& player : m_players) player->stop();
}

const std::vector<AnimationClip>& StillFigure::clips() const {
  static const std::vector<AnimationClip> kNone;
  return m_players.empty() || !m_players[0]->clips() ? kNone : m_players[0]->clips()->clips;
}

// The first player must know the clip, or this throws. The others join in only if they have a clip
// of the same name.
void StillFigure::pose(const std::string& clip, float seconds) {
  if (m_players.empty() || !m_players[0]->state(clip))
    throw std::runtime_error(m_figure->name() + " has no clip \"" + clip + "\"");
  for (const Ref<ClipPlayer>& player : m_players)
    if (ClipState state = player->state(clip)) {
      state.setTime(seconds);
      player->pose(clip);
    }
}

Box StillFigure::bounds() const {
  Refs<MeshRenderer> parts = solidParts(*m_figure);
  if (parts.empty()) throw std::runtime_error(m_figure->name() + " has nothing to see");
  Box bounds = parts[0]->bounds();
  for (const Ref<MeshRenderer>& part : parts) bounds.include(part->bounds());
  return bounds;
}

// Transforms each vertex, so it costs more than bounds(). With nothing solid it returns the
// largest float, where bounds() throws.
float StillFigure::lowest() const {
  float lowest = std::numeric_limits<float>::max();
  for (const Ref<MeshRenderer>& part : solidParts(*m_figure)) {
    const Mat4 matrix = part->object().matrix();
    for (Vec3 corner : part->mesh->positions()) lowest = std::min(lowest, transformPoint(matrix, corner).y);
  }
  return lowest;
}

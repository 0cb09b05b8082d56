#include "engine/animation/StillFigure.h"

#include "engine/animation/Animator.h"
#include "engine/render/MeshRenderer.h"

namespace {

std::vector<Ref<MeshRenderer>> solidParts(const Object& figure) {
  std::vector<Ref<MeshRenderer>> parts = figure.getAllBelow<MeshRenderer>(Inactive::LeaveOut);
  std::erase_if(parts, [](const Ref<MeshRenderer>& part) {
    return part->isEmpty() || part->sharedMaterial()->shader().blend != Shader::Blend::Opaque;
  });
  return parts;
}

}  // namespace

StillFigure::StillFigure(Object& figure) : m_figure(figure) {
  if (Ref<Animator> animator = figure.getBelow<Animator>(); animator && animator->controller()) {
    Asset<ClipSet> clips = animator->controller()->clips;
    Object& body = animator->object();
    animator->destroyNow();
    body.getOrAdd<ClipPlayer>().setClips(clips);
  }
  m_player = figure.getBelow<ClipPlayer>();
  if (m_player) m_player->stop();
}

const std::vector<AnimationClip>& StillFigure::clips() const {
  static const std::vector<AnimationClip> kNone;
  return m_player && m_player->clips() ? m_player->clips()->clips : kNone;
}

void StillFigure::pose(const std::string& clip, float seconds) {
  if (!m_player || !m_player->state(clip))
    throw std::runtime_error(m_figure->name() + " has no clip \"" + clip + "\"");
  m_player->state(clip).setTime(seconds);
  m_player->pose(clip);
}

Box StillFigure::bounds() const {
  std::vector<Ref<MeshRenderer>> parts = solidParts(*m_figure);
  if (parts.empty()) throw std::runtime_error(m_figure->name() + " has nothing to see");
  Box bounds = parts[0]->bounds();
  for (const Ref<MeshRenderer>& part : parts) bounds.include(part->bounds());
  return bounds;
}

float StillFigure::lowest() const {
  float lowest = std::numeric_limits<float>::max();
  for (const Ref<MeshRenderer>& part : solidParts(*m_figure)) {
    const Mat4 matrix = part->object().matrix();
    for (Vec3 corner : part->mesh->positions()) lowest = std::min(lowest, transformPoint(matrix, corner).y);
  }
  return lowest;
}

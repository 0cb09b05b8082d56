#include "engine/render/TrailRenderer.h"

#include "engine/base/Clock.h"
#include "engine/render/DrawList.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

constexpr float kShortestStep = 0.05f;

}  // namespace

const Class TrailRenderer::description = Class::of<TrailRenderer, Renderer>("TrailRenderer")
                                             .field("time", &TrailRenderer::time)
                                             .field("width", &TrailRenderer::width)
                                             .field("endWidth", &TrailRenderer::endWidth)
                                             .field("endColour", &TrailRenderer::endColour);

void TrailRenderer::onEnabled() {
  Renderer::onEnabled();
  clear();
}

// The first step moves with the object until it is far enough from the one before. What rests has only that one.
void TrailRenderer::onLateFrame() {
  Step now{object().position(), Clock::now()};
  bool isStart = m_way.size() < 2;
  float way = m_way.empty() ? 1 : distance(m_way[isStart ? 0 : 1].position, now.position);
  way > (isStart ? 0 : kShortestStep) ? m_way.push_front(now) : void(m_way.front() = now);
  while (!m_way.empty() && now.when - m_way.back().when > time) m_way.pop_back();
}

Box TrailRenderer::bounds() const {
  Box box{object().position(), object().position()};
  for (const Step& step : m_way) box.include(step.position);
  return {box.min - width / 2, box.max + width / 2};
}

void TrailRenderer::draw(DrawList& list) {
  m_positions.clear(), m_uvs.clear(), m_colours.clear(), m_triangles.clear();
  for (std::size_t i = 0; i < m_way.size(); ++i) {
    const Step& step = m_way[i];
    Vec3 along = m_way[i > 0 ? i - 1 : 0].position - m_way[std::min(i + 1, m_way.size() - 1)].position;
    float share = time > 0 ? clamp01(static_cast<float>(Clock::now() - step.when) / time) : 1;
    Vec3 aside =
        normalized(glm::cross(along, list.view().eye - step.position)) * (blend(width, endWidth, share) / 2);
    Rgba8 colour = blend(Rgba{}, endColour, share).to8();
    for (float side : {-1.0f, 1.0f}) {
      m_positions.push_back(step.position + aside * side);
      m_uvs.emplace_back(share, side / 2 + 0.5f);
      m_colours.push_back(colour);
    }
    int at = static_cast<int>(i) * 2;
    if (i > 0) m_triangles.insert(m_triangles.end(), {at - 2, at - 1, at, at, at - 1, at + 1});
  }
  m_ribbon.fill({.positions = m_positions, .uvs = m_uvs, .colours = m_colours, .triangles = m_triangles});
  list.add(*this, m_ribbon, Mat4(1));
}

const std::shared_ptr<Material>& TrailRenderer::plainMaterial() const {
  static const std::shared_ptr<Material> glowing = Material::make("Glow");
  return glowing;
}

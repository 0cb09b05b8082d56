#include "engine/render/TrailRenderer.h"

#include <glm/gtx/spline.hpp>

#include "engine/base/Clock.h"
#include "engine/render/DrawList.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

constexpr float kShortestStep = 0.05f;
constexpr float kWidestBend = 10;  // degrees that still look like a curve
constexpr int kMostParts = 8;

}  // namespace

const Class TrailRenderer::description =
    Class::of<TrailRenderer, Renderer>("TrailRenderer")
        .FIELDS(TrailRenderer, time, width, endWidth, endColour);

void TrailRenderer::onEnabled() {
  Renderer::onEnabled();
  clear();
}

// The first step moves with the object until it is far enough from the second one. An object at rest has only one step.
void TrailRenderer::onLateFrame() {
  m_now += Clock::delta();
  Step now{object().position(), m_now};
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

// A fast object has few steps, and straight lines between them would show corners.
void TrailRenderer::smoothen() {
  m_curve.clear();
  int last = static_cast<int>(m_way.size()) - 1;
  auto at = [&](int i) {
    bool isAhead = i < 0 && last >= 2;  // where it would go on to, so that its head is bent as well
    return isAhead ? 3.0f * (m_way[0].position - m_way[1].position) + m_way[2].position
                   : m_way[std::clamp(i, 0, last)].position;
  };
  for (int i = 0; i < last; ++i) {
    Vec3 a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
    float bend =
        std::max(i > 0 ? angleBetween(b - a, c - b) : 0, i + 1 < last ? angleBetween(c - b, d - c) : 0);
    int parts = std::clamp(static_cast<int>(std::ceil(bend / kWidestBend)), 1, kMostParts);
    for (int part = 0; part < parts; ++part) {
      float t = static_cast<float>(part) / parts;
      m_curve.push_back(
          {glm::catmullRom(a, b, c, d, t), m_way[i].when + (m_way[i + 1].when - m_way[i].when) * t});
    }
  }
  m_curve.push_back(m_way.back());
}

void TrailRenderer::draw(DrawList& list) {
  smoothen();
  m_ribbon.clear();
  for (std::size_t i = 0; i < m_curve.size(); ++i) {
    const Step& step = m_curve[i];
    Vec3 along = m_curve[i > 0 ? i - 1 : 0].position - m_curve[std::min(i + 1, m_curve.size() - 1)].position;
    float share = time > 0 ? clamp01(static_cast<float>(m_now - step.when) / time) : 1;
    Vec3 aside =
        normalized(glm::cross(along, list.view().eye - step.position)) * (blend(width, endWidth, share) / 2);
    Rgba colour = blend(Rgba{}, endColour, share);
    m_ribbon.addRow(
        {{step.position - aside, colour, {share, 0}}, {step.position + aside, colour, {share, 1}}});
  }
  list.add(*this, m_ribbon.mesh(), Mat4(1));
}

const Asset<Material>& TrailRenderer::plainMaterial() const {
  static const Asset<Material> glowing = Material::make("Glow");
  return glowing;
}

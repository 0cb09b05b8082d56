#include "ui/hud/pieces/Bubble.h"

#include "engine/animation/MotionSequence.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"

const Class Bubble::description =
    Class::of<Bubble>("Bubble")
        .field("m_scale1", &Bubble::m_scale1)
        .field("m_scaleTime1", &Bubble::m_scaleTime1)
        .field("m_scale2", &Bubble::m_scale2)
        .field("m_scaleTime2", &Bubble::m_scaleTime2)
        .field("m_scale3", &Bubble::m_scale3)
        .field("m_scaleTime3", &Bubble::m_scaleTime3)
        .field("m_oneUpDis", &Bubble::m_oneUpDis)
        .field("m_onerUpTime", &Bubble::m_onerUpTime)
        .field("m_twoUpDis", &Bubble::m_twoUpDis)
        .field("m_twoUpTime", &Bubble::m_twoUpTime)
        .field("m_threeUpDis", &Bubble::m_threeUpDis)
        .field("m_threerUpTime", &Bubble::m_threerUpTime)
        .field("m_shiftX", &Bubble::m_shiftX)
        .field("m_shiftXleft", &Bubble::m_shiftXleft)
        .field("m_shiftXright", &Bubble::m_shiftXright)
        .field("mWidth", &Bubble::mWidth);

namespace {

constexpr float kAbove = 1.5f;  // the hit point
constexpr int kGlyphsInRow = 4;
constexpr float kGlyph = 1.0f / kGlyphsInRow;  // of the picture
constexpr float kSpare = 0.5f;  // seconds after which a digit that nobody took back hides itself

}  // namespace

void Bubble::onCreated() {
  m_mesh = std::make_shared<Mesh>();
  object().get<MeshRenderer>()->mesh = m_mesh;
}

void Bubble::onEnabled() {
  AutoDestory();
}

void Bubble::SetNumber(const std::string& number, const Rgba& color, Vec3 monsterPos, int indx,
                       const Callback<>& callBack) {
  m_callback = callBack;
  layOut(number);
  object().get<MeshRenderer>()->colour = color;
  float x = m_shiftX * float(indx) + Random::range(m_shiftXleft, m_shiftXright);
  object().setPosition({monsterPos.x + x, monsterPos.y + kAbove, 0});
  DoAni();
}

void Bubble::layOut(const std::string& number) {
  RecycledList<Vec3> corners;
  RecycledList<Vec2> uvs;
  RecycledList<int> triangles;
  float left = -(mWidth + float(number.size()) - 1) / 2;
  for (char digit : number) {
    int first = int(corners.size()), glyph = digit - '0';
    float u = kGlyph * float(glyph % kGlyphsInRow), v = 1 - kGlyph * float(glyph / kGlyphsInRow);
    corners.insert(corners.end(), {{left, 1, 0}, {left + 2, 1, 0}, {left, -1, 0}, {left + 2, -1, 0}});
    uvs.insert(uvs.end(), {{u, v}, {u + kGlyph, v}, {u, v - kGlyph}, {u + kGlyph, v - kGlyph}});
    for (int corner : {0, 1, 2, 1, 3, 2}) triangles.push_back(first + corner);
    ++left;
  }
  m_mesh->fill({.positions = corners, .uvs = uvs, .triangles = triangles});
}

void Bubble::DoAni() {
  Vec3 start = object().localPosition();
  auto rise = [&](float height, float seconds) {
    return Motion::move(object(), start + Vec3(0, height, 0), seconds);
  };
  auto grow = [&](float size, float seconds) { return Motion::scale(object(), Vec3(size), seconds); };
  MotionSequence()
      .then(grow(m_scale1, m_scaleTime1))
      .then(rise(m_oneUpDis, m_onerUpTime))
      .with(grow(m_scale2, m_scaleTime2))
      .then(rise(m_oneUpDis + m_twoUpDis, m_twoUpTime))
      .then(rise(m_oneUpDis + m_twoUpDis + m_threeUpDis, m_threerUpTime))
      .then(grow(m_scale3, m_scaleTime3))
      .call(*this, [this] { m_callback.fire(); });
}

Routine Bubble::AutoDestory() {
  co_await seconds(
      m_scaleTime1 + m_scaleTime2 + m_scaleTime3 + m_onerUpTime + m_twoUpTime + m_threerUpTime + kSpare);
  object().setActive(false);
}

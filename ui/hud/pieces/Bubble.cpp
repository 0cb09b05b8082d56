/*
 * Builds one mesh for the whole number, a square per digit, and lets the inherited `jump` move it.
 * A timer begun at each enabling hides the object if nobody else does.
 */
#include "ui/hud/pieces/Bubble.h"

#include "engine/scene/Class.h"

const Class Bubble::description = Class::of<Bubble, JumpingNumber>("Bubble").field("mWidth", &Bubble::mWidth);

namespace {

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
  placeBeside(monsterPos, indx);
  // Goes through `m_callback`, so a later `SetNumber` replaces what will run.
  jump(object()).call(*this, [this] { m_callback.fire(); });
}

void Bubble::layOut(const std::string& number) {
  RecycledList<Vec3> corners;
  RecycledList<Vec2> uvs;
  RecycledList<int> triangles;
  // Squares are 2 wide and 1 apart. With `mWidth` 2, two digits start at -1.5 and -0.5 and end at
  // 1.5, centred on 0.
  float left = -(mWidth + float(number.size()) - 1) / 2;
  for (char digit : number) {
    int first = int(corners.size()), glyph = digit - '0';
    // Rows count from the top, where v is 1: digit 6 is in column 2 of row 1, so u is 0.5 and v
    // 0.75.
    float u = kGlyph * float(glyph % kGlyphsInRow), v = 1 - kGlyph * float(glyph / kGlyphsInRow);
    corners.insert(corners.end(), {{left, 1, 0}, {left + 2, 1, 0}, {left, -1, 0}, {left + 2, -1, 0}});
    uvs.insert(uvs.end(), {{u, v}, {u + kGlyph, v}, {u, v - kGlyph}, {u + kGlyph, v - kGlyph}});
    for (int corner : {0, 1, 2, 1, 3, 2}) triangles.push_back(first + corner);
    ++left;
  }
  m_mesh->fill({.positions = corners, .uvs = uvs, .triangles = triangles});
}

Routine Bubble::AutoDestory() {
  co_await seconds(
      m_scaleTime1 + m_scaleTime2 + m_scaleTime3 + m_onerUpTime + m_twoUpTime + m_threerUpTime + kSpare);
  object().setActive(false);
}

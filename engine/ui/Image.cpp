/*
 * Draws a sprite as a grid of up to nine rectangles, so that its border is not stretched with its
 * middle. draw() gets the visible rectangle from place(), makes the corners of each piece and
 * hands them to cut(), which trims them to the filled part. The setters and the described fields
 * only mark the picture as changed; the triangles are made when the base class next asks for them.
 */
#include "engine/ui/Image.h"

#include "engine/scene/Class.h"

const Class Image::description =
    Class::of<Image, Graphic>("Image")
        .field("sprite", &Image::sprite, &Image::setSprite)
        .field("fill", &Image::m_fill, &Image::changed)
        .field("fillAmount", &Image::fillAmount, &Image::setFillAmount)
        .field("keepShape", &Image::m_keepsShape, &Image::changed)
        .field("hollow", &Image::m_isHollow, &Image::changed);

const Names& names(Image::Fill) {
  using Fill = Image::Fill;
  static const Names table{
      {"right", Fill::Right},
      {"left", Fill::Left},
      {"up", Fill::Up},
      {"down", Fill::Down},
      {"circle", Fill::Circle}};
  return table;
}

namespace {

using Polygon = RecycledList<FlatVertex>;

FlatVertex between(const FlatVertex& a, const FlatVertex& b, float share) {
  return {a.position + (b.position - a.position) * share, a.uv + (b.uv - a.uv) * share,
          blend(Rgba::from8(a.colour), Rgba::from8(b.colour), share).to8()};
}

// Cuts a polygon along the line through `point`, and keeps the side to which `inward` points.
Polygon cutAlong(const Polygon& polygon, Vec2 point, Vec2 inward) {
  // Walks around the edges. A corner on the line counts as inside, and wherever an edge crosses
  // the line a new corner is added. A polygon that lies wholly outside comes back empty.
  Polygon kept;
  for (std::size_t i = 0; i < polygon.size(); ++i) {
    const FlatVertex &here = polygon[i], &next = polygon[(i + 1) % polygon.size()];
    float depth = glm::dot(Vec2(here.position) - point, inward),
          nextDepth = glm::dot(Vec2(next.position) - point, inward);
    if (depth >= 0) kept.push_back(here);
    // The two depths lie on different sides of zero, so the divisor cannot be zero. Depths of 3
    // and -1 put the new corner at 3/4 of the edge.
    if ((depth >= 0) != (nextDepth >= 0)) kept.push_back(between(here, next, depth / (depth - nextDepth)));
  }
  return kept;
}

// Adds the part of a polygon that the hand of a clock passes on its way from the top. `turn` is 1 for a full turn.
// Each piece is convex, since it is half a turn at most.
void cutCircle(const Polygon& polygon, Vec2 centre, float turn, FlatMesh& mesh) {
  for (float from = 0; from < turn; from += 0.5f) {
    float begin = from * 2 * kPi, end = std::min(turn, from + 0.5f) * 2 * kPi;
    // The first cut removes what lies before the hand's start, the second what lies beyond its
    // end. For a turn of 0.25 the first keeps the right half and the second the upper one, which
    // leaves the upper right quarter.
    Polygon piece = cutAlong(polygon, centre, {std::cos(begin), -std::sin(begin)});
    mesh.addPolygon(cutAlong(piece, centre, {-std::cos(end), std::sin(end)}));
  }
}

}  // namespace

void Image::setSprite(Asset<Sprite> sprite) {
  if (sprite == m_sprite) return;
  m_sprite = std::move(sprite);
  sizeChanged();
}

void Image::showInstead(Asset<Sprite> sprite) {
  m_instead = std::move(sprite);
  // The natural size comes from m_sprite alone, so the layout need not hear of this.
  changed();
}

void Image::setFillAmount(float amount) {
  // This has to come before the comparison, since a value that is not a number equals nothing, not
  // even itself.
  amount = std::isnan(amount) ? 0 : clamp01(amount);
  if (amount == m_fillAmount) return;
  m_fillAmount = amount;
  changed();
}

Rect Image::place() {
  Rect place = rectangle().bounds();
  // Without a usable sprite size there is no shape to keep, and the divisions below would fail.
  if (!m_keepsShape || !m_sprite || m_sprite->size.x <= 0 || m_sprite->size.y <= 0) return place;
  Vec2 scale = Vec2(place.width, place.height) / m_sprite->size;
  // The smaller scale makes both sides fit: a sprite of 200 by 100 in a square of 300 is scaled by
  // 1.5 to 300 by 150, and centred.
  Vec2 size = m_sprite->size * std::min(scale.x, scale.y), corner = place.centre() - size * 0.5f;
  return {corner.x, corner.y, size.x, size.y};
}

// Draws up to nine pieces. The border is as wide as in the sprite, or narrower if the image is too small for it.
void Image::draw(FlatMesh& mesh) {
  Rect place = this->place();
  if (place.width <= 0 || place.height <= 0 || m_fillAmount <= 0) return;
  static const Sprite kPlain([] { return Pages::white(); });
  const Sprite& sprite = shown() ? *shown() : kPlain;
  const Picture& picture = sprite.picture();
  mesh.use(picture.texture);
  Vec4 border = sprite.border;
  // One factor serves both directions, so corners keep their proportions. Borders of 30 on the
  // left and right in a width of 40 give 2/3, so each becomes 20 wide and no middle is left.
  float tight = std::min({1.0f, place.width / std::max(border.x + border.z, 0.001f),
                          place.height / std::max(border.y + border.w, 0.001f)});
  float x[] = {place.x, place.x + border.x * tight, place.right() - border.z * tight, place.right()};
  float y[] = {place.y, place.y + border.y * tight, place.top() - border.w * tight, place.top()};
  const Rect& area = picture.area;
  Vec2 perUnit = Vec2(area.width, area.height) / glm::max(sprite.size, Vec2(1));
  // The texture coordinates use the full border even where `tight` narrows it on the canvas, so a
  // corner is shrunk and not cropped. The v values run against y, from the top of the area down.
  float u[] = {area.x, area.x + border.x * perUnit.x, area.right() - border.z * perUnit.x, area.right()};
  float v[] = {area.top(), area.top() - border.y * perUnit.y, area.y + border.w * perUnit.y, area.y};

  Rgba8 shade = (colour() * tint()).to8();
  for (int i = 0; i < 3; ++i)
    for (int j = 0; j < 3; ++j) {
      // A side without a border gives pieces of no size, which are left out. Without any border
      // only the middle piece remains.
      if (x[i + 1] <= x[i] || y[j + 1] <= y[j] || (m_isHollow && i == 1 && j == 1)) continue;
      FlatVertex corners[] = {
          {{x[i], y[j], 0}, {u[i], v[j]}, shade},
          {{x[i], y[j + 1], 0}, {u[i], v[j + 1]}, shade},
          {{x[i + 1], y[j + 1], 0}, {u[i + 1], v[j + 1]}, shade},
          {{x[i + 1], y[j], 0}, {u[i + 1], v[j]}, shade}};
      cut(corners, mesh, place);
    }
}

void Image::cut(std::span<const FlatVertex> corners, FlatMesh& mesh, const Rect& whole) const {
  if (m_fillAmount >= 1) return mesh.addPolygon(corners);
  Polygon polygon(corners.begin(), corners.end());
  // The line is measured on the whole image and not on the piece, so all nine pieces are cut at
  // the same place.
  float across = whole.width * m_fillAmount, up = whole.height * m_fillAmount;
  switch (m_fill) {
    case Fill::Right:
      return mesh.addPolygon(cutAlong(polygon, {whole.x + across, 0}, {-1, 0}));
    case Fill::Left:
      return mesh.addPolygon(cutAlong(polygon, {whole.right() - across, 0}, {1, 0}));
    case Fill::Up:
      return mesh.addPolygon(cutAlong(polygon, {0, whole.y + up}, {0, -1}));
    case Fill::Down:
      return mesh.addPolygon(cutAlong(polygon, {0, whole.top() - up}, {0, 1}));
    case Fill::Circle:
      return cutCircle(polygon, whole.centre(), m_fillAmount, mesh);
  }
}

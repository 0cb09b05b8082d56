/*
 * Paints a shape by distance: for each pixel within reach, paint() asks how far the pixel lies
 * from the outline, turns that into a cover from 0 to 1, picks a colour and lays it over the
 * bitmap. outline() runs once per paint() and prepares the corners, letters and picture that
 * distance() and the colouring then use for every pixel. mirrored() and moved() return changed
 * copies and paint nothing. The order of painting matters, since later shapes cover earlier ones
 * and those marked inside depend on what the bitmap already holds.
 */
#include "engine/paint/Shape.h"

#include "engine/paint/Lettering.h"
#include "engine/render/Texture.h"

const Names& names(Shape::Kind) {
  using Kind = Shape::Kind;
  static const Names table{
      {"box", Kind::Box},   {"circle", Kind::Circle}, {"star", Kind::Star},      {"polygon", Kind::Polygon},
      {"line", Kind::Line}, {"text", Kind::Text},     {"picture", Kind::Picture}};
  return table;
}

// The kind is not among the fields, because readShapes takes it from the name of the element.
const Record Shape::description = Record::of<Shape>("shape").FIELDS(
    Shape, at, size, turn, radius, tips, inner, corners, width, text, of, colour, bottom, edge, edgeColour,
    soft, inside, mirror);

namespace {

// The distance to a box that is smaller by the radius, less the radius, which rounds the corners.
// With half 40 40 and radius 18 the point 40 0 gives beyond = 18 -22, so 18 + 0 - 18 = 0: it lies
// on the outline. The radius must not exceed either half; distance() sees to that.
float distanceToBox(Vec2 point, Vec2 half, float radius) {
  Vec2 beyond = glm::abs(point) - half + radius;
  return glm::length(glm::max(beyond, Vec2(0))) + std::min(std::max(beyond.x, beyond.y), 0.0f) - radius;
}

// Exact for a circle, an estimate for other ellipses: with half 20 10 the point 30 0 gives (1.5 -
// 1) * 10 = 5, though it is 10 away.
float distanceToEllipse(Vec2 point, Vec2 half) {
  return (glm::length(point / half) - 1) * std::min(half.x, half.y);
}

float distanceToStretch(Vec2 point, Vec2 from, Vec2 to) {
  Vec2 way = to - from;
  // The clamp keeps the nearest point between the two ends. If both ends are equal, the lower
  // limit of the divisor prevents 0 / 0.
  float share = clamp01(glm::dot(point - from, way) / std::max(glm::dot(way, way), 1e-6f));
  return glm::distance(point, from + way * share);
}

float distanceToLine(Vec2 point, const std::vector<Vec2>& corners) {
  // With fewer than two corners this value stays, and paint() finds no pixel near enough to cover.
  float nearest = std::numeric_limits<float>::max();
  for (std::size_t i = 1; i < corners.size(); ++i)
    nearest = std::min(nearest, distanceToStretch(point, corners[i - 1], corners[i]));
  return nearest;
}

float distanceToPolygon(Vec2 point, const std::vector<Vec2>& corners) {
  float nearest = std::numeric_limits<float>::max();
  bool isInside = false;
  for (std::size_t i = 0, j = corners.size() - 1; i < corners.size(); j = i++) {
    Vec2 a = corners[i], b = corners[j];
    nearest = std::min(nearest, distanceToStretch(point, a, b));
    // Counts the edges that cross the level of the point on its right; an odd number means inside.
    // Level edges fail the first test, so b.y - a.y is never 0 in the division.
    if ((a.y > point.y) != (b.y > point.y) && point.x < (b.x - a.x) * (point.y - a.y) / (b.y - a.y) + a.x)
      isInside = !isInside;
  }
  return isInside ? -nearest : nearest;
}

float smooth(float t) {
  t = clamp01(t);
  return t * t * (3 - 2 * t);
}

// Between the four nearest pixels; what cannot be seen adds no colour. From the upper left, in shares of the whole.
Rgba colourAt(const Texture& picture, Vec2 share) {
  // Pixel centres lie at halves, hence the - 0.5: share 0.5 of a picture 4 pixels wide gives 1.5,
  // so pixels 1 and 2 count half each.
  Vec2 place = share * Vec2(picture.width(), picture.height()) - 0.5f, corner = glm::floor(place),
       way = place - corner;
  Rgba sum{0, 0, 0, 0};
  for (int x : {0, 1})
    for (int y : {0, 1}) {
      int column = std::clamp(int(corner.x) + x, 0, picture.width() - 1),
          row = std::clamp(int(corner.y) + y, 0, picture.height() - 1);
      Rgba pixel = Rgba::from8(picture.pixel(column, row));
      float part = (x ? way.x : 1 - way.x) * (y ? way.y : 1 - way.y) * pixel.a;
      sum = {sum.r + pixel.r * part, sum.g + pixel.g * part, sum.b + pixel.b * part, sum.a + part};
    }
  // The colours were weighted with their alpha, so that weight is divided out again. The lower
  // limit is for four invisible pixels.
  float whole = std::max(sum.a, 1e-6f);
  return {sum.r / whole, sum.g / whole, sum.b / whole, sum.a};
}

// Stored colours are not multiplied by their alpha, so the mix is divided by the new one. An alpha
// of 0.5 over a pixel of alpha 0.5 gives rest 0.25 and sum 0.75, so two thirds of the colour come
// from above. If both are invisible, the pixel stays as it is.
void layOver(Rgba8& pixel, Rgba colour, float cover) {
  Rgba below = Rgba::from8(pixel);
  float alpha = colour.a * cover, rest = below.a * (1 - alpha), sum = alpha + rest;
  if (sum <= 0) return;
  auto mix = [&](float above, float under) { return (above * alpha + under * rest) / sum; };
  pixel = Rgba{mix(colour.r, below.r), mix(colour.g, below.g), mix(colour.b, below.b), sum}.to8();
}

}  // namespace

struct Shape::Outline {
  std::vector<Vec2> corners;
  std::optional<Lettering> text;
  Asset<Texture> picture;
  Vec2 lowest, highest;
};

Shape::Outline Shape::outline() const {
  std::vector<Vec2> points;
  for (std::size_t i = 0; i + 1 < corners.size(); i += 2) points.emplace_back(corners[i], corners[i + 1]);
  for (int i = 0; kind == Kind::Star && i < tips * 2; ++i) {
    // Goes clockwise from the top, tips and inner corners in turn. The radius comes off here
    // because distance() adds it again: with size 80 and radius 4 a tip stands at 36, and its
    // round end reaches 40.
    float angle = kPi * i / tips, reach = i % 2 ? inner : 1;
    points.push_back((size * 0.5f - radius) * reach * Vec2(std::sin(angle), std::cos(angle)));
  }
  std::optional<Lettering> letters;
  if (kind == Kind::Text) letters.emplace(text, size.y);
  // A text takes up the size of its letters. Corners can widen the range beyond the size, so a
  // line or polygon is painted in full even if its size is 0.
  Vec2 half = (letters ? letters->size() : size) * 0.5f, lowest = -half, highest = half;
  for (Vec2 corner : points) lowest = glm::min(lowest, corner), highest = glm::max(highest, corner);
  auto picture = kind == Kind::Picture ? Resources::load<Texture>(of) : nullptr;
  return {std::move(points), std::move(letters), std::move(picture), lowest, highest};
}

float Shape::distance(Vec2 point, const Outline& outline) const {
  switch (kind) {
    case Kind::Box:
    case Kind::Picture:
      // A radius that is too large shrinks to half the shorter side: a box of 80 by 20 with radius
      // 18 gets 10.
      return distanceToBox(point, size * 0.5f, std::min({radius, size.x / 2, size.y / 2}));
    case Kind::Circle:
      return distanceToEllipse(point, size * 0.5f);
    case Kind::Line:
      return distanceToLine(point, outline.corners) - width / 2;
    case Kind::Star:
    case Kind::Polygon:
      return distanceToPolygon(point, outline.corners) - radius;
    case Kind::Text:
      // The letters grow by the edge, so the border that paint() puts on the inner side of the
      // outline lies around them.
      return outline.text->distance(point) - radius - edge;
  }
  return 0;
}

Shape Shape::mirrored() const {
  Shape other = *this;
  other.at.x = -at.x;
  other.turn = -turn;
  // The x values stand at the even places. Texts and pictures change their place and turn, but
  // their content is not flipped.
  for (std::size_t i = 0; i < corners.size(); i += 2) other.corners[i] = -corners[i];
  return other;
}

Shape Shape::moved(Vec2 to, float scale, float turn) const {
  float sine = std::sin(turn * kPi / 180), cosine = std::cos(turn * kPi / 180);
  Shape other = *this;
  // Turns the place around the middle of the group, then scales and shifts it: at 10 0 with turn
  // 90, scale 0.5 and to 0 20 becomes 0 25. The corners below are only scaled, since paint()
  // applies the added turn to them.
  other.at = to + scale * Vec2(at.x * cosine - at.y * sine, at.x * sine + at.y * cosine);
  other.turn += turn;
  for (float* length : {&other.radius, &other.width, &other.edge, &other.soft}) *length *= scale;
  for (float& place : other.corners) place *= scale;
  other.size *= scale;
  return other;
}

void Shape::paint(Bitmap& bitmap, Vec2 centre, float pixelsPerUnit) const {
  const Outline outline = this->outline();
  Vec2 lowest = outline.lowest, highest = outline.highest;
  float sine = std::sin(turn * kPi / 180), cosine = std::cos(turn * kPi / 180);
  Rgba low = bottom.a < 0 ? colour : bottom;

  // Only the pixels that the shape can reach are visited, for any turn.
  float reach = glm::length(glm::max(-lowest, highest)) + radius + width + edge + soft;
  // Rows count downwards but y points up, so y changes its sign here and in the loop.
  Vec2 middle = centre + Vec2(at.x, -at.y) * pixelsPerUnit;
  auto from = [&](float m) { return std::max(0, static_cast<int>(m - reach * pixelsPerUnit)); };
  auto to = [&](float m, int end) { return std::min(end, static_cast<int>(m + reach * pixelsPerUnit) + 1); };
  for (int y = from(middle.y); y < to(middle.y, bitmap.height); ++y)
    for (int x = from(middle.x); x < to(middle.x, bitmap.width); ++x) {
      // The centre of the pixel, seen from the middle of the shape. The next line turns it back,
      // so distance() and the colours can treat the shape as upright.
      Vec2 point = Vec2(x + 0.5f - centre.x, centre.y - y - 0.5f) / pixelsPerUnit - at;
      point = {point.x * cosine + point.y * sine, point.y * cosine - point.x * sine};
      float away = distance(point, outline);
      // The outline itself gets 0.5. With soft 12 the cover falls from 1 at -6 to 0 at 6; a sharp
      // outline does so within one pixel.
      float cover = soft > 0 ? smooth(0.5f - away / soft) : clamp01(0.5f - away * pixelsPerUnit);
      if (inside) cover *= bitmap.at(x, y).a / 255.0f;
      if (cover <= 0) continue;
      float height = clamp01((point.y - lowest.y) / std::max(highest.y - lowest.y, 0.001f));
      Rgba shade = blend(low, colour, height);
      if (outline.picture)
        shade = shade * colourAt(*outline.picture, Vec2(0.5f + point.x / size.x, 0.5f - point.y / size.y));
      // The band from -edge to 0 gets the border colour, over the gradient and the picture. With
      // edge 3 the change is centred on away = -3.
      if (edge > 0) shade = blend(shade, edgeColour, clamp01(0.5f + (away + edge) * pixelsPerUnit));
      layOver(bitmap.at(x, y), shade, cover);
    }
}

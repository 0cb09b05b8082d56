/*
 * Builds solids as corners and facets in one draft, which is turned into a mesh at the end.
 * Placing sets the matrix and paint for what follows, but first paints what was added before, and
 * filling paints the last solid. Spheres, capsules and turned solids are all profiles swung about
 * the y axis: rings of corners, joined by facets. Code that makes facets counts on the corners of
 * a ring or side having consecutive numbers. The fineness decides how many sides a round solid
 * really gets.
 */
#include "engine/render/solids/Modeller.h"

#include <numeric>

#include "engine/render/solids/TubeRings.h"

namespace {

constexpr float kSharp = 0.766f;  // cosine of 40 degrees
constexpr int kRoundSides = 10;   // a ball with fewer has sharp edges
constexpr float kMeeting = 1e-5f;

float cross(Vec2 a, Vec2 b) {
  return a.x * b.y - a.y * b.x;
}

// Positive if the outline runs counterclockwise, negative if it runs clockwise.
float areaOf(const std::vector<Vec2>& outline) {
  float area = 0;
  for (std::size_t i = 0; i < outline.size(); ++i)
    area += cross(outline[i], outline[(i + 1) % outline.size()]) / 2;
  return area;
}

// For a triangle that runs counterclockwise. A point on its border counts as inside.
bool isInside(Vec2 point, Vec2 a, Vec2 b, Vec2 c) {
  return cross(b - a, point - a) >= 0 && cross(c - b, point - b) >= 0 && cross(a - c, point - c) >= 0;
}

std::vector<Vec2> arc(Vec2 centre, float radius, float fromDegrees, float toDegrees, int steps) {
  std::vector<Vec2> points;
  // Both ends are included, so there is one more point than steps.
  for (int i = 0; i <= steps; ++i) {
    float angle = (fromDegrees + (toDegrees - fromDegrees) * float(i) / float(steps)) * kPi / 180;
    points.push_back(centre + Vec2(std::cos(angle), std::sin(angle)) * radius);
  }
  return points;
}

}  // namespace

void Modeller::place(const Mat4& matrix, const SolidPaint& paint) {
  // Must come before the new paint is stored, or the previous solid would get the colours of this
  // one.
  this->paint();
  m_matrix = matrix;
  // Keeps normals at right angles to a surface that is scaled unevenly. Stretched to twice its
  // width in x, a normal of (1, 1, 0) becomes (0.5, 1, 0), before it is normalized.
  m_upright = glm::inverse(glm::transpose(glm::mat3(matrix)));
  // The strongest stretch of the three axes, so that an error in metres holds in every direction.
  m_scale = std::max({length(Vec3(matrix[0])), length(Vec3(matrix[1])), length(Vec3(matrix[2]))});
  m_paint = m_fineness.hasPaint ? paint : SolidPaint{};
}

void Modeller::paint() {
  m_paint.apply(m_draft, m_paintedCorners, m_paintedFacets);
  // Marks where the next solid begins, so that no paint is applied twice.
  m_paintedCorners = m_draft.corners.size();
  m_paintedFacets = m_draft.facets.size();
}

int Modeller::corner(Vec3 position, Vec3 normal, Vec2 uv, Vec3 place) {
  // The place stays in the solid's own space, where bands and faces are measured, while the
  // position is moved by the matrix.
  m_draft.corners.push_back(
      {.position = transformPoint(m_matrix, position),
       .normal = normalized(m_upright * normal),
       .uv = uv,
       .place = place});
  return static_cast<int>(m_draft.corners.size()) - 1;
}

// Orders the corners so that the front is on the side to which their normals point. Corners that meet count as one.
void Modeller::facet(const MeshDraft::Facet& corners) {
  auto at = [&](int corner) -> const MeshDraft::Corner& { return m_draft.corners[corner]; };
  MeshDraft::Facet outline;
  for (std::size_t i = 0; i < corners.size(); ++i) {
    int next = corners[(i + 1) % corners.size()];
    // Drops a corner that meets the next one. A four-sided facet at the tip of a cone or the pole
    // of a ball so becomes a triangle, and one without any area is left out.
    if (glm::distance(at(corners[i]).position, at(next).position) > kMeeting) outline.push_back(corners[i]);
  }
  if (outline.size() < 3) return;
  Vec3 front(0), normal(0);
  // The sum over the whole fan also gives a usable direction if the facet is slightly bent or its
  // first corners are in line.
  for (std::size_t i = 1; i + 1 < outline.size(); ++i)
    front += glm::cross(at(outline[i]).position - at(outline[0]).position,
                        at(outline[i + 1]).position - at(outline[0]).position);
  if (front == Vec3(0)) return;
  for (int corner : outline) normal += at(corner).normal;
  // The first corner stays where it is: 0, 1, 2, 3 becomes 0, 3, 2, 1. A mirrored matrix turns the
  // order around too, and this sets it right.
  if (glm::dot(front, normal) < 0) std::reverse(outline.begin() + 1, outline.end());
  m_draft.facets.push_back(outline);
}

// Rings have one corner more than sides, so side + 1 needs no wrapping around.
void Modeller::joinRings(int lower, int upper, int sides) {
  for (int side = 0; side < sides; ++side)
    facet({lower + side, upper + side, upper + side + 1, lower + side + 1});
}

void Modeller::box(Vec3 size, float round, int steps) {
  size = glm::max(size, Vec3(0));
  round = std::clamp(round, 0.0f, std::min({size.x, size.y, size.z}) / 2);
  // Sharp edges reach farther out than round ones. With faces as much farther in, nothing is off by more.
  float gap = round * 0.172f;
  // With a radius of 0.1 and a scale of 1 the gap is 0.0172. If the error may be larger, the box
  // shrinks by that much on each side and loses its rounding. With paint it keeps its shape.
  if (!m_fineness.hasPaint && gap * m_scale < m_fineness.error) size -= 2 * gap, round = 0;
  Vec3 inner = size * 0.5f - round;
  if (round == 0) steps = 0;
  // With two steps there are six lines: three for each edge, and the flat middle of the face
  // between the third and the fourth.
  int lines = 2 * (steps + 1);
  // Each line of a rounded face belongs to one of two edges. Its normal leans outward by up to 45 degrees.
  auto sideOf = [&](int line) { return line <= steps ? -1.0f : 1.0f; };
  auto leanOf = [&](int line) {
    if (!steps) return 0.0f;
    // Two steps give shares of -1, -0.5, 0, 0, 0.5 and 1. The tangent turns them into even steps
    // of the angle, up to the 45 degrees where the next face takes over.
    float share = line <= steps ? float(line) / steps - 1 : float(line - steps - 1) / steps;
    return std::tan(share * kPi / 4);
  };
  for (int axis = 0; axis < 3; ++axis)
    for (float side : {-1.0f, 1.0f}) {
      // Faces do not share corners, but at the edges their positions and normals agree, so that
      // the rounding shows no seam.
      int first = static_cast<int>(m_draft.corners.size()), u = (axis + 1) % 3, v = (axis + 2) % 3;
      for (int i = 0; i < lines; ++i)
        for (int j = 0; j < lines; ++j) {
          Vec3 direction(0), centre(0);
          direction[axis] = side, direction[u] = leanOf(i), direction[v] = leanOf(j);
          centre[axis] = side * inner[axis], centre[u] = sideOf(i) * inner[u],
          centre[v] = sideOf(j) * inner[v];
          direction = normalized(direction);
          Vec3 position = centre + direction * round;
          corner(position, direction, {position[u] / size[u] + 0.5f, position[v] / size[v] + 0.5f});
        }
      for (int i = 0; i + 1 < lines; ++i)
        for (int j = 0; j + 1 < lines; ++j) {
          int at = first + i * lines + j;
          facet({at, at + 1, at + lines + 1, at + lines});
        }
    }
}

// A coarser circle runs both outside and inside of the round one, and so needs few sides to stay near it. Their number is
// even, so that solids that lie in each other mostly keep the same one and meet as before.
Modeller::Circle Modeller::circle(float radius, int sides) const {
  if (m_fineness.error == 0) return {sides, 1};
  // A circle of n sides, widened to lie half outside and half inside, is off by radius * tan²(pi /
  // 2n), and this solves it for n. An error of 0.01 at radius 1 gives half = 0.0997, then 7.88,
  // rounded up to 8, and so 16 sides.
  float half = std::atan(std::sqrt(m_fineness.error / std::max(radius * m_scale, 1e-6f)));
  int needed = 2 * int(std::ceil(kPi / 4 / half)), fewest = m_fineness.isRough ? 4 : 8;
  // The lower limit keeps small solids recognizable, but there are no more sides than were asked
  // for.
  int enough = std::min(std::max(needed, fewest), sides);
  auto widthOf = [](int sides) { return 1 + std::cos(kPi / float(sides)); };
  // Makes the mean of the outer and inner radius the same as with all sides. From 32 sides to 16
  // the growth is about 1.007; with the same number it is 1.
  return {enough, widthOf(sides) / widthOf(enough)};
}

void Modeller::sphere(float radius, int sides) {
  bool isRound = sides >= kRoundSides;  // others show their edges from afar, too
  auto [enough, growth] = isRound || m_fineness.isRough ? circle(radius, sides) : Circle{sides, 1};
  // From pole to pole is half a circle, so it takes half as many steps. A ball that lost sides
  // keeps at least three, so that it does not end up as a double cone.
  int steps = std::max(enough / 2, enough < sides ? 3 : 2);
  turn(arc(Vec2(0), radius * growth, -90, 90, steps), enough, isRound);
}

void Modeller::capsule(float radius, float height, int sides) {
  auto [enough, growth] = circle(radius, sides);
  int steps = enough == sides ? 3 : std::clamp((enough + 2) / 4, 1, 3);
  // A height below twice the radius leaves no straight part, and the two halves meet in the
  // middle.
  Vec2 middle{0, std::max(0.0f, height / 2 - radius)};
  std::vector<Vec2> profile = arc(-middle, radius * growth, -90, 0, steps),
                    upper = arc(middle, radius * growth, 0, 90, steps);
  profile.insert(profile.end(), upper.begin(), upper.end());
  turn(profile, enough, true);
}

void Modeller::turned(std::vector<Vec2> profile, int sides) {
  float radius = std::ranges::max(profile, {}, &Vec2::x).x;
  // Both ends must lie on the axis. An open end keeps all its sides and its radius, so that it
  // still fits what it joins.
  bool isClosed = profile.front().x < kMeeting && profile.back().x < kMeeting;
  // What is open may go on in another solid.
  auto [enough, growth] = isClosed ? circle(radius, sides) : Circle{sides, 1};
  for (Vec2& point : profile) point.x *= growth;
  turn(profile, enough, false);
}

void Modeller::turn(const std::vector<Vec2>& profile, int sides, bool isRound) {
  auto normalOf = [&](std::size_t part) {
    Vec2 along = normalized(profile[part + 1] - profile[part]);
    // Points outward for a profile that runs from bottom to top: straight up, (0, 1), gives (1,
    // 0).
    return Vec2(along.y, -along.x);
  };
  // Two parts of the profile that meet at a blunt corner share one normal there, so that it looks round.
  auto normalAt = [&](std::size_t part, std::size_t other) {
    Vec2 own = normalOf(part), next = normalOf(other);
    return isRound || glm::dot(own, next) > kSharp ? normalized(own + next) : own;
  };
  std::size_t parts = profile.size() - 1;
  int lower = 0, upper = 0;
  Vec2 lastNormal(0);
  for (std::size_t part = 0; part < parts; ++part) {
    Vec2 from = part > 0 ? normalAt(part, part - 1) : normalOf(part);
    Vec2 to = part + 1 < parts ? normalAt(part, part + 1) : normalOf(part);
    // A ring is used again if the normal is the same on both sides of it. At a sharp corner a
    // second ring is made in the same place with the other normal, which keeps the edge hard.
    bool goesOn = part > 0 && from == lastNormal;
    lower = goesOn ? upper : ring(profile[part], from, sides, float(part) / parts);
    upper = ring(profile[part + 1], to, sides, float(part + 1) / parts);
    lastNormal = to;
    // A flat end that reaches the axis becomes one facet, instead of a triangle for each side.
    bool isLevel = profile[part].y == profile[part + 1].y && from.x == 0 && to.x == 0;
    if (isLevel && std::abs(profile[part].x) < kMeeting)
      disc(upper, sides);
    else if (isLevel && std::abs(profile[part + 1].x) < kMeeting)
      disc(lower, sides);
    else
      joinRings(lower, upper, sides);
  }
}

void Modeller::disc(int ring, int sides) {
  MeshDraft::Facet outline(sides);
  // Takes only as many corners as there are sides, because the last one of the ring repeats the
  // first.
  std::iota(outline.begin(), outline.end(), ring);
  facet(outline);
}

int Modeller::ring(Vec2 point, Vec2 normal, int sides, float v) {
  int first = static_cast<int>(m_draft.corners.size());
  point.x = std::max(point.x, 0.0f);  // at the ends of an arc it is nearly 0
  for (int side = 0; side <= sides; ++side) {
    // The closing corner has a u of 1 where the first has 0, so the picture does not run backwards
    // over the last side. Its angle wraps to exactly 0, so both have the very same position, which
    // FacetCutter needs to match their edges.
    float share = float(side) / sides, angle = float(side % sides) / sides * 2 * kPi;
    Vec3 outward{std::cos(angle), 0, std::sin(angle)};
    corner(outward * point.x + kUp * point.y, outward * normal.x + kUp * normal.y, {share, v});
  }
  return first;
}

void Modeller::slab(const std::vector<Vec2>& outline, float thickness) {
  std::vector<Vec2> corners = outline;
  // Both the normals of the sides and the search for ears need an outline that runs
  // counterclockwise.
  if (areaOf(corners) < 0) std::reverse(corners.begin(), corners.end());
  for (std::size_t i = 0; i < corners.size(); ++i) {
    Vec2 a = corners[i], b = corners[(i + 1) % corners.size()], along = normalized(b - a);
    // Each side has four corners of its own, so the edges between sides stay sharp. Going right
    // along the bottom, (1, 0) gives a normal of (0, -1).
    Vec3 normal{along.y, -along.x, 0}, half{0, 0, thickness / 2};
    int first = corner(Vec3(a, 0) - half, normal, {0, 0});
    corner(Vec3(b, 0) - half, normal, {1, 0});
    corner(Vec3(b, 0) + half, normal, {1, 1});
    corner(Vec3(a, 0) + half, normal, {0, 1});
    facet({first, first + 1, first + 2, first + 3});
  }
  cap(corners, -thickness / 2);
  cap(corners, thickness / 2);
}

// Cuts the outline into triangles: again and again it takes off a convex corner whose triangle has no other corner inside.
void Modeller::cap(const std::vector<Vec2>& outline, float z) {
  Box around{Vec3(outline.at(0), 0), Vec3(outline.at(0), 0)};
  for (Vec2 point : outline) around.include(Vec3(point, 0));
  // The lower limit avoids a division by 0 if the outline has no width or height.
  Vec2 start(around.min), size = glm::max(Vec2(around.size()), Vec2(1e-6f));
  std::vector<int> rest;
  for (Vec2 point : outline)
    rest.push_back(corner(Vec3(point, z), {0, 0, z < 0 ? -1 : 1}, (point - start) / size));
  int first = rest[0];
  // The list holds corner numbers of the draft. They were added in one go, so taking off the first
  // gives the place in the outline.
  auto at = [&](int index) { return outline[index - first]; };
  auto isEar = [&](int a, int b, int c) {
    // Dents and corners on a straight line are no ears.
    if (cross(at(b) - at(a), at(c) - at(b)) <= 0) return false;
    return std::ranges::none_of(rest, [&](int other) {
      return other != a && other != b && other != c && isInside(at(other), at(a), at(b), at(c));
    });
  };
  while (rest.size() >= 3) {
    std::size_t ear = 0, count = rest.size();
    while (ear < count && !isEar(rest[ear], rest[(ear + 1) % count], rest[(ear + 2) % count])) ++ear;
    ear %= count;  // an outline that crosses itself may have none, so it takes any
    facet({rest[ear], rest[(ear + 1) % count], rest[(ear + 2) % count]});
    // Removes the tip of the ear, the middle one of its three corners. Each round takes one
    // corner, so the loop ends: five corners make three triangles.
    rest.erase(rest.begin() + static_cast<std::ptrdiff_t>((ear + 1) % count));
  }
}

void Modeller::tube(const std::vector<Vec3>& points, const std::vector<float>& radii, Vec2 flat, int sides) {
  // The widest place sets the number of sides for the whole tube, because rings can be joined only
  // if they have equally many.
  auto [enough, growth] = circle(std::ranges::max(radii) * std::max(flat.x, flat.y), sides);
  int last = -1;
  // Rings are made before the matrix applies, so the permitted error is converted to the solid's
  // own scale.
  for (const TubeRing& ring : tubeRings(points, radii, flat, m_fineness.error / m_scale)) {
    int first = static_cast<int>(m_draft.corners.size());
    for (int i = 0; i <= enough; ++i) {
      float share = float(i) / float(enough), angle = float(i % enough) / float(enough) * 2 * kPi;
      float x = std::cos(angle), z = std::sin(angle);
      Vec3 outward = ring.side * x * flat.x + ring.top * z * flat.y;
      // The normal of an ellipse divides by the half axes where the position multiplies. With a
      // flat of (2, 1), halfway between side and top, the position leans 2 to 1 towards the side,
      // but the normal 1 to 2.
      Vec3 upright = normalized(ring.side * x / flat.x + ring.top * z / flat.y);
      // The lean tilts the normal along the path where the radius changes. For its bands the tube
      // is a straight cylinder of radius 1, and a ring of radius 0 is a point on its axis.
      corner(ring.centre + outward * ring.radius * growth,
             upright * std::cos(ring.lean) + ring.along * std::sin(ring.lean), {share, ring.share},
             ring.radius > 0 ? Vec3(x, ring.share, z) : kUp * ring.share);
    }
    if (last >= 0) joinRings(last, first, enough);
    last = first;
  }
}

void Modeller::plane(Vec2 size) {
  int first = corner({-size.x / 2, 0, -size.y / 2}, kUp, {0, 0});
  corner({-size.x / 2, 0, size.y / 2}, kUp, {0, 1});
  corner({size.x / 2, 0, size.y / 2}, kUp, {1, 1});
  corner({size.x / 2, 0, -size.y / 2}, kUp, {1, 0});
  facet({first, first + 1, first + 2, first + 3});
}

void Modeller::fill(Mesh& mesh) {
  // No further placing follows the last solid, so its paint is applied here.
  paint();
  m_draft.fill(mesh);
}

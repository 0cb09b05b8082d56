/*
 * Splits facets along a plane given in each solid's own space, adding corners where edges cross
 * it. A cut first notes how far the corners lie from the plane, then gathers the crossing edges by
 * position, and last rebuilds the facet list from the first facet on. The heights stay parallel to
 * the draft's corners throughout, so whatever adds a corner here must add a height as well.
 */
#include "engine/render/solids/FacetCutter.h"

namespace {

constexpr float kTouching = 1e-5f;

MeshDraft::Corner between(const MeshDraft::Corner& a, const MeshDraft::Corner& b, float share) {
  return {.position = blend(a.position, b.position, share),
          .normal = normalized(blend(a.normal, b.normal, share)),
          .uv = blend(a.uv, b.uv, share),
          .place = blend(a.place, b.place, share)};
}

template <class Use>
void eachEdge(const MeshDraft::Facet& facet, Use&& use) {
  for (std::size_t i = 0; i < facet.size(); ++i) use(facet[i], facet[(i + 1) % facet.size()]);
}

}  // namespace

FacetCutter::FacetCutter(MeshDraft& draft, std::size_t firstCorner, std::size_t firstFacet)
    : m_draft(draft), m_firstCorner(firstCorner), m_firstFacet(firstFacet) {}

void FacetCutter::cut(Vec3 axis, float at, const std::optional<Rect>& front) {
  measure(axis, at);
  m_edges.clear();
  m_made.clear();
  std::vector<Facet>& facets = m_draft.facets;
  for (std::size_t i = m_firstFacet; i < facets.size(); ++i)
    if (!front || reaches(facets[i], *front))
      eachEdge(facets[i], [&](int a, int b) {
        if (crosses(a, b)) m_edges.insert(edgeOf(a, b));
      });
  if (m_edges.empty()) return;
  auto first = facets.begin() + std::ptrdiff_t(m_firstFacet);
  // Facets are moved out first, because dividing them appends to the very list that they came
  // from.
  std::vector<Facet> whole(std::make_move_iterator(first), std::make_move_iterator(facets.end()));
  facets.resize(m_firstFacet);
  for (const Facet& facet : whole) divide(facet);
}

void FacetCutter::measure(Vec3 axis, float at) {
  m_heights.clear();
  for (std::size_t i = m_firstCorner; i < m_draft.corners.size(); ++i) {
    float height = glm::dot(m_draft.corners[i].place, axis) - at;
    // A corner this near the plane counts as exactly on it. Its edges then do not cross, so no
    // sliver is cut off beside it, and it goes to both halves.
    m_heights.push_back(std::abs(height) < kTouching ? 0 : height);
  }
}

bool FacetCutter::reaches(const Facet& facet, const Rect& front) const {
  Vec3 start = m_draft.corners[facet[0]].place;
  Box box{start, start};
  for (int corner : facet) box.include(m_draft.corners[corner].place);
  Vec3 low = box.min + kTouching, high = box.max - kTouching;
  return high.z > 0 && low.x < front.right() && high.x > front.x && low.y < front.top() && high.y > front.y;
}

FacetCutter::Edge FacetCutter::edgeOf(int a, int b) const {
  const Vec3 &from = m_draft.corners[a].position, &to = m_draft.corners[b].position;
  return std::minmax(Place{from.x, from.y, from.z}, Place{to.x, to.y, to.z});
}

int FacetCutter::split(int a, int b) {
  auto [edge, isNew] = m_made.try_emplace(std::minmax(a, b), int(m_draft.corners.size()));
  if (isNew) {
    if (heightOf(a) > 0) std::swap(a, b);  // both sides of the edge get exactly the same place
    // The ends have opposite signs, so the divisor is not 0. Heights of -1 and 3 give -1 / -4 =
    // 0.25, a quarter of the way up from the lower end.
    float share = heightOf(a) / (heightOf(a) - heightOf(b));
    m_draft.corners.push_back(between(m_draft.corners[a], m_draft.corners[b], share));
    m_heights.push_back(0);
  }
  return edge->second;
}

void FacetCutter::divide(const Facet& facet) {
  Facet whole, above, below;
  bool isDivided = true, isAbove = false, isBelow = false;
  eachEdge(facet, [&](int a, int b) {
    whole.push_back(a);
    if (!crosses(a, b)) return;
    // An edge may cross without being listed, if just facets outside the front have it. The facet
    // then stays whole, but still takes up the corners on its listed edges, so that it fits its
    // neighbours.
    if (m_edges.contains(edgeOf(a, b)))
      whole.push_back(split(a, b));
    else
      isDivided = false;
  });
  for (int corner : whole) {
    float height = heightOf(corner);
    isAbove |= height > 0;
    isBelow |= height < 0;
    if (height >= 0) above.push_back(corner);
    if (height <= 0) below.push_back(corner);
  }
  if (isDivided && isAbove && isBelow)
    m_draft.facets.insert(m_draft.facets.end(), {above, below});
  else
    m_draft.facets.push_back(whole);
}

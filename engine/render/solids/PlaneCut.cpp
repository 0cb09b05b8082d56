/*
 * Splits the facets from a given number on along one plane. `apply` first collects the edges that
 * cross the plane in the facets concerned, then `divide` rebuilds every facet from that set. A
 * facet outside the front part still gets the new corner on an edge that it shares with a split
 * one, which keeps the surface closed. Heights come from `place`, while edges are matched by
 * `position`.
 */
#include "engine/render/solids/PlaneCut.h"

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

// Corners are counted here, so a corner added later, by `split` or by anyone else, has height 0.
PlaneCut::PlaneCut(MeshDraft& draft, Vec3 axis, float at, const std::optional<Rect>& front)
    : m_draft(draft), m_axis(axis), m_at(at), m_front(front), m_known(int(draft.corners.size())) {}

void PlaneCut::apply(std::size_t firstFacet) {
  auto first = m_draft.facets.begin() + std::ptrdiff_t(firstFacet);
  std::vector<Facet> facets(std::make_move_iterator(first), std::make_move_iterator(m_draft.facets.end()));
  m_draft.facets.resize(firstFacet);
  for (const Facet& facet : facets)
    if (isConcerned(facet))
      eachEdge(facet, [&](int a, int b) {
        if (crosses(a, b)) m_edges.insert(edgeOf(a, b));
      });
  // This needs the complete set of edges, since a facet may share an edge with one that comes
  // after it.
  for (const Facet& facet : facets) divide(facet);
}

float PlaneCut::heightOf(int corner) const {
  if (corner >= m_known) return 0;
  float height = glm::dot(m_draft.corners[corner].place, m_axis) - m_at;
  // A corner that nearly touches the plane counts as on it, so no sliver is cut off beside it.
  return std::abs(height) < kTouching ? 0 : height;
}

bool PlaneCut::isConcerned(const Facet& facet) const {
  if (!m_front) return true;
  Vec3 start = m_draft.corners[facet[0]].place;
  Box box{start, start};
  for (int corner : facet) box.include(m_draft.corners[corner].place);
  // The box shrinks by the tolerance, so a facet that only touches the border of the front is not
  // concerned.
  Vec3 low = box.min + kTouching, high = box.max - kTouching;
  return high.z > 0 && low.x < m_front->right() && high.x > m_front->x && low.y < m_front->top() &&
         high.y > m_front->y;
}

PlaneCut::Edge PlaneCut::edgeOf(int a, int b) const {
  const Vec3 &from = m_draft.corners[a].position, &to = m_draft.corners[b].position;
  return std::minmax(Place{from.x, from.y, from.z}, Place{to.x, to.y, to.z});
}

int PlaneCut::split(int a, int b) {
  auto [edge, isNew] = m_made.try_emplace(std::minmax(a, b), int(m_draft.corners.size()));
  if (isNew) {
    if (heightOf(a) > 0) std::swap(a, b);  // both sides of the edge get exactly the same place
    // The heights have opposite signs here, so the divisor is not zero. Heights of -1 and 3 give
    // -1 / -4 = 0.25, a quarter of the way from a.
    float share = heightOf(a) / (heightOf(a) - heightOf(b));
    m_draft.corners.push_back(between(m_draft.corners[a], m_draft.corners[b], share));
  }
  return edge->second;
}

void PlaneCut::divide(const Facet& facet) {
  Facet whole, above, below;
  bool isDivided = true, isAbove = false, isBelow = false;
  eachEdge(facet, [&](int a, int b) {
    whole.push_back(a);
    if (!crosses(a, b)) return;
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
  // New corners have height 0 and go into both parts. A triangle with heights -1, 1 and 1 becomes
  // five corners, then four above and three below.
  if (isDivided && isAbove && isBelow)
    m_draft.facets.insert(m_draft.facets.end(), {above, below});
  else
    m_draft.facets.push_back(whole);
}

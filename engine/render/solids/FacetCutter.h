// Splits the facets of one solid where they cross a plane, so that each side can have a colour of its own.
#pragma once

#include <optional>
#include <set>

#include "engine/render/solids/MeshDraft.h"

class FacetCutter {
 public:
  // For all that was added to the draft from these numbers on.
  FacetCutter(MeshDraft& draft, std::size_t firstCorner, std::size_t firstFacet);
  // With `front`, only facets that reach this part of the front are split.
  void cut(Vec3 axis, float at, const std::optional<Rect>& front = {});

 private:
  using Facet = MeshDraft::Facet;
  using Place = std::array<float, 3>;
  using Edge = std::pair<Place, Place>;

  void measure(Vec3 axis, float at);
  float heightOf(int corner) const { return m_heights[corner - m_firstCorner]; }
  bool crosses(int a, int b) const { return heightOf(a) * heightOf(b) < 0; }
  bool reaches(const Facet& facet, const Rect& front) const;
  Edge edgeOf(int a, int b) const;
  int split(int a, int b);
  void divide(const Facet& facet);

  MeshDraft& m_draft;
  std::size_t m_firstCorner, m_firstFacet;
  std::vector<float> m_heights;  // of the corners, above the plane
  // Facets share places, but not always corners. Both sides of an edge are split, because the surface would have gaps
  // otherwise.
  std::set<Edge> m_edges;
  std::map<std::pair<int, int>, int> m_made;  // corners, by the ends of the edge that they split
};

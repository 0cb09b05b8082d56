// Splits the facets of a draft where they cross a plane, so that each side can have a colour of its own.
#pragma once

#include <optional>
#include <set>

#include "engine/render/solids/MeshDraft.h"

class PlaneCut {
 public:
  // With `front`, it splits only facets that reach this part of the front.
  PlaneCut(MeshDraft& draft, Vec3 axis, float at, const std::optional<Rect>& front = {});
  void apply(std::size_t firstFacet);

 private:
  using Facet = MeshDraft::Facet;
  using Place = std::array<float, 3>;
  using Edge = std::pair<Place, Place>;

  float heightOf(int corner) const;  // above the plane
  bool crosses(int a, int b) const { return heightOf(a) * heightOf(b) < 0; }
  bool isConcerned(const Facet& facet) const;
  Edge edgeOf(int a, int b) const;
  int split(int a, int b);
  void divide(const Facet& facet);

  MeshDraft& m_draft;
  Vec3 m_axis;
  float m_at;
  std::optional<Rect> m_front;
  int m_known;  // corners from this number on lie on the plane
  // Facets share places, but not always corners. Both sides of an edge are split, because the surface would have gaps
  // otherwise.
  std::set<Edge> m_edges;
  std::map<std::pair<int, int>, int> m_made;  // corners, by the ends of the edge that they split
};

#include "engine/render/solids/SolidPaint.h"

#include "engine/render/solids/FacetCutter.h"

namespace {

constexpr int kNotPainted = -1;

}  // namespace

void SolidPaint::cutAtEdges(FacetCutter cutter) const {
  for (const Band& band : bands)
    for (float edge : {band.from, band.to}) cutter.cut(band.axis, edge);
  if (!face) return;
  for (float edge : {face->x, face->right()}) cutter.cut(kRight, edge, face);
  for (float edge : {face->y, face->top()}) cutter.cut(kUp, edge, face);
  cutter.cut(kForward, 0, face);
}

SolidPaint::Area SolidPaint::areaAt(Vec3 place) const {
  Area area{0, face && place.z > 0 && face->contains(Vec2(place))};
  for (std::size_t i = 0; i < bands.size(); ++i) {
    float height = glm::dot(place, bands[i].axis);
    if (height > bands[i].from && height < bands[i].to) area.band = i + 1;
  }
  return area;
}

void SolidPaint::paint(MeshDraft::Corner& corner, Area area, float height) const {
  const Colours& own = area.band ? bands[area.band - 1].colours : colours;
  corner.colour = blend(own.bottom, own.top, height).to8();
  corner.isOnFace = area.isOnFace;
  if (!area.isOnFace) return;
  // The picture is drawn as seen from the front, so left and right change places.
  corner.uv = {(face->right() - corner.place.x) / face->width, (corner.place.y - face->y) / face->height};
}

void SolidPaint::apply(MeshDraft& draft, std::size_t firstCorner, std::size_t firstFacet) const {
  cutAtEdges({draft, firstCorner, firstFacet});
  std::vector<MeshDraft::Corner>& corners = draft.corners;
  auto first = corners.begin() + std::ptrdiff_t(firstCorner);
  if (first == corners.end()) return;
  auto [low, high] =
      std::ranges::minmax(std::span(first, corners.end()), {}, [](const auto& it) { return it.position.y; });
  float bottom = low.position.y, height = std::max(high.position.y - bottom, 1e-6f);

  // A corner on the edge of a band becomes two corners, one in the colour of each side.
  std::vector<MeshDraft::Corner> bare(first, corners.end());
  corners.resize(firstCorner);
  std::size_t areas = 2 * (bands.size() + 1);
  std::vector<int> painted(bare.size() * areas, kNotPainted);
  for (std::size_t i = firstFacet; i < draft.facets.size(); ++i) {
    MeshDraft::Facet& facet = draft.facets[i];
    // Measured from one of them: so the middle of a flat end lies exactly in its plane, not by chance in a band that ends there.
    Vec3 start = bare[facet[0] - firstCorner].place, middle = start;
    for (int corner : facet) middle += (bare[corner - firstCorner].place - start) / float(facet.size());
    Area area = areaAt(middle);
    for (int& corner : facet) {
      std::size_t index = corner - firstCorner;
      int& copy = painted[index * areas + area.band * 2 + area.isOnFace];
      if (copy == kNotPainted) {
        copy = int(corners.size());
        corners.push_back(bare[index]);
        paint(corners.back(), area, (bare[index].position.y - bottom) / height);
      }
      corner = copy;
    }
  }
}

// The colours of one solid: from its lowest corner to its highest, and across it in bands with sharp edges.
#pragma once

#include <optional>

#include "engine/render/solids/MeshDraft.h"

struct SolidPaint {
  struct Colours {
    Rgba bottom, top;
  };
  // The part of the surface between two heights along an axis, for example a belt or a belly.
  struct Band {
    Vec3 axis = kUp;
    float from, to;
    Colours colours;
  };

  Colours colours;
  std::vector<Band> bands;   // where two overlap, the later one counts
  std::optional<Rect> face;  // the part of the front that shows a picture

  // Paints all corners and facets from these numbers on.
  void apply(MeshDraft& draft, std::size_t firstCorner, std::size_t firstFacet) const;

 private:
  struct Area {
    std::size_t band;  // none, then the first, and so on
    bool isOnFace;
  };
  void cutAtEdges(class FacetCutter cutter) const;
  Area areaAt(Vec3 place) const;
  void paint(MeshDraft::Corner& corner, Area area, float height) const;
};

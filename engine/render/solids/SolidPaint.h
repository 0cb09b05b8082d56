// The colours of one solid: from its lowest corner to its highest, and across it in bands with sharp edges.
#pragma once

#include <optional>

#include "engine/render/solids/MeshDraft.h"

struct SolidPaint {
  struct Colours {
    Rgba bottom, top;
  };
  // What lies between two heights along its axis: a belt, a belly, the tip of a tail.
  struct Band {
    Vec3 axis = kUp;
    float from, to;
    Colours colours;
  };

  Colours colours;
  std::vector<Band> bands;   // the last one that fits counts
  std::optional<Rect> face;  // where a picture shows on its front

  // To all that was added to the surface since it had so many corners and triangles.
  void apply(MeshDraft& draft, std::size_t firstCorner, std::size_t firstTriangle) const;

 private:
  struct Area {
    std::size_t band;  // none, then the first, and so on
    bool isOnFace;
  };
  void cutAtEdges(MeshDraft& draft, std::size_t firstTriangle) const;
  Area areaAt(Vec3 place) const;
  void paint(MeshDraft::Corner& corner, Area area, float height) const;
};

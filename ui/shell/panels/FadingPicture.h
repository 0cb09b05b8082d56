// What is left to see of a panel for a moment after it was hidden. The panel itself is off by then, so nothing on it can be
// pressed, and it can be shown again at once.
#pragma once

#include "engine/ui/Graphic.h"

class CanvasOrder;

class FadingPicture final : public Graphic {
 public:
  static const Class description;

  static void of(Object& panel);  // while the panel can still be seen

  Vec2 naturalSize(float) override { return Vec2(0); }

 private:
  static void leave(Object& panel, const CanvasOrder& widgets, bool isPlate);
  void draw(FlatMesh& mesh) override;

  std::vector<FlatMesh> m_widgets;  // on the panel, from back to front
};

// On a panel that covers the whole screen while others open behind it: its picture fades in front of them.
class FadesInFront final : public Component {
 public:
  static const Class description;
};

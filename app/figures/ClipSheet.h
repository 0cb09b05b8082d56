// Shows a figure in all its clips at once, to look at: a row of moments for each. Play scripts call it by `sheet
// Enemy/Imp`. Who sinks into the floor is reported.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Camera;
struct AnimationClip;

class ClipSheet : public Component {
 public:
  static const Class description;

  Ref<Object> row;  // for each clip: its floor, and a text for its name
  Ref<Camera> camera;
  int moments = 6, columns = 2;  // of one clip, and rows beside each other
  Vec2 room{0.9f, 1.4f};         // for one moment, in heights of the figure

  void show(const std::string& figure);

 private:
  void addRow(const Object& figure, float size, const AnimationClip& clip, int index);
  void look(std::size_t rows);
};

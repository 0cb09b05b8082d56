// Shows a figure in all its clips at once, so that a developer can check them: one row for each clip, with several moments
// of it. In a play script, `sheet Enemy/Imp` does this and takes the picture Imp.png. A figure that sinks into the floor is
// reported.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Camera;
struct AnimationClip;

class ClipSheet : public Component {
 public:
  static const Class description;

  Ref<Object> row;  // copied for each clip; has a floor and a text for the name
  Ref<Camera> camera;
  int moments = 6;        // figures in a row
  Vec2 room{0.9f, 1.4f};  // of one figure, in heights of the figure

  void show(const std::string& figure);

 private:
  int makeRoom(int rows);
  void addRow(const Object& original, float size, const AnimationClip& clip, Vec2 place);
};

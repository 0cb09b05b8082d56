// Shows a figure in all its clips at once, to look at: a row of moments for each. In a play script, `sheet Enemy/Imp`
// does it and takes the picture Imp.png. Who sinks into the floor is reported.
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
  int moments = 6;        // of each clip
  Vec2 room{0.9f, 1.4f};  // for each of them, in heights of the figure

  void show(const std::string& figure);

 private:
  int makeRoom(int rows);
  void addRow(const Object& original, float size, const AnimationClip& clip, Vec2 place);
};

// Prepares a road for light that is calculated in advance: all its chunks as objects, with one scheme of its scenery. It stands
// on the object of the road that is edited.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Segment;
class SegmentGeneratorEditorBehavior;

class RoadBakingTools final : public Component {
 public:
  static const Class description;

  int buildId = 0;  // the scheme of scenery, counted from 0

  void CreateRoadModel();
  void SaveRoadModel();  // back to the road that is edited; its tree is stored and removed
  int GetBuildGroupCount();

  static void CreateSegment(Segment& segment, Object& parent);
  static Object& CreateModelObject(Object& parent, int id, Vec3 position, const Quat& rotation);

 private:
  SegmentGeneratorEditorBehavior& road() const;
};

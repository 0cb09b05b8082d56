// When an object is hidden and shown again elsewhere, its trail would draw a line between the two places. This
// component prevents that.
#pragma once

#include "engine/scene/Component.h"

class TrailRenderer;

class TrailRendererClear : public Component {
 public:
  static const Class description;

  void onCreated() override;
  void onEnabled() override;
  void onFrame() override;
  void onDisabled() override;

 private:
  void restore();

  Ref<TrailRenderer> rend;
  float time = 0;  // the length of the trail as the layout has it
  double hideTime = 0, m_cutOffAt = 0;
  bool isUpdate = false;  // the trail is short at the moment
};

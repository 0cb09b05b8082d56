// Hides the streak that a trail would draw from where its object was hidden to where it is shown again.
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
  float time = 0;  // the trail's own length
  double hideTime = 0, m_cutOffAt = 0;
  bool isUpdate = false;  // it is cut short at the moment
};

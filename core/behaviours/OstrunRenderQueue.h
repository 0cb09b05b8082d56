// When the body on this object is drawn: lower queues come first.
#pragma once

#include "engine/base/Asset.h"
#include "engine/scene/Component.h"

struct Material;

// Sets it once, for everybody who shows the same material.
class OstrunRenderQueue : public Component {
 public:
  static const Class description;

  int renderQueueBase = 3000;
  bool autoPlay = true;

  void SetQueue();
  void GetQueue();                // into the log
  Asset<Material> GetMaterial();  // none, and logged, when there is none

  void onFirstFrame() override;
};

// Keeps it as set, for this body alone.
class RenderQ : public Component {
 public:
  static const Class description;

  int renderQueue = 3100;

  void onCreated() override;
  void onFrame() override;

 private:
  void apply();
  int PrerenderQueue = 0;  // as it is now
};

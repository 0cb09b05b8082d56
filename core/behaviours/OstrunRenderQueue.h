// Sets when the renderer on the same object is drawn. Lower queues are drawn first.
#pragma once

#include "engine/base/Asset.h"
#include "engine/scene/Component.h"

struct Material;

// Sets the queue once, for all objects that share the material.
class OstrunRenderQueue : public Component {
 public:
  static const Class description;

  int renderQueueBase = 3000;
  bool autoPlay = true;

  void SetQueue();
  void GetQueue();                // writes the queue to the log
  Asset<Material> GetMaterial();  // logs an error when there is none

  void onFirstFrame() override;
};

// Keeps the queue as set, for this object alone or for all that share its material.
class RenderQ : public Component {
 public:
  static const Class description;

  int renderQueue = 3100;
  bool sharedMat = false;

  void onCreated() override;
  void onFrame() override;

 private:
  void apply();
  int PrerenderQueue = 0;  // the queue that was set last
};

// The name by which effects know it.
class RenderQueueSetter final : public RenderQ {
 public:
  static const Class description;
};

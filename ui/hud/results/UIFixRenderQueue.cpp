// Keeps a figure or particles among the widgets in their place of the drawing order, also when they get another material.
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

class UIFixRenderQueue final : public Component {
 public:
  static const Class description;

  int renderQueue = 3010;
  bool runOnlyOnce = false;

  void onFirstFrame() override { set(); }
  void onFrame() override { set(); }

 private:
  void set() {
    Ref<Renderer> renderer = object().get<Renderer>();
    if (renderer && renderer->hasMaterial()) renderer->sharedMaterial()->setRenderQueue(renderQueue);
    if (runOnlyOnce) setEnabled(false);
  }
};
const Class UIFixRenderQueue::description =
    Class::of<UIFixRenderQueue>("UIFixRenderQueue").FIELDS(UIFixRenderQueue, renderQueue, runOnlyOnce);

/*
 * Writes a queue number into a material in two ways. One component can write it once to the shared
 * material and then switch itself off; the other writes it on creation and again whenever its
 * number changes, so the number can be altered while the object lives.
 */
#include "core/behaviours/OstrunRenderQueue.h"

#include "core/log/OstrunLog.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class OstrunRenderQueue::description =
    Class::of<OstrunRenderQueue>("OstrunRenderQueue")
        .FIELDS(OstrunRenderQueue, renderQueueBase, autoPlay)
        .OPERATIONS(OstrunRenderQueue, SetQueue, GetQueue);

Asset<Material> OstrunRenderQueue::GetMaterial() {
  Ref<Renderer> renderer = object().get<Renderer>();
  if (renderer && renderer->hasMaterial()) return renderer->sharedMaterial();
  OstrunLog::Error(renderer ? "当前对象找不到 材质球" : "当前对象找不到 渲染对象");
  return nullptr;
}

void OstrunRenderQueue::SetQueue() {
  auto material = GetMaterial();
  if (!material) return;
  material->setRenderQueue(renderQueueBase);
  OstrunLog::Log("当前序列", material->renderQueue());
}

void OstrunRenderQueue::GetQueue() {
  if (auto material = GetMaterial()) OstrunLog::Log("当前序列", material->renderQueue());
}

void OstrunRenderQueue::onFirstFrame() {
  if (!autoPlay) return;
  SetQueue();
  // The queue stays in the material, so later frames have nothing to do.
  setEnabled(false);
}

const Class RenderQ::description = Class::of<RenderQ>("RenderQ").FIELDS(RenderQ, renderQueue, sharedMat);

const Class RenderQueueSetter::description = Class::of<RenderQueueSetter, RenderQ>("RenderQueueSetter");

void RenderQ::onCreated() {
  apply();
}

void RenderQ::onFrame() {
  // Compares with the number written last, not with the material, so a queue set there by other
  // code stays until `renderQueue` changes.
  if (renderQueue != PrerenderQueue) apply();
}

void RenderQ::apply() {
  PrerenderQueue = renderQueue;
  Ref<Renderer> renderer = object().get<Renderer>();
  (sharedMat ? *renderer->sharedMaterial() : renderer->material()).setRenderQueue(renderQueue);
}

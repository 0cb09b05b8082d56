#include "engine/render/Visibility.h"

#include "engine/base/Guard.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

struct Eye {
  int mask;
  View view;
};

std::vector<Eye> eyes;  // of the running cameras
std::vector<Ref<Renderer>> appeared, vanished;

// Most bodies are scenery or limbs, about which nobody wants to know, and to work out their bounds takes long.
bool hasListener(const Renderer& renderer) {
  bool has = false;
  renderer.object().eachComponent([&has](const Component& component) {
    HookSet hooks = component.type().hooks();
    has |= hooks.has(Hook::BecameVisible) || hooks.has(Hook::BecameInvisible);
  });
  return has;
}

bool isSeen(const Renderer& renderer) {
  if (!hasListener(renderer)) return false;
  if (renderer.isEmpty() || renderer.isOnCanvas) return renderer.isOnCanvas;
  std::optional<Box> bounds;
  for (const Eye& eye : eyes) {
    if (!(eye.mask >> renderer.object().layer() & 1)) continue;
    if (!bounds) bounds = renderer.bounds();
    if (eye.view.sees(*bounds)) return true;
  }
  return false;
}

// The renderer may have been switched off and on again since it left.
bool isStillSeen(const Renderer& renderer) {
  return renderer.isRunning() && isSeen(renderer);
}

void tell(Hook hook, void (Component::*call)(), Renderer& renderer) {
  renderer.object().eachComponent([&](Component& component) {
    if (component.type().hooks().has(hook))
      guarded("a notice of visibility", &component, [&] { (component.*call)(); });
  });
}

// The called hooks may switch other renderers on or off. Those are handled in the next frame.
template <class Take>
void takeAll(std::vector<Ref<Renderer>>& renderers, Take&& take) {
  std::size_t count = renderers.size();
  for (std::size_t i = 0; i < count; ++i)
    if (Renderer* renderer = renderers[i].get()) take(*renderer);
  renderers.erase(renderers.begin(), renderers.begin() + count);
}

}  // namespace

void Visibility::left(Renderer& renderer) {
  vanished.push_back(renderer);
}

void Visibility::step() {
  eyes.clear();
  for (const Camera* camera : Camera::running()) eyes.push_back({camera->mask, camera->view()});
  for (Renderer* renderer : Renderer::running())
    if (bool sees = isSeen(*renderer); sees != renderer->m_isSeen)
      (sees ? appeared : vanished).push_back(renderer);

  takeAll(vanished, [](Renderer& renderer) {
    if (!isStillSeen(renderer) && std::exchange(renderer.m_isSeen, false))
      tell(Hook::BecameInvisible, &Component::onBecameInvisible, renderer);
  });
  takeAll(appeared, [](Renderer& renderer) {
    if (!std::exchange(renderer.m_isSeen, true))
      tell(Hook::BecameVisible, &Component::onBecameVisible, renderer);
  });
}

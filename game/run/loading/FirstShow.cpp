/*
 * Makes the panels of a run and readies the graphics ahead of time, spread over frames so that no
 * single one bears it all. Without a `UIManager` it does neither.
 */
#include "game/run/loading/FirstShow.h"

#include "engine/render/Graphics.h"
#include "engine/scene/Component.h"
#include "ui/flow/start/QualityManager.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"

namespace {

constexpr int kPanelsPerFrame = 2;

}  // namespace

Routine FirstShow::prepare(Ref<Component>) {
  if (!UIManager::instance) co_return;
  int made = 0;
  for (const std::string& panel : GameHelper::panelsOf("GAME")) {
    UIManager::instance->PrefarePanel(panel);
    // Waits after the second, fourth and sixth panel, and so on.
    if (++made % kPanelsPerFrame == 0) co_await nextFrame();
  }
  std::optional<FogMode> fog;
  if (!*QualityManager::isLow) fog = FogMode::Linear;
  while (!Graphics::prepare(true, fog)) co_await nextFrame();
}

#include "game/run/loading/FirstShow.h"

#include "engine/render/Graphics.h"
#include "engine/scene/Component.h"
#include "game/run/control/GameControl.h"
#include "ui/flow/QualityManager.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"

namespace {

constexpr int kPanelsPerFrame = 2;

// A duel has a HUD and a result of its own, and shares the pause with other runs.
bool isNeeded(const std::string& panel) {
  bool isOfDuel = panel.starts_with("PK");
  return panel == "GamePausePanel" || isOfDuel == GameControl::instance->isPKMode;
}

}  // namespace

Routine FirstShow::prepare(Ref<Component>) {
  if (!UIManager::instance) co_return;
  int made = 0;
  for (const std::string& panel : GameHelper::panelsOf("GAME")) {
    if (!isNeeded(panel)) continue;
    UIManager::instance->PrefarePanel(panel);
    if (++made % kPanelsPerFrame == 0) co_await nextFrame();
  }
  std::optional<FogMode> fog;
  if (!*QualityManager::isLow) fog = FogMode::Linear;
  while (!Graphics::prepare(true, fog)) co_await nextFrame();
}

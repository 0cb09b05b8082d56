#include "ui/flow/PanelLists.h"

#include "ui/shell/panels/PanelGroups.h"

// The panels of the menu and those of a run are never needed together.
void PanelLists::declare(const std::vector<std::string>& withSound) {
  GameHelper::addPoor("PanelMusic", withSound);
  GameHelper::addPoor("UI", {"SelectModelUI", "UIMain", "LevelMapUISnow", "LevelMapUIAurora"});
  GameHelper::addPoor(
      "GAME", {"GameRunPanel", "GamePausePanel", "PushPanel", "UIGameResult", "UIGameResultFailure"});
  GameHelper::addPoorDontClear({"UIUniversalView", "UIUniversalViewSpecial"});
}

/*
 * Gives GameHelper the names of panels in groups, which other code later prepares by key. The keys
 * have to match those uses: SceneChanger prepares "UI" after the menu has loaded, LoadingGameUI
 * waits for it, and LoadGameSceneUI::LoadFinish prepares "GAME".
 */
#include "ui/flow/start/PanelLists.h"

#include "ui/shell/panels/PanelGroups.h"

namespace {

// PKLoadingPanel belongs here and not to the run, since it opens before the scene of the duel
// loads.
const std::vector<std::string> kOfTheMenu{
    "SelectModelUI",
    "UIMain",
    "LevelMapUISnow",
    "LevelMapUIAurora",
    "PKGameMainPanel",
    "PrepareForMatchPanel",
    "PKLoadingPanel",
    "LoginPlayerInfoPanel",
    "PKSkillPanel",
    "PKBoxPanel",
    "PKRulePanel",
    "GloryRankPanel",
    "UIPackageRole",
    "UIPackageWing",
    "UIPackagePet",
    "UIPackageCompanion",
    "UIPackageDime",
    "UIPackageCent",
    "UIPackageLucky",
    "UIPackageMerrow",
    "UIModelShow",
    "WeaponUI",
    "PetUI",
    "SkillUI",
    "WarWingUI",
    "GoldenSkinUI",
    "UIHat",
    "UIBackpack",
    "UICompanionMain",
    "UIShip",
    "ModelLevelShowPanel",
    "CustomPassUI",
    "TransitionsPanel",
    "PayTwiceInterfaceUI",
    "UIPackageVideo",
    "StorePanel",
    "UIVIP",
    "GiftUI",
};
// Duels share this list with ordinary runs.
const std::vector<std::string> kOfARun{
    "GameRunPanel",        "GamePausePanel", "PushPanel",     "UIGameResult",
    "UIGameResultFailure", "PKGameRunPanel", "PKResultPanel", "UIGameEndBuy",
};

}  // namespace

// The panels of the menu and those of a run are never needed together.
void PanelLists::declare(const std::vector<std::string>& withSound) {
  GameHelper::addPoor("PanelMusic", withSound);
  GameHelper::addPoor("UI", kOfTheMenu);
  GameHelper::addPoor("GAME", kOfARun);
  // These four go through a call of their own because they belong to neither group.
  GameHelper::addPoorDontClear(
      {"UIUniversalView", "UIUniversalViewSpecial", "PaymentQuestion", "IAPWaittingView"});
}

#include "ui/hud/results/UIGameResultFailure.h"

#include "ui/audio/MusicManager.h"
#include "ui/hud/offers/GearOffer.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/shell/panels/PanelGroups.h"

const Class UIGameResultFailure::description = Class::of<UIGameResultFailure, PushUI>("UIGameResultFailure");

void UIGameResultFailure::Show(bool, const GameOverMessage&) {
  GameHelper::ShowPanelPoor(c_name1, 0);
  s_instance->init();
}

void UIGameResultFailure::init() {
  MusicManager::PlayDefalt();
  (*ModelLevelUIController::ModelLevelImpl)->SendGameOverLog(false);
  PushUI::init({});
}

PushUI::Offer UIGameResultFailure::chooseOffer() const {
  return GearOffer::afterDefeat(instance ? instance->getType() : PushType::Random);
}

void UIGameResultFailure::OnClose() {
  GameHelper::HidePanelPoor(c_name1, false);
  (*ModelLevelUIController::ModelLevelImpl)->OnGameOver(0);
}

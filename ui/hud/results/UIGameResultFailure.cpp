#include "ui/hud/results/UIGameResultFailure.h"

#include "ui/audio/MusicManager.h"
#include "ui/hud/offers/GearOffer.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/shell/panels/UIManager.h"

const Class UIGameResultFailure::description = Class::of<UIGameResultFailure, PushUI>("UIGameResultFailure");

void UIGameResultFailure::Show(bool, const GameOverMessage&) {
  UIManager::instance->ShowPanel(Name);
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
  UIManager::instance->HidePanel(Name);
  (*ModelLevelUIController::ModelLevelImpl)->OnGameOver(0);
}

#include "ui/hud/results/UIGameResultFailure.h"

#include "ui/audio/MusicManager.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/gear/weapons/EquipmentConfig.h"
#include "ui/gear/wings/WingConfig.h"
#include "ui/hud/offers/FightingGear.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/Progression.h"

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
  PushType last = instance ? instance->getType() : PushType::Random;
  FightingGear gear;
  std::vector<Offer> things{gear.role, gear.weapon, gear.wing, gear.pet};
  std::erase_if(things, [](const Offer& thing) { return !thing || GameHelper::isMaxLevelTrue(*thing); });
  if (Offer bundle = package()) things.push_back(bundle);
  std::erase_if(things, [last](const Offer& thing) { return kindOf(*thing) == last; });
  return oneOf(things, gear.role);
}

void UIGameResultFailure::OnClose() {
  UIManager::instance->HidePanel(Name);
  (*ModelLevelUIController::ModelLevelImpl)->OnGameOver(0);
}

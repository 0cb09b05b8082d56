/*
 * Picks the text anew each time the panel is enabled, by the hero's health and the type of the
 * level.
 */
#include "ui/hud/offers/LossText.h"

#include "core/data/GameDataManager.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

const Class LossText::description = Class::of<LossText>("LossText").FIELDS(LossText, tooLate, unprotected);

void LossText::onEnabled() {
  Text& text = *object().get<Text>();
  // Kept from the first time, because setText overwrites it.
  if (m_fallen.empty()) m_fallen = text.text();
  auto level = ModelLevelManager::instance->getModelLevelMessage();
  bool stands = level && GameDataManager::getVali(G_DataType::Health) > 0;
  // Put back first, so no text of an earlier loss remains.
  text.setText(m_fallen);
  if (stands && level->type() == LevelType::Time) text.setText(tooLate);
  if (stands && level->type() == LevelType::Defend) text.setText(unprotected);
}

#include "ui/hud/offers/LossText.h"

#include "core/data/GameDataManager.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

const Class LossText::description = Class::of<LossText>("LossText").FIELDS(LossText, tooLate, unprotected);

namespace {

constexpr int kAgainstTime = 3, kWithSomebody = 4;  // types of levels

}  // namespace

void LossText::onEnabled() {
  Text& text = *object().get<Text>();
  if (m_fallen.empty()) m_fallen = text.text();
  auto level = ModelLevelManager::instance->getModelLevelMessage();
  bool stands = GameDataManager::getVali(G_DataType::Health) > 0;
  int type = stands && level ? level->levelType : 0;
  text.setText(type == kAgainstTime ? tooLate : type == kWithSomebody ? unprotected : m_fallen);
}

#include "ui/hud/results/GameOverFishUI.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Format.h"
#include "ui/flow/WQUIInterface.h"

const Class GameOverFishUI::description =
    Class::of<GameOverFishUI>("GameOverFishUI")
        .field("m_textCoin", &GameOverFishUI::m_textCoin)
        .field("m_textTime", &GameOverFishUI::m_textTime)
        .field("m_tweenPop", &GameOverFishUI::m_tweenPop);

void GameOverFishUI::Show() {
  object().setActive(true);
  m_tweenPop->init();
  m_textCoin->setText(toText(GameDataManager::getVali(PickUpType::金币)));
  m_textTime->setText(WQUIInterface::instance->GetPlayerRunTime());
}

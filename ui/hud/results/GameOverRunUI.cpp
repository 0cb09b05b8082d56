#include "ui/hud/results/GameOverRunUI.h"

#include "core/data/DynamicData.h"
#include "core/data/GameDataManager.h"
#include "engine/base/Format.h"
#include "ui/flow/doors/WQUIInterface.h"

const Class GameOverRunUI::description =
    Class::of<GameOverRunUI>("GameOverRunUI")
        .field("m_textCoin", &GameOverRunUI::m_textCoin)
        .field("m_textScore", &GameOverRunUI::m_textScore)
        .field("m_textDistance", &GameOverRunUI::m_textDistance)
        .field("m_textTime", &GameOverRunUI::m_textTime)
        .field("m_tweenPop", &GameOverRunUI::m_tweenPop);

void GameOverRunUI::Show() {
  object().setActive(true);
  m_tweenPop->init();
  m_textCoin->setText(toText(GameDataManager::getVali(PickUpType::金币)));
  m_textScore->setText(toText(int(DynamicData::RunScore)));
  m_textDistance->setText(toText(int(DynamicData::RunDistance)));
  m_textTime->setText(WQUIInterface::instance->GetPlayerRunTime());
}

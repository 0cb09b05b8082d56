/*
 * Fills the result page of an endless run with coins, score, distance and time, as they are at the
 * moment of Show.
 */
#include "ui/hud/results/GameOverRunUI.h"

#include "core/data/DynamicData.h"
#include "core/data/GameDataManager.h"
#include "engine/base/Format.h"
#include "ui/flow/doors/WQUIInterface.h"

const Class GameOverRunUI::description =
    Class::of<GameOverRunUI>("GameOverRunUI")
        .FIELDS(GameOverRunUI, m_textCoin, m_textScore, m_textDistance, m_textTime, m_tweenPop);

void GameOverRunUI::Show() {
  object().setActive(true);
  m_tweenPop->init();
  m_textCoin->setText(toText(GameDataManager::getVali(PickUpType::金币)));
  // The casts drop fractions instead of rounding, so 1234.9 would read 1234.
  m_textScore->setText(toText(int(DynamicData::RunScore)));
  m_textDistance->setText(toText(int(DynamicData::RunDistance)));
  m_textTime->setText(WQUIInterface::instance->GetPlayerRunTime());
}

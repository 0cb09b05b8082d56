#include "ui/hud/results/GameOverShootUI.h"

#include "ui/hud/run/GameRunBossUI.h"
#include "ui/shell/widgets/Cells.h"

const Class GameOverShootUI::description =
    Class::of<GameOverShootUI>("GameOverShootUI")
        .field("m_RewardItem0", &GameOverShootUI::m_RewardItem0)
        .field("m_RewardItem1", &GameOverShootUI::m_RewardItem1)
        .field("m_RewardItem2", &GameOverShootUI::m_RewardItem2)
        .field("m_RewardItem3", &GameOverShootUI::m_RewardItem3)
        .field("m_FOffsetX", &GameOverShootUI::m_FOffsetX)
        .field("m_listObjectGet", &GameOverShootUI::m_listObjectGet)
        .field("m_tweenPop", &GameOverShootUI::m_tweenPop);

void GameOverShootUI::Show() {
  object().setActive(true);
  m_tweenPop->init();
  Row* rows[] = {&m_RewardItem0, &m_RewardItem1, &m_RewardItem2, &m_RewardItem3};
  const auto& beaten = *GameRunBossUI::s_bossCount;
  for (std::size_t i = 0; i < std::size(rows); ++i) {
    Row& row = *rows[i];
    bool isBeaten = i < beaten.size();
    m_listObjectGet.at(i)->parent()->setActive(isBeaten);
    showCells(row, isBeaten ? int(beaten[i].size()) : 0);
    if (!isBeaten) continue;
    Vec3 first = row.front()->object().localPosition();
    int place = 0;
    for (auto [item, count] : beaten[i]) {
      row[place]->object().setLocalPosition(first + Vec3(m_FOffsetX * float(place), 0, 0));
      row[place++]->init(item, count, "X{0}", false);
    }
  }
}

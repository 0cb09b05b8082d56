/*
 * Fills four rows of rewards, one for each boss. GameRunBossUI keeps one map of item ids and
 * counts for each beaten boss, in order; rows beyond its end ask BossSystem for the reward
 * instead.
 */
#include "ui/hud/results/GameOverShootUI.h"

#include "ui/events/gifts/BossSystem.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Counts.h"

const Class GameOverShootUI::description =
    Class::of<GameOverShootUI>("GameOverShootUI")
        .FIELDS(GameOverShootUI, m_RewardItem0, m_RewardItem1, m_RewardItem2, m_RewardItem3, m_FOffsetX,
                m_listObjectGet, m_spriteGet, m_spriteNotGet, m_tweenPop);

namespace {

ItemManager::Items itemsOf(const std::map<int, int>& counts) {
  ItemManager::Items items;
  for (auto [item, count] : counts) items.push_back(ItemManager::instance->CloneItem(item, count));
  return items;
}

}  // namespace

void GameOverShootUI::Show() {
  object().setActive(true);
  m_tweenPop->init();
  Row* rows[] = {&m_RewardItem0, &m_RewardItem1, &m_RewardItem2, &m_RewardItem3};
  const auto& beaten = *GameRunBossUI::s_bossCount;
  for (int i = 0; i < int(std::size(rows)); ++i) {
    // With two maps, rows 0 and 1 show what was won, and rows 2 and 3 what could be.
    bool isBeaten = i < int(beaten.size());
    // `at` throws if the layout has fewer than four marks.
    GameHelper::SetSpriteCustom(*m_listObjectGet.at(i), isBeaten ? m_spriteGet : m_spriteNotGet);
    RewardItemUI::showRow(*rows[i], isBeaten ? itemsOf(beaten[i]) : BossSystem::instance->getRewardItem(i),
                          GameHelper::kCountFormat, m_FOffsetX);
  }
}

/*
 * Draws a level's reward with its button and hands it out on a click. init() sets the reward and
 * the player's level, and from then on a change of item counts redraws both. Whether it was
 * claimed is read from the saved value at each redraw and click, so no copy here can fall behind.
 */
#include "ui/levelmode/rewards/ModelLevelRewardButton.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Text.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shell/widgets/RewardItemUI.h"

const Class ModelLevelRewardButton::description =
    Class::of<ModelLevelRewardButton>("ModelLevelRewardButton")
        .FIELDS(ModelLevelRewardButton, m_objectButton, m_textButton, m_stringGet, m_stringGetNot,
                m_listReward, m_FOffset, m_tweenAnimation)
        .operation("OnClickGet", &ModelLevelRewardButton::OnClickGet);

namespace {

constexpr Rgba kUnavailable{0.5f, 0.5f, 0.5f, 1};

}  // namespace

void ModelLevelRewardButton::onEnabled() {
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &ModelLevelRewardButton::onCountChanged);
}

void ModelLevelRewardButton::onCountChanged() {
  // Counts can change before init() has set a reward, and Refresh() uses it unchecked.
  if (m_reward) Refresh();
}

// The reward must not be null, which is what getRewardByLevel() returns past the last row.
void ModelLevelRewardButton::init(std::shared_ptr<ModelLevelReward> reward, int level) {
  m_reward = std::move(reward);
  m_level = level;
  if (m_tweenAnimation) m_tweenAnimation->restart();
  Refresh();
}

void ModelLevelRewardButton::Refresh() {
  RewardItemUI::showRow(m_listReward, m_reward->listItem, GameHelper::kCountFormat, m_FOffset);
  bool wasClaimed = m_reward->isGet() == 1;
  m_textButton->setText(wasClaimed ? m_stringGet : m_stringGetNot);
  for (const Ref<Graphic>& part : m_objectButton->getAllBelow<Graphic>())
    part->setColour(m_isGet() && !wasClaimed ? Rgba() : kUnavailable);
}

void ModelLevelRewardButton::OnClickGet() {
  // Asked before the level, so a second click is refused even while the player is still at that
  // level.
  if (m_reward->isGet() == 1) return GameHelper::refuse("已领取!");
  if (m_isGet()) return m_reward->getReward();
  GameHelper::refuse("第" + toText(m_reward->LevelID) + "关可领取!");
}

/*
 * Fills a row for one kind of fish and animates its opening. A press flips m_isOpen and has
 * UIFishReward measure the content for the final height, while onFrame moves m_scale there step by
 * step. Each row but the first places itself from the position and m_scale of the one above, so
 * that a change travels down the list.
 */
#include "ui/events/fish/UIFishRewardButton.h"

#include "core/items/ItemManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/scene/Class.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/UIFishReward.h"
#include "ui/events/fish/UIFishRewardButtonItem.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Cells.h"

const Class UIFishRewardButton::description =
    Class::of<UIFishRewardButton>("UIFishRewardButton")
        .FIELDS(UIFishRewardButton, m_listItem, m_fishInterval, m_duration, m_spriteItem, m_labelName,
                m_labelCount, m_objectArrow, m_itemScale)
        .operation("OnClickDrop", &UIFishRewardButton::OnClickDrop);

const Class UIFishRewardButtonItem::description =
    Class::of<UIFishRewardButtonItem>("UIFishRewardButtonItem")
        .FIELDS(UIFishRewardButtonItem, m_labelWeight, m_labelHeight);

namespace {

constexpr float kOpenArrow = 90;  // degrees, to both sides

}  // namespace

void UIFishRewardButtonItem::init(const FishData& fish) const {
  m_labelWeight->setText(fillIn("重量:{0:N2}kg", fish.weight));
  m_labelHeight->setText(fillIn("长度:{0:N2}cm", fish.length));
}

// Needs at least one fish, all of one kind, since the name and the sprite come from the first. A
// reused row starts closed, without animation.
void UIFishRewardButton::init(const std::vector<FishData>& fish, const Ref<UIFishRewardButton>& above) {
  m_above = above;
  m_count = int(fish.size());
  m_isOpen = false;
  m_scale = 0;
  auto item = ItemManager::instance->GetItem(fish.front().itemID);
  GameHelper::SetSpriteCustom(*m_spriteItem, item->spriteName);
  m_labelName->setText(item->name);
  m_labelCount->setText(fillIn("{0}条", m_count));
  showCells(m_listItem, m_count);
  for (int i = 0; i < m_count; ++i) {
    // The half puts each fish in the middle of its strip: at 40 apart they stand at -20, -60 and
    // -100.
    m_listItem[i]->object().setLocalPosition({0, -(float(i) + 0.5f) * m_fishInterval, 0});
    m_listItem[i]->init(fish[i]);
  }
}

void UIFishRewardButton::OnClickDrop() {
  m_isOpen = !m_isOpen;
  UIFishReward::instance->measure();
}

// Jumps between its two values on a press, unlike m_scale, so the content gets its final size at
// once.
float UIFishRewardButton::height() const {
  return m_isOpen ? m_fishInterval * float(m_count) : 0;
}

// A row hangs below the open part of the one above it.
void UIFishRewardButton::onFrame() {
  // A duration of zero or less gives a share of 1 instead of a division by zero.
  m_scale = blend(m_scale, m_isOpen ? 1.f : 0.f, m_duration > 0 ? Clock::delta() / m_duration : 1);
  m_itemScale->setLocalScale({1, m_scale, 1});
  // Closed is -90 degrees, half open 0 and open 90.
  m_objectArrow->setLocalRotation(Quat::fromEuler({0, 0, kOpenArrow * (2 * m_scale - 1)}));
  if (!m_above) return;
  // Below a row with four fish 40 apart and an interval of 100, this is 100 when closed, 180 half
  // way and 260 when open.
  float below =
      UIFishReward::instance->m_buttonInterval + m_above->m_scale * float(m_above->m_count) * m_fishInterval;
  object().setLocalPosition(m_above->object().localPosition() - kUp * below);
}

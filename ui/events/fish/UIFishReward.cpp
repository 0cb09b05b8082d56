/*
 * Lists the catch as rows that hang from one another. Show fills a row for each kind from
 * FishManager and then measures them. Measuring sets the height of the scrolled content and places
 * the first row only; the others follow the row above them on each frame.
 */
#include "ui/events/fish/UIFishReward.h"

#include "engine/ui/Rectangle.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/UIFishRewardButton.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/Cells.h"

const Class UIFishReward::description =
    Class::of<UIFishReward, IptvPanel>("UIFishReward")
        .FIELDS(UIFishReward, m_listButton, m_buttonInterval, m_transformContent);

void UIFishReward::Show() {
  UIManager::instance->ShowPanel(Name);
  instance->init();
}

void UIFishReward::init() {
  const auto& caught = FishManager::instance->getFishDataData();
  showCells(m_listButton, int(caught.size()));
  for (int i = 0; i < int(caught.size()); ++i)
    m_listButton[i]->init(caught[i].fish, i ? m_listButton[i - 1] : nullptr);
  // Comes after all rows are filled, since init closes them and an open row would add to the
  // height.
  measure();
}

// Three rows at an interval of 100, one of them open with four fish 40 apart, make 300 + 160 =
// 460, and the first row goes to 230. There must be at least one row in the list.
void UIFishReward::measure() {
  float height = 0;
  for (const Ref<UIFishRewardButton>& row : m_listButton)
    if (row->object().isActiveSelf()) height += m_buttonInterval + row->height();
  m_transformContent->setHeight(height);
  Vec3 first = m_listButton.front()->object().localPosition();
  m_listButton.front()->object().setLocalPosition({first.x, height / 2, first.z});
}

void UIFishReward::OnClose() {
  UIManager::instance->HidePanel(Name);
}

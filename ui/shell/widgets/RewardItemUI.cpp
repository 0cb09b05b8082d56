/*
 * Fills a reward cell with an item's icon, its count and the optional extras, and builds whole
 * rows of such cells. The id overload and showRow both end in the first init, which alone decides
 * how a cell looks.
 */
#include "ui/shell/widgets/RewardItemUI.h"

#include "core/items/ItemManager.h"
#include "engine/base/Format.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Cells.h"

const Class RewardItemUI::description =
    Class::of<RewardItemUI>("RewardItemUI").FIELDS(RewardItemUI, m_labNum, m_icon, m_other, m_image);

void RewardItemUI::init(const Item& item, const std::string& stf, bool isShowOther,
                        const Asset<Sprite>& sprite) {
  if (m_icon) GameHelper::SetSpriteCustom(*m_icon, item.spriteName);
  if (m_labNum) m_labNum->setText(fillIn(stf, item.Count()));
  if (m_other) m_other->setActive(isShowOther);
  if (m_image) GameHelper::SetSpriteCustom(*m_image, sprite);
}

void RewardItemUI::init(int itemID, int count, const std::string& stf, bool isShowOther) {
  init(*ItemManager::instance->CloneItem(itemID, count), stf, isShowOther, nullptr);
}

void RewardItemUI::showRow(
    std::vector<Ref<RewardItemUI>>& cells, const std::vector<std::shared_ptr<Item>>& rewards,
    const std::string& format, float step) {
  // Must come first, as the loop needs a cell for each reward.
  showCells(cells, int(rewards.size()));
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    cells[i]->init(*rewards[i], format, false, nullptr);
    // Counts from the first cell, which stays put: with a step of 80 the third one stands 160 to
    // its right.
    if (step != 0)
      cells[i]->object().setLocalPosition(cells[0]->object().localPosition() + Vec3(step * float(i), 0, 0));
  }
}

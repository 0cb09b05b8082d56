// Shows an item and how many of it the player gets. Every part may be missing.
#pragma once

#include "core/items/Item.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

class RewardItemUI : public Component {
 public:
  static const Class description;

  Ref<Text> m_labNum;
  Ref<Image> m_icon;
  Ref<Object> m_other;  // a mark that some rewards have
  Ref<Image> m_image;   // another picture beside it

  // In `stf`, {0} stands for the count, as in `GameHelper::kCountFormat`.
  void init(const Item& item, const std::string& stf, bool isShowOther, const Asset<Sprite>& sprite);
  void init(int itemID, int count, const std::string& stf, bool isShowOther);

  // The layout has the first cell of a row. Each one stands `step` to the right of the one before it, or where the layout puts it.
  static void showRow(std::vector<Ref<RewardItemUI>>& cells,
                      const std::vector<std::shared_ptr<Item>>& rewards, const std::string& format,
                      float step = 0);
};

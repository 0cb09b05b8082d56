// Shows how many of an item the player owns, always up to date.
//
//   GameHelper::addItemListener(ItemID::Coin, m_labelCoin);
#pragma once

#include "core/events/ItemEvents.h"
#include "engine/ui/Text.h"

class ItemListener : public Component {
 public:
  static const Class description;

  Ref<Text> m_labelNumber;
  int m_itmeID = 0;

  void init(int id, const Ref<Text>& label);
  void Refresh();

  void onEnabled() override;

 private:
  void onCountChanged(const ItemCountChangeEvent& event);
};

namespace GameHelper {

void addItemListener(int id, const Ref<Text>& label);

}  // namespace GameHelper

// A tab for one item of a screen: whether it is worn, and whether it is sold at a lower price.
#pragma once

#include "core/items/Item.h"
#include "engine/scene/Component.h"

class Image;

class UIBottomButton final : public Component {
 public:
  static const Class description;

  void init(int itemID, bool isChoose);
  void Refresh();

  void OnClickEquipment() { turnToItem(); }
  void OnClickHat() { turnToItem(); }
  void OnClickBackpack() { turnToItem(); }

  // Set by the layout.
  Ref<Image> m_button, m_spriteItem, m_labelItem;  // the last is a picture of the name
  std::string m_backgroundChoose = "item_bg2",
              m_backgroundChooseNot = "item_bg1";  // of the tab that is shown
  Ref<Object> m_objectOff, m_objectEquiped;

 private:
  void RefreshOff();
  void RefreshEquiped();
  void turnToItem();

  std::shared_ptr<Item> m_item;
  bool m_isChoose = false;
};

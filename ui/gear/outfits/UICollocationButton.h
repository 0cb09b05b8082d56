// Offers the set to which the thing on the page belongs: a hat, a backpack and a companion. Without a set to sell it is gone.
//
//   <copy of="UI/Widgets/SetButton" name="Set" anchor="top"/>        on any `GearPanel`, which fills it
#pragma once

#include "engine/scene/Component.h"
#include "ui/gear/outfits/CollocationConfig.h"
#include "ui/shop/pay/PayPosCustom.h"

class Image;

class UICollocationButton final : public Component {
 public:
  static const Class description;

  void init(int id);  // of the item on the page; -1 for none
  void Refresh();
  void collocation(PayPosCustom pay);
  void onClick(const Pointer&) override;
  void onEnabled() override;

  // Set by the layout, one for each thing of the set.
  std::vector<Ref<Image>> m_spriteListItemSpriteName;
  std::vector<Ref<Object>> m_objectNotBuy;  // marks of those that the player lacks

 private:
  bool isOffered() const;

  std::shared_ptr<CollocationConfig> m_collocationConfig;
};

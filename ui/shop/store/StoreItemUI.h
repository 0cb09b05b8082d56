// One pack in the store. A press buys it, opens the panel of a package, or plays the video.
#pragma once

#include "engine/base/Global.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/shop/store/StoreManager.h"

class StoreItemUI final : public Component {
 public:
  static const Class description;

  void BindItem(StoreManager::Row row);
  void RefreshPage();
  void RefreshPrice();
  void RefresgCentPackage();  // only one carrier's players may buy that one
  void RefreshPackage();      // hides packages that the player has; the store leaves them
  void OnClickBuy();

  // Set by the layout.
  Ref<Image> bgImage;  // the card; gets `bgSprite` for the video
  Asset<Sprite> bgSprite;
  Ref<Object> tv;  // moves as long as it is seen: the mark of the video
  Ref<Image> spLogo;
  Ref<Text> labName, labPrice;
  Ref<Object> rlDiscount;

 private:
  void bought(bool isPaid, int chargeId, int count);

  StoreManager::Row item;
  // The layout's card. Later cells are copies of the first one, which may show the video by then.
  static inline Global<Asset<Sprite>> initBgSprite;
};

/*
 * A number is written beside the picture of its item; `showOwned` reads the count at the moment of
 * the call, so it must be called again after a payment.
 */
#include "ui/events/guess/DaiBiInfo.h"

#include "core/items/ItemManager.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class DaiBiInfo::description =
    Class::of<DaiBiInfo>("DaiBiInfo").FIELDS(DaiBiInfo, daibi_num, daibi_sprite);

void DaiBiInfo::show(int item, int number) {
  daibi_num->setText(toText(number));
  ImageUtil::SetSprite(*daibi_sprite, ItemManager::instance->GetItem(item)->spriteName);
}

void DaiBiInfo::showOwned(int item) {
  show(item, ItemManager::instance->GetItem(item)->Count());
}

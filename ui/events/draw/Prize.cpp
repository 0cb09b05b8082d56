/*
 * Unlocks a catalogue entry not yet owned at its lowest level, ignoring the count; other prizes
 * are added as items.
 */
#include "ui/events/draw/Prize.h"

#include "core/items/IPayData.h"
#include "core/items/ItemManager.h"
#include "ui/shop/pay/Catalogue.h"

void Prize::give(int item, int count) {
  if (auto thing = Catalogue::find(item); thing && !thing->isGet())
    thing->dealSuccess(DealReason::Unlock, thing->getMinLevel());
  else
    ItemManager::instance->AddItem(item, count);
}

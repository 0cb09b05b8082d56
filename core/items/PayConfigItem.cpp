/*
 * Describes the fields of a price row, so that general code can reach them by name.
 */
#include "core/items/PayConfigItem.h"

const Record PayConfigItem::description =
    Record::of<PayConfigItem>("PayConfigItem")
        .FIELDS(PayConfigItem, id, desc, priceInCoin, priceInDiamond, priceInMoney, buyInFragmentId,
                priceInFragment, priceInLess);

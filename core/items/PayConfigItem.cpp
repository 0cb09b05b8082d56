#include "core/items/PayConfigItem.h"

const Record PayConfigItem::description =
    Record::of<PayConfigItem>("PayConfigItem")
        .field("id", &PayConfigItem::id)
        .field("desc", &PayConfigItem::desc)
        .field("priceInCoin", &PayConfigItem::priceInCoin)
        .field("priceInDiamond", &PayConfigItem::priceInDiamond)
        .field("priceInMoney", &PayConfigItem::priceInMoney)
        .field("buyInFragmentId", &PayConfigItem::buyInFragmentId)
        .field("priceInFragment", &PayConfigItem::priceInFragment)
        .field("priceInLess", &PayConfigItem::priceInLess);

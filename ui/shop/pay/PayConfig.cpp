#include "ui/shop/pay/PayConfig.h"

const Record PayConfig::description =
    Record::of<PayConfig>("PayConfig")
        .field("payConfigId", &PayConfig::payConfigId)
        .field("priceInCoin", &PayConfig::priceInCoin)
        .field("priceInDiamond", &PayConfig::priceInDiamond)
        .field("priceInMoney", &PayConfig::priceInMoney)
        .field("buyInFragmentId", &PayConfig::buyInFragmentId)
        .field("priceInFragment", &PayConfig::priceInFragment);

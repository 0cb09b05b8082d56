/*
 * Lists the fields of a whole-number price for the record description.
 */
#include "ui/shop/pay/PayConfig.h"

const Record PayConfig::description =
    Record::of<PayConfig>("PayConfig")
        .FIELDS(PayConfig, payConfigId, priceInCoin, priceInDiamond, priceInMoney, buyInFragmentId,
                priceInFragment);

// Request codes: for what a payment was asked. The codes of a module lie between its first one and the one that ends it.
#pragma once

struct PayCodes {
  enum Code : int {
    PAY_RESURRECT = 30,
    PAY_RESURRECT_DIAMOND = 34,
    PAY_BUY_PROP = 40,
    PAY_GIFT_BOX = 50,
    PAY_SHOP = 100,
    PAY_LOTTERY = 130,
    PAY_SKILL = 150,
    PAY_PET_MODULES = 170,
    PAY_BUY_EGG_NORMAL = 170,
    PAY_BUY_FOOD1 = 171,
    PAY_BUY_FOOD2 = 172,
    PAY_BUY_PET_NET = 173,
    PAY_EVOLUE_PET = 174,
    PAY_EVOLUE_PET_SUPER = 175,
    PAY_BUY_EGG_Super = 176,
    PAY_PET_MODULES_END = 220,
    PAY_GAME_LEVEL_MODULES = 230,
    PAY_GAME_LEVEL_PHYSIC_COIN = 230,
    PAY_GAME_LEVEL_PHYSIC_DIAMOND = 231,
    PAY_GAME_LEVEL_MODULES_END = 250,
  };
};

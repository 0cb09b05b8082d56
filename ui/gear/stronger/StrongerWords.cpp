// Lets play scripts open what makes things stronger:
//
//   show stronger 500           the offer of that item
//   show upgrade 100            the same item during a run
#include "engine/play/PlayWords.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/gear/stronger/UpgradeInGame.h"
#include "ui/shop/pay/Catalogue.h"

namespace {

const PlayCommand showStronger("show stronger", [](PlayLine& line) {
  UIStrenthen::Show(PayPosCustom::None, Catalogue::find(line.integer()), {}, {}, false);
});
const PlayCommand showUpgrade("show upgrade", [](PlayLine& line) {
  UpgradeInGame::Show(Catalogue::find(line.integer()), false);
});

}  // namespace

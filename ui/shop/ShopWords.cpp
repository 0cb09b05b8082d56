// Lets play scripts open the shop's questions: show vip "青铜VIP"
#include "engine/play/PlayWords.h"
#include "ui/shop/vip/VIPPurchaseUI.h"

namespace {

const PlayCommand vip("show vip", [](PlayLine& line) { VIPPurchaseUI::Show(line.word()); });

}  // namespace

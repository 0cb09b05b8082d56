// Lets play scripts open the energy supply:
//
//   show supply 宠物界面        with what the role who fights has of that kind; see `PayPosCustom`
#include "engine/base/Names.h"
#include "engine/play/PlayWords.h"
#include "ui/menu/supply/CustomPassUI.h"
#include "ui/menu/supply/Showcase.h"

namespace {

const PlayCommand showSupply("show supply", [](PlayLine& line) {
  std::string word = line.word();
  auto view = names(PayPosCustom{}).valueOf(word);
  if (!view) throw std::runtime_error("there is no view " + word);
  auto kind = PayPosCustom(*view);
  CustomPassUI::Show(
      kind, Showcase::thingOf(kind, Showcase::currentRole()), PayPosCustom::大地图界面, {}, nullptr);
});

}  // namespace

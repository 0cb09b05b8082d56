// Leads whoever lacks coins or diamonds to the store, in place of asking him for money on the spot: <GameModify mustToShop="true"/>.
#include "engine/scene/Class.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/store/StoreUI.h"

class GameModify final : public Component {
 public:
  static const Class description;

  bool mustToShop = false;

  void ToShop(ItemID::Id item) {
    StoreUI::Show();
    if (item == ItemID::Coin) ShowTip("金币不足");
    if (item == ItemID::Diamond) ShowTip("钻石不足");
  }
  static void ShowTip(const std::string& text) { UIManager::instance->showAlertTip(text); }

  void onFirstFrame() override {
    if (mustToShop) GameHelper::SetOpenShopCallback({*this, &GameModify::ToShop});
  }
};
const Class GameModify::description =
    Class::of<GameModify>("GameModify").field("mustToShop", &GameModify::mustToShop);

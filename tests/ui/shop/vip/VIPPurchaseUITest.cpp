/*
 * Buys the three VIP levels one after another through the purchase panel, refusing each once
 * before paying. A refusal must keep the panel open and the level unchanged, while a payment
 * closes the panel and raises the level.
 */
#include "ui/shop/vip/VIPPurchaseUI.h"

#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

struct VIPPurchaseUITest : FlowTest {
  // The player presses the button, agrees, and then answers the phone's question.
  static void buy(const std::string& choice) {
    VIPPurchaseUI::instance->OnClickPurchaseVIPButton();
    agreeToPay();
    choose(choice);
    stepFor(0.5f);  // a panel fades when it is hidden
  }
};

TEST_F(VIPPurchaseUITest, TheNextLevelIsBoughtForMoney) {
  Object::create("prices").add<PriceManager>();
  for (int level : {1, 2, 3}) {
    VIPPurchaseUI::Show("青铜VIP");
    EXPECT_EQ(text("VIPPurchasePanel/Plate/m_buttonBuy/m_objectRMB/m_labelRMB"), "30元");
    buy("取消");
    EXPECT_TRUE(widget("VIPPurchasePanel")) << "the player may try again";
    EXPECT_EQ(VIPManager::instance->getVipLevel(), level - 1);
    // Presses the button of the same panel again, which works only because the refusal has left it
    // open.
    buy("支付");
    EXPECT_FALSE(widget("VIPPurchasePanel"));
    EXPECT_EQ(VIPManager::instance->getVipLevel(), level);
    auto row = VIPManager::instance->getMessage(level);
    // At least, not exactly, because the fighter may already stand higher than this row demands.
    EXPECT_GE(ItemManager::instance->GetItem(row->bindItemId)->Level(), row->bindItemLevel);
  }
  EXPECT_TRUE(RoleManager::instance->getRoleAttr(102)->isGetAllSkill()) << "he came on his highest level";
  VIPPurchaseUI::Show("黄金VIP");
  EXPECT_FALSE(widget("VIPPurchasePanel/Plate/m_buttonBuy")) << "there is no higher level";
  // With no button left to buy, nothing but OnClose() ends the panel, and it needs time to fade.
  VIPPurchaseUI::instance->OnClose();
  stepFor(0.5f);
  EXPECT_FALSE(widget("VIPPurchasePanel"));
}

}  // namespace

/*
 * Checks how a product gets its name and price in each store, how faulty price lists are reported,
 * and how products are saved and loaded. The fixture fills a VkxPayConfig, and mChargeType
 * together with the platform picks the source of an answer. Some stores also look for a component
 * with a list of their own, which the tests add halfway to show the difference.
 */
#include "engine/device/Platform.h"
#include "services/stores/QD_ChargeConfigBase.h"
#include "services/stores/QD_OppoChargeConfig.h"
#include "services/stores/VkxPayCallback.h"
#include "services/stores/VkxPayConfig.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

QD_ChargeItem item(int index, float amount = 600) {
  return {
      .chargeIndex = index, .chargeAmount = amount, .chargeName = "coins", .chargeDesc = "a bag of coins"};
}

struct StoresTest : EngineTest {
  DataFolder player;
  VkxPayConfig& products = addProducts();

  static VkxPayConfig& addProducts() {
    // The object stays inactive until its fields are filled, so that the component wakes with its
    // tag and products in place.
    Object& object = Object::createInactive("Products");
    VkxPayConfig& products = object.add<VkxPayConfig>();
    products.tag = "test";
    products.QDPayItems = {
        {.chargeId = 1, .qdName = "old"},
        {.chargeId = 2,
         .isMonthly = true,
         .displayName = "a month",
         .qdName = "month",
         .qdPrice = 5,
         .miName = "mi month",
         .miPrice = 30},
        {.chargeId = 1, .qdName = "new", .iosName = "apple", .iosPrice = 7},
        {.chargeId = 3, .displayName = "nowhere"}};
    object.setActive(true);
    return products;
  }
  // Gives "-" if there is no item at all, which differs from " 0", an item with no name and no
  // price.
  std::string sold(int index) const {
    auto item = products.GetPayItem(index);
    return item ? fmt::format("{} {}", item->chargeName, item->chargeAmount) : "-";
  }
};

TEST_F(StoresTest, EachStoreHasItsOwnNamesAndPrices) {
  EXPECT_EQ(sold(1), "new 0") << "the later one counts";
  // Product 3 has a display name but none for this store, so it is not for sale here.
  EXPECT_EQ(sold(3), "-");
  platform.system = Platform::System::Ios;
  EXPECT_EQ(sold(1), "apple 7");
  platform.system = Platform::System::Android;
  EXPECT_THAT(products.getAllCharges(true), ElementsAre("month"));

  products.mChargeType = EnumChargeType::MI;
  EXPECT_EQ(sold(2), "mi month 30");
  // Until now the names came from the product's own mi fields. Once this component exists its list
  // takes over entirely, and product 1 turns into an empty item.
  Object::create("MI").add<QD_MIChargeConfig>().mGoup.items = {item(2)};
  EXPECT_EQ(sold(2), "coins 600");
  EXPECT_EQ(sold(1), " 0") << "what its own list lacks";
  EXPECT_THAT(products.getAllChargeIds(), ElementsAre(2));

  products.mChargeType = EnumChargeType::VIVO;
  // Products have no VIVO names to fall back on, so without the component nothing is found.
  EXPECT_EQ(sold(2), "-");
  Object::create("VIVO").add<QD_VIVOChargeConfig>().mGoup.items = {item(2)};
  EXPECT_EQ(sold(2), "coins 600");
  EXPECT_THAT(products.getAllChargeIds(), IsEmpty());

  QD_OppoChargeConfig& oppo = Object::create("OPPO").add<QD_OppoChargeConfig>();
  oppo.groups[2].items = {item(8)};
  products.mChargeType = EnumChargeType::OPPO;
  EXPECT_EQ(sold(8), "coins 600") << "a country without a list has that of Taiwan";
  EXPECT_TRUE(oppo.isValidCountry("in"));
  EXPECT_FALSE(oppo.isValidCountry("CN"));
}

TEST_F(StoresTest, ReportsBadLists) {
  // 150 is no multiple of 100, 0 is not positive, and the second id 1 is a duplicate. The third
  // item has a good price but a bad id and no name.
  QDChargeConfigGroup group{"VIVO", "", {item(1, 150), item(1, 0), item(0, 200)}};
  group.items[2].chargeName = "";
  // The ids come back in list order, with the faulty and repeated ones included.
  EXPECT_THAT(group.check(), testing::Optional(ElementsAre(1, 1, 0)));
  EXPECT_THAT(
      logged(),
      ElementsAre(HasSubstr("VIVO 第 1 个计费配置的计费价格不正确, 必须是100的正数倍"),
                  HasSubstr("第 2 个计费配置的计费点ID和之前的存在重复"),
                  HasSubstr("第 2 个计费配置的计费价格不正确"), HasSubstr("第 3 个计费配置的计费点ID不正确"),
                  HasSubstr("第 3 个计费配置的计费点名称为空字符串")));

  QD_OppoChargeConfig& oppo = Object::create("OPPO").add<QD_OppoChargeConfig>();
  for (QDChargeConfigGroup& country : oppo.groups) country.items = {item(1), item(2), item(3)};
  // Each country is compared with the one before it, so one odd list is reported twice: Thailand
  // lacks 3 and has 4 too many, and the Philippines after it the reverse.
  oppo.groups[4].items = {item(1), item(2), item(4)};
  oppo.validCharges();
  EXPECT_THAT(
      logged(),
      ElementsAre(HasSubstr("泰国 缺少计费点ID> 3 的配置"), HasSubstr("泰国 多出计费点ID> 4 的配置"),
                  HasSubstr("菲律宾 缺少计费点ID> 4 的配置"), HasSubstr("菲律宾 多出计费点ID> 3 的配置")));
  oppo.validToQD();
  EXPECT_EQ(logged().size(), 2u);
}

TEST_F(StoresTest, ProductsSurviveTheirFile) {
  products.mChargeType = EnumChargeType::HUAWEI;
  products.writeToLocal();
  products.mChargeType = EnumChargeType::MI;
  // Changes the type and clears the list first, so that the values below can only come from the
  // file.
  products.QDPayItems.clear();
  products.loadFromConfig();
  EXPECT_EQ(products.mChargeType, EnumChargeType::HUAWEI);
  ASSERT_EQ(products.QDPayItems.size(), 4u);
  EXPECT_TRUE(products.QDPayItems[1].isMonthly);
  EXPECT_EQ(products.QDPayItems[1].miPrice, 30);
  // The tag chooses what is loaded. An unknown one is logged and leaves the present products
  // alone.
  products.tag = "another";
  products.loadFromConfig();
  EXPECT_EQ(products.QDPayItems.size(), 4u);
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("加载失败[another]")));
}

TEST_F(StoresTest, TheBillingTellsHowAPaymentWent) {
  VkxPayCallback& billing = Object::create("Billing").add<VkxPayCallback>();
  billing.OnFailEvt = {
      billing, [](std::string goods, std::string message) { Journal::note(goods + ": " + message); }};
  billing.OnFail(R"({"goodsId": 5, "msg": "no money"})");
  // Even a reply that cannot be read raises the event, with both texts empty, so the listener
  // still learns of the failure.
  billing.OnFail("broken");
  EXPECT_THAT(Journal::take(), ElementsAre("5: no money", ": "));
}

}  // namespace

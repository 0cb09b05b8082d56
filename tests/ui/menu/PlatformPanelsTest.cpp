// The small panels that join the menu with the device and its services.
#include "core/data/GameDataManager.h"
#include "engine/device/DeviceMessages.h"
#include "engine/render/Texture.h"
#include "services/payment/PaymentSDK.h"
#include "tests/support/HttpServer.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/flow/ServicePanels.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/menu/platform/CUUserPanel.h"
#include "ui/menu/platform/ChannelButton.h"
#include "ui/menu/platform/UIInputCode.h"
#include "ui/menu/platform/UINetworkLink.h"
#include "ui/menu/promotion/PromotionBtn.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct PlatformPanelsTest : FlowTest {
  static std::vector<std::string> calls(const std::string& word) {
    std::vector<std::string> all = StandInDevice::takeCalls();
    std::erase_if(all, [&](const std::string& call) { return call.find(word) == call.npos; });
    return all;
  }
};

TEST_F(PlatformPanelsTest, AGiftCodeIsTypedAndGivesWhatItSays) {
  UIInputCode::Show();
  UIInputCode::instance->OnClickConfirm();
  EXPECT_TRUE(widget(UIInputCode::Name)) << "nothing was typed";
  EXPECT_THAT(calls("getCDKeyT"), IsEmpty());
  int coins = count(ItemID::Coin);
  UIInputCode::instance->m_fieldInputCode->setText("LANTERN");
  tap("UIInputCode/Plate/m_buttonOK");
  EXPECT_FALSE(widget(UIInputCode::Name));
  EXPECT_THAT(calls("getCDKeyT"), ElementsAre(HasSubstr("LANTERN")));
  stepFor(0.5f);
  EXPECT_EQ(count(ItemID::Coin), coins + 500);
}

TEST_F(PlatformPanelsTest, WebPagesOpenAFewPanelsThatFillThemselves) {
  for (const char* name : {"UIInputCode", "StorePanel", "UIVIP", "UIActivity", "UIBigWheelMainPanel"}) {
    ServicePanels().ShowPanel(name, 0);
    step(2);
    EXPECT_TRUE(widget(name)) << name;
    UIManager::instance->HidePanel(name);
  }
  ServicePanels().ShowPanel("PaymentQuestion", 0);
  step(2);
  EXPECT_FALSE(widget("PaymentQuestion"));
}

TEST_F(PlatformPanelsTest, OnlyANewPetGoesAlong) {
  UIInputCode::Show();
  auto pets = PetManger::instance->IData();
  int first = pets.at(0)->Iitem()->itemId, second = pets.at(1)->Iitem()->itemId;
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(
      PetManger::instance->getPetAttrsByItemID(second)->skillID);
  ItemManager::instance->AddItem(second, 1);
  EXPECT_EQ(PetManger::instance->curPetID(), second);
  EXPECT_GT(count(skill->itemID), 0);
  ItemManager::instance->UpgradeItemTo(skill->itemID, 5);
  ItemManager::instance->AddItem(first, 1);
  ItemManager::instance->AddItem(second, 1);
  ItemManager::instance->UseItem(second, 1);
  EXPECT_EQ(PetManger::instance->curPetID(), first);
  EXPECT_EQ(ItemManager::instance->GetItem(skill->itemID)->Level(), 5);
}

TEST_F(PlatformPanelsTest, TheNetworkIsRewardedOnce) {
  UINetworkLink::Show();
  EXPECT_FALSE(widget(UINetworkLink::Name)) << "there is one";
  platform.isNetworkReachable = [] { return false; };
  int coins = count(ItemID::Coin);
  for (int i = 0; i < 2; ++i) {
    UINetworkLink::Show();
    stepFor(0.3f);
    tap("UINetworkLink/Plate/m_buttonOK");
    EXPECT_FALSE(widget(UINetworkLink::Name));
    EXPECT_EQ(count(ItemID::Coin), coins + 500);
  }
}

TEST_F(PlatformPanelsTest, OnlyItsChannelSeesALoginButton) {
  auto button = [](int type) {
    Object& object = Object::create("Login");
    object.setActive(false);
    object.add<ChannelButton>().m_type = type;
    object.setActive(true);
    return Ref<Object>(&object);
  };
  GameDataManager::setCurrentChannel(GameChannel::QIHOO);
  Ref<Object> login = button(0), other = button(1);
  EXPECT_TRUE(login->isActive());
  EXPECT_FALSE(other->isActive());
  ChannelButton::setLogin(true);
  EXPECT_FALSE(login->isActive());
  login->destroy();
  step();
  ChannelButton::setLogin(false);
  EXPECT_FALSE(other->isActive());
}

TEST_F(PlatformPanelsTest, GamesAreRecommendedWithTheirPictures) {
  HttpServer server;
  server.answer("/good", Texture::makeEmpty(33, 8)->encodePng());
  server.answer("/small", Texture::makeEmpty(32, 8)->encodePng());
  GameShowData game{
      .id = 1,
      .icon = server.address() + "/small",
      .img = server.address() + "/good",
      .banner = server.address() + "/good"};
  game.clickEvt = Callback<int>([](int position) { Journal::note(fmt::format("opened at {}", position)); });
  auto promotion = std::make_shared<PromotionDataVO>(game);
  PromotionManager::instance().StartDownImg(promotion, Callback<>([] { Journal::note("picture"); }));
  EXPECT_TRUE(stepUntil([&] { return promotion->isDone; }));
  EXPECT_FALSE(promotion->iconTexture);
  EXPECT_TRUE(promotion->bannerTexture);
  PromotionManager::OpenUrl(PromotionPos::选人界面, promotion);
  EXPECT_THAT(Journal::take(), ElementsAre("picture", "picture", "opened at 2"));
  auto requests = server.requests();
  EXPECT_EQ(std::ranges::count(requests, "GET /small"), 3);
}

}  // namespace

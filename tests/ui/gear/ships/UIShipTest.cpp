/*
 * Checks the ship panel over the main menu: the ship stays on show after a declined purchase, and
 * its icon keeps its place. The fixture replaces the stage, loads the models, then opens UIMain
 * with a role the player lacks and UIShip above it.
 */
#include "ui/gear/ships/UIShip.h"

#include "core/items/ItemManager.h"
#include "core/models/GameModelHelper.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/figures/UIModelShow.h"
#include "ui/menu/UIMain.h"

namespace {

constexpr int kMissingRole = 2;

struct UIShipTest : FlowTest {
  UIShipTest() {
    facade().SetUIInterface(std::make_shared<NoStage>());
    *GameModelHelper::m_Progress = 1;
    Resources::load<Template>("Managers/Models")->copy();
    ItemManager::instance->AddItem(ItemID::Coin, 10000);
    stepFor(0.5f);
    UIMain::Show(true, true, kMissingRole, true);
    UIShip::Show();
    // Gives the panels a few frames to open before a test looks for their widgets.
    step(5);
  }
};

TEST_F(UIShipTest, WhoDeclinesAFighterStillSeesTheShip) {
  tap("UIShip/m_objectDescription/Know");
  auto ship = UIModelShow::instance->m_model0->getModel();
  ASSERT_TRUE(ship);
  tap("UIShip/Info/Start");
  ASSERT_TRUE(widget("UIQuickToBuyView"));
  press(kBack);
  // The same model object is expected, not merely another ship, so the offer must leave the one on
  // show in place.
  EXPECT_EQ(UIModelShow::instance->m_model0->getModel(), ship);
}

TEST_F(UIShipTest, TheIconFliesToItsPlaceHoweverOftenTheBoardCloses) {
  UIShip& panel = *widget("UIShip")->get<UIShip>();
  Vec3 place = panel.m_objectIconShip->localPosition();
  for (int i = 0; i < 2; ++i) {
    panel.OnClickKnow();
    // Five frames are too few for the flight to end, so the board opens again while the icon is on
    // its way. A flight that took the icon's present position as its goal would end somewhere
    // else, which the last comparison would reveal.
    step(5);
    panel.OnClickDescription();
  }
  panel.OnClickKnow();
  stepFor(1);
  EXPECT_EQ(panel.m_objectIconShip->localPosition(), place);
}

}  // namespace

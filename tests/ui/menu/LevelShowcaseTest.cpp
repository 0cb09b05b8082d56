/*
 * Checks the panel that is shown before a level, with the player's gear, an offer and ways into
 * other panels. The fixture swaps the game's UI interface for NoStage and opens the panel for
 * level 1, giving it half a second to reach its place. Tests then press or tap, sometimes while
 * the panel is still growing, and look at which panel, thing or name follows. Some close and
 * reopen it until it shows what they need, because its choice of gear can differ from one opening
 * to the next.
 */
#include "core/items/ItemManager.h"
#include "tests/ui/gear/panels/NoStage.h"
#include "ui/gear/skills/SkillUI.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/menu/levels/ModelButton.h"
#include "ui/menu/levels/ModelLevelMapShowPanel.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

struct LevelShowcaseTest : FlowTest {
  LevelShowcaseTest() {
    facade().SetUIInterface(std::make_shared<NoStage>());
    ModelLevelMapShowPanel::Show(0, 0, 0, 1, {});
    stepFor(0.5f);
  }
};

TEST_F(LevelShowcaseTest, ItLeadsToTheSkillsOfTheRoleItShows) {
  tap("ModelLevelShowPanel/m_Panel/Figure/Next");
  EXPECT_NE(text("ModelLevelShowPanel/m_Panel/Gear/Weapon/m_name"), "武器") << "its name, though he lacks it";
  tap("ModelLevelShowPanel/m_Panel/Gear/Skill");
  ASSERT_TRUE(widget("SkillUI"));
  const SkillUI& panel = *widget("SkillUI")->get<SkillUI>();
  // The role shown has the skills 154 to 157, so the skill panel must open on one of these and not
  // on those of another role.
  int skill = panel.thing()->Iitem()->itemId;
  EXPECT_TRUE(skill >= 154 && skill < 158) << skill;
  EXPECT_EQ(panel.m_payPos, PayPosCustom::关卡详情界面);
}

TEST_F(LevelShowcaseTest, WhoIsQuickerThanThePanelFindsItInItsPlaceLater) {
  press(kBack);
  ModelLevelMapShowPanel::Show(-400, -150, 0, 1, {});
  step(5);
  // Clicked after five frames, while the panel is on its way from -400, -150. Leaving in the
  // middle must not freeze it there: on return it has its full size and stands at zero.
  widget("ModelLevelShowPanel/m_Panel/Gear/Wing")->get<Button>()->click();
  stepFor(1);
  ASSERT_TRUE(widget("CustomPassUI"));
  press(kBack);
  EXPECT_EQ(widget("ModelLevelShowPanel/m_Panel")->localPosition(), Vec3(0));
  EXPECT_EQ(widget("ModelLevelShowPanel/m_Panel")->localScale(), Vec3(1));
}

TEST_F(LevelShowcaseTest, WhoPressesWhileThePanelGrowsBuysNothingUnasked) {
  press(kBack);
  // Tries frames 1, 4, 7, 10 and 13 of the growth, since the focus is found among widgets whose
  // places are still changing.
  for (int frames = 1; frames < 15; frames += 3) {
    SCOPED_TRACE(frames);
    ModelLevelMapShowPanel::Show(-400, -150, 0, 1, {});
    step(frames);
    press(kKeyUp);
    Ref<Object> focus = IptvManager::Instance->focused()->object();
    EXPECT_EQ(focus->parent()->name(), "Gear") << "the next row, not the button behind it that buys";
    press(kBack);
  }
}

TEST_F(LevelShowcaseTest, ItsOfferIsDrawnAnewOnceItWasTaken) {
  ModelButton& offer = *widget("ModelLevelShowPanel/m_Panel/Offer")->get<ModelButton>();
  // Kept before the tap, so that the opened panel can be compared with what was offered at that
  // moment.
  auto offered = offer.thing();
  tap("ModelLevelShowPanel/m_Panel/Offer");
  ASSERT_TRUE(widget("UIStrenthen"));
  EXPECT_EQ(UIStrenthen::instance->thing(), offered);
  press(kBack);
  // Takes one offer after another: a missing thing is unlocked, an owned one raised to its highest
  // level. The loop ends early when the offer itself is owned and at its highest level, which may
  // happen only when nothing better is left. The limit of 100 keeps it from running on.
  for (int i = 0; i < 100; ++i) {
    auto taken = offer.thing();
    if (taken->isGet() && taken->Iitem()->Level() == taken->getMaxLevel()) break;
    taken->dealSuccess(taken->isGet() ? DealReason::QuickUpgrade : DealReason::Unlock,
                       taken->isGet() ? taken->getMaxLevel() : taken->getMinLevel());
    ASSERT_TRUE(offer.thing()) << i;
  }
  EXPECT_EQ(offer.thing()->Iitem()->Level(), offer.thing()->getMaxLevel()) << "there is nothing else left";
}

TEST_F(LevelShowcaseTest, ItsUpgradeCountsTheLevelsThatAreLeft) {
  const GearPanel& panel = *widget("ModelLevelShowPanel")->get<ModelLevelMapShowPanel>();
  // Reopens until the panel shows a thing the player owns. The reference taken above is used
  // throughout, so the panel object has to outlive its closing.
  do {
    press(kBack);
    ModelLevelMapShowPanel::Show(0, 0, 0, 1, {});
    step();
  } while (!panel.thing()->isGet());
  // The thing is expected to be at level 1, so the number of upgrades left is the highest level
  // less one.
  EXPECT_EQ(text("ModelLevelShowPanel/m_Panel/m_buttonUpgrade/m_objectNumber/m_labelNumber"),
            std::to_string(panel.thing()->getMaxLevel() - 1));
}

TEST_F(LevelShowcaseTest, TheWayToHisWeaponsShowsWhatWasBoughtInFrontOfIt) {
  const GearPanel& panel = *widget("ModelLevelShowPanel")->get<ModelLevelMapShowPanel>();
  while (panel.thing()->Iitem()->tag == TagString::Equipment) {  // then all of it would follow
    press(kBack);
    ModelLevelMapShowPanel::Show(0, 0, 0, 1, {});
    step();
  }
  EXPECT_EQ(text("ModelLevelShowPanel/m_Panel/Gear/Weapon/m_name"), "布手套");
  auto better = EquipmentManage::instance->getEquipmentByItemID(851);
  better->dealSuccess(DealReason::Unlock, better->getMinLevel());
  // The name is read without reopening the panel, so it must have followed the purchase by itself.
  EXPECT_EQ(text("ModelLevelShowPanel/m_Panel/Gear/Weapon/m_name"), "铜手套");
}

}  // namespace

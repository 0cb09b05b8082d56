/*
 * Shows items as figures and checks which parts are seen, which animation plays and what is
 * cleaned up when the next item comes. One view is used throughout a test, and init() puts the new
 * item in place of the last. What a role wears and carries depends on what the player owns, so the
 * tests give items before they call init(). Old parts leave at the end of a frame, which is why a
 * step often comes before children are counted.
 */
#include "ui/figures/UIModelHelper.h"

#include "core/models/GameModelHelper.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/TransitionsPanel.h"

namespace {

// Stands in for the game behind the menu: it makes idling short and counts demonstrations instead
// of playing them.
struct MenuGame : FakeGame {
  float getIdleTimePlaying(const Ref<Object>&) override { return 0.5f; }
  void PreviewScenes_playSkill() override { ++demonstrations; }
  void PreviewScenes_playWeapon() override { ++demonstrations; }
  int demonstrations = 0;
};

struct UIModelHelperTest : FlowTest {
  std::shared_ptr<MenuGame> menu = std::make_shared<MenuGame>();
  UIModelHelper& view = Object::create("View").add<UIModelHelper>();

  UIModelHelperTest() {
    facade().SetUIInterface(menu);
    *GameModelHelper::m_Progress = 1;
    Resources::load<Template>("Managers/Models")->copy();
    step(5);
  }

  static std::shared_ptr<Item> item(int id) { return ItemManager::instance->GetItem(id); }
  static void give(int id) { ItemManager::instance->AddItem(id, 1); }
  std::string playing() const { return std::string(view.getModel()->getBelow<Animator>()->current().name); }
  // A part that is missing and one that is switched off both count as not shown.
  int tagged(const char* tag) const {
    Ref<Object> part = view.getModel()->findTagged(tag);
    return part && part->isActive();
  }
};

TEST_F(UIModelHelperTest, EverythingToOwnHasAFigure) {
  for (const char* tag :
       {TagString::Role, TagString::Pet, TagString::Wing, TagString::WingModel, TagString::Weapon,
        TagString::Equipment, TagString::Skin, TagString::Hat, TagString::Backpack, TagString::Companion,
        TagString::Ship, TagString::Package})
    for (const auto& thing : ItemManager::instance->getItemsByTag(tag)) {
      view.init(thing, false, false);
      EXPECT_TRUE(view.getModel()) << thing->name;
    }
  // No item means no figure, and the last one from the loop must go too.
  view.init(nullptr, false, false);
  EXPECT_FALSE(view.getModel());
  step();
  EXPECT_EQ(view.object().childCount(), 0);
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(UIModelHelperTest, ARoleShowsWhatThePlayerHas) {
  view.init(item(100), false, false);
  step(20);
  EXPECT_EQ(playing(), "Weapon1Selected");
  EXPECT_TRUE(tagged("Weapon1") && !tagged("Wing"));
  // The pose with the weapon gives way to standing, and after a while it comes again.
  stepFor(3);
  EXPECT_EQ(playing(), "Stand");
  stepFor(4);
  EXPECT_EQ(playing(), "Weapon1Selected") << "he does it again";

  give(4000);
  give(851);
  // The weapon is set for role 100, and the figure of item 950 carries it as well.
  RoleManager::instance->getRoleAttr(100)->setCurWeaponItemID(851);
  view.init(item(950), false, false);
  EXPECT_TRUE(tagged("Weapon2") && tagged("Wing"));
  // The last argument asks for the weapon after the one he carries, so the third is shown although
  // the second is set.
  view.init(item(950), false, true);
  EXPECT_TRUE(tagged("Weapon3") && !tagged("Weapon2")) << "the next one";
  stepFor(1);
  EXPECT_EQ(menu->demonstrations, 1) << "after he has shown himself";
}

// Paging through hats makes no new role each time.
TEST_F(UIModelHelperTest, HatsAndBackpacksAreWorn) {
  view.init(item(600), false, false);
  // Kept to prove that the same role stays and only its hat changes.
  Ref<Object> role = view.getModel(), head = role->findBelow("Head");
  int parts = head->childCount();
  view.init(item(601), false, false);
  step();
  EXPECT_EQ(view.getModel(), role);
  // The old hat has gone and the new one has come, so the number of parts is the same.
  EXPECT_EQ(head->childCount(), parts);

  give(4000);
  view.init(item(500), false, false);
  step();
  // With a backpack the hat comes off, which leaves one part fewer. He turns his back, and wing
  // and scarf are hidden so that the backpack can be seen.
  EXPECT_EQ(head->childCount(), parts - 1);
  EXPECT_FALSE(tagged("Wing"));
  // Half a turn may be read as 180 or -180, hence the absolute value.
  EXPECT_NEAR(std::abs(role->localEuler().y), 180, 1);
  EXPECT_FALSE(role->findBelow("Scarf")->isActive());
  // The role is used again, so what was hidden for the backpack has to be brought back.
  view.init(item(600), false, false);
  EXPECT_TRUE(role->findBelow("Scarf")->isActive());
}

TEST_F(UIModelHelperTest, AnEffectVanishesWithItsFigure) {
  view.init(item(4000), false, false);
  view.PlayRoleUpgradeEffect();
  EXPECT_EQ(view.m_effectParent->childCount(), 1);
  view.init(item(4001), false, false);
  step();
  EXPECT_EQ(view.m_effectParent->childCount(), 0);
}

TEST_F(UIModelHelperTest, TheGiftBoxAlwaysCallsBackOnce) {
  int opened = 0;
  Callback<> count(view, [&] { ++opened; });
  // There is no figure yet, so the callback must come at once, or whoever waits for it would wait
  // for good.
  view.PlayTreasureAnimation(count, true, true);
  EXPECT_EQ(opened, 1) << "without a box";

  view.init(item(120), false, false);
  view.PlayTreasureAnimation(count, true, true);
  stepFor(0.5f);
  // Starting again drops the first run along with its callback. One second later nothing has been
  // reported, and after two more the second run reports once.
  view.PlayTreasureAnimation(count, true, false);
  stepFor(1);
  EXPECT_EQ(opened, 1) << "it begins anew";
  stepFor(2);
  EXPECT_EQ(opened, 2);
}

TEST_F(UIModelHelperTest, ANewWeaponIsShownForAMoment) {
  // The weapon after the carried one is shown; 852 has none after it and shows itself.
  const struct { int carried, shown; } kCases[] = {{850, 851}, {851, 852}, {852, 852}};
  for (auto [carried, shown] : kCases) {
    give(carried);
    RoleManager::instance->getRoleAttr(100)->setCurWeaponItemID(carried);
    TransitionsPanel::Show();
    int closed = 0;
    // The panel exists only after Show(), so the callback is set here.
    TransitionsPanel::instance->callBack = {view, [&] { ++closed; }};
    std::string figure = TransitionsPanel::instance->m_mode->getModel()->name();
    // The names count from 1: item 851 is Weapon_2, as 851 - 849.
    EXPECT_TRUE(figure.starts_with(fmt::format("Weapon_{}", shown - 849))) << figure;
    stepFor(1);
    EXPECT_TRUE(widget("TransitionsPanel"));
    // It closes by itself and reports that once, without a key.
    stepFor(4);
    EXPECT_FALSE(widget("TransitionsPanel"));
    EXPECT_EQ(closed, 1);
  }
  TransitionsPanel::Show();
  stepFor(0.5f);
  // He need not wait: back closes it early.
  press(kBack);
  EXPECT_FALSE(widget("TransitionsPanel"));
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace

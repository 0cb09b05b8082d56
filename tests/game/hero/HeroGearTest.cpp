/*
 * Checks what the hero wears and how his figure is put together: weapons, dresses, wings, his pet,
 * his size and the volume that follows the parts of a figure. Gear comes on either by a direct
 * call to the model controller or from the values saved in GameDataManager, which take effect when
 * he comes back to life or when his model is built anew. The last test uses the bare engine
 * fixture.
 */
#include "core/data/GameDataManager.h"
#include "core/toolkit/CommonTools.h"
#include "engine/render/MeshRenderer.h"
#include "game/hero/model/ModelScaler.h"
#include "game/hero/model/RealTimeMeshCollider.h"
#include "tests/game/hero/HeroTest.h"

namespace {

class HeroGearTest : public HeroTest {
 protected:
  // How many parts with this tag can be seen.
  int shown(const char* tag) const {
    int count = 0;
    for (const Ref<Object>& part : CommonTools::FindChildByTags(model.object(), tag))
      count += part->isActiveSelf();
    return count;
  }

  // Bound once, to the model that the fixture has built. After initShips he wears another one, so
  // tests that call it go through shipsContrl.
  PlayerModelController& model = *hero.characterModelCtrl;
};

TEST_F(HeroGearTest, HeWearsOneSetOfWeaponsAndOneDress) {
  // The fixture saves Weapon_Index 1 before the model is built, so he begins with the first set.
  EXPECT_EQ(shown("Weapon1"), 2);  // gloves
  model.PutOnWeapon(2);
  EXPECT_EQ(shown("Weapon1"), 0);
  EXPECT_EQ(shown("Weapon2"), 2);
  model.PutOnWeapon(0);
  EXPECT_EQ(shown("Weapon2") + shown("Weapon3"), 0);

  model.ShowGoldDress(true);
  EXPECT_EQ(shown("GoldDress"), 1);
  EXPECT_EQ(shown("NormalDress"), 0);
}

TEST_F(HeroGearTest, WingsMoveWithHimOnlyWhileTheyShow) {
  model.ShowWing(false);
  model.PlayOpenning("Dead");
  EXPECT_TRUE(body->IsName("Dead"));
  // The wings are told of a state only while they show; what he plays meanwhile does not reach
  // them.
  EXPECT_FALSE(model.wingControl->IsName("Dead"));
  model.ShowWing(true);
  model.PlayOpenning("Dead");
  EXPECT_TRUE(model.wingControl->IsName("Dead"));
}

TEST_F(HeroGearTest, GearThatIsBoughtInTheRunIsPutOnWhenHeComesBack) {
  GameDataManager::setVal(G_DataType::Weapon_Index, 3);
  GameDataManager::setVal(G_DataType::Skin_Index, 1);
  // Saving alone changes nothing on him. Coming back reads the values again.
  hero.Resurrection();
  EXPECT_EQ(shown("Weapon3"), 2);
  EXPECT_EQ(shown("GoldDress"), 1);
}

TEST_F(HeroGearTest, TheLightOfGoldenArmourRunsUpHimEachTime) {
  Object& light = *model.object().findBelow("Broken screen")->find("Veil");
  for (const char* time : {"first", "second"}) {
    // In the second round the light starts above 2, so a lowest value under 0.3 proves that it
    // went down again before it rose.
    float lowest = light.localPosition().y;
    model.playGoldDressRoleAni(1);
    for (int i = 0; i < 150; ++i) {
      step();
      lowest = std::min(lowest, light.localPosition().y);
    }
    EXPECT_LT(lowest, 0.3f) << time;
    EXPECT_GT(light.localPosition().y, 2) << time;
  }
}

TEST_F(HeroGearTest, ANewModelTakesThePlaceOfTheOldOneAndCanFight) {
  GameDataManager::setVal(G_DataType::Role_Id, 101);
  hero.shipsContrl->initShips();
  // Gives the old model time to leave its container before the children are counted.
  step(2);
  EXPECT_EQ(hero.shipsContrl->PlayerContainer->childCount(), 1);
  Sandbag& bag = putSandbag(1.2f);
  press();
  stepFor(0.5f);
  EXPECT_EQ(bag.hits, 1);
}

TEST_F(HeroGearTest, HisPetIsKnownByItsPlaceAndByItsItem) {
  // The saved number may be the place of the pet or the number of its item; both of these lead to
  // place 0.
  for (int pet : {0, 31}) {
    GameDataManager::setVal(G_DataType::Pet_ID, pet);
    hero.shipsContrl->initShips();
    EXPECT_TRUE(hero.shipsContrl->isHavePet) << pet;
    EXPECT_EQ(hero.shipsContrl->petId, 0) << pet;
  }
}

TEST_F(HeroGearTest, AModelGrowsToTheSizeThatWasAskedForLast) {
  ModelScaler::ScaleMode(model.object(), Vec3(5));
  // The first growth is still under way when the second one begins. If it went on, it would pull
  // the size to 5.
  stepFor(0.2f);
  Curve short1{.keys = {{.time = 0, .value = 0}, {.time = 0.5f, .value = 0.9f}}};
  Vec3 before = model.object().localScale();
  ModelScaler::ScaleMode(model.object(), before + Vec3(1), short1);  // the curve ends before its goal
  stepFor(3);
  // The curve ends at 0.9 of the way, and the way is 1, so that is where the size stays.
  EXPECT_NEAR(model.object().localScale().x, before.x + 0.9f, 1e-3f);
}

TEST_F(HeroGearTest, AVolumeFollowsThePartsOfAFigureStepByStep) {
  Object& figure = Object::create("Figure");
  Object& arm = Object::create("Arm", &figure);
  // The arm has the only mesh, so the middle of the volume is the middle of the arm.
  arm.add<MeshRenderer>().mesh = Resources::load<Mesh>("Shapes/Box");
  figure.setPosition({0, 0, 5});
  auto& follower = figure.add<RealTimeMeshCollider>();
  auto middle = [&] { return figure.get<MeshCollider>()->bounds().centre(); };
  stepFor(follower.refreshStep + 0.1f);
  EXPECT_TRUE(figure.get<MeshCollider>()->isTrigger());
  EXPECT_NEAR(middle().z, 5, 1e-3f);
  arm.setLocalPosition({0, 2, 0});
  step();
  EXPECT_NEAR(middle().y, 0, 1e-3f) << "not in each frame";
  // The volume is measured again only once in each refreshStep, so the raised arm shows after that
  // time and not before.
  stepFor(follower.refreshStep);
  EXPECT_NEAR(middle().y, 2, 1e-3f);
}

// So the level is left. Here there is no content at all.
TEST_F(EngineTest, ARunWithoutAnyModelForTheHeroCannotBegin) {
  GameDataManager::Initialize();
  auto& gear = Object::create("Player").add<ShipsControl>();
  gear.PetContainer = Object::create("Pet");
  EXPECT_THROW(gear.Init({}), std::runtime_error);
}

}  // namespace

/*
 * Checks what lies on the road for the hero and how an offer runs. Props are dropped, land and
 * take effect on touch; a PushPoint drops a weapon or wings when the hero is near and has a use
 * for them. RunOffer then halts the hero, asks the player, and either lets him go on or leads to
 * the close-up of PushCamera, which has to release him in the end.
 */
#include "engine/render/Camera.h"
#include "engine/scene/Template.h"
#include "game/offers/PropSpawn.h"
#include "game/offers/PushCamera.h"
#include "game/offers/PushPoint.h"
#include "game/offers/RunOffer.h"
#include "game/pickups/LostItemManager.h"
#include "game/run/loading/SpawnManager.h"
#include "tests/game/hero/HeroTest.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

struct OffersTest : HeroTest {
  OffersTest() : pool(managers.add<SpawnManager>()) {
    managers.add<LostItemManager>();
    // The order matters, since Drop finds a prop by its number: 1 gives the first of these, which
    // restores health.
    for (const char* name :
         {"HealthProp", "DefenceProp", "AttackProp", "AngerProp", "WeaponOffer", "WingOffer"})
      pool.props.push_back(Resources::load<Template>(std::string("Pickups/") + name));
    pool.weaponIcon1 = Object::createInactive("second weapon");
    pool.weaponIcon2 = Object::createInactive("best weapon");
    pool.wingIcon = Object::createInactive("wings");
    health.maxHP = 1000;
    // Only 10 points are missing, so a prop that heals without a limit would show at once.
    health.HealthyValue(990);
    // With the first weapon and no wings, both kinds of offer are of use to him from the start.
    hero.shipsContrl->weaponId = 1;
    hero.characterModelCtrl->ShowWing(false);
  }

  void putHero(float z) { hero.object().setPosition({0, 0, z}); }
  static bool lies(const PropSpawn& prop) { return prop.object().isActive(); }

  static PushPoint& pointAt(float z, GamePushType type) {
    auto& point = Object::create("推送点").add<PushPoint>();
    // The hero must come within 5 units: a point at z 10 reacts to him at z 6 but not at z 0.
    point.Deserialize({.localPosition = {0, 0, z}, .pushType = type, .createDisatnce = 5, .speakId = 7});
    return point;
  }

  SpawnManager& pool;
};

// --- props

TEST_F(OffersTest, APropHelpsTheHeroOnceItHasLanded) {
  PropSpawn& peach = *PropSpawn::Drop(1, {0, 1, 0}, {0, 0, 0.3f});
  // The prop is almost above the hero, so only its flight keeps him from taking it.
  stepFor(0.4f);
  EXPECT_EQ(health.HealthyValue(), 990) << "it is still in the air";
  stepFor(1.5f);
  EXPECT_EQ(health.HealthyValue(), 1000) << "never more than he can have";
  EXPECT_FALSE(lies(peach));

  PropSpawn& both = *PropSpawn::Drop(3, {0, 0, 0}, {0, 0, 0});
  // One prop can carry several effects, each with its amount and its duration in seconds. After
  // 1.5 seconds the defence of 1 second is over, while the attack of 2 seconds still holds.
  both.propSpawnData = {{PropSpawnType::防御, 20, 1}, {PropSpawnType::攻击, 30, 2}};
  stepUntil([&] { return !lies(both); });
  EXPECT_EQ(health.TempDefend(), 20);
  EXPECT_EQ(health.TempAttack(), 30);
  stepFor(1.5f);
  EXPECT_EQ(health.TempDefend(), 0);
  EXPECT_EQ(health.TempAttack(), 30);
}

TEST_F(OffersTest, EachBounceOfAPropGoesHalfAsFarAsTheLast) {
  PropSpawn& peach = *PropSpawn::Drop(1, {0, 1, 10}, {0, 0, 18});
  peach.bounceHeight = {0.5f, 0.3f, 0.2f};
  // Init runs again so that the jump starts with the new heights. The three bounces then add 2, 1
  // and 0.5 to the landing at z 18.
  peach.Init({0, 0, 18});
  stepFor(4);
  EXPECT_NEAR(peach.object().position().z, 18 + 2 + 1 + 0.5f, 1e-3f);
  EXPECT_NEAR(peach.object().position().y, 0, 1e-4f);
  EXPECT_TRUE(lies(peach)) << "nobody collects it for him";
}

TEST_F(OffersTest, APropLandsWhereTheHeroCanGo) {
  hero.SetPlayerLimited(0, 20);
  putHero(19);
  // The target z 21 lies beyond the hero's limit of 20. That he gets the prop shows that it came
  // down within his reach.
  PropSpawn& peach = *PropSpawn::Drop(1, {0, 1, 19.5f}, {0, 0, 21});
  stepFor(3);
  EXPECT_FALSE(lies(peach));
}

TEST_F(OffersTest, AnOfferGoesWithItsRoad) {
  PropSpawn& weapon = *PropSpawn::Drop(PropSpawn::kWeapon, {0, 0, 9}, {0, 0, 20});
  PropSpawn& wings = *PropSpawn::Drop(PropSpawn::kWings, {0, 0, 12}, {0, 0, 20});
  stepFor(1);
  // Weapon and wings stay where they were dropped; the target z 20 has no effect on them.
  EXPECT_EQ(weapon.object().position().z, 9) << "it does not jump";
  EXPECT_TRUE(pool.weaponIcon1->isActive());
  EXPECT_EQ(pool.wingIcon->position().z, 12);
  // The icons belong to the pool and not to the props, so they have to be switched off along with
  // them.
  LostItemManager::instance->RemoveAllProps();
  EXPECT_FALSE(lies(weapon) || lies(wings));
  EXPECT_FALSE(pool.weaponIcon1->isActive() || pool.wingIcon->isActive());

  // The icon depends on the weapon he has: with the second one he is offered the best.
  hero.shipsContrl->weaponId = 2;
  PropSpawn::Drop(PropSpawn::kWeapon, {0, 0, 9}, {});
  EXPECT_TRUE(pool.weaponIcon2->isActive());
}

// --- points

TEST_F(OffersTest, APointOffersWhatIsOfUseWhenTheHeroComes) {
  PushPoint& weapon = pointAt(10, GamePushType::武器);
  PushPoint& wings = pointAt(20, GamePushType::翅膀);
  step(2);
  EXPECT_FALSE(weapon.isCreateFinish);
  hero.shipsContrl->weaponId = 3;
  putHero(6);
  step(2);
  EXPECT_FALSE(weapon.isCreateFinish) << "he has the best one";
  // The point is the same as before. It was not used up while there was nothing to offer, and
  // tries again once he has a lesser weapon.
  hero.shipsContrl->weaponId = 2;
  step(2);
  EXPECT_TRUE(weapon.isCreateFinish && pool.weaponIcon2->isActive());

  hero.characterModelCtrl->ShowWing(true);
  // He is 4 units from the second point, so only the wings he wears can hold it back.
  putHero(16);
  step(2);
  EXPECT_FALSE(wings.isCreateFinish) << "he wears some";
  hero.characterModelCtrl->ShowWing(false);
  step(2);
  EXPECT_TRUE(wings.isCreateFinish && pool.wingIcon->isActive());
}

TEST_F(OffersTest, ASetTopBoxOffersNothing) {
  managers.add<IptvManager>().isSetTopBox = true;
  // The point is 3 units away, within its distance of 5, so nothing but the set-top box can
  // prevent the offer.
  PushPoint& weapon = pointAt(3, GamePushType::武器);
  step(3);
  EXPECT_FALSE(weapon.isCreateFinish);
}

// --- the course of an offer

struct RunOfferTest : OffersTest {
  // The player answers later.
  void offer() {
    auto ask = [this](const Callback<bool>& answered, Vec3) {
      // The callback is kept for the test to call later; returning true means that the question
      // has been put.
      answer = answered;
      return true;
    };
    RunOffer::make(ask, Callback<bool>([this](bool isTaken) {
                     if (isTaken) hero.pushCamera->ShowWeaponPushCamera(2);
                   }));
  }
  bool isFilmed() const { return hero.pushCamera->cam->object().isActive(); }

  Callback<bool> answer;
};

TEST_F(RunOfferTest, ARefusalLetsTheHeroGoOn) {
  // A single short frame of running is enough to show that the offer really stops him.
  walk(HoldDirKey::Right, 0.02f);
  offer();
  EXPECT_EQ(action.curState, ActionState::Stand) << "though he has just begun to run";
  // While the answer is open he is held, and no second offer can begin.
  EXPECT_TRUE(hero.isPush() && !RunOffer::isPossible());
  EXPECT_FALSE(hero.OnHurt(hero.object(), HurtType::普通受伤, 50)) << "he cannot defend himself";
  answer(false);
  EXPECT_TRUE(!hero.isPush() && RunOffer::isPossible());

  auto cannotAsk = [](const Callback<bool>& answered, Vec3) {
    // The refusal comes from within the call, before false is returned, so RunOffer has to cope
    // with an answer that arrives before it knows whether it could ask.
    answered(false);
    return false;
  };
  walk(HoldDirKey::Right, 0.1f);
  RunOffer::make(cannotAsk, {});
  EXPECT_EQ(action.curState, ActionState::Run) << "he does not notice it";
  EXPECT_FALSE(hero.isPush());
}

TEST_F(RunOfferTest, TheHeroShowsWhatHeHasGot) {
  // He faces left beforehand, so that being turned to the right for the camera can be seen.
  hero.TurnLeft();
  offer();
  answer(true);
  // The close-up has its own camera, and the main one is off for as long as it films.
  EXPECT_TRUE(isFilmed() && !cameras.cam[0]->isEnabled());
  EXPECT_FALSE(hero.IsDirectLeft());
  stepFor(1);
  EXPECT_TRUE(shows("WeaponSwing") && hero.isPush());
  // After 3.5 seconds in all the close-up is over, and both the camera and the hero are released.
  stepFor(2.5f);
  EXPECT_FALSE(isFilmed() || hero.isPush());
  EXPECT_TRUE(cameras.cam[0]->isEnabled());
}

TEST_F(RunOfferTest, ABlowCannotHoldTheCloseUp) {
  offer();
  answer(true);
  // The blow replaces the action he was showing, so the close-up cannot count on that action to
  // end it.
  action.SetState(ActionState::Hurt, 0);
  stepFor(9);
  EXPECT_FALSE(isFilmed() || hero.isPush());
}

TEST_F(RunOfferTest, NobodyNeedsToFilm) {
  hero.pushCamera = nullptr;
  // The comma answers first and then returns true, so the offer is accepted before make has
  // returned. Without a camera the hero must still be let go.
  RunOffer::make([](const Callback<bool>& answered, Vec3) { return answered(true), true; }, {});
  EXPECT_FALSE(hero.isPush());
}

TEST_F(RunOfferTest, WithoutAClipThePetIsShownForAMomentOnly) {
  // With no clip there is no length to wait for, so the film ends within three frames instead of
  // holding him.
  hero.pushCamera->petPushAniName.clear();
  hero.shipsContrl->petId = 0;
  hero.shipsContrl->createPet();
  hero.pushCamera->ShowPetPushCamera();
  step(3);
  EXPECT_FALSE(isFilmed() || hero.isPush());
}

TEST_F(RunOfferTest, ThePetMayBeReplacedWhileItIsShown) {
  hero.shipsContrl->petId = 0;
  hero.shipsContrl->createPet();
  hero.pushCamera->ShowPetPushCamera();
  stepFor(0.8f);  // it shows what it can do
  // The new pet takes the place of the one being filmed, and the close-up has to end although its
  // subject has changed.
  hero.shipsContrl->createPet();
  stepFor(2);
  EXPECT_FALSE(isFilmed() || hero.isPush());
}

}  // namespace

/*
 * Plays a run's HUD from outside: keys, touches, blows and server settings go in, and texts,
 * sliders, active flags and the notes in Journal show what came of them. The fixture opens the
 * HUD, and the tests reach its parts by path or through hud(). Journal::take empties the notes as
 * it returns them, so a check sees what has come since the last take. Effects move on only while
 * the test steps, by frames with step and by seconds with stepFor, so the order of calls and waits
 * matters.
 */
#include "core/events/GameEventDispatcher.h"
#include "engine/render/MeshRenderer.h"
#include "engine/ui/Slider.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/flow/GameDataChangeEvent.h"
#include "ui/gear/pets/PetLevelUpEvent.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/hud/run/GameRunEnemyUI.h"
#include "ui/hud/run/GameRunEquipmentUI.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shop/offers/UIGameEndBuy.h"

namespace {

using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;

struct GameRunUITest : HudTest {
  GameRunUITest() { GameRunUI::Show(); }

  // Counts active children only. Things that have gone back to the pool stay children of their
  // layer but are inactive, so childCount would not do.
  static int shown(const std::string& layer) {
    int count = 0;
    for (const Ref<Object>& child : widget(path(layer))->children()) count += child->isActive();
    return count;
  }
  static float value(const std::string& bar) { return widget(path(bar))->get<Slider>()->value(); }
};

TEST_F(GameRunUITest, KeysWalkStrikeAndPause) {
  press(kKeyLeft);
  press(kKeyRight);
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("left", "right", "attack"));
  // A key that is held strikes in every frame, three times in three steps. After the release one
  // more step lets the HUD notice it before other keys come.
  Input::feedKey(kConfirm, true);
  step(3);
  EXPECT_THAT(Journal::take(), ElementsAre("attack", "attack", "attack"));
  Input::feedKey(kConfirm, false);
  step();

  // Two things can forbid the pause, the state of the HUD and canPause. Each is switched off while
  // the other allows it, to show that one alone is enough.
  hud().SetStatePause(false);
  press(kBack);
  EXPECT_FALSE(widget("GamePausePanel")) << "something else has the screen";
  hud().SetStatePause(true);
  noting->canPause = false;
  press(kBack);
  EXPECT_FALSE(widget("GamePausePanel"));
  noting->canPause = true;
  press(kBack);
  EXPECT_TRUE(widget("GamePausePanel"));
  // The same key closes the pause again, and the run is told once to go on.
  press(kBack);
  EXPECT_FALSE(widget("GamePausePanel"));
  EXPECT_THAT(Journal::take(), ElementsAre("resumed"));
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(GameRunUITest, AFingerWalksByTheHalfOfTheStripAndGoesOnWhenItRests) {
  auto touch = [](Touch::Phase phase, Vec2 place) {
    Input::feedTouch(0, phase, place);
    step();
  };
  // Both points lie on the strip for walking, one in its left half and one in its right.
  constexpr Vec2 left{100, 100}, right{330, 100};
  touch(Touch::Phase::Began, left);
  step();
  EXPECT_THAT(Journal::take(), Each("left"));
  touch(Touch::Phase::Moved, right);
  step();
  EXPECT_THAT(Journal::take(), testing::AllOf(testing::Not(IsEmpty()), Each("right")));
  // The finger has not left the right half, so a step to the left can only come from the way the
  // hero faces.
  noting->facesRight = false;
  step(2);
  EXPECT_THAT(Journal::take(), Each("left")) << "the finger rests: he goes the way he faces";
  touch(Touch::Phase::Ended, right);
  // Throws away what was noted up to the release; from here on nothing may follow.
  Journal::take();
  step(2);
  EXPECT_THAT(Journal::take(), IsEmpty());

  // The first point is on the attack button and the second is off it. The finger slides from one
  // to the other without being lifted, which has to end the blows.
  constexpr Vec2 strike{1150, 120}, beside{900, 400};
  touch(Touch::Phase::Began, strike);
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("attack", "attack"));
  touch(Touch::Phase::Moved, beside);
  Journal::take();
  step(2);
  EXPECT_THAT(Journal::take(), IsEmpty()) << "it has slid off the button";
  touch(Touch::Phase::Ended, beside);
}

TEST_F(GameRunUITest, WhatFliesComesFromThePoolAndGoesBack) {
  // The fixture has already shown the HUD. Filling the pool leaves it hidden, so it is shown again
  // below before anything can fly.
  GameRunUI::initBufferPool();
  EXPECT_FALSE(widget("GameRunPanel"));
  EXPECT_EQ(noting->cached.size(), 5u) << "the skills of the role and of his pet";
  GameRunUI::Show();

  // Three plain numbers go to the score layer; the critical one, the coin and the words of the
  // buff share the layer of the tips.
  for (int i = 0; i < 3; ++i) hud().MonsterFlyToBlood({700, 300, 5}, 120, {600, 300, 5});
  hud().m_tipsUI->ShowNumberFlyingCrit(999, {700, 300, 5});
  hud().m_tipsUI->ShowCoin(ItemID::Coin, {700, 300, 5});
  hud().m_tipsUI->ShowBuff("攻击");
  EXPECT_EQ(shown("m_ScoreContainer"), 3);
  EXPECT_EQ(shown("m_tipsUI/m_transformParent"), 3);
  stepFor(4);
  EXPECT_EQ(shown("m_ScoreContainer"), 0);
  EXPECT_EQ(shown("m_tipsUI/m_transformParent"), 0);
  // Everything is back in the pool by now. The next number has to take one of these objects, so
  // the number of children must not grow.
  int made = widget(path("m_ScoreContainer"))->childCount();
  hud().MonsterFlyToBlood({700, 300, 5}, 7, {600, 300, 5});
  EXPECT_EQ(widget(path("m_ScoreContainer"))->childCount(), made);
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(GameRunUITest, ABlackScreenTakesCoinsAwayForGood) {
  hud().m_tipsUI->ShowCoin(ItemID::Coin, {700, 300, 5});
  hud().m_tipsUI->ShowCoinEffect();
  int swaps = 0;
  // Coins in the air are gone as soon as this call returns, before any time has passed. The
  // callback comes later, and once.
  hud().ShowBlackViewAni(Callback<>([&] { ++swaps; }));
  EXPECT_EQ(shown("m_tipsUI/m_transformParent"), 0);
  stepFor(0.2f);
  hud().m_tipsUI->ShowCoin(ItemID::Coin, {700, 300, 5});
  stepFor(0.1f);
  EXPECT_EQ(shown("m_tipsUI/m_transformParent"), 1) << "the flight of the first one must not end it";
  stepFor(1);
  EXPECT_EQ(swaps, 1);
  EXPECT_FALSE(widget(path("m_animationBlackView")));

  // The coins are changed inside the callback, while the screen is black. The label has to catch
  // up without a flying coin to bring it the new number.
  hud().ShowBlackViewAni(Callback<>([] { GameDataManager::setVal(G_DataType::Coin_Collection, 15); }));
  stepFor(1.3f);
  EXPECT_EQ(hud().m_tipsUI->m_textCoins->text(), "15") << "he has them, though none has flown";
}

TEST_F(GameRunUITest, AnOfferThatHidesTheHudLeavesNoBlackScreenBehind) {
  // The HUD is hidden early in the black screen and again well into it. Whatever was still due
  // then, the callback must have run exactly once and the black view must be gone.
  for (float at : {0.1f, 0.5f}) {
    int swaps = 0;
    hud().ShowBlackViewAni(Callback<>([&] { ++swaps; }));
    stepFor(at);
    hud().SetActive(false);
    step();
    hud().SetActive(true);
    step();
    EXPECT_FALSE(widget(path("m_animationBlackView"))) << at;
    EXPECT_EQ(swaps, 1) << at;
  }
  hud().SetActive(false);
  hud().ShowBlackViewAni({});
  hud().SetActive(true);
  EXPECT_FALSE(widget(path("m_animationBlackView"))) << "it was asked for while nobody saw the HUD";
}

TEST_F(GameRunUITest, TheHerosHealthAndBuffs) {
  GameDataManager::setVal(G_DataType::Health, 640);
  // The argument is what was lost; the bar and its text take what is left from the game data, here
  // 640 of 1000.
  hud().OnPlayerDropBlood(360);
  EXPECT_EQ(text(path("m_objectUI/m_playeBlood/m_text")), "640/1000");
  EXPECT_FLOAT_EQ(value("m_objectUI/m_playeBlood/m_slider"), 640);
  stepFor(0.2f);
  // The second blow falls while the red of the first is still there and starts its time anew. At
  // 0.4 s it is therefore on, and 0.4 s after the second blow it is off.
  hud().OnPlayerDropBlood(10);
  stepFor(0.2f);
  EXPECT_TRUE(widget(path("m_tipsUI/m_objecRed"))) << "the second blow keeps it";
  stepFor(0.2f);
  EXPECT_FALSE(widget(path("m_tipsUI/m_objecRed")));
  hud().OnPlayerDropBlood(0);
  EXPECT_FALSE(widget(path("m_tipsUI/m_objecRed"))) << "he was healed";

  hud().ShowBuff(GameRunUI::TypeBuff::Defense, 0.5f, 12.5f);
  EXPECT_EQ(text(path("m_objectUI/m_buffDefense/m_text")), "12.5%");
  EXPECT_FALSE(widget(path("m_objectUI/m_buffAttack")));
  // Nothing left in the second argument takes the buff away, whatever its percentage.
  hud().ShowBuff(GameRunUI::TypeBuff::Defense, 0, 12.5f);
  EXPECT_FALSE(widget(path("m_objectUI/m_buffDefense")));
}

TEST_F(GameRunUITest, TheBarOfAnEnemyFallsAndFollowsTheNextOne) {
  Object &imp = Object::create("Imp"), &ogre = Object::create("Ogre");
  GameRunEnemyUI& bar = *hud().m_enemyUI;
  const std::string slider = "m_enemyUI/m_objectEnemyInfo/m_slider";
  bar.ShowEnemy(100, 100, "fist", imp);
  // A loss slides down, so after 0.1 s the bar stands somewhere between 100 and 60.
  bar.ShowEnemy(60, 100, "fist", imp);
  stepFor(0.1f);
  float falling = value(slider);
  EXPECT_TRUE(falling < 100 && falling > 60) << falling;
  stepFor(0.5f);
  EXPECT_EQ(text(path("m_enemyUI/m_objectEnemyInfo/m_text")), "60/100");
  // A gain is shown at once, without sliding.
  bar.ShowEnemy(80, 100, "fist", imp);
  EXPECT_FLOAT_EQ(value(slider), 80) << "healed";
  // Another enemy's bar also starts at its own value; sliding there from the 80 of the imp would
  // look like a blow.
  bar.ShowEnemy(30, 300, "", ogre);
  EXPECT_FLOAT_EQ(value(slider), 30);
  // At 0 the bar is about to close. The imp is hit 0.3 s later, and the closing meant for the ogre
  // must not take his bar away.
  bar.ShowEnemy(0, 300, "", ogre);
  stepFor(0.3f);
  bar.ShowEnemy(70, 100, "fist", imp);
  stepFor(1);
  EXPECT_TRUE(widget(path("m_enemyUI/m_objectEnemyInfo"))) << "another one was hit in time";
  bar.ShowEnemy(0, 100, "fist", imp);
  // The bar is still waiting to close when the HUD is hidden. It has to close all the same once
  // the HUD is back.
  hud().SetActive(false);  // a shop opens
  step();
  hud().SetActive(true);
  stepFor(0.6f);
  EXPECT_FALSE(widget(path("m_enemyUI/m_objectEnemyInfo")));
}

TEST_F(GameRunUITest, TheGoalIsShownFirstAndThenCounted) {
  hud().ShowTargetPanel(true);
  EXPECT_EQ(text(path("m_targetUI/m_objectTips/m_textTargetTips")), "过关时生命超过 50%");
  EXPECT_FALSE(widget(path("m_targetUI/m_objectTop")));
  stepFor(3);
  EXPECT_FALSE(widget(path("m_targetUI/m_objectTips")));
  // The fraction is cut off, not rounded: 2.9 is shown as 2, so a goal never seems reached too
  // early.
  hud().m_targetUI->SetTarget(2.9f);
  EXPECT_EQ(text(path("m_targetUI/m_objectTop/m_textTargetTop")), "2");

  hud().HideAllUI();
  EXPECT_FALSE(widget(path("m_targetUI")));
  // This brings back the goal that HideAllUI took away, while init below starts afresh and leaves
  // it hidden.
  hud().initExceptTarget();
  EXPECT_TRUE(widget(path("m_targetUI/m_objectTop"))) << "it comes back as it was";
  hud().init();
  EXPECT_FALSE(widget(path("m_targetUI")));
}

TEST_F(GameRunUITest, AChallengeAsksForNoStars) {
  GameDataManager::SetGameMode(GameModel::射击模式);
  hud().ShowTargetPanel(true);
  // The goal for stars in the test above has a percentage in it, so a text without one shows that
  // another goal is announced.
  EXPECT_THAT(text(path("m_targetUI/m_objectTips/m_textTargetTips")), testing::Not(testing::HasSubstr("%")));
}

TEST_F(GameRunUITest, TheLastWaveWaitsForItsBanner) {
  int begun = 0;
  // With true the banner announces the boss. The wave begins through the callback, which must wait
  // until the banner has gone.
  hud().PlayWaringAniTip(Callback<>([&] { ++begun; }), true);
  EXPECT_EQ(text(path("m_lockAni/Text")), "首领来了，小心！");
  stepFor(1);
  EXPECT_EQ(begun, 0);
  stepFor(2);
  EXPECT_EQ(begun, 1);
  EXPECT_FALSE(widget(path("m_lockAni")));

  // The countdown speaks up at 30 seconds, not at 31. It uses the same banner, so the check at the
  // end makes sure that the old callback is not called a second time.
  hud().ShowCountDown(31);
  EXPECT_FALSE(widget(path("m_lockAni")));
  hud().ShowCountDown(30);
  EXPECT_EQ(text(path("m_lockAni/Text")), "只剩 30 秒！");
  stepFor(3);
  EXPECT_EQ(begun, 1);
}

TEST_F(GameRunUITest, ASceneLeavesOnlyThePauseButton) {
  // Asks what a finger at the button's place would hit. A button can be active and still be
  // covered or deaf to touches, which its active flag would not tell.
  auto isThere = [](const char* button) {
    auto touched = Canvas::touched(placeOf(path(button)));
    return touched && touched->isBelow(*widget(path(button)));
  };
  hud().clearView(true);
  EXPECT_FALSE(isThere("m_objectUI/m_skillImage"));
  EXPECT_FALSE(isThere("m_skillUI/Skill1"));
  EXPECT_TRUE(isThere("m_objectPause"));
  hud().init();
  EXPECT_TRUE(isThere("m_objectUI/m_skillImage")) << "the run was given up meanwhile";
}

TEST_F(GameRunUITest, ABossIsAnnouncedAndFalls) {
  GameRunBossUI& boss = *hud().m_bossUI;
  const std::string bar = "m_bossUI/m_objectBossShake/m_sliderBoss";
  int announced = 0;
  // The announcement comes before the bar, and its callback runs by the time the tips are gone.
  boss.ShowBossTips(Callback<>([&] { ++announced; }));
  EXPECT_FALSE(widget(path(bar)));
  EXPECT_EQ(text(path("m_bossUI/m_animatorTips/m_textWave")), "") << "waves are counted in endless runs";
  stepFor(2.5f);
  EXPECT_EQ(announced, 1);
  EXPECT_FALSE(widget(path("m_bossUI/m_animatorTips")));

  boss.Show(5000);
  // The place is noted before the first blow, since blows shake the bar. The second one comes
  // three frames later, in the middle of the first shake, and must not take the shifted place for
  // home.
  Vec3 home = boss.m_objectBossShake->localPosition();
  boss.RefreshBlood(4000);
  step(3);
  boss.RefreshBlood(3000);
  stepFor(1);
  EXPECT_EQ(text(path(bar + "/m_text")), "3000/5000");
  EXPECT_EQ(boss.m_objectBossShake->localPosition(), home) << "shaken twice";
  hud().HideAllUI();  // a weapon is offered in the middle of the fight
  hud().initExceptTarget();
  boss.RefreshBlood(2000);
  EXPECT_TRUE(widget(path(bar)));
  // No waiting here: unlike the bar of an ordinary enemy, this one is gone at once when the blood
  // reaches 0.
  boss.RefreshBlood(0);
  EXPECT_FALSE(widget(path(bar)));
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(GameRunUITest, OnlyAWeaponThatIsNewIsNamed) {
  const std::string tip = path("m_equipmentUI/m_objectEquipmentTips");
  hud().m_equipmentUI->ShowTips(853);
  EXPECT_FALSE(widget(tip));
  hud().m_equipmentUI->ShowTips(857);
  EXPECT_EQ(text(tip + "/m_textEquipmentTips"), "本关试用:铁槌");
  stepFor(4);
  EXPECT_FALSE(widget(tip));
}

TEST_F(GameRunUITest, GearThatIsUpgradedHelpsAtOnce) {
  // The two listeners write down which event arrives, so upgrade returns what one upgrade has set
  // off. The plus sign turns a lambda that captures nothing into a plain function pointer.
  GameEventDispatcher::addListener(
      GameDataChangeEvent::Evt_tag, OnGameEvent::free<GameDataChangeEvent>(+[] { Journal::note("gear"); }));
  GameEventDispatcher::addListener<PetLevelUpEvent>(+[] { Journal::note("pet"); });
  auto upgrade = [](int item) {
    ItemManager::instance->UpgradeItem(item, 1);
    return Journal::take();
  };
  EXPECT_THAT(upgrade(ItemID::Role1), IsEmpty()) << "no run is going on";
  // A run begins here, and the HUD is shown again for it. From now on upgrades of what the hero
  // fights with are announced, and those of other roles and pets are not.
  GameHelper::initPoor("GAME", false);
  GameRunUI::Show();
  EXPECT_THAT(upgrade(ItemID::Role1), ElementsAre("gear"));
  EXPECT_THAT(upgrade(ItemID::Role2), IsEmpty()) << "he does not fight";
  EXPECT_THAT(upgrade(850), ElementsAre("gear"));
  EXPECT_THAT(upgrade(ItemID::Pet2), IsEmpty());
  EXPECT_THAT(upgrade(ItemID::Pet1), ElementsAre("pet"));
  EXPECT_EQ(PetManger::instance->curPetID(), ItemID::Pet1) << "it was offered";
}

TEST_F(GameRunUITest, TheServerMakesEnemiesStronger) {
  using Factors = std::pair<float, float>;
  // An entry holds the level, the factor for blood and the factor for attack. The level here is 4,
  // so 4_1.5_2 gives 1.5 and 2, and the later 4_9_9 is ignored.
  auto factors = [](const char* list) {
    server("level_model_enemy_coefficient", list);
    return Factors{GameRunUI::getCoefficientEnemyBlood(), GameRunUI::getCoefficientEnemyAttack()};
  };
  EXPECT_EQ(factors("3_5_5,4_1.5_2,4_9_9"), Factors(1.5f, 2)) << "the first entry for the level";
  // An entry that is too short is dropped whole, so the 7 does not count for blood either.
  EXPECT_EQ(factors("4_7"), Factors(1, 1));
  // Levels are compared as text: neither 04 nor a 4 after a space is level 4.
  EXPECT_EQ(factors("04_7_7, 4_7_7"), Factors(1, 1));
  // A factor that is no number becomes 1 by itself and leaves the other one alone.
  EXPECT_EQ(factors("4_x_3"), Factors(1, 3));
  // Zero, negative, endless and undefined factors would make enemies that cannot be fought
  // properly, so they count as 1, as does an empty list.
  for (const char* useless : {"4_0_0", "4_-2_-2", "4_nan_inf", ""})
    EXPECT_EQ(factors(useless), Factors(1, 1));
}

TEST_F(GameRunUITest, ALevelEndsWithAnOfferWhereTheServerWantsOneAndTheBoxHearsOnce) {
  auto end = [] {
    hud().ShowLevelEndPush(
        Callback<bool>([](bool wasShown) { Journal::note(wasShown ? "offered" : "nothing"); }));
    step();
  };
  auto offer = [] { return UIManager::instance->nameOf(*UIManager::instance->GetTopPanel()); };
  stepFor(0.5f);  // the server has answered
  // The 4 inside 14 and the 4 after a space do not name level 4, so no offer comes and the
  // callback hears false.
  for (const char* levels : {"", "14,5, 4"}) {
    server("model_level_end_buy", levels);
    end();
    EXPECT_THAT(Journal::take(), ElementsAre("nothing")) << levels;
  }
  server("model_level_end_buy", "14,4");
  // The level is on the list now, but without leave to pause there is still no offer.
  noting->canPause = false;
  end();
  EXPECT_THAT(Journal::take(), ElementsAre("nothing"));
  noting->canPause = true;
  std::set<std::string> offers;
  // The offer is drawn at random, so twenty rounds are needed to see more than two kinds. The
  // callback stays silent while the offer is open, and after closing the run resumes first.
  for (int i = 0; i < 20; ++i) {
    end();
    EXPECT_THAT(Journal::take(), IsEmpty());
    offers.insert(offer());
    press(kBack);
    EXPECT_THAT(Journal::take(), ElementsAre("resumed", "offered"));
    EXPECT_EQ(offer(), "GameRunPanel") << "one press closes it";
  }
  EXPECT_GT(offers.size(), 2u) << "packages, too";

  *GameRunUI::s_pushItemID = 31;  // the pet that he has tried out
  // With an item set, the offer is no longer drawn: it is the page for buying just that item.
  end();
  EXPECT_EQ(offer(), "UIGameEndBuy");
  EXPECT_EQ(UIGameEndBuy::instance->thing()->Iitem()->itemId, 31);
  press(kBack);
  EXPECT_THAT(Journal::take(), ElementsAre("resumed", "offered"));
}

}  // namespace

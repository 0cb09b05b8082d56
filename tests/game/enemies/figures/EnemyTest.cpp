/*
 * Puts single enemies through entering, being hit, dying, pausing and finishers, partly with
 * content written by the test itself. Calls on the enemy set variables of its behaviour graph, and
 * the frames that follow act on them, so many tests run step() between a cause and its check. A
 * new Init() gives the enemy the data of its entry and makes it wait again for FieldActive(). The
 * manager, the hero and the game state are shared through singletons, so what one enemy does can
 * bear on another.
 */
#include "core/items/ItemManager.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/pickups/LostItemManager.h"
#include "game/pickups/PickupSpawn.h"
#include "game/run/loading/SpawnManager.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/SkillManage.h"
#include "tests/game/enemies/FightTest.h"
#include "ui/audio/MusicManager.h"
#include "ui/gear/skills/SkillConfig.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class EnemyTest : public FightTest {
 protected:
  // The result tells whether the enemy accepted the blow, not whether it was stopped by it; isLast
  // marks the blow that ends a chain.
  bool strike(Enemy& enemy, bool isLast = false) { return enemy.OnHurt(blow, isLast, 0); }
};

TEST_F(EnemyTest, NamesWhatItsGraphLacks) {
  // The only variable is declared with the wrong type, so the log has to show both kinds of
  // complaint, a wrong type and a missing name.
  content.write("Graphs/Poor.xml", R"(<graph><state name="Idle"/><float name="血量"/></graph>)");
  content.write("Poor.xml", R"(<object name="Poor"><BehaviourGraph graph="Graphs/Poor"/><Enemy/></object>)");
  // Empties the log, so that only the messages of InitFsm() are counted below.
  logged();
  Resources::load<Template>("Poor")->copyInactive().get<Enemy>()->InitFsm();
  auto lines = logged();
  EXPECT_EQ(lines.size(), 22u) << "those that every graph must have";
  EXPECT_THAT(lines, Contains(HasSubstr("\"血量\" has to be of type int")));
  EXPECT_THAT(lines, Contains(HasSubstr("no variable \"允许死亡\", which has to be of type bool")));
}

TEST_F(EnemyTest, AMissingGraphOrRowIsToldOnce) {
  content.write(
      "Lost.xml", R"(<object name="Lost"><BehaviourGraph graph="Graphs/Nowhere"/><Enemy/></object>)");
  // Without any rows the enemies made by enemyAt() find no attributes, which has to be told once
  // and not once for each of them.
  EnemyManager::instance->InitEnemyAttributes({});
  logged();
  for (int i = 0; i < 2; ++i) {
    Enemy& enemy = *Resources::load<Template>("Lost")->copyInactive().get<Enemy>();
    enemy.InitFsm();
    enemyAt(float(i));
  }
  EXPECT_THAT(
      logged(),
      ElementsAre(HasSubstr("Lost.xml:1: there is no \"Graphs/Nowhere\""), HasSubstr("怪物属性未获取")));
}

TEST_F(EnemyTest, FallsFromTheSkyAndIsNotSeenOnTheRoadBefore) {
  Object& imp = Resources::load<Template>("Enemy/Imp")->copyInactive();
  imp.get<Enemy>()->Init(nullptr, nullptr, nullptr, false);
  imp.setActive(true);
  // The check comes before step(), so the first round sees the figure as it is before any frame
  // has run.
  for (int frame = 0; frame < 3; ++frame) {
    EXPECT_GT(imp.getBelow<ClipPlayer>()->object().findBelow("Body")->position().y, 2) << frame;
    step();
  }
}

TEST_F(EnemyTest, FightsSomeTimeAfterItsFieldWasEntered) {
  Enemy& enemy = enemyAt(2);
  auto& entry = Object::create("entry").add<EnemyControl>();
  entry.data = {.enemyID = 1, .activeDelay = 0.2f, .lostItemData = std::make_shared<EnemyLostItemData>()};
  enemy.Init(entry, nullptr, nullptr, false);
  set(enemy, "是否出场状态", false);
  // This is far longer than the delay of 0.2 seconds, which must not start to run before
  // FieldActive().
  stepFor(1);
  EXPECT_FALSE(strike(enemy)) << "nobody has entered the field";
  enemy.FieldActive();
  stepFor(0.18f);
  EXPECT_FALSE(strike(enemy));
  // 0.18 and 0.06 make 0.24 seconds since the field was entered, just past the delay.
  stepFor(0.06f);
  EXPECT_TRUE(strike(enemy));
}

TEST_F(EnemyTest, ABlowIsHeardAlsoWhenItDoesNotStopTheEnemy) {
  Object::create("Music").add<MusicManager>();
  Enemy& enemy = enemyAt(2, "<to state='Rest' when='Told'/>");
  set(enemy, "耐力值", 3);
  set(enemy, "steadyFrom", 0);  // it stands firm also while it rests
  graphOf(enemy).raise("Told");
  step(2);
  // Silence before the blow shows that the sound found afterwards comes from it.
  ASSERT_FALSE(MusicManager::audioGame()->isPlaying());
  strike(enemy);
  step(2);
  EXPECT_EQ(graphOf(enemy).state(), "Rest");
  EXPECT_TRUE(MusicManager::audioGame()->isPlaying());
}

TEST_F(EnemyTest, EnduranceWeakensHitsUntilItIsUsedUp) {
  Enemy& enemy = enemyAt(2, "", "lostBloodMultiple='0.1'");
  enemy.enemyID = 2;
  // The row for the new enemyID is read in Init(), so the enemy has to be set up again and then
  // let into its field.
  enemy.Init(nullptr, nullptr, nullptr, false);
  enemy.FieldActive();
  set(enemy, "是否出场状态", false);
  step(2);
  for (int hit = 0; hit < 3; ++hit) strike(enemy);
  EXPECT_GE(enemy.skillCurHP(), 94);
  EXPECT_EQ(get<int>(enemy, "耐力值"), 0);
  // The endurance is gone, so this blow costs its full damage: from 94 or more down to 81 or less
  // is at least 13, while the three before cost far less.
  strike(enemy);
  EXPECT_THAT(enemy.skillCurHP(), testing::AllOf(testing::Ge(72), testing::Le(81)));
  // A blow of about 20 would shrink to 0.2 and be lost in whole numbers, so the least damage is 1.
  blow.damageMultiple = 0.01f;
  int before = enemy.skillCurHP();
  strike(enemy);
  EXPECT_EQ(enemy.skillCurHP(), before - 1) << "no hit is for nothing";
}

TEST_F(EnemyTest, ABlowThatDoesNotStopItStillRocksIt) {
  // The text closes the tag of the enemy and opens a child object, which the surrounding template
  // then closes; that child is what gets rocked.
  Enemy& enemy = enemyAt(2, "", "rendererObj='Figure'/><object name='Figure'");
  auto rocks = [&] {
    strike(enemy);
    step();
    return enemy.rendererObj->position().z > 2.1f;  // away from the hero
  };
  // The figure has to move away from the hero whichever way it faces; an offset that turned with
  // the enemy would pass for one side only.
  for (bool isLeft : {false, true}) {
    SkillHelper::setLeft(enemy.object(), isLeft);
    set(enemy, "耐力值", 2);
    EXPECT_TRUE(rocks()) << isLeft;
    stepFor(0.3f);
    EXPECT_FLOAT_EQ(enemy.rendererObj->position().z, 2);
  }
  set(enemy, "是否受伤状态", true);
  EXPECT_FALSE(rocks()) << "its graph throws it about";
}

TEST_F(EnemyTest, WhoIsInTheAirIsNotHitLower) {
  Enemy& enemy = enemyAt(2);
  blow.enemyFlyHeight = 1, blow.enemyFlyGravity = 30;
  set(enemy, "当前上升高度", 2.5f);
  // The greater height wins, 2.5 over 1, while the gravity is taken from the blow in either case.
  strike(enemy);
  EXPECT_EQ(get<float>(enemy, "受伤最大高度"), 2.5f);
  EXPECT_EQ(get<float>(enemy, "受伤重力加速度"), 30);
  set(enemy, "当前上升高度", 0.0f);
  strike(enemy);
  EXPECT_EQ(get<float>(enemy, "受伤最大高度"), 1);
}

TEST_F(EnemyTest, TheChainThatKillsItThrowsItToItsEnd) {
  Enemy& enemy = enemyAt(2);
  blow.damageMultiple = 100;
  strike(enemy);
  EXPECT_TRUE(enemy.CheckDead());
  EXPECT_TRUE(enemy.IsDeadState());
  blow.enemyDistance = 4;
  // The dead still accept blows, and this last one of the chain sets the distance to 4. The next
  // blow is accepted too, but its 7 must not replace the 4.
  EXPECT_TRUE(strike(enemy, true));
  EXPECT_EQ(get<float>(enemy, "受伤后退距离"), 4);
  blow.enemyDistance = 7;
  EXPECT_TRUE(strike(enemy));
  EXPECT_EQ(get<float>(enemy, "受伤后退距离"), 4) << "that chain is over";
}

TEST_F(EnemyTest, WhoeverKillsItItDies) {
  Enemy& enemy = enemyAt(2);
  set(enemy, "是否受伤状态", true);
  // The health is gone at once, but the dead state has to wait until the graph no longer reports
  // the enemy as hurt.
  enemy.OnHurtBullet(enemy.object(), 1000);
  EXPECT_FALSE(enemy.IsDeadState()) << "it still flies";
  set(enemy, "是否受伤状态", false);
  step();
  EXPECT_TRUE(enemy.IsDeadState());

  Enemy& other = enemyAt(2);
  other.OnHurtEndSkill(1000);
  // The finisher has to start before the next frame, which would otherwise bring the enemy into
  // its dead state.
  other.StartEndSkill();
  step();
  EXPECT_FALSE(other.IsDeadState()) << "the finisher goes on";
  other.StopEndSkill();
  step();
  EXPECT_TRUE(other.IsDeadState());
}

TEST_F(EnemyTest, TheDeadAreTakenAwayAfterTenSecondsOfTheGame) {
  // Being beaten leads back to Enter, so the graph never brings the enemy to lie and only the time
  // limit can remove it.
  Enemy& enemy = enemyAt(2, "<to state='Enter' when='Beaten'/>");
  enemy.OnHurtEndSkill(1000);
  stepFor(9);
  Master::GameState(GameState::Pause);
  stepFor(5);
  EXPECT_THAT(EnemyManager::instance->enemyList, ElementsAre(Ref<EnemyBase>(enemy)));
  Master::GameState(GameState::Running);
  // 9 and 1.1 seconds make 10.1 of running time; the 5 seconds of the pause do not count.
  stepFor(1.1f);
  EXPECT_THAT(EnemyManager::instance->enemyList, IsEmpty());
}

TEST_F(EnemyTest, StandsStillAsLongAsThereIsAReason) {
  Enemy& enemy = enemyAt(2);
  auto player = enemy.object().get<ClipPlayer>();
  player->play("Second");
  ClipState clip = player->state("Second");
  clip.setSpeed(0.5f);
  enemy.GamePause();
  enemy.BossPause();
  // Reasons are kept by kind and not counted: two calls of GamePause() end with one GameResume(),
  // after which only the pause for the boss is left.
  enemy.GamePause();
  enemy.GameResume();
  EXPECT_EQ(clip.speed(), 0);
  EXPECT_TRUE(graphOf(enemy).isPaused());
  enemy.BossResume();
  EXPECT_EQ(clip.speed(), 0.5f);
  EXPECT_FALSE(graphOf(enemy).isPaused());

  clip.setSpeed(0);  // a hit has stopped it for a moment
  enemy.GamePause();
  // Resuming gives back the speed that was found, here 0, and not a normal speed.
  enemy.GameResume();
  EXPECT_EQ(clip.speed(), 0);
}

TEST_F(EnemyTest, StaysInItsField) {
  EnemyManager::instance->SetEnemyLimited(-10, 10);
  Enemy& enemy = enemyAt(20);
  EXPECT_FALSE(strike(enemy)) << "it is still on its way";
  EXPECT_EQ(enemy.object().position().z, 20);
  // One frame inside the limits makes the enemy count as arrived; from then on it is held half a
  // unit within them, at 9.5, and on the ground.
  enemy.object().setPosition({1, -3, 9});
  step();
  enemy.object().setPosition({1, -3, 30});
  step();
  EXPECT_EQ(enemy.object().position(), Vec3(1, 0, 9.5f));
}

TEST_F(EnemyTest, WhoLeavesLetsTheHeroGo) {
  Enemy &enemy = enemyAt(-2), &other = enemyAt(-2);
  PlayerControl::instance->StartEnemyPush(enemy, enemy.object(), 5);
  PlayerControl::instance->StartEnemyPush(other, other.object(), 5);
  EXPECT_TRUE(enemy.isPushEnemy && !other.isPushEnemy) << "only one can have him";
  EXPECT_FALSE(strike(enemy));
  // Leaving has to free the hero, otherwise nobody could ever push him again.
  enemy.Recycle();
  PlayerControl::instance->StartEnemyPush(other, other.object(), 5);
  EXPECT_TRUE(other.isPushEnemy && !enemy.isPushEnemy);
  EXPECT_EQ(lost(), 0);
}

TEST_F(EnemyTest, TakesOneSkillAtATime) {
  Enemy& enemy = enemyAt(2, "<to state='Wait' when='Told'/>");
  content.write("Skill/Skill_暴风雪.xml",
                "<object name='暴风雪'><SkillBase m_stringFinishEvent='Told' m_durationDontHurt='0.2' "
                "m_isPauseEnemy='false' m_FdurationTime='9'/></object>");
  managers.add<ItemManager>();  // knows the level of the skill
  auto row = std::make_shared<SkillConfig>();
  row->attackValues.setText("40");
  const int kIce = 2, kFire = 3;
  SkillManage::instance->UseSkill(kIce, false, row);
  const Ref<SkillBase>& skill = SkillManage::instance->getSkillBaseCurrent();
  // Accepting the skill does not cost health yet; the 40 of the row are taken in the next frame,
  // from 100 to 60.
  EXPECT_TRUE(enemy.OnHurtSkill(kIce, skill, nullptr, false));
  EXPECT_FALSE(enemy.OnHurtSkill(kFire, skill, nullptr, false)) << "it reacts to another one";
  EXPECT_EQ(enemy.skillCurHP(), 100);
  step();
  EXPECT_EQ(enemy.skillCurHP(), 60);
  step();
  EXPECT_NE(graphOf(enemy).state(), "Enter");
  enemy.BossPause();
  EXPECT_FALSE(enemy.OnHurtSkill(kFire, skill, nullptr, false));
  enemy.BossResume();
  enemy.StartEndSkill();
  EXPECT_FALSE(enemy.OnHurtSkill(kFire, skill, nullptr, false)) << "it would break off the hero's finisher";
  enemy.StopEndSkill();
  // The same call was refused during the pause and the finisher; that it succeeds now shows that
  // nothing else stood in its way.
  EXPECT_TRUE(enemy.OnHurtSkill(kFire, skill, nullptr, false));
}

TEST_F(EnemyTest, TheHeroWhoComesBackThrowsNobodyWhomASkillCarries) {
  for (int type : {EnemyBase::kNoSkill, int(TypeSkill::雷霆万钧)}) {
    Enemy& enemy = enemyAt(2);
    step();
    enemy.IType(type);
    enemy.PlayerResurrectHurt();
    step();
    // Only the enemy without a skill may be thrown, so the expected value follows from the type.
    EXPECT_EQ(get<bool>(enemy, "是否受伤状态"), type == EnemyBase::kNoSkill);
  }
}

TEST_F(EnemyTest, WalksToItsPlaceForAFinisherWhileTheOthersRest) {
  Enemy &chosen = enemyAt(2), &other = enemyAt(4);
  action.SetState(ActionState::EndSkill);
  chosen.SetSkillEndID(1, true);
  step(2);
  EXPECT_FALSE(graphOf(chosen).isPaused());
  EXPECT_TRUE(graphOf(other).isPaused());
  stepFor(4);  // something holds it up
  EXPECT_NE(action.curState, ActionState::EndSkill) << "the hero does not wait for ever";
}

TEST_F(EnemyTest, AFinisherTakesRoomAtTheEndOfTheField) {
  EnemyManager::instance->SetEnemyLimited(-10, 10);
  putHero(9);
  // Its place is 1.3 beyond the hero at 9, so at 10.3, past the limit of 10. If the limit held
  // here, it would never arrive and would stay in Called.
  Enemy& enemy = enemyAt(9.4f, "", "endSkillOffset='0 0 -1.3'");
  action.SetState(ActionState::EndSkill);
  enemy.SetSkillEndID(1, true);
  step(4);
  EXPECT_GT(enemy.object().position().z, 10);
  step(6);
  EXPECT_NE(graphOf(enemy).state(), "Called") << "it has come to its place before him";
}

TEST_F(EnemyTest, FightsOnWhenTheHeroDoesNotWaitForIt) {
  Enemy& enemy = enemyAt(20);
  action.SetState(ActionState::EndSkill);
  enemy.SetSkillEndID(1, true);
  step(3);
  ASSERT_EQ(graphOf(enemy).state(), "Called");
  action.SetState(ActionState::None);
  step(3);
  EXPECT_EQ(graphOf(enemy).state(), "Approach");
}

TEST_F(EnemyTest, PaysOnceHoweverItLeaves) {
  content.write("Coin.xml", "<object name='Coin'><PickupSpawn spawnID='1' gravity='10'/></object>");
  Object::create("Pool").add<SpawnManager>().pickups = {Resources::load<Template>("Coin")};
  Object::create("Coins").add<LostItemManager>();
  auto coins = [] { return Scene::getAll<PickupSpawn>().size(); };
  Enemy& enemy = enemyAt(2, "<to state='Enter' when='Beaten'/>");
  auto& entry = Object::create("entry").add<EnemyControl>();
  // The amounts are set so that exactly two coins are due.
  entry.data = {.enemyID = 1, .lostItemData = std::make_shared<EnemyLostItemData>(EnemyLostItemData{2, 2})};
  enemy.Init(entry, nullptr, nullptr, false);
  enemy.FieldActive();
  enemy.OnHurtEndSkill(1000);
  stepFor(9);
  EXPECT_EQ(coins(), 0u);
  stepFor(1.1f);
  EXPECT_FALSE(enemy.object().isActive());
  EXPECT_EQ(coins(), 2u) << "also if it has never come to lie";
  // The removal has already paid, so asking again must add nothing.
  enemy.LostPickup();
  EXPECT_EQ(coins(), 2u);
}

TEST_F(EnemyTest, CallsOthersWhenItIsWeak) {
  Enemy& enemy = enemyAt(2);
  int calls = 0;
  auto& entry = Object::create("entry").add<EnemyControl>();
  entry.data = {.enemyID = 1, .lastHpRate = 0.5f};
  enemy.Init(entry, nullptr, Callback<>([&] { ++calls; }), false);
  // 100 less 49 leaves 51, still above half; the next point reaches 50 and calls, and the one
  // after it must not call again.
  enemy.OnHurtEndSkill(49);
  EXPECT_EQ(calls, 0);
  enemy.OnHurtEndSkill(1);
  enemy.OnHurtEndSkill(1);
  EXPECT_EQ(calls, 1);
}

}  // namespace

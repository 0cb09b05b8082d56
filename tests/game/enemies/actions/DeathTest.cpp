/*
 * Checks the end of an enemy's life: falling, fading, finishers, effects and calls by name. Most
 * tests write one action into the first state and watch when its finish event lets the graph leave
 * "Enter"; one plays a whole fight with the Imp from the real content. Time limits are set just
 * before and just after the moment at which something should end.
 */
#include "engine/animation/ClipPlayer.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Template.h"
#include "tests/game/enemies/FightTest.h"

namespace {

using testing::HasSubstr;
using testing::IsEmpty;

// How enemies end, and what they show on the way.
class DeathTest : public FightTest {};

TEST_F(DeathTest, FallsDownBeforeItDies) {
  Enemy& enemy = enemyAt(
      3,
      "<EnemyDead animName='Second' curHeight='$当前上升高度' gravity='20' finishEvent='Told'/>"
      "<to state='Wait' when='Told'/>");
  enemy.object().setPosition({0, 2.5f, 3});
  set(enemy, "当前上升高度", 2.5f);
  // From 2.5 at gravity 20 the fall takes 0.5 seconds; after 0.4 it is still at 2.5 - 10 * 0.16 =
  // 0.9. The action ends only when the clip of one second is over as well.
  stepFor(0.4f);
  EXPECT_GT(enemy.object().position().y, 0.5f);
  stepFor(0.2f);
  EXPECT_EQ(enemy.object().position().y, 0);
  EXPECT_EQ(graphOf(enemy).state(), "Enter") << "its clip goes on";
  stepFor(0.5f);
  EXPECT_NE(graphOf(enemy).state(), "Enter");
}

TEST_F(DeathTest, WhoFadesIsLeftAlone) {
  Enemy& enemy =
      enemyAt(3, "<EnemyDeadFadeOut totalTime='0.5' finishEvent='Told'/><to state='Wait' when='Told'/>");
  EXPECT_FALSE(enemy.OnHurt(blow, false, 0));
  // While it fades, a pause must not take hold, or the fade would never reach its finish event.
  enemy.SkillPause();
  EXPECT_FALSE(graphOf(enemy).isPaused());
  stepFor(0.4f);
  EXPECT_EQ(graphOf(enemy).state(), "Enter");
  stepFor(0.2f);
  EXPECT_NE(graphOf(enemy).state(), "Enter");
}

TEST_F(DeathTest, AFinisherEndsWithItsClipOrWithItsState) {
  const char* finisher =
      "<EnemyEndSkill animName='Second' playerAnimName='Attack1' finishEvent='Told'><damages>"
      "<EnemyEndSkillDamage keyframe='0.2' damage='30'/><EnemyEndSkillDamage keyframe='0.4' "
      "damage='20'/></damages></EnemyEndSkill><to state='Wait' when='Told'/>"
      "<to state='Wait' when='Beaten'/>";
  Enemy& enemy = enemyAt(3, finisher);
  EXPECT_EQ(enemy.object().position().z, 0) << "it comes to the hero";
  stepFor(0.3f);
  // The blows come at 0.2 and 0.4 of the clip: 100 - 30 = 70, then 70 - 20 = 50.
  EXPECT_EQ(enemy.skillCurHP(), 70);
  stepFor(0.9f);
  EXPECT_EQ(enemy.skillCurHP(), 50);
  EXPECT_NE(action.curState, ActionState::EndSkill);

  Enemy& other = enemyAt(3, finisher);
  action.SetState(ActionState::EndSkill);
  // This leaves the state before the clip has ended, so the hero has to be released on the way out
  // of the state and not only at the finish.
  graphOf(other).raise("Beaten");
  step(2);
  EXPECT_NE(action.curState, ActionState::EndSkill) << "the hero is free again";
}

TEST_F(DeathTest, CallsOperationsByName) {
  Enemy& enemy = enemyAt(3, "<CallScript behaviour='Enemy' methodName='SetPlayerHurt' parameters='true'/>");
  EXPECT_TRUE(get<bool>(enemy, "主角是否受伤"));

  logged();
  // Each row breaks one thing: a missing name, an unknown class, an unknown method, too few
  // parameters, a 3 where true or false is needed, and a result asked of a method that returns
  // none.
  for (auto [fields, problem] :
       {std::pair{"behaviour='Enemy'", "类名、函数名必填字段"},
        {"behaviour='Robot' methodName='LostPickup'", "找不到类"},
        {"behaviour='Enemy' methodName='Sing'", "找不到函数"},
        {"behaviour='Enemy' methodName='SetPlayerHurt'", "参数数量不正确:\n当前为 0 应为 1"},
        {"behaviour='Enemy' methodName='SetPlayerHurt' parameters='3'", "参数类型错误: "},
        {"behaviour='Enemy' methodName='SetPlayerHurt' parameters='true' storeResult='$主角是否受伤'",
         "方法没有返回值"}}) {
    enemyAt(3, std::string("<CallScript ") + fields + "/>");
    EXPECT_THAT(logged(), Contains(HasSubstr(problem)));
  }
}

TEST_F(DeathTest, AnEffectIsPutAwayWhenItIsOver) {
  Enemy& enemy = enemyAt(3);
  Object& effect = Object::create("Sparks", enemy.object());
  auto& sparks = effect.add<ParticleSystem>();
  sparks.duration = 0.3f, sparks.startLifetime = Vec2(0.2f);
  BehaviourGraph& graph = graphOf(enemy);
  content.write("Graphs/Sparks.xml",
                "<graph events='Again'><state name='Show'><PlayParticles gameObject='Sparks' "
                "delay='0.1' autoDestroy='true'/></state><any><to state='Show' when='Again'/></any></graph>");
  // The graph is exchanged while the enemy is inactive, so the new one starts afresh when it
  // wakes.
  enemy.object().setActive(false);
  graph.setGraph(Resources::load<Graph>("Graphs/Sparks"));
  enemy.object().setActive(true);
  // The Ref turns empty when the effect is destroyed, while the plain references beside it must
  // not be used after that. So it is tested before sparks.
  Ref<Object> shown = effect;
  stepFor(0.3f);
  EXPECT_TRUE(shown && sparks.isPlaying());
  stepFor(0.3f);
  EXPECT_FALSE(shown);
  // The state begins again with its effect already gone, and that must pass without a complaint in
  // the log.
  graph.raise("Again");
  step(2);
  EXPECT_THAT(logged(), IsEmpty());
}

// The real thing: it comes for the hero, hurts him, and is gone when he has beaten it.
TEST_F(DeathTest, AnImpLivesItsLife) {
  Object& object = Resources::load<Template>("Enemy/Imp")->copyInactive(EnemyManager::instance->object());
  object.setPosition({0, 0, 6});
  Enemy& imp = *object.get<Enemy>();
  imp.enemyID = 1;
  imp.Init(nullptr, nullptr, nullptr, false);
  EnemyManager::instance->AddEnemy(imp);
  object.setActive(true);
  // Until FieldActive is called the imp has to stay where it was put, even though its graph runs.
  stepFor(3);
  EXPECT_EQ(object.position().z, 6) << "the fight has not begun";
  imp.FieldActive();
  stepUntil([&] { return lost() > 0; });
  EXPECT_LT(object.position().z, 2);

  while (!imp.CheckDead()) {
    EnemyManager::instance->InitEnemyHurtList();
    // The blow also throws it upward, so it should die in the air and fall before it leaves the
    // list.
    blow.enemyFlyHeight = 1.5f, blow.enemyFlyGravity = 25;
    EnemyManager::instance->EnemysHurt(blow, false);
    stepFor(0.1f);
  }
  EXPECT_GT(object.position().y, 0);
  stepUntil([] { return EnemyManager::instance->enemyList.empty(); });
}

// The test's clips hold only "Second". An action without its clip has to finish at once, or the
// enemy would stay in that state for good.
TEST_F(DeathTest, AMissingClipHoldsNobody) {
  for (const char* action : {"EnemyAttack", "EnemyHurt", "EnemyDead"}) {
    Enemy& enemy = enemyAt(
        3, fmt::format("<{} animName='Nowhere' finishEvent='Told'/><to state='Wait' when='Told'/>", action));
    stepFor(0.1f);
    EXPECT_NE(graphOf(enemy).state(), "Enter") << action;
  }
}

}  // namespace

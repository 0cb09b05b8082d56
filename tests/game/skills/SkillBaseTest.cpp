/*
 * Casts skills in a fight and checks their phases, their pieces and how both behave during a
 * pause. A skill is a template written as text that carries a Teller, which notes each phase in
 * the Journal for the test to take. Most tests cast through SkillManage on behalf of the hero,
 * while two create a skill directly for an Actor, beside the one that SkillManage knows. A
 * template has to be written before the cast that uses it, and time passes only through the step
 * functions.
 */
#include "game/skills/SkillBase.h"

#include "core/items/ItemManager.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "game/skills/PoorManage.h"
#include "game/skills/SkillCaster.h"
#include "game/skills/SkillCollider.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/SkillManage.h"
#include "tests/game/enemies/FightTest.h"
#include "ui/gear/skills/SkillConfig.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// A skill that tells of its course.
struct Teller : SkillBase {
  static const Class description;

 private:
  // Beginning and ending are noted once for a skill, but waiting and working once for each step,
  // so the notes also show how long a phase took.
  void initData() override { Journal::note("begins"); }
  void UpdateSkillDelay() override { Journal::note("waits"); }
  void UpdateSkill() override { Journal::note("works"); }
  void UpdateSkillEnd() override { Journal::note("ends"); }
};
const Class Teller::description = Class::of<Teller, SkillBase>("Teller");

// Somebody else, on a stage of his own.
struct Actor : SkillCaster {
  static const Class description;
  // Whatever the skill makes is put below this object, so it stays on the stage of the one who
  // casts.
  Ref<Object> pieces;
  Ref<Camera> eye;

  Object& body() const override { return object(); }
  void perform(const SkillBase&) override { Journal::note("performs"); }
  Ref<Camera> camera() const override { return eye; }
  // Needs eye to be set before a skill switches the camera.
  void setCameraEnabled(bool isEnabled) override { eye->setEnabled(isEnabled); }
  Ref<Object> parentOfPieces() const override { return pieces; }
  void onEnd(SkillBase&) override { Journal::note("is free"); }
};
const Class Actor::description = Class::of<Actor, SkillCaster>("Actor");

// The constructor provides two skills that differ in their course: 龙卷风移动 has no delay, while 箭雨
// first waits. The Journal is emptied at the end, so a test starts without older notes.
struct SkillBaseTest : FightTest {
  SkillBaseTest() {
    write("龙卷风移动", "<Teller m_type='龙卷风移动' m_FdurationTime='0.05'/>");
    write("箭雨", "<Teller m_type='箭雨' m_FdelaySkill='0.03' m_FdurationTime='0.03' m_animationID='3'/>");
    Journal::take();
  }
  // Writing a name a second time replaces the template, which is how tests change the two skills
  // of the constructor.
  void write(const std::string& name, const std::string& components) {
    content.write("Skill/Skill_" + name + ".xml",
                  "<object name='" + name + "' layer='Skill'>" + components + "</object>");
  }
  static SkillManage& skills() { return *SkillManage::instance; }
  // The false says that the hero himself casts and not his pet. The config has default values, so
  // a test that needs damage calls UseSkill with its own.
  static bool cast(int type) { return skills().UseSkill(type, false, std::make_shared<SkillConfig>()); }

  // The layer is set last, so that it also reaches the child with the collider. Pieces of a skill
  // touch this trigger.
  Enemy& touchableEnemyAt(float z) {
    Enemy& enemy = enemyAt(z);
    Object::create("body", enemy.object()).add<BoxCollider>().setTrigger(true);
    enemy.object().setLayerOfAll(Project::layer("Enemy"));
    return enemy;
  }
  // The one of 箭雨, for the skill that is being cast.
  static Ref<Object> makePiece() { return makePiece(*skills().getSkillBaseCurrent()); }
  // Binds the piece to the skill, so that its hits count for that skill and clearing the skill can
  // take it back. The test must have written 箭雨_1 before.
  static Ref<Object> makePiece(SkillBase& skill) {
    Ref<Object> piece = SkillHelper::InstanceObject("Skill/Skill_箭雨_1");
    SkillCollider::initSkillBase(*piece, skill, false);
    return piece;
  }
};

// The hurt throws the hero into the air, and the cast waits until he is clearly off the ground.
// The skill must still stand at height 0 and not at his.
TEST_F(SkillBaseTest, WhoIsThrownUpCastsFromTheRoad) {
  hero.OnHurt(managers, HurtType::后退击飞受伤, 1);
  stepUntil([&] { return y() > 0.3f; });
  EXPECT_TRUE(cast(TypeSkill::箭雨));
  EXPECT_EQ(skills().getSkillBaseCurrent()->object().position().y, 0);
}

// The delay of 0.03 takes two steps. Five steps of pause then add nothing, and the last three
// bring two of work and the end. The refused second cast leaves no note either.
TEST_F(SkillBaseTest, GoesThroughItsPhasesWhileTheFightRuns) {
  EXPECT_TRUE(cast(TypeSkill::箭雨));
  EXPECT_EQ(action.curState, ActionState::Skill);
  EXPECT_TRUE(SkillManage::isSkillLockMove());
  EXPECT_TRUE(SkillManage::isPausingEnemies());
  EXPECT_FALSE(cast(TypeSkill::龙卷风移动)) << "one at a time";
  step(2);
  Master::GameState(GameState::Pause);
  step(5);
  Master::GameState(GameState::Running);
  step(3);
  EXPECT_THAT(Journal::take(), ElementsAre("begins", "waits", "waits", "works", "works", "ends"));
  EXPECT_FALSE(SkillManage::isSkill());
  EXPECT_NE(action.curState, ActionState::Skill);

  EXPECT_TRUE(cast(TypeSkill::龙卷风移动));
  EXPECT_TRUE(SkillManage::isSkill());
  EXPECT_FALSE(SkillManage::isSkillLockMove());
}

// With m_screenTurn at 0.2, the outer fifth on each side counts as the edge. The hero faces right
// each time, so at 0.1 he already looks to the middle, at 0.3 and 0.7 he is left alone, and only
// at 0.9 does he turn left.
TEST_F(SkillBaseTest, WhoCastsAtTheEdgeOfThePictureTurnsToItsMiddle) {
  write("箭雨", "<Teller m_type='箭雨' m_screenTurn='0.2' m_FdurationTime='0.03'/>");
  cameras.UpdateScreenSide();
  float left = cameras.leftScreenSide, width = cameras.rightScreenSide - left;
  for (float place : {0.1f, 0.3f, 0.7f, 0.9f}) {
    hero.trans->setPosition({0, 0, left + place * width});
    hero.TurnRight();
    ASSERT_TRUE(cast(TypeSkill::箭雨));
    EXPECT_EQ(hero.IsDirectLeft(), place > 0.8f) << place;
    // Without this the next round's cast would be refused, as one skill is still running.
    SkillBase::ClearSkill();
  }
}

// The hero runs because the key is held. The skill of his pet must stop him too, but he stands and
// doesn't go into the Skill state himself.
TEST_F(SkillBaseTest, TheHeroStopsForTheSkillOfHisPet) {
  hero.holdKeyType = HoldDirKey::Right;
  step();
  ASSERT_EQ(action.curState, ActionState::Run);  // since this frame
  EXPECT_TRUE(skills().UseSkill(TypeSkill::箭雨, true, std::make_shared<SkillConfig>()));
  EXPECT_EQ(action.curState, ActionState::Stand);
}

// A skill without delay and duration begins and ends inside the cast, before any step, and must
// leave no enemy paused. Casting None also counts as a success, though no skill runs afterwards.
TEST_F(SkillBaseTest, MayEndAtOnceOrNeverBegin) {
  write("毒弹", "<Teller m_type='毒弹'/>");
  EXPECT_TRUE(cast(TypeSkill::毒弹));
  EXPECT_THAT(Journal::take(), ElementsAre("begins", "ends"));
  EXPECT_FALSE(SkillManage::isPausingEnemies());

  EXPECT_TRUE(cast(TypeSkill::None));
  // Empties the log, so that the two messages counted below come from the two casts that fail.
  logged();
  content.write("Skill/Skill_千剑诀.xml", "<object name='千剑诀'/>");
  EXPECT_FALSE(cast(11)) << "there is no such kind";
  EXPECT_FALSE(cast(TypeSkill::千剑诀)) << "nothing on it is a skill";
  EXPECT_EQ(logged().size(), 2u);
  EXPECT_FALSE(SkillManage::isSkill());
}

// While the flash lasts, the skill with m_isLayerPlayer false takes the hero's layer out of the
// first camera's mask and switches the second camera off. Both must be restored after 0.3 seconds,
// when the skill of 0.2 is over.
TEST_F(SkillBaseTest, AFlashShowsTheHeroUnlessTheSkillHidesHim) {
  for (std::string isShown : {"true", "false"}) {
    std::string name = isShown == "true" ? "箭雨" : "龙卷风移动";
    write(name, "<Teller m_type='" + name +
                    "' m_FdurationTime='0.2' m_isColor='true' m_FcolorDuration='0.1' m_FcolorDela1='1' "
                    "m_FcolorDela2='1' m_isLayerPlayer='" +
                    isShown + "'/>");
    EXPECT_TRUE(cast(isShown == "true" ? TypeSkill::箭雨 : TypeSkill::龙卷风移动));
    // The mask holds one bit for each layer, so this is the bit of the hero's figure.
    int figure = 1 << body->object().layer();
    EXPECT_EQ((cameras.cam[0]->mask & figure) != 0, isShown == "true");
    EXPECT_EQ(cameras.cam[1]->isEnabled(), isShown == "true");
    stepFor(0.3f);
    EXPECT_TRUE(cameras.cam[0]->mask & figure);
    EXPECT_TRUE(cameras.cam[1]->isEnabled());
  }
}

TEST_F(SkillBaseTest, ItsCameraStandsUprightWhereverTheHeroLeans) {
  write("箭雨", "<Teller m_type='箭雨' m_FdurationTime='9' m_isSpecialCamera='true'/>");
  write("箭雨_camera", "<camera/>");
  Ref<Object> camera = SkillHelper::InstanceObject("Skill/Skill_箭雨_camera");
  // Giving the camera back at once puts it in the pool. The cast then gets this same object, so
  // the test can look at it.
  SkillHelper::DestroyObjectDelay(camera, 0);
  hero.object().setRotation(Quat::fromAxis(kForward, 30));
  EXPECT_TRUE(cast(TypeSkill::箭雨));
  EXPECT_TRUE(camera->isActive());
  EXPECT_TRUE(sameRotation(camera->rotation(), Quat::none()));
}

// The skill asks for a shake at once, but there is no effect to play it. It must still end after
// its 0.05 seconds and not wait for a shake that never finishes.
TEST_F(SkillBaseTest, EndsAlsoWhenNothingCanShake) {
  write("箭雨", "<Teller m_type='箭雨' m_FdurationTime='0.05' m_isShakeScreen='true' m_FshakeDelay='0'/>");
  cameras.shakeEffect = nullptr;
  EXPECT_TRUE(cast(TypeSkill::箭雨));
  stepFor(0.3f);
  EXPECT_FALSE(SkillManage::isSkill()) << "the hero would stay in it for ever";
}

// The number of copies is capped at 100. Asking twice must neither make more of them nor repeat
// the message.
TEST_F(SkillBaseTest, AMillionCopiesAreToldAndNotMade) {
  write("箭雨_1", "<SkillCache number='1000000'/>");
  for (int i = 0; i < 2; ++i) SkillBase::initCache({TypeSkill::箭雨});
  Refs<Object> made = PoorManage::instance().object().children();
  auto isCopy = [](const Ref<Object>& one) { return one->name().starts_with("箭雨_1"); };
  EXPECT_EQ(std::ranges::count_if(made, isCopy), 100);
  EXPECT_THAT(logged(), ElementsAre("Skill/Skill_箭雨_1 asks for 1000000 copies, and gets 100"));
}

// The piece is switched off and goes back to the pool, so the next request for this template gets
// the same object and no new one.
TEST_F(SkillBaseTest, ClearingTakesAllPiecesBack) {
  write("箭雨_1", "<SkillCollider/>");
  EXPECT_TRUE(cast(TypeSkill::箭雨));
  Ref<Object> piece = makePiece();
  skills().ClearSkill();
  EXPECT_FALSE(piece->isActive());
  EXPECT_FALSE(SkillManage::isSkill());
  EXPECT_EQ(SkillHelper::InstanceObject("Skill/Skill_箭雨_1"), piece) << "it is used again";
}

TEST_F(SkillBaseTest, ReturnsWaitWithTheFight) {
  write("箭雨_1", "<SkillCollider/>");
  EXPECT_TRUE(cast(TypeSkill::箭雨));
  Ref<Object> piece = makePiece();
  auto note = [](const char* text) { return Callback<>([text] { Journal::note(text); }); };
  Journal::take();
  // The delay counts only while the fight runs, so ten steps of pause leave the piece active. It
  // is then given back a second time while the first return is still pending, and the second
  // callback must not be lost.
  SkillHelper::DestroyObjectDelay(piece, 0.05f, note("first"));
  Master::GameState(GameState::Pause);
  step(10);
  EXPECT_TRUE(piece->isActive());
  SkillHelper::DestroyObjectDelay(piece, 0.05f, note("second"));
  Master::GameState(GameState::Running);
  step(4);
  EXPECT_FALSE(piece->isActive());
  EXPECT_THAT(Journal::take(), testing::Contains("second"));
  // Without an object there is nothing to return, and the callback is not called either.
  SkillHelper::DestroyObjectDelay(nullptr, 0, note("nothing"));
  EXPECT_THAT(Journal::take(), IsEmpty());
}

// The clip moves the part by 10 in one second at an even pace. After 0.3 seconds it is near 3, the
// 0.5 seconds of pause must add nothing, and another 0.3 seconds add about 3 more.
TEST_F(SkillBaseTest, ClipsOfItsPiecesWaitWithTheFight) {
  content.write("Clips/Wave.xml",
                "<clips><clip name='Roll'><pose at='0'><part path='Wave' position='0 0 0'/></pose>"
                "<pose at='1' ease='Linear'><part path='Wave' position='0 0 10'/></pose></clip></clips>");
  write("箭雨",
        "<Teller m_type='箭雨' m_FdurationTime='9'/><ClipPlayer clips='Clips/Wave' autoplay='true'/>"
        "<object name='Wave'/>");
  EXPECT_TRUE(cast(TypeSkill::箭雨));
  const Object& wave = *skills().getSkillBaseCurrent()->object().find("Wave");
  stepFor(0.3f);
  Master::GameState(GameState::Pause);
  // Lets the pause take hold before the place is read that must not change any more.
  step(2);
  float paused = wave.localPosition().z;
  EXPECT_GT(paused, 2);
  stepFor(0.5f);
  EXPECT_FLOAT_EQ(wave.localPosition().z, paused);
  Master::GameState(GameState::Running);
  stepFor(0.3f);
  EXPECT_GT(wave.localPosition().z, paused + 2);
}

// The hero's skill is halted by the pause, but one cast by an Actor runs its whole course
// meanwhile. It must not replace the hero's skill in SkillManage, clear its record or release the
// hero, whose skill ends normally once the run goes on.
TEST_F(SkillBaseTest, SomebodyElseCastsWhileTheRunRests) {
  write("箭雨", "<Teller m_type='箭雨' m_FdurationTime='0.1'/>");
  write("毒弹", "<Teller m_type='毒弹' m_FdurationTime='0.03'/>");
  EXPECT_TRUE(cast(TypeSkill::箭雨));
  Ref<SkillBase> own = skills().getSkillBaseCurrent();
  Master::GameState(GameState::Pause);

  Object& stage = Object::create("stage");
  auto& actor = Object::create("actor", stage).add<Actor>();
  actor.pieces = stage;
  actor.eye = Object::create("eye", stage).add<Camera>();
  Ref<SkillBase> shown = SkillBase::create(TypeSkill::毒弹, nullptr, actor, false);
  // Drops the notes of the hero's skill, which began before, so that only those of the Actor's
  // remain.
  Journal::take();
  shown->initSkill();
  EXPECT_TRUE(shown->object().isBelow(stage));
  stepFor(0.1f);
  EXPECT_TRUE(shown->isFinish());
  EXPECT_THAT(Journal::take(), ElementsAre("begins", "performs", "works", "works", "ends", "is free"));

  EXPECT_EQ(skills().getSkillBaseCurrent(), own);
  EXPECT_TRUE(own->record());
  EXPECT_EQ(action.curState, ActionState::Skill);
  Master::GameState(GameState::Running);
  stepFor(0.2f);
  EXPECT_FALSE(SkillManage::isSkill());
  EXPECT_TRUE(hero.EnableInput());
}

// After 0.2 seconds the piece is near 4, which is a speed of 20 per second. It passes the enemy at
// 5 on its way and reaches 10 after half a second, so at 0.54 it has arrived and called back.
TEST_F(SkillBaseTest, APieceFliesAndHitsWhomItTouches) {
  write("箭雨", "<Teller m_type='箭雨' m_FdurationTime='9' m_stringFinishEvent='进入受伤状态'/>");
  write("箭雨_1", "<SkillCollider/><BoxCollider trigger='true' size='1 2 1'/>");
  Enemy& enemy = touchableEnemyAt(5);
  Object::create("items").add<ItemManager>();  // the level of a skill is that of its item
  auto record = std::make_shared<SkillConfig>();
  record->attackValues = LevelValues<int>("30");
  EXPECT_TRUE(skills().UseSkill(TypeSkill::箭雨, false, record));
  Ref<Object> piece = makePiece();
  // Taken before the flight starts, as the comparison at the end needs the health before the hit.
  int health = enemy.skillCurHP();
  piece->get<SkillCollider>()->initSkill(2, 0, {0, 0, 10}, Callback<>([] { Journal::note("there"); }));
  Journal::take();
  stepFor(0.2f);
  EXPECT_NEAR(piece->position().z, 4, 0.5f);
  stepFor(0.34f);
  EXPECT_EQ(piece->position(), Vec3(0, 0, 10));
  EXPECT_THAT(Journal::take(), testing::Contains("there"));
  EXPECT_LT(enemy.skillCurHP(), health);
}

TEST_F(SkillBaseTest, ALateHitLeavesThoseAloneWhoAreGone) {
  write("箭雨", "<Teller m_type='箭雨' m_FdurationTime='9'/>");
  write("箭雨_1", "<SkillCollider m_delay='0.1'/><BoxCollider trigger='true' size='1 2 1'/>");
  Enemy& enemy = touchableEnemyAt(5);
  ASSERT_TRUE(cast(TypeSkill::箭雨));
  Ref<Object> piece = makePiece();
  piece->setPosition({0, 0, 5});
  // The piece touches the enemy in these steps, but its delay of 0.1 isn't over yet. The enemy
  // leaves in between, and the late hit must then pass him by.
  step(2);
  enemy.object().setActive(false);
  stepFor(0.2f);
  EXPECT_EQ(enemy.IType(), EnemyBase::kNoSkill);
}

// A skill's object is used again after it ends. A piece left from the Actor's cast still refers to
// that object, so it could take the hero's new cast for its own and hit on his behalf.
TEST_F(SkillBaseTest, WhatIsLeftOfASkillHitsNobodyForWhoeverCastsItNext) {
  write("箭雨", "<Teller m_type='箭雨' m_FdurationTime='9'/>");
  write("箭雨_1", "<SkillCollider/><BoxCollider trigger='true' size='1 2 1'/>");
  Enemy& enemy = touchableEnemyAt(5);
  Ref<SkillBase> shown =
      SkillBase::create(TypeSkill::箭雨, nullptr, Object::create("actor").add<Actor>(), false);
  Ref<Object> piece = makePiece(*shown);
  shown->OnSkillEnd();
  ASSERT_TRUE(cast(TypeSkill::箭雨));
  // Makes sure that the object really was used again, since otherwise the test would prove
  // nothing.
  ASSERT_EQ(skills().getSkillBaseCurrent(), shown);
  piece->setPosition({0, 0, 5});
  step(2);
  EXPECT_EQ(enemy.IType(), EnemyBase::kNoSkill);
}

}  // namespace

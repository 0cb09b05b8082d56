/*
 * Runs an enemy's reactions to skills one at a time, without a fight around them. A test begins a
 * reaction, steps the game and then SkillReactions by hand, and the calls made on the enemy land
 * in the shared Journal. The numbers of a skill come from a record that tune adds to the object of
 * SkillManage. A reaction is over once the enemy's type is kNoSkill again, and that ends the loops
 * here. Taking the journal empties it, so each check sees what happened since the last one.
 */
#include "game/skills/reactions/SkillReactions.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "game/skills/ISkill.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillManage.h"
#include "tests/game/hero/HeroTest.h"
#include "tests/support/ContentFolder.h"

namespace {

using testing::ElementsAre;

// An enemy that notes what a skill does to it.
class Victim : public Component, public ISkill {
 public:
  static const Class description;

  SkillDataSelf& IDataSelf() override { return data; }
  int IType() const override { return type; }
  void IType(int value) override { type = value; }
  // The loops of the tests wait for the type set here; without it, react would run to its limit of
  // 500 frames.
  void ChangeSkillState() override {
    Journal::note("over");
    type = kNoSkill;
  }
  Object& IMono() override { return object(); }
  Ref<ClipPlayer> IAnimation() override { return object().get<ClipPlayer>(); }
  Ref<Object> ITransformSkill() const override { return piece; }
  void ILostBlood() override { Journal::note("hurt"); }
  // The height goes into the note so that a test can tell whether the numbers of its record
  // arrived.
  void ILostBloodFly(const SkillEnemyDataFSM& how) override {
    Journal::note(fmt::format("thrown {}", how.m_maxHeight));
  }
  // These two leave no note, so the exact lists of notes in the tests do not depend on them.
  void ISetLock(bool) override {}
  void IResetHeight() override {}

  SkillDataSelf data;
  int type = kNoSkill;
  // The piece of the skill that carries the victim; null unless a test sets it.
  Ref<Object> piece;
};
const Class Victim::description = Class::of<Victim>("Victim");

struct SkillReactionsTest : HeroTest {
  SkillReactionsTest() {
    Object& ground = Object::create("ground");
    ground.setLayer(Project::layer("Ground"));
    ground.add<BoxCollider>().setSize({20, 1, 200});
    // The box is 1 high and its middle lies at -0.5, so its top is at height 0, where the carried
    // must land.
    ground.setPosition({0, -0.5f, 0});
    victim.object().setPosition({0.5f, 0, 5});
    Journal::take();
  }
  template <class Data>
  Data& tune(const char* record) {
    // The cast is unchecked: Data has to be the class named by the record or a base of it, as
    // SkillEnemyDataFSM is for SkillEnemyDataYQD. The reference leads to the record in the scene,
    // so numbers set through it count for the reactions that follow.
    return static_cast<Data&>(SkillManage::instance->object().add(*Class::named(record)));
  }
  // Frames until the reaction is over; 500 if it never is.
  int react(int type) {
    SkillReactions::begin(victim, type);
    int frames = 0;
    for (; victim.type != ISkill::kNoSkill && frames < 500; ++frames) {
      step();
      SkillReactions::step(victim);
      // Only ever grows, so a test that calls react more than once has to set it back to 0 in
      // between.
      highest = std::max(highest, victim.object().position().y);
    }
    return frames;
  }
  Victim& victim = Object::create("victim").add<Victim>();
  float highest = 0;
};

TEST_F(SkillReactionsTest, MostAreOneLossOfHealth) {
  tune<SkillEnemyDataFSM>("SkillEnemyDataYQD").m_maxHeight = 3;
  tune<SkillEnemyDataFSM>("SkillEnemyDataBFX");
  EXPECT_EQ(react(TypeSkill::岩球弹), 1);
  EXPECT_THAT(Journal::take(), ElementsAre("thrown 3", "over"));
  EXPECT_EQ(react(TypeSkill::暴风雪), 1);
  EXPECT_THAT(Journal::take(), ElementsAre("hurt", "over")) << "its record serves PK fighters";
  EXPECT_EQ(react(TypeSkill::火龙卷), 1);
  EXPECT_THAT(Journal::take(), ElementsAre("hurt", "over")) << "without a record";
}

TEST_F(SkillReactionsTest, TheCarriedComeBackToTheGround) {
  auto& whirl = tune<SkillEnemyDataHLJ>("SkillEnemyDataLJFQ");
  whirl.m_duration = 1, whirl.m_range = 1, whirl.m_moveSpeed = 10, whirl.m_rotateSpeed = 300;
  whirl.m_rotateUpSpeed = 2, whirl.m_rotateHeight = 1, whirl.m_dropSpeedYAdd = 10, whirl.m_dropSpeedZ = 3;
  auto& hurricane = tune<SkillEnemyDataJF>("SkillEnemyDataJF");
  hurricane.m_duration = 0.5f, hurricane.m_centerHeight = hurricane.m_radiusY = 1;
  hurricane.m_rotateSpeed = 360, hurricane.m_moveZ = 4, hurricane.m_dropSpeedAdd = 10;
  auto& thunder = tune<SkillEnemyDataLTWJ>("SkillEnemyDataLTWJ");
  thunder.m_duration = 0.4f, thunder.m_shakeY = thunder.m_shakeZ = 0.5f, thunder.m_shakeEnemyDela = 0.05f;
  thunder.m_shakeDropSpeedAdd = 10;

  for (int type : {TypeSkill::龙卷风群, TypeSkill::飓风, TypeSkill::雷霆万钧}) {
    SCOPED_TRACE(type);
    victim.object().setPosition({0.5f, 0, 5});
    victim.data.m_vec3Position = {0, 0, 6};
    victim.data.m_FskillRange = 1;
    highest = 0;
    int frames = react(type);
    // More than 20 frames shows that the victim was really carried for a while; fewer than 200,
    // well under the limit of react, shows that the reaction ended by itself.
    EXPECT_GT(frames, 20);
    EXPECT_LT(frames, 200);
    EXPECT_GT(highest, 0.3f);
    Vec3 place = victim.object().position();
    EXPECT_NEAR(place.y, 0, 0.05f);
    EXPECT_NEAR(place.x, 0.5f, 0.01f);
    EXPECT_TRUE(sameRotation(victim.object().rotation(), Quat::none()));
  }
}

TEST_F(SkillReactionsTest, WhomAStormTouchesTwiceStillComesBackToItsPlaceAcrossTheRoad) {
  auto& hurricane = tune<SkillEnemyDataJF>("SkillEnemyDataJF");
  hurricane.m_duration = 0.5f, hurricane.m_centerHeight = hurricane.m_radiusY = 1;
  hurricane.m_rotateSpeed = 360, hurricane.m_dropSpeedAdd = 10;
  SkillReactions::begin(victim, TypeSkill::飓风);
  for (int i = 0; i < 10; ++i) {
    step();
    SkillReactions::step(victim);
  }
  // The second storm must find the victim well to the side. If begin took the present x for its
  // home, the victim would come down there and not at 0.5.
  ASSERT_GT(std::abs(victim.object().position().x - 0.5f), 0.3f);
  react(TypeSkill::飓风);
  EXPECT_NEAR(victim.object().position().x, 0.5f, 0.01f);
}

TEST_F(SkillReactionsTest, TheFallFromTheThunderDoesNotHurt) {
  auto& thunder = tune<SkillEnemyDataLTWJ>("SkillEnemyDataLTWJ");
  // The shaking lasts a thousandth of a second, so the fall begins almost at once.
  thunder.m_duration = 0.001f, thunder.m_shakeEnemyDela = 0.001f, thunder.m_shakeY = 0.5f;
  thunder.m_shakeDropSpeedAdd = 10;
  ContentFolder content;
  content.write("Clips/Victim.xml", "<clips><clip name='受伤' length='9'/></clips>");
  auto& player = victim.object().add<ClipPlayer>();
  // The clip file has to be written before this loads it.
  player.setClips(Resources::load<ClipSet>("Clips/Victim"));

  SkillReactions::begin(victim, TypeSkill::雷霆万钧);
  player.stop();  // its clip ends just when it begins to fall
  for (int i = 0; i < 200 && victim.type != ISkill::kNoSkill; ++i) {
    step();
    SkillReactions::step(victim);
  }
  EXPECT_THAT(Journal::take(), ElementsAre("hurt", "over"));
}

TEST_F(SkillReactionsTest, ATornadoLetsGoWhenItLeaves) {
  tune<SkillEnemyDataLJF>("SkillEnemyDataLJF").m_Frotate = 300;
  Object& tornado = Object::create("tornado");
  tornado.setPosition({0, 0, 5});
  victim.piece = tornado;
  SkillReactions::begin(victim, TypeSkill::龙卷风);
  for (int i = 0; i < 50; ++i) {
    tornado.translate({0, 0, 0.1f});
    step();
    SkillReactions::step(victim);
  }
  // Fifty steps of 0.1 take the tornado from 5 to 10, and the victim circles close to it. The
  // notes hold no "over", because it is still being carried.
  EXPECT_NEAR(victim.object().position().z, 10, 0.6f);
  EXPECT_THAT(Journal::take(), ElementsAre("hurt"));

  Object& second = Object::create("second tornado");
  second.setPosition({0, 0, 11});
  victim.piece = second;
  SkillReactions::begin(victim, TypeSkill::龙卷风);
  SkillReactions::step(victim);
  // The second tornado stands at 11, so a victim pulled straight to its middle would be 1 away
  // from 10 and fail. It has to move over gradually.
  EXPECT_NEAR(victim.object().position().z, 10, 0.7f) << "it takes over whom it touches";
  EXPECT_THAT(Journal::take(), testing::IsEmpty()) << "and does not hurt him again";

  second.setActive(false);
  // Only the reaction is stepped here: it has to notice by itself that its piece is no longer
  // active, and let go.
  for (int i = 0; i < 3; ++i) SkillReactions::step(victim);
  EXPECT_EQ(victim.type, ISkill::kNoSkill);
}

}  // namespace

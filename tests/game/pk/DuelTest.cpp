/*
 * Plays duels between the hero and a computer-led opponent in the real "PK" scene. The fixture
 * loads the scene, waits until the duel is on, keeps the opponent from acting on his own and gives
 * the hero ample health. Tests then set both at places along one line, force a state, a skill or a
 * random seed, and step frames until something has happened, before they read health, places,
 * states and poses. Where the opponent's own decisions matter, a test sets stopAttack back to
 * false and fixes his rates.
 */
#include "game/pk/Duel.h"

#include "engine/animation/Animator.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/storage/Resources.h"
#include "game/hero/camera/CameraBlur.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pk/DuelCaster.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKAIControl.h"
#include "game/pk/PKAudience.h"
#include "game/run/control/GameControl.h"
#include "game/skills/SkillManage.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"
#include "ui/gear/skills/SkillConfig.h"

namespace {

using enum ActionState;

// The scene of duels without the menu. The opponent only does what a test says.
class DuelTest : public EngineTest {
 protected:
  DuelTest() {
    for (auto entered = Scene::load("PK"); !entered->isDone;) step();
    stepUntil([] { return Duel::instance->isOn(); });
    foe().stopAttack = true;
    // lost() reckons from maxHP, so the health is refilled after the maximum has changed. In the
    // other order the hero would seem hurt before the first blow.
    hero().maxHP = Healthy::instance->maxHP = 2000;
    Healthy::instance->ResetBlood();
  }

  GameContent content;

  static HeroFighter& hero() { return *Duel::instance->player; }
  static PKAIControl& foe() { return *Duel::instance->enemy; }

  // The condition is asked before the first step, so one that already holds costs no frame. The
  // ASSERT leaves this helper but not the calling test, which goes on with its next line after a
  // failure.
  void stepUntil(const std::function<bool()>& isOver) {
    for (int frames = 0; !isOver(); ++frames) {
      ASSERT_LT(frames, 1000);
      step();
    }
  }
  // The foe strikes from as near as he can, and the hero holds a key meanwhile.
  void letFoeStrike(HoldDirKey held) {
    hero().setPlace(0);
    foe().setPlace(1.4f);
    foe().SetState(Attack);
    while (foe().curState() == Attack) {
      // The key is set again before every frame, so the guard does not depend on whether the game
      // keeps it held from one frame to the next.
      PlayerControl::instance->holdKeyType = held;
      step();
    }
  }
  int lost(const Fighter& one) const { return one.maxHP - one.health(); }
};

TEST_F(DuelTest, BothLeapBackAtTheOpeningAndFaceEachOther) {
  EXPECT_NEAR(hero().place(), -3.6f, 0.01f);
  EXPECT_NEAR(foe().place(), 3.6f, 0.01f);
  EXPECT_FALSE(hero().isLeft());
  EXPECT_TRUE(foe().isLeft());
}

TEST_F(DuelTest, ThePictureOfTheOpeningTurnsWhiteWhenTheyClash) {
  // The fixture has already waited past the opening, so the scene is loaded once more to watch it
  // from PKStart on.
  for (auto entered = Scene::load("PK"); !entered->isDone;) step();
  stepUntil([] { return hero().curState() == PKStart; });
  auto white = Duel::instance->pkStartCameraObj->getBelow<CameraBlur>();
  stepFor(0.86f);
  EXPECT_GT(white->curColor.a, 0.5f);
  stepFor(0.1f);
  EXPECT_FALSE(white->isEnabled());
}

TEST_F(DuelTest, WhoMeetsHisOwnRoleSeesWhoIsWho) {
  auto coat = [](const Fighter& one) {
    return one.model->object().findBelow("Torso")->get<MeshRenderer>()->mesh;
  };
  // The test means something only if both have the same role; then a different mesh shows that one
  // of them was recoloured.
  ASSERT_EQ(foe().role, hero().role);
  EXPECT_NE(coat(foe()), coat(hero()));
}

// Golden armour gives all roles the same colours.
TEST_F(DuelTest, AnOpponentInGoldenArmourWearsBlue) {
  auto coat = [](Object& model) { return model.findBelow("Torso")->get<MeshRenderer>()->mesh; };
  // The role and its skin are chosen before init(), which sets the opponent up again with them.
  // The copy below serves as the usual look to compare him with.
  GameControl::instance->PKAIID = 1;
  GameControl::instance->PKAI_HasSkin = true;
  foe().init();
  Object& usual = Resources::load<Template>("Players/Model/Player_2")->copy();
  usual.findBelow("Armour")->setActive(true);
  step();
  EXPECT_NE(coat(foe().model->object()), coat(usual));
}

TEST_F(DuelTest, TwoInTheSameCornerComeApart) {
  for (Fighter* one : {static_cast<Fighter*>(&hero()), static_cast<Fighter*>(&foe())}) {
    // Both get the same place and the same facing, so neither tells who belongs on which side. The
    // hero has to end on the left, looking right.
    one->setPlace(50);
    one->turn(true);
  }
  stepFor(1);
  EXPECT_GT(foe().place() - hero().place(), 1);
  EXPECT_FALSE(hero().isLeft());
}

TEST_F(DuelTest, AGuardLetsATenthOfEachBlowThrough) {
  // The same seed before both chains gives them the same random draws, so the two losses can be
  // compared. If the open chain costs 100, the guarded one must cost more than 0 and less than 25.
  Random::seed(3);
  letFoeStrike(HoldDirKey::None);
  int open = lost(hero());
  EXPECT_GT(open, 0);

  // The first chain may leave him hurt, and the second one is meant for a hero who is able to
  // guard from its start.
  stepUntil([] { return hero().isFree(); });
  Random::seed(3);
  letFoeStrike(HoldDirKey::Left);
  EXPECT_GT(lost(hero()), open) << "a blow counts once, however long it could hit";
  EXPECT_LT(lost(hero()) - open, open / 4);
  EXPECT_TRUE(hero().isGuarding());
}

// Whoever learns to guard shall see what it is good for.
TEST_F(DuelTest, InALessonTheOpponentStrikesAllHisBlows) {
  // Several chains in a row make it unlikely that full ones come about by chance.
  for (int chain = 0; chain < 5; ++chain) {
    int blows = 0, health = hero().health();
    hero().setPlace(0);
    foe().setPlace(1.4f);
    foe().SetState(Attack);
    while (foe().curState() == Attack) {
      PlayerControl::instance->holdKeyType = HoldDirKey::Left;
      step();
      // The exchange stores the new health and yields the old one, so a frame in which health
      // changed adds 1. This relies on a guarded blow still costing something.
      blows += std::exchange(health, hero().health()) != hero().health();
    }
    EXPECT_EQ(blows, 3);
  }
}

TEST_F(DuelTest, WhoStrikesHisLastBlowAtAGuardIsStruckBack) {
  foe().stopAttack = false;
  foe().attackRate = 1;
  for (bool isWhole : {false, true}) {
    SCOPED_TRACE(isWhole ? "all blows" : "only the first");
    stepUntil([] { return hero().isFree(); });
    foe().rollDelayTimer = 100;
    hero().setPlace(0);
    foe().setPlace(1.4f);
    foe().SetState(DefendMoveBack);
    // This begins the chain with its first blow. In the second round the loop asks again every
    // frame, which carries the chain on to its last blow, and that is the one that the guarding
    // opponent must answer.
    hero().CheckDoubleAttack();
    while (hero().curState() == Attack && foe().isGuarding()) {
      if (isWhole) hero().CheckDoubleAttack();
      step();
    }
    EXPECT_EQ(foe().curState() == Attack, isWhole);
  }
  stepUntil([] { return hero().isHurt(); });
}

TEST_F(DuelTest, ARollLeadsOutOfAHurtOncePerFiveSeconds) {
  hero().setPlace(0);
  foe().setPlace(1.4f);
  foe().SetState(Attack);
  stepUntil([] { return hero().curState() == PKHurt; });
  // While he is hurt, a special attack is refused but a roll is granted. The roll also shields
  // him: his health is the same at its end, although the foe was in the middle of his chain.
  EXPECT_FALSE(hero().CheckSpecialAttack());
  EXPECT_TRUE(hero().UsePKRoll());
  int before = hero().health();
  stepUntil([] { return !hero().IsRoll(); });
  EXPECT_EQ(hero().health(), before);
  EXPECT_FALSE(hero().UsePKRoll());
  stepFor(5);
  EXPECT_TRUE(hero().UsePKRoll());
}

TEST_F(DuelTest, WhoHasNothingLeftInTheAirHasLostAtOnceAndGoesDownWhenHeLands) {
  hero().setPlace(0);
  foe().setPlace(1.4f);
  hero().SetState(SpecialAttack);
  stepUntil([] { return foe().height() > 0.5f; });
  EXPECT_LT(foe().groundCircle->position().y, 0.1f) << "it stays on the ground";
  // The bullet takes exactly what he has left while he is in the air. The duel counts as over at
  // once and time slows down, but he stays in PKHurtFly until he lands, and normal speed is back
  // when the hero celebrates.
  foe().takeBullet(foe().health());
  EXPECT_TRUE(GameControl::instance->PKEND);
  EXPECT_LT(Clock::scale(), 1);
  EXPECT_EQ(foe().curState(), PKHurtFly);
  stepUntil([] { return foe().curState() == PKDead; });
  stepUntil([] { return hero().curState() == PKWin; });
  EXPECT_EQ(Clock::scale(), 1);
  EXPECT_EQ(foe().height(), 0);
}

TEST_F(DuelTest, TheCrowdCheersWhenTheOpponentFliesAndMoansWhenTheHeroDoes) {
  auto crowd = Scene::getAll<PKAudience>();
  ASSERT_GT(crowd.size(), 5u);
  for (const Ref<PKAudience>& one : crowd) {
    EXPECT_NE(one->RoleID, hero().role) << "he fights himself";
    EXPECT_NE(one->RoleID, foe().role);
  }
  // The first spectator stands for the whole crowd here; the clip he is playing tells the mood.
  auto shows = [&](std::string_view clip) { return crowd.front()->anim->current().name == clip; };
  foe().SetState(PKHurtFly);
  stepUntil([=] { return shows("Cheer"); });
  hero().SetState(PKHurtFly);
  stepUntil([=] { return shows("Moan"); });
}

TEST_F(DuelTest, AFinisherTakesAThirdAndBringsBothBack) {
  foe().setPlace(0.4f);
  hero().setPlace(-2);
  // 99 is just short of the full 100 that a finisher needs, so the pair of checks pins the
  // threshold.
  hero().angerPower = 99;
  EXPECT_FALSE(hero().CheckPKFinishAttack());
  hero().angerPower = 100;
  EXPECT_TRUE(hero().CheckPKFinishAttack());
  stepUntil([] { return hero().isOnFinisherStage(); });
  // The finisher is played on a stage far above the field, so both must be brought down again
  // afterwards, to the same height and to about their old places.
  EXPECT_GT(foe().object().position().y, 1000);
  stepUntil([] { return !hero().isOnFinisherStage(); });
  // The share is cut to a whole number: of 101 it would be 33, not 33.33.
  EXPECT_EQ(lost(foe()), int(0.33f * float(foe().maxHP)));
  stepUntil([] { return foe().isFree(); });
  EXPECT_NEAR(foe().place(), 0.4f, 0.5f);
  EXPECT_LT(hero().place(), foe().place());
  EXPECT_EQ(foe().object().position().y, hero().object().position().y);
  EXPECT_TRUE(foe().isLeft());
}

TEST_F(DuelTest, AGuardStopsAFinisher) {
  foe().stopAttack = false;
  // With both rates at 0 he does not choose to guard or strike by himself. The loop below puts him
  // back on guard whenever he drops it.
  foe().defendRate = foe().attackRate = 0;
  hero().setPlace(-1);
  foe().setPlace(1.5f);
  hero().angerPower = 100;
  hero().CheckPKFinishAttack();
  while (hero().CheckPKFinish()) {
    if (!foe().isGuarding()) foe().SetState(DefendMoveBack);
    step();
    ASSERT_FALSE(hero().isOnFinisherStage());
  }
  EXPECT_EQ(lost(foe()), 0);
  // A finisher that was stopped costs about 30 of the 100, not the whole amount.
  EXPECT_NEAR(hero().angerPower, 70, 3);
}

TEST_F(DuelTest, ASkillHurtsTheOtherAndLeavesItsCasterFree) {
  auto skill = std::make_shared<SkillConfig>();
  auto cast = [&](TypeSkill::Id type) {
    hero().setPlace(-2);
    foe().setPlace(1);
    auto& caster = static_cast<DuelCaster&>(*hero().caster);
    caster.hurtValue = 100;
    ASSERT_TRUE(SkillManage::instance->UseSkill(type, false, skill, caster));
    EXPECT_FALSE(hero().isFree());
    stepUntil([] { return !SkillManage::isSkill(); });
    // The end of a skill and the freedom of the fighters are awaited separately, since the next
    // cast moves both to new places and needs a hero who can act.
    stepUntil([] { return hero().isFree() && foe().isFree(); });
  };
  cast(TypeSkill::激光炮);
  EXPECT_GT(lost(foe()), 50);
  EXPECT_EQ(lost(hero()), 0);
  cast(TypeSkill::电光一闪);
  EXPECT_NEAR(hero().place(), -2, 0.1f) << "back where he was";
}

TEST_F(DuelTest, AStormComesBackAndHitsAgain) {
  hero().setPlace(-2);
  foe().setPlace(1);
  static_cast<DuelCaster&>(*hero().caster).hurtValue = 100;
  SkillManage::instance->UseSkill(TypeSkill::飓风, false, std::make_shared<SkillConfig>(), *hero().caster);
  int hits = 0;
  // A frame in which the loss has changed counts as one hit: losses of 0, 100, 100, 200 give two,
  // one for the way out and one for the way back.
  for (int before = 0; SkillManage::isSkill(); step())
    if (int now = lost(foe()); std::exchange(before, now) != now) ++hits;
  EXPECT_EQ(hits, 2);
}

TEST_F(DuelTest, ASkillThatIsCutShortGivesTheCrowdBack) {
  auto isSeen = [] { return CameraFollow::instance->audienceCamera->object().isActive(); };
  SkillManage::instance->UseSkill(TypeSkill::岩球弹, false, std::make_shared<SkillConfig>(), *hero().caster);
  stepUntil([=] { return !isSeen(); });
  // No frame passes between this call and the checks, so clearing the skill must itself switch the
  // crowd's camera on and free the hero.
  SkillManage::instance->ClearSkill();
  EXPECT_TRUE(isSeen());
  EXPECT_TRUE(hero().isFree());
}

// A whirl goes on while he walks, and his pose must end with it.
TEST_F(DuelTest, WhoWalksWithHisSkillStandsAfterIt) {
  SkillManage::instance->UseSkill(
      TypeSkill::龙卷风移动, false, std::make_shared<SkillConfig>(), *hero().caster);
  stepUntil([] { return !SkillManage::isSkill(); });
  step(10);
  EXPECT_EQ(hero().curState(), Stand);
  // State and pose are checked apart, because a hero whose state is Stand could still be showing
  // the walk.
  EXPECT_TRUE(hero().model->aniControl->IsName("Stand"));
}

TEST_F(DuelTest, AnOpponentWhoHasArrivedStandsUntilHeDecides) {
  foe().stopAttack = false;
  // The delay is longer than the second that is watched, so arriving must not be taken for
  // deciding. With the hero at 0 his place equals the distance he keeps, room().
  foe().reactionDelay = 5;
  hero().setPlace(0);
  foe().setPlace(3);
  foe().SetState(ActionState::Run);
  stepFor(1);
  EXPECT_EQ(foe().curState(), Stand);
  EXPECT_NEAR(foe().place(), foe().room(), 0.1f);
}

// The end of his last blow still shows when the next chain begins, and has the name of its first one. It must not hit.
TEST_F(DuelTest, AnOpponentMayStrikeChainAfterChain) {
  Random::seed(1);
  foe().stopAttack = false;
  foe().attackRate = 1;
  foe().nearDistance = 20;
  GameControl::instance->isStopPKAISkill = true;  // nothing but blows
  hero().setPlace(0);
  foe().setPlace(1.4f);
  stepUntil([] { return foe().curState() == Attack; });
  for (int i = 0, health = hero().health(); i < 300; ++i) {
    step();
    ASSERT_NE(foe().curState(), Stand);
    bool hasHit = std::exchange(health, hero().health()) != hero().health();
    // A normalized time of 1 or more means that the clip on show has run out, so a hit in that
    // frame would come from the leftover of the last chain.
    ASSERT_FALSE(hasHit && foe().model->aniControl->GetCurrentStateNormalTime() >= 1);
  }
  // Without this the loop would also pass if no blow ever landed.
  EXPECT_GT(lost(hero()), 0);
}

TEST_F(DuelTest, AWinnerInTheAirComesDownBeforeHeCelebrates) {
  hero().setPlace(0);
  foe().setPlace(1.4f);
  foe().SetState(SpecialAttack);
  stepUntil([] { return hero().height() > 0.5f; });
  foe().takeBullet(foe().health());
  float height = hero().height();
  while (hero().curState() != PKWin) {
    step();
    // The height may shrink by less than half a unit per frame, which tells a fall from a sudden
    // drop to the ground.
    ASSERT_GT(hero().height(), height - 0.5f) << "he drops like a stone";
    height = hero().height();
  }
  EXPECT_EQ(height, 0);
}

// Skills of all kinds, finishers and throws meet each other at random moments. Nobody may stick, float or leave the picture.
TEST_F(DuelTest, BothComeOutOfWhateverHappens) {
  // A fixed seed makes a failure come back at the same moment on the next run.
  Random::seed(7);
  foe().defend = int(GameControl::instance->PKDefendTransValue);
  // With a maximum of 1 the share is cut to int(0.33) = 0, so finishers can be used again and
  // again without ending the duel.
  foe().maxHP = 1;  // finishers take a share of it
  auto skill = std::make_shared<SkillConfig>();
  auto act = [&](Fighter& one) {
    auto& caster = static_cast<DuelCaster&>(*one.caster);
    caster.hurtValue = 10;
    // 0 and 1 cast a skill, and 2 to 5 have one act each. Skills and blows wait for a free
    // fighter; the other acts are tried in any state, and the fighter himself has to refuse them.
    int drawn = Random::range(0, 6);
    if (drawn < 2 && one.isFree()) SkillManage::instance->UseSkill(anySkill(), false, skill, caster);
    if (drawn == 2 && one.isFree()) one.SetState(Attack);
    if (drawn == 3) one.CheckSpecialAttack();
    if (drawn == 4) one.UsePKRoll();
    if (drawn == 5) one.angerPower = 100, one.CheckPKFinishAttack();
  };
  for (int moment = 0; moment < 150; ++moment) {
    act(Random::range(0, 2) ? static_cast<Fighter&>(hero()) : foe());
    stepFor(Random::range(0.f, 0.7f));
    Healthy::instance->ResetBlood();
    // Four moments out of five go straight on to the next act, so acts pile up on unfinished ones
    // before the fighters are given time to settle.
    if (moment % 5) continue;
    float longest = 12;
    // Both must be free, with no skill running, for five frames in a row. A single busy frame sets
    // the count back to 0, so a short gap between two states does not pass for rest.
    for (int quiet = 0; quiet < 5 && longest > 0; longest -= 0.02f) {
      step();
      quiet = hero().isFree() && foe().isFree() && !SkillManage::isSkill() ? quiet + 1 : 0;
    }
    ASSERT_GT(longest, 0) << *names(None).nameOf(int(hero().curState())) << " and "
                          << *names(None).nameOf(int(foe().curState())) << " after " << moment;
    auto [left, right] = Duel::instance->sides();
    for (const Fighter* one : {static_cast<Fighter*>(&hero()), static_cast<Fighter*>(&foe())}) {
      EXPECT_NEAR(one->object().position().y, 0, 0.01f);
      EXPECT_EQ(one->height(), 0);
      EXPECT_GT(one->place(), left);
      EXPECT_LT(one->place(), right);
      // Looking left is right exactly when the other stands at the smaller place, so this covers
      // both fighters.
      EXPECT_EQ(one->isLeft(), one->other().place() < one->place());
    }
    // The checks above do not stop the test, so it ends here at the first bad moment instead of
    // repeating the same failure in later ones.
    ASSERT_FALSE(HasFailure()) << "after " << moment;
  }
}

}  // namespace

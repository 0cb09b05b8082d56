/*
 * Starts a level, lets randomly drawn acts befall the hero and then makes sure that the player can
 * still steer him. play runs act for each moment and, after every sixth, giveHimBack, which plays
 * on until he is free, and check, which looks at his footing, his keys and the picture. The acts
 * work on the game's singletons, and several do nothing while the hero is not free or the run
 * stands still. What goes wrong ends in fail, whose exception tells the hero's state along with
 * the acts.
 */
#include "app/players/Moments.h"

#include "app/players/Fights.h"
#include "app/players/NewTables.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Clock.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Random.h"
#include "engine/physics/Physics.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/ui/Unseen.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/camera/IndependentCameraPlay.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/skills/SkillManage.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/speak/UISpeak.h"

namespace {

constexpr float kLongestHold = 60;  // seconds in which everything that holds him must be over
constexpr float kShortestFrame = 0.008f, kLongestFrame = 0.033f;  // seconds; a fight has no longer steps
constexpr float kStep = 0.2f;        // seconds of a walk that shows where a key leads
constexpr float kTolerance = 0.02f;  // metres above or below the road
constexpr int kPause = 6;            // moments between two looks

PlayerControl& hero() {
  return *PlayerControl::instance;
}
Vec3 place() {
  return hero().trans->position();
}

bool isShown(const char* panel) {
  return Fights::isShown(panel);
}

void cast(bool isPet) {
  if (hero().CloseSkillButtonEvent() || hero().playerAction->curHurtHeight > 0) return;
  SkillManage::instance->UseSkill(anySkill(), isPet, std::make_shared<SkillConfig>());
}

// He comes to one of those that carry him, or throw him on.
void goToObstacle() {
  if (!hero().IsFree() || !Master::IsGameRun()) return;
  std::vector<Ref<ObstacleComponent>> found;
  for (const auto& one : Scene::getAll<ObstacleComponent>())
    if (one->triggerResult == TriggerResult::弹跳 || one->triggerResult == TriggerResult::主角跟随)
      found.push_back(one);
  if (found.empty()) return;
  ObstacleComponent& chosen = *Lots::oneOf(found);
  chosen.Init();
  // Only z changes. An obstacle at 50 puts him at 48.4, so he meets it when he goes on along
  // positive z.
  hero().trans->setPosition({place().x, place().y, chosen.object().position().z - 1.6f});
}

void goToEnemy() {
  Ref<Object> target;
  // IsFree comes first, so no enemy is looked up while something else holds him. target is used
  // only after GetNearestEnemy has answered true.
  if (hero().IsFree() && EnemyManager::instance->GetNearestEnemy(60, target))
    hero().trans->setPosition({place().x, place().y, target->position().z - 2});
}

void hurtAll() {
  // The loop goes through a copy, so a hit that changes enemyList does not disturb it.
  for (const Ref<EnemyBase>& enemy : std::vector(EnemyManager::instance->enemyList))
    if (enemy) enemy->OnHurtBullet(enemy->object(), 4000);
}

void walkOn() {
  // The key must be pressed anew in each frame. This act passes up to two seconds by itself,
  // before pass adds its own time.
  for (float left = 2; left > 0 && hero().IsFree(); left -= Clock::delta()) {
    WQUIInterface::instance->MoveToRight();
    ScriptHand::passFrame();
  }
}

void showShot() {
  const auto& shots = SpawnManager::instance->independentCameraPrefab;
  if (shots && Master::IsGameRun() && !SkillManage::isSkill())
    shots->copyAt(place()).get<IndependentCameraPlay>()->Init("Ogre", {});
}

void flyCamera() {
  if (Master::IsGameRun() && !SkillManage::isSkillLockMove())
    CameraFollow::instance->ShowObstacleCamera(
        {Vec3(0)}, {place() + Vec3(12, 3, 6)}, {0.3f, 0.3f}, {0.2f, 0}, true);
}

void pause() {
  // Works as a switch: a second pause ends the first. Behind PushPanel or after the end of the
  // level nothing is resumed here; giveHimBack deals with the panel.
  if (Master::IsGameRun())
    WQUIInterface::instance->PauseGame();
  else if (!isShown("PushPanel") && !LevelModelManager::instance->isLevelFinish)
    WQUIInterface::instance->ResumeGame();
}

void hit(HurtType type) {
  hero().OnHurt(*EnemyManager::instance->object().parent(), type, 1);
}

bool isOver() {
  return isShown("UIGameResult") || isShown("UIGameResultFailure");
}

void startLevel() {
  // Starts from the main menu, so a level that is over or still has its hero is left first. The
  // wait at the end matters because the acts and checks dereference PlayerControl::instance.
  if (isOver() || PlayerControl::instance) Fights::leave();
  Fights::offerLevel(4);
  Fights::enter();
  Fights::passUntil("the way into the level", 10, [] { return bool(PlayerControl::instance); });
}

// The lambdas capture nothing, so they look up the singletons when they run and still work after
// startLevel has brought another hero. An act whose conditions do not hold still counts as a
// moment.
constexpr RandomActs::Act kActs[] = {
    {"skill", [] { cast(false); }, 3},
    {"pet's skill", [] { cast(true); }},
    {"throw", [] { hit(HurtType::后退击飞受伤); }, 2},
    {"flinch", [] { hit(HurtType::普通受伤); }},
    {"time is up", [] { hero().OnDead(); }, 0.7f},
    {"health", [] { Healthy::instance->AddHealthyValueMul(50); }},
    {"pause", pause, 1.5f},
    {"dialogue", [] { LevelModelManager::instance->ShowLevelStory(); }, 0.5f},
    {"shot", showShot, 0.7f},
    {"camera flight", flyCamera, 0.7f},
    {"obstacle", goToObstacle, 4},
    {"enemy", goToEnemy, 3},
    {"all are hurt", hurtAll, 0.7f},
    {"way", walkOn, 4},
    {"roll", [] { hero().playerAction->UsePKRoll(); }},
    {"new table", NewTables::arrive},
};

}  // namespace

Moments::Moments() : m_acts(kActs) {}

void Moments::play(int count) {
  ScriptHand::setFrames(kShortestFrame, kLongestFrame);
  startLevel();
  // The try block is the body of the loop. A NoneRef from an act or a check becomes a report with
  // the hero's state, while the runtime_error of fail passes through and ends play.
  for (m_done = 0; m_done < count; ++m_done) try {
      act();
      // With six moments between looks, m_done 0 to 4 go on at once and 5 is the first to be
      // checked. Of 200 moments 33 are followed by a check, the last at m_done 197.
      if (m_done % kPause < kPause - 1) continue;
      giveHimBack();
      check();
    } catch (const NoneRef& error) {
      fail(error.what());
    }
  ScriptHand::setFrames(Clock::kFixedStep, Clock::kFixedStep);
}

// The player holds a key meanwhile, or strikes.
void Moments::pass(float seconds) {
  // One draw holds for the whole time: 0 is left, 1 and 2 are right, 3 strikes. He thus goes right
  // twice as often as left.
  int keys = Random::range(0, 4);
  for (double end = Clock::now() + seconds; Clock::now() < end;) {
    // While the interface changes or no hero exists, the keys would reach nobody, so the rest of
    // the time is dropped.
    if (WQUIInterface::instance->isChanging() || !PlayerControl::instance) return;
    if (keys == 0) WQUIInterface::instance->MoveToLeft();
    if (keys == 1 || keys == 2) WQUIInterface::instance->MoveToRight();
    if (keys == 3 && Master::IsGameRun()) WQUIInterface::instance->ReleaseAttackSkill();
    ScriptHand::passFrame();
  }
}

void Moments::act() {
  // The text is put together before next is called, so it tells where he was and what he did
  // before this act.
  m_acts.next(fmt::format("after {:.2f} s, in state {} at {:.1f} {:.1f}", Clock::now(),
                          nameOf(hero().playerAction->curState), place().y, place().z));
  // Some come in the same frame, some in the next one.
  int soon = Random::range(0, 6);
  // One time in six the wait is zero: the loop in pass does not run and the next act meets this
  // one in the same frame. Another one in six waits 0.01 s, which a frame or two cover.
  pass(soon == 0 ? 0 : soon == 1 ? 0.01f : Random::range(0.f, 0.8f));
}

// Does in each frame what a player would do to go on: starts a level after a result, accepts the
// revival, clicks the dialogue away or ends the pause. It returns only when the game runs and he
// is free and takes input; after kLongestHold it fails.
void Moments::giveHimBack() {
  float left = kLongestHold;
  for (; left > 0; left -= Clock::delta()) {
    if (isOver()) startLevel();
    // At most one of these three happens in a frame. The panel comes before the pause, because he
    // must be revived there and not merely resumed.
    if (isShown("PushPanel")) {
      PushUI::Hide(false);
      hero().Resurrection();
    } else if (UISpeak::instance && UISpeak::instance->object().isActive()) {
      UISpeak::instance->OnClickBreak();
    } else if (Master::GameState() == GameState::Pause) {
      WQUIInterface::instance->ResumeGame();
    }
    if (Master::IsGameRun() && hero().IsFree() && hero().EnableInput()) return;
    ScriptHand::passFrame();
  }
  fail("nobody gives him back");
}

void Moments::check() {
  // The ray starts above him, so it also finds the road when he has sunk a little. fail does not
  // return, so the next lines have a hit to work with.
  auto ground = Physics::ray(place() + kUp, -kUp, 100, Project::layerMask("Ground"));
  if (!ground) fail("there is no road below him");
  if (std::abs(ground->point.y - place().y) > kTolerance) fail("he floats or sinks");
  // A cosine of 0.999 allows about 2.6 degrees. Walking left does not turn him either: checkKey
  // expects a mirrored scale instead.
  if (hero().trans->up().y < 0.999f || hero().trans->forward().z < 0.999f) fail("he leans or is turned");
  checkKey(true);
  checkKey(false);

  if (LevelModelManager::instance->isLevelFinish) return;
  if (Unseen::hides(*GameRunUI::instance->m_objectUI)) fail("his buttons are not in the picture");
  Vec3 onScreen{-1};
  // Viewport coordinates run from 0 to 1 in both directions. onScreen lives outside so that the
  // report can give the last point; it is still -1 if there was no enabled camera.
  auto isSeen = [&onScreen] {
    Ref<Camera> camera = Camera::main();
    if (!camera || !camera->isEnabled()) return false;
    onScreen = camera->toViewport(place() + kUp);
    return onScreen.x > 0 && onScreen.x < 1 && onScreen.y > 0 && onScreen.y < 1;
  };
  // The camera has three seconds to find him again. If something takes him meanwhile, the wait
  // ends well, as he need not be in the picture then.
  if (!ScriptHand::passUntil([&] { return isSeen() || !hero().IsFree(); }, 3))
    fail(fmt::format("he is not in the picture, but at {:.2f} {:.2f},", onScreen.x, onScreen.y));
}

// Enemies go on with what they do, so it may take him several steps.
void Moments::checkKey(bool toLeft) {
  for (int tries = 0; tries < 60; ++tries) {
    giveHimBack();
    // Presses the key for one frame and tells whether he runs after it. Anything that takes him or
    // changes his state makes it false, and the try starts over.
    auto walk = [toLeft] {
      toLeft ? WQUIInterface::instance->MoveToLeft() : WQUIInterface::instance->MoveToRight();
      ScriptHand::passFrame();
      return hero().IsFree() && hero().playerAction->curState == ActionState::Run;
    };
    // The first press only sets him going, so its result does not count. The second must find him
    // running before the way is measured.
    walk();
    if (!walk()) continue;
    float from = place().z;
    bool isWalking = true;
    for (float time = 0; isWalking && time < kStep; time += Clock::delta()) isWalking = walk();
    if (!isWalking) continue;
    // To the left his scale along z is negative. The flag and the scale must both agree with the
    // key.
    if (hero().IsDirectLeft() != toLeft || (hero().trans->localScale().z < 0) != toLeft)
      fail("he looks the wrong way");
    if (!hero().characterModelCtrl->aniControl->IsName("Run")) fail("he slides along");
    float way = place().z - from;
    // Only a way against the key fails, beyond a centimetre. With the left key 0.05 is an error,
    // while 0 passes, as when something blocks him.
    if (toLeft ? way > 0.01f : way < -0.01f) fail(fmt::format("he walks {:.2f} the wrong way", way));
    return;
  }
  fail("he does not walk");
}

void Moments::fail(const std::string& what) const {
  std::string told = fmt::format(
      "{} after {} moments, in state {} at {:.2f} {:.2f}:", what, m_done,
      nameOf(hero().playerAction->curState), place().y, place().z);
  // Leaders are told by their number. The loop ends with Victory, so a Leader with a higher value
  // would be left out of the report.
  for (int leader = 0; leader <= int(Leader::Victory); ++leader)
    if (hero().lead.isTakenBy(Leader(leader))) told += fmt::format(" led by {}", leader);
  told += fmt::format(" {}", nameOf(Master::GameState()));
  throw std::runtime_error(told + m_acts.last());
}

namespace {

// A word of play scripts: moments 200
const PlayCommand moments("moments", [](PlayLine& line) { Moments().play(line.integer()); });

}  // namespace

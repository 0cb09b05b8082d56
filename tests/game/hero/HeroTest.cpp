/*
 * Builds the scene in which the hero tests run, and the helpers that drive it. The constructor
 * sets up saved values and managers, copies the player and the camera box, joins them, and only
 * then starts the run and lets two frames pass. A sandbag accepts each hit and records it, so that
 * tests can count blows and see in which frames they came.
 */
#include "tests/game/hero/HeroTest.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/skills/SkillManage.h"
#include "game/tutorial/TutorialManager.h"

const Class Sandbag::description = Class::of<Sandbag, EnemyBase>("Sandbag");

bool Sandbag::OnHurt(const PlayerAttackData&, bool isClosing, int) {
  ++hits;
  closingHits += isClosing;
  hitFrames.push_back(Clock::frame());
  return true;
}
std::span<const float> Sandbag::getMinZ() {
  // The span points to this member, so it is valid as long as the bag lives and shows the value of
  // the latest call.
  m_min = object().position().z - 0.3f;
  return {&m_min, 1};
}
std::span<const float> Sandbag::getMaxZ() {
  m_max = object().position().z + 0.3f;
  return {&m_max, 1};
}

Object& HeroTest::makeManagers() {
  GameDataManager::Initialize();
  // Saved before the player is built, because his model and weapon are chosen by these values.
  GameDataManager::setVal(G_DataType::Role_Id, 100);
  GameDataManager::setVal(G_DataType::Weapon_Index, 1);
  Object& managers = Object::create("Managers");
  managers.add<EnemyManager>();
  managers.add<LevelModelManager>();
  managers.add<GroundManager>();
  managers.add<SkillManage>();
  managers.add<TutorialManager>();
  return managers;
}

// Members are set up in the order of their declaration: first the content, then the managers, then
// the hero, from whose object action and health are taken.
HeroTest::HeroTest()
    : managers(makeManagers()),
      hero(*Resources::load<Template>("Players/Player")->copy().get<PlayerControl>()),
      action(*hero.object().get<PlayerAction>()),
      health(*hero.object().get<Healthy>()),
      cameras(*Resources::load<Template>("Players/CameraBox")->copy().get<CameraFollow>()) {
  hero.object().setName("Player");
  cameras.target = hero.object().find("CameraTarget");
  hero.shipsContrl->Init({});
  // Can be read only after Init, which builds the model that has this animator.
  body = hero.characterModelCtrl->aniControl;
  hero.SetPlayerLimited(-50, 50);
  cameras.SetCameraLimited(-50, 50);
  cameras.Init();
  Master::GameState(GameState::Running);
  step(2);
}

Sandbag& HeroTest::putSandbag(float z) {
  Object& object = Object::create("Sandbag");
  object.setPosition({0, 0, z});
  auto& bag = object.add<Sandbag>();
  EnemyManager::instance->AddEnemy(bag);
  return bag;
}

void HeroTest::press() {
  action.CheckDoubleAttack();
}

void HeroTest::walk(HoldDirKey direction, float seconds) {
  // Sets the key anew before each step of 0.02 s. The 0.001 keeps a rounding error from adding a
  // step: 0.1 s makes five.
  for (float time = 0; time < seconds - 0.001f; time += 0.02f) {
    hero.holdKeyType = direction;
    step();
  }
}

bool HeroTest::shows(const std::string& state) const {
  return body->IsName(state) || body->IsName(state, true);
}

void HeroTest::stepUntil(const std::function<bool()>& isOver) {
  for (int frames = 0; !isOver(); ++frames) {
    // Ends only this helper when it fails; the calling test goes on with its next line.
    ASSERT_LT(frames, 500);
    step();
  }
}

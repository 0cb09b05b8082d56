#include "game/run/control/LevelModelManager.h"

#include "core/events/GameEventDispatcher.h"
#include "core/log/OstrunLog.h"
#include "core/text/XMLReader.h"
#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/hero/action/AttackData.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraAdjustData.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pickups/LostItemManager.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/GameLevelReward.h"
#include "game/run/control/Master.h"
#include "game/run/control/ProtectedNpc.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/openings/StartCGCtrl.h"
#include "game/skills/SkillManage.h"
#include "ui/flow/WQUIInterface.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class LevelModelManager::description =
    Class::of<LevelModelManager>("LevelModelManager")
        .field("successTarget", &LevelModelManager::successTarget)
        .field("successSplineData", &LevelModelManager::successSplineData)
        .field("waitTime", &LevelModelManager::waitTime)
        .field("autoPickupInterval", &LevelModelManager::autoPickupInterval)
        .field("autoPickupWaitTime", &LevelModelManager::autoPickupWaitTime);

namespace {

constexpr int kFirstLevel = 1;          // it has an opening of its own
constexpr float kTimeOfNewLife = 0.5f;  // the share of the limit that a revived hero gets
constexpr float kTouchRange = 100;      // from the camera to a box
constexpr float kResultDepth = 20;      // the hero's camera then draws over the panel

// The level that was chosen, or the one that the scene names.
std::shared_ptr<ModelLevelMessage> presentLevel() {
  int ofScene = GameControl::instance->levelId;
  if (!ModelLevelManager::instance) {
    ConfigTable<ModelLevelMessage> levels("ModelLevelData", &ModelLevelMessage::levelID);
    levels.loadOnce();
    return levels.find(ofScene);
  }
  return GameControl::instance->isPKMode
             ? ModelLevelManager::instance->getModelLevelMessage(ofScene)
             : ModelLevelManager::instance->getModelLevelMessage();
}

int wholeSeconds(float time) {
  return int(std::ceil(time));
}

Ref<Object> makeInactive(const std::string& path) {
  Asset<Template> original = Resources::load<Template>(path);
  return original ? Ref<Object>(original->copyInactive()) : nullptr;
}

}  // namespace

// --- the start

void LevelModelManager::Initialize() {
  OstrunLog::Log("LeveModelManager is Init", !GameHelper::isGame(), ModelLevelManager::instance);
  if (auto level = presentLevel())
    takeRules(*level);
  else
    Console::error("there is no level {}", GameControl::instance->levelId);
  makeOpening();
  if (GameHelper::isGame()) {
    enemyBloodMultiple = GameRunUI::getCoefficientEnemyBlood();
    enemyAttackMultiple = GameRunUI::getCoefficientEnemyAttack();
  }
  if (!IsDefendLevel()) return;
  protectTrans = makeInactive("Open_scene/ProtectedNpc");
  if (protectTrans) protectedNpc = protectTrans->get<ProtectedNpc>();
}

void LevelModelManager::takeRules(const ModelLevelMessage& level) {
  type = LevelType(level.levelType);
  levelID = level.levelID;
  for (const std::string& target : split(level.levelTargetID, ','))
    if (std::optional<int> id = parseInt(target)) targetID.push_back(*id);
  limitTime = curLimitTime = float(level.limitTime);
  preLimitTime = level.limitTime;
  AdjustCamera(level.cameraID);
}

void LevelModelManager::makeOpening() {
  const auto& start = GameControl::instance->startCGCtrl;
  if (!start || !start->isPlayCG) return;
  if (levelID == kFirstLevel)
    openning = makeInactive("Open_scene/open");
  else
    enterScene = makeInactive("Open_scene/goscene");
}

void LevelModelManager::AdjustCamera(int cameraId) {
  CameraFollow& cameras = *CameraFollow::instance;
  auto rows = XMLReader<std::vector<CameraAdjustData>>::ImportXMLDataInPlayingMode("data/CameraAdjust")
                  .value_or(std::vector<CameraAdjustData>());
  auto row = std::ranges::find(rows, cameraId, &CameraAdjustData::id);
  if (row != rows.end())
    row->Deserialize(cameras);
  else
    OstrunLog::Error(fmt::format("CameraID={}未找到", cameraId));
  cameras.Init();
}

void LevelModelManager::ShowLevelStory() {
  if (!GameRunUI::instance) return;
  PlayerControl::instance->EnableInput(false);
  Callback<bool> closed(*this, [](bool) {
    GameRunUI::instance->ShowTargetPanel(true);
    PlayerControl::instance->EnableInput(true);
  });
  UISpeak::ShowStory(levelID, closed);
}

// --- the rules

void LevelModelManager::SetEnemyProgress(int enemyID) {
  if (type != LevelType::Enemy) return;
  bool counts = std::ranges::any_of(targetID, [enemyID](int id) { return id == 0 || id == enemyID; });
  if (counts) ++curTargetCount;
  if (GameRunUI::instance) GameRunUI::instance->m_targetUI->SetTarget(float(curTargetCount));
}

void LevelModelManager::StartCountdown() {
  if (type != LevelType::Time) return;
  startCountdown = true;
  if (GameRunUI::instance) GameRunUI::instance->ShowCountDown(preLimitTime);
}

void LevelModelManager::onFrame() {
  if (!startCountdown || isLevelFinish || curLimitTime <= 0 || !Master::IsGameRun()) return;
  if (PlayerControl::instance->isPush || CameraFollow::instance->m_isObstacleCamera) return;
  setTime(std::max(0.f, curLimitTime - Clock::delta()));
  if (curLimitTime <= 0) PlayerDead();
}

void LevelModelManager::setTime(float time) {
  curLimitTime = time;
  int shown = std::exchange(preLimitTime, wholeSeconds(time));
  if (shown != preLimitTime && GameRunUI::instance) GameRunUI::instance->ShowCountDown(preLimitTime);
}

Routine LevelModelManager::PlayerDead() {
  co_await until([] { return PlayerControl::instance->playerAction->IsPlayerCanDead(); });
  PlayerControl::instance->OnDead();
}

void LevelModelManager::Resurrection() {
  if (type == LevelType::Time)
    setTime(std::min(curLimitTime + limitTime * kTimeOfNewLife, limitTime));
  else if (protectedNpc)
    protectedNpc->Resurrection();
}

bool LevelModelManager::IsProtectedNpcExist() const {
  return IsDefendLevel() && hasProtectedNpc && protectTrans && protectTrans->isActive();
}

void LevelModelManager::OnCreateProtectedNpc(const Object& target, int hp, int defend) {
  if (!protectTrans) return;
  protectTrans->setActive(true);
  protectTrans->setPosition(target.position());
  protectTrans->setRotation(target.rotation());
  protectTrans->setLocalScale(target.scale());
  protectedNpc->Init(hp, defend);
  hasProtectedNpc = true;
}

void LevelModelManager::OnProtectedNpcHurt(int damage) {
  if (protectedNpc) protectedNpc->OnHurt(damage);
}

// --- the boxes at the end

void LevelModelManager::OnRewardBoxHurt(const PlayerAttackData& data) {
  if (!isLevelFinish) return;
  const PlayerControl& hero = *PlayerControl::instance;
  float z = hero.trans->position().z, nearest = data.minAttackDistance, farthest = data.maxAttackDistance;
  float from = hero.IsDirectLeft() ? z - farthest : z + nearest;
  float to = hero.IsDirectLeft() ? z - nearest : z + farthest;
  for (const Ref<GameLevelReward>& box : {goldReward, cuprumReward}) {
    if (!box) continue;
    float middle = box->object().position().z;
    if (to >= middle - box->size / 2 && from <= middle + box->size / 2) box->OnHurt();
  }
}

void LevelModelManager::InitRewardBoxHurt() {
  for (const Ref<GameLevelReward>& box : {goldReward, cuprumReward})
    if (box) box->isHurt = false;
}

void LevelModelManager::UpdateRewardBox() {
  if (!isLevelFinish || Input::touches().empty()) return;
  const Touch& touch = Input::touches().front();
  if (touch.phase != Touch::Phase::Began) return;
  const Camera& camera = *CameraFollow::instance->GetMainCamera();
  Vec3 eye = camera.object().position();
  Vec3 ahead = normalized(camera.fromScreen({touch.position, 1}) - eye);
  if (auto hit = Physics::ray(eye, ahead, kTouchRange, Project::layerMask("Look")))
    if (auto box = hit->object->get<GameLevelReward>()) box->OnHurtImmediate();
}

// --- the victory

void LevelModelManager::LevelComplete() {
  completeLevel();
}

Routine LevelModelManager::completeLevel() {
  while (!PlayerControl::instance->IsUp()) co_await nextFrame();
  isLevelFinish = true;
  CameraFollow::instance->UpdateScreenSide();
  bool isGoldOffer = Random::range(0, 2) == 0;
  goldReward = showBox(SpawnManager::instance->goldRewardBox, isGoldOffer);
  cuprumReward = showBox(SpawnManager::instance->cuprumRewardBox, !isGoldOffer);
  Routine gold = runBox(goldReward), cuprum = runBox(cuprumReward);
  co_await gold;
  co_await cuprum;
  co_await playTime(waitTime);
  LostItemManager::instance->RemoveAllPickup(autoPickupInterval);
  co_await playTime(autoPickupWaitTime);
  clearRoad();
  showVictory();
}

Ref<GameLevelReward> LevelModelManager::showBox(const Ref<Object>& box, bool needPush) {
  if (!box) return {};
  box->setActive(true);
  auto reward = box->get<GameLevelReward>();
  reward->Init(needPush);
  return reward;
}

Routine LevelModelManager::runBox(Ref<GameLevelReward> box) {
  while (box && !box->OnUpdate()) co_await nextFrame();
}

// Waits as long as the run goes on for so many seconds.
Routine LevelModelManager::playTime(float time) {
  while (time > 0) {
    co_await nextFrame();
    if (Master::IsGameRun()) time -= Clock::delta();
  }
}

void LevelModelManager::clearRoad() {
  PlayerControl& hero = *PlayerControl::instance;
  hero.EnableInput(false);
  hero.playerAction->SetState(ActionState::Stand);
  Master::GameState(GameState::LevelComplete);
  if (PlayerEffect::instance) PlayerEffect::instance->StopAllEffects();
  hero.StopAttackDefendEffect();
  hero.TurnRight();
  CameraFollow::instance->StopSmoothCameraShake();
  LostItemManager::instance->RemoveAllProps();
  LostItemManager::instance->RemoveAllPickupImmediate();
  for (const Ref<GameLevelReward>& box : {goldReward, cuprumReward})
    if (box) box->object().setActive(false);
  if (SkillManage::instance) SkillManage::instance->ClearSkill();
  if (GameRunUI::instance) GameRunUI::Hide();
}

Routine LevelModelManager::showVictory() {
  Ref<PlayerModelController> hero = PlayerControl::instance->characterModelCtrl;
  GameEventDispatcher::dispatcherEvent(*hero, PlayerAnimatorEvent(PlayerAnimatorEventType::Success));
  m_flight.begin(successSplineData, *successTarget);
  while (!m_flight.isOver()) {
    co_await nextFrame();
    m_flight.advance(Clock::delta());
  }
  co_await until([hero] { return hero->aniControl->CheckAnimatorLastStateFinished(); });
  Master::GameState(GameState::Pause);
  CameraFollow::instance->cam.at(1)->depth = kResultDepth;
  if (GameRunUI::instance)
    WQUIInterface::instance->ShowTipUI(true);
  else
    OstrunLog::Error("任务完成: 成功!");
}

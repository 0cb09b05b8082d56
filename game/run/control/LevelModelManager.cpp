/*
 * Sets up the chosen level and passes the events of the run on to the parts that judge them.
 * Initialize finds the row of the level, fills the rules, adjusts the camera and prepares the
 * opening and the protected npc, both inactive. Afterwards each frame and each defeated enemy goes
 * to the rules and the challenge, and LevelComplete hands over to the victory. That routine sets
 * isLevelFinish, which lets blows and touches through to the boxes.
 */
#include "game/run/control/LevelModelManager.h"

#include "core/log/OstrunLog.h"
#include "core/text/XMLReader.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/hero/camera/CameraAdjustData.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/ProtectedNpc.h"
#include "game/run/openings/StartCGCtrl.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class LevelModelManager::description =
    Class::of<LevelModelManager>("LevelModelManager")
        .FIELDS(LevelModelManager, successTarget, successSplineData, waitTime, autoPickupInterval,
                autoPickupWaitTime);

namespace {

constexpr int kFirstLevel = 1;  // it has an opening of its own
constexpr int kContest = -1;    // takes place on a lake
constexpr int kCameraOfDuels = 1;

// The level that was chosen, or the one that the scene names.
int presentLevelID() {
  // A PK fight takes the level of the scene even if the menu has left its manager behind.
  bool isChosen = ModelLevelManager::instance && !GameControl::instance->isPKMode;
  return isChosen ? ModelLevelManager::instance->CurLevelID : GameControl::instance->levelId;
}

std::shared_ptr<ModelLevelMessage> presentLevel() {
  if (ModelLevelManager::instance) return ModelLevelManager::instance->getModelLevelMessage(presentLevelID());
  // Without the menu's manager the table is read here, so a scene opened directly still finds its
  // level.
  ConfigTable<ModelLevelMessage> levels("ModelLevelData", &ModelLevelMessage::levelID);
  levels.loadOnce();
  return levels.find(presentLevelID());
}

// The copy stays inactive until somebody needs it. Without the template the result is none, which
// callers have to expect.
Ref<Object> makeInactive(const std::string& path) {
  Asset<Template> original = Resources::load<Template>(path);
  return original ? Ref<Object>(original->copyInactive()) : nullptr;
}

}  // namespace

// --- the start

void LevelModelManager::Initialize() {
  OstrunLog::Log("LeveModelManager is Init", !GameHelper::isGame(), ModelLevelManager::instance);
  auto level = presentLevel();
  if (!level && GameControl::instance->isPKMode) {  // an update has left it out, and a duel can do without
    // Only the number and the camera are set here; type, rules and multiples keep their defaults.
    levelID = presentLevelID();
    return AdjustCamera(kCameraOfDuels);
  }
  if (!level) return Console::error("there is no level {}", presentLevelID());  // nor roads for it
  // LevelRules reads the type through its reference to this object, so it has to be set before
  // enemies or seconds are counted.
  type = level->type();
  levelID = level->levelID;
  m_rules.take(*level);
  AdjustCamera(level->cameraID);
  makeOpening();
  // In PK fights and outside the game proper both multiples stay at 1.
  if (GameHelper::isGame() && !GameControl::instance->isPKMode) {
    enemyBloodMultiple = GameRunUI::getCoefficientEnemyBlood();
    enemyAttackMultiple = GameRunUI::getCoefficientEnemyAttack();
  }
  if (!IsDefendLevel()) return;
  // Made now but shown only by OnCreateProtectedNpc, once its place on the road is known.
  protectTrans = makeInactive("Open_scene/ProtectedNpc");
  if (protectTrans) protectedNpc = protectTrans->get<ProtectedNpc>();
}

void LevelModelManager::makeOpening() {
  // The lake is copied active and takes the place of an opening, whatever startCGCtrl says.
  if (levelID == kContest) return void(Resources::load<Template>("Lake/Lake")->copy());
  const auto& start = GameControl::instance->startCGCtrl;
  if (!start || !start->isPlayCG) return;
  if (levelID == kFirstLevel)
    openning = makeInactive("Open_scene/open");
  else
    enterScene = makeInactive("Open_scene/goscene");
}

void LevelModelManager::AdjustCamera(int cameraId) {
  CameraFollow& cameras = *CameraFollow::instance;
  // A file that cannot be read counts as an empty list, so it ends in the same message as an
  // unknown ID.
  auto rows = XMLReader<std::vector<CameraAdjustData>>::ImportXMLDataInPlayingMode("data/CameraAdjust")
                  .value_or(std::vector<CameraAdjustData>());
  auto row = std::ranges::find(rows, cameraId, &CameraAdjustData::id);
  if (row != rows.end())
    row->Deserialize(cameras);
  else
    OstrunLog::Error(fmt::format("CameraID={}未找到", cameraId));
  // Runs after the row has been applied, and also when none was found, so the cameras start in
  // either case.
  cameras.Init();
}

void LevelModelManager::ShowLevelStory() {
  if (!GameRunUI::instance) return;
  // Taken before the story opens, so that the callback, however early it comes, gives back a lead
  // that is already held. Both calls must name the same leader and owner.
  PlayerControl::instance->lead.take(Leader::Dialogue, *this);
  Callback<bool> closed(*this, [this](bool) {
    GameRunUI::instance->ShowTargetPanel(true);
    PlayerControl::instance->lead.giveBack(Leader::Dialogue, *this);
  });
  UISpeak::ShowStory(levelID, closed);
}

void LevelModelManager::onFrame() {
  m_rules.update();
  m_challenge.update();
}

void LevelModelManager::SetEnemyProgress(int enemyID) {
  // The rules check whether this enemy is a target, while the challenge is told of every defeat
  // without its ID.
  m_rules.countDefeated(enemyID);
  m_challenge.countDefeated();
}

// The victory waits for the hero, but his time does not run on.
void LevelModelManager::LevelComplete() {
  m_rules.stopCountdown();
  PlayerControl::instance->hasWin = true;
  m_victory.run(*this);
}

// --- whom the hero protects

void LevelModelManager::Resurrection() {
  // Has an effect on timed levels only; LevelRules checks that itself.
  m_rules.giveMoreTime();
  if (protectedNpc) protectedNpc->Resurrection();
}

bool LevelModelManager::IsProtectedNpcExist() const {
  // Being made is not enough: the npc must have been placed on the road and still be active.
  return IsDefendLevel() && hasProtectedNpc && protectTrans && protectTrans->isActive();
}

void LevelModelManager::OnCreateProtectedNpc(const Object& target, int hp, int defend) {
  if (!protectTrans) return;
  protectTrans->setActive(true);
  // The target gives place, rotation and scale, so the npc stands exactly as the marker does.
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
  // Before the victory has begun there are no boxes to strike, and the blow is dropped.
  if (isLevelFinish) m_victory.boxes.strike(data);
}

void LevelModelManager::UpdateRewardBox() {
  if (isLevelFinish) m_victory.boxes.openTouched();
}

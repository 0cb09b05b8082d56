/*
 * Runs one fight on the road, wave by wave. Init resets the field and places the first wave's
 * standing enemies; onFrame waits for the hero, lets Arm() close off the road, and then steps the
 * current wave. A wave keeps its timed entries in m_curEnemys, sorted by time, and those that wait
 * for the hero in EnemyManager's fieldDisEnemyControlList. When both are empty and the manager
 * finds all enemies in their dead state, FinishWave moves waveCounter on. While a boss lives, the
 * counter starts again after the last wave.
 */
#include "game/enemies/fields/EnemyField.h"

#include "core/data/DynamicData.h"
#include "core/data/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleCG.h"
#include "game/obstacles/ObstacleCamera.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/run/control/ChallengeRun.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/control/ProtectedNpcControl.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/schemes/ObstacleGroupBase.h"
#include "game/skills/SkillManage.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/run/GameRunUI.h"

const Class EnemyField::description =
    Class::of<EnemyField>("EnemyField")
        .FIELDS(EnemyField, start, end, isBossRange, bossLeft, bossRight, isLimitCount, enemyWaves,
                protectedNpcCtrl)
        .operation("CreateEnemyContainer", &EnemyField::AddWave)
        .operation("CreateProtectedNpcControl", &EnemyField::CreateProtectedNpcControl);

namespace {

// The key by which m_curEnemys is sorted; inserting and searching must use the same one.
float timeOf(const Ref<EnemyControl>& entry) {
  return entry->data.activeTime;
}

void readMark(const Object& mark, Vec3& position, Quat& rotation) {
  position = mark.localPosition();
  rotation = mark.localRotation();
}

}  // namespace

// --- its life

void EnemyField::Init(int fieldId, ObstacleGroupBase& obstacleGroup, bool isLastField) {
  id = fieldId;
  m_obstacleGroup = obstacleGroup;
  m_isLastField = isLastField;
  setEnabled(true);
  waveCounter = 0;
  m_showEnemy = m_hasBoss = stopEnemyCreate = false;
  m_bossCallBack = nullptr;
  m_curEnemys.clear();
  GroundManager::instance->curEnemyField = this;
  // The list belongs to the manager and is shared by all fields, so entries left from the last one
  // must go.
  EnemyManager::instance->fieldDisEnemyControlList.clear();

  if (!enemyWaves.empty()) CreateFieldEnemys();  // they stand there when the hero approaches

  LevelModelManager::instance->hasProtectedNpc = false;
  if (protectedNpcCtrl) protectedNpcCtrl->OnCreate();
}

void EnemyField::onFrame() {
  if (!Master::IsGameRun()) return;
  // Before the field is armed nothing else runs. After the last wave only the tips are kept up to
  // date, and while StepWave reports a standstill they are left as they are.
  if (!m_showEnemy) {
    if (!IsHeroHere()) return;
    Arm();
  } else if (waveCounter < std::ssize(enemyWaves) && !StepWave()) {
    return;
  }
  UpdateEnemyTips();
}

// Lessons come first: during them the hero may not fight back.
bool EnemyField::IsHeroHere() const {
  if (TutorialManager::instance && TutorialManager::instance->isTutorial) return false;
  // With no scenes in the list this is true, so they hold nothing up.
  bool isCGOver = std::ranges::all_of(m_obstaclesCG, [](const auto& scene) { return scene->isFinish; });
  const PlayerControl& hero = *PlayerControl::instance;
  // The field's own origin is the line to cross, not its start mark.
  return isCGOver && hero.IsUp() && hero.trans->position().z >= object().position().z;
}

void EnemyField::Arm() {
  GroundManager& road = *GroundManager::instance;
  float left = start->position().z, right = end->position().z;
  // From now on onFrame steps the waves, and CheckWaveFinish may answer true.
  m_showEnemy = true;
  if (!enemyWaves.empty()) StartWave();
  GameDataManager::setVal(G_DataType::Var_Start, id);
  // Enemies that Init placed are told by the next call; those that enter later see this flag in
  // EnemyControl::CreateEnemy.
  road.hasFieldActive = true;
  EnemyManager::instance->FieldActiveAllEnemys();
  road.UpdateFieldLimited(left, right);
  SpawnManager::instance->ShowFieldWall(left, right);
  // Without the run's display the fight still starts; only the animation and the warning are left
  // out.
  if (!GameRunUI::instance) return;
  road.EndGoAnimation();
  if (m_isLastField)
    GameRunUI::instance->PlayWaringAniTip({*this, &EnemyField::OnWarningTipFinished}, HasBossEntry());
}

bool EnemyField::CheckWaveFinish() const {
  // A field without waves also counts as finished, once it is armed and no enemy is left.
  return m_showEnemy && !m_hasBoss && waveCounter >= std::ssize(enemyWaves) &&
         EnemyManager::instance->enemyList.empty();
}

// --- waves

bool EnemyField::MayEnemysEnter() {
  // Static, because EnemyControl asks it too, for the distance trigger and for called enemies.
  // Without a current field the boss cannot forbid anything.
  Ref<EnemyField> field = GroundManager::instance->curEnemyField;
  const PlayerControl& hero = *PlayerControl::instance;
  return hero.IsUp() && !hero.playerAction->IsEndSkillState() && !SkillManage::isPausingEnemies() &&
         !(field && field->IsBossPause());
}

// False when time stands still for the field.
bool EnemyField::StepWave() {
  if (!MayEnemysEnter()) return false;
  // The pause before a wave holds back its timed entries, its end and the obstacles' updates. Its
  // time runs only while enemies may enter.
  if (m_interval > 0) {
    m_interval -= Clock::delta();
    return false;
  }
  // The wave cannot end while timed entries wait, even if everybody present is dead. A living boss
  // does not hold it up, since his IsDeadState() answers true.
  if (!m_curEnemys.empty())
    CreateDueEnemys();
  else if (EnemyManager::instance->CheckAllEnemysDeadState() &&
           EnemyManager::instance->fieldDisEnemyControlList.empty())
    FinishWave();
  for (const Ref<ObstacleComponent>& obstacle : m_obstacles) obstacle->UpdateEnemyTrigger();
  for (const Ref<ObstacleContainer>& container : m_obstaclesContainer) container->UpdateEnemyTrigger();
  return true;
}

void EnemyField::CreateFieldEnemys() {
  // Entries marked isActiveEnemy are left out here as in StartWave: a key enemy brings them.
  for (const Ref<EnemyControl>& entry : enemyWaves[waveCounter]->enemys)
    if (entry->data.activeType == ActivityType::场触发 && !entry->data.isActiveEnemy) CreateEnemy(*entry);
}

void EnemyField::StartWave() {
  EnemyContainer& wave = *enemyWaves[waveCounter];
  m_interval = wave.interval;
  m_curTime = 0;
  m_curEnemys.clear();
  // Counted from 1 here: the first wave gives 1.
  if (!ChallengeRun::isOn()) DynamicData::RunTime = float(waveCounter + 1);
  for (const Ref<EnemyControl>& entry : wave.enemys) {
    if (entry->data.isActiveEnemy) continue;  // another enemy calls it
    // upper_bound puts an entry behind those with the same time, so they keep the order of the
    // level data: times 3, 1, 3 become 1, 3, 3 with the first 3 still ahead of the second.
    if (entry->data.activeType == ActivityType::时间触发)
      m_curEnemys.insert(std::ranges::upper_bound(m_curEnemys, timeOf(entry), {}, timeOf), entry);
    // In a wave that repeats, it has come already.
    if (entry->data.activeType == ActivityType::距离触发 && !entry->enabled)
      EnemyManager::instance->fieldDisEnemyControlList.push_back(entry);
  }
}

void EnemyField::FinishWave() {
  // Cameras, obstacles and containers must hear of the end before the counter moves, because they
  // are given the number of the wave that has finished.
  for (const Ref<ObstacleCamera>& camera : m_obstaclesCamera)
    if (camera->enemyContainerID == waveCounter) camera->ShowObstacleCamera();
  for (const Ref<ObstacleComponent>& obstacle : m_obstacles) obstacle->EnemyWaveFinished(id, waveCounter);
  m_obstacleGroup->UpdateBrokenLineWaveFinished(id, waveCounter);
  for (const Ref<ObstacleContainer>& container : m_obstaclesContainer)
    container->EnemyWaveFinished(waveCounter);

  ++waveCounter;
  // With three waves and a living boss the counter goes from 2 to 3 and back to 0. Without him it
  // stays at 3, and the return below keeps StartWave from reading past the last wave.
  if (m_hasBoss && waveCounter == std::ssize(enemyWaves)) waveCounter = 0;
  if (waveCounter == std::ssize(enemyWaves)) return;
  CreateFieldEnemys();
  StartWave();
}

// The clock stands still while there is no room for those who come next.
void EnemyField::CreateDueEnemys() {
  // Needs at least one waiting entry; StepWave has checked that.
  float next = timeOf(m_curEnemys.front());
  // With a limit, all entries that share the next time must find room together, or the clock does
  // not move.
  if (!isLimitCount || HasRoomFor(CountDue(next))) {
    m_curTime += Clock::delta();
    // With a limit only the group of the next time enters, even if the frame has passed later
    // ones; they must ask for room themselves. For times 2, 2 and 2.01 at clock 2.02, two enter,
    // and without a limit all three.
    if (m_curTime >= next) CreateEnemys(CountDue(isLimitCount ? next : m_curTime));
  }
  // Obstacles get the time in every such step, also when the clock stood still.
  for (const Ref<ObstacleComponent>& obstacle : m_obstacles)
    obstacle->UpdateFieldTime(id, waveCounter, m_curTime);
  m_obstacleGroup->UpdateBrokenLineFiledTime(id, waveCounter, m_curTime);
  for (const Ref<ObstacleContainer>& container : m_obstaclesContainer)
    container->UpdateFieldTime(waveCounter, m_curTime);
}

int EnemyField::CountDue(float time) const {
  // Counts the entries up to and including this time: for 1, 2, 2, 5 and time 2 it gives 3. This
  // relies on the sorted list.
  return int(std::ranges::upper_bound(m_curEnemys, time, {}, timeOf) - m_curEnemys.begin());
}

// The boss does not count.
bool EnemyField::HasRoomFor(int newcomers) const {
  int present = int(EnemyManager::instance->enemyList.size()) - m_hasBoss;
  // An empty field takes a group of any size. Otherwise a group of 6 with a limit of 4 would wait
  // forever and the wave would never end.
  return present == 0 || present + newcomers <= EnemyManager::instance->maxEnemyCount;
}

void EnemyField::CreateEnemys(int count) {
  Refs<EnemyControl> due(m_curEnemys.begin(), m_curEnemys.begin() + count);
  // Taken off the list before any of them enters, so that none is counted or created a second
  // time.
  m_curEnemys.erase(m_curEnemys.begin(), m_curEnemys.begin() + count);
  for (const Ref<EnemyControl>& entry : due) CreateEnemy(*entry);
}

void EnemyField::CreateEnemy(EnemyControl& entry) {
  // Obstacles tied to one enemy are matched by wave and by index, the enemy's place in the wave
  // counted from 1. Without a new enemy they keep what they had.
  if (Ref<EnemyBase> enemy = entry.CreateEnemy()) {
    for (const Ref<ObstacleComponent>& obstacle : m_obstacles)
      if (obstacle->enemyContainerID == waveCounter && obstacle->GetActiveEnemyID() == enemy->index)
        obstacle->SetActiveEnemy(*enemy);
    for (const Ref<ObstacleContainer>& container : m_obstaclesContainer)
      if (container->enemyContainerId == waveCounter && container->GetActiveEnemyID() == enemy->index)
        container->SetActiveEnemy(*enemy);
  }
  // Only the boss narrows the room, and only in a field with its own boss marks. Hero and enemies
  // get the same limits.
  if (!isBossRange || !entry.data.isBoss()) return;
  float left = bossLeft->position().z, right = bossRight->position().z;
  PlayerControl::instance->SetPlayerLimited(left, right);
  EnemyManager::instance->SetEnemyLimited(left, right);
}

void EnemyField::UpdateEnemyTips() {
  if (!GameRunUI::instance) return;
  bool left = false, right = false;
  EnemyManager::instance->CheckEnemyOutScreen(left, right);
  GameRunUI::instance->m_tipsUI->ShowLeftRightEnemyTips(left, right);
}

// --- the boss

void EnemyField::BossCreated(BossPuaseEnemyField isPaused) {
  // From here on HasRoomFor leaves him out, the waves repeat and CheckWaveFinish stays false. The
  // callback is asked anew each time, so he can stop and allow entries as his state changes.
  m_hasBoss = true;
  m_bossCallBack = std::move(isPaused);
}

void EnemyField::BossDead() {
  m_hasBoss = false;
  m_bossCallBack = nullptr;
  // Putting the counter behind the last wave ends the repeating: onFrame steps no more waves, and
  // the field is finished when the enemies still present are gone.
  waveCounter = int(enemyWaves.size());
  EnemyManager::instance->fieldDisEnemyControlList.clear();
  if (LevelModelManager::instance) LevelModelManager::instance->OnBossDefeated();
}

bool EnemyField::IsBossPause() const {
  return stopEnemyCreate || (m_bossCallBack && m_bossCallBack());
}

bool EnemyField::HasBossEntry() const {
  // Looks through all waves, since he need not come in the first.
  return std::ranges::any_of(enemyWaves, [](const auto& wave) {
    return std::ranges::any_of(wave->enemys, [](const auto& entry) { return entry->data.isBoss(); });
  });
}

// --- questions

bool EnemyField::CheckEnemyWave(const Ref<EnemyContainer>& wave) const {
  // False for no wave, and also after the last one if no container bears that number.
  return wave && GetEnemyContainer(waveCounter) == wave;
}

bool EnemyField::CheckEnemyField(int fieldId, int waveIndex) const {
  return id == fieldId && waveCounter == waveIndex;
}

Ref<EnemyContainer> EnemyField::GetEnemyContainer(int containerID) const {
  // Searches by the stored number, which Deserialize takes from the record, and not by the place
  // in the list.
  for (const Ref<EnemyContainer>& wave : enemyWaves)
    if (wave && wave->containerID == containerID) return wave;
  return {};
}

// This list hears of the field's time, finished waves and new enemies; the overloads below fill
// the other lists.
void EnemyField::SetObstacles(std::vector<Ref<ObstacleComponent>> list) {
  m_obstacles = std::move(list);
}
void EnemyField::SetObstacles(std::vector<Ref<ObstacleContainer>> list) {
  m_obstaclesContainer = std::move(list);
}
void EnemyField::SetObstacles(std::vector<Ref<ObstacleCamera>> list) {
  m_obstaclesCamera = std::move(list);
}
void EnemyField::SetObstacles(std::vector<Ref<ObstacleCG>> list) {
  // IsHeroHere waits until all of these scenes are finished.
  m_obstaclesCG = std::move(list);
}

// --- level data

EnemyContainer& EnemyField::CreateEnemyContainer() {
  auto& wave = Object::create("怪物容器", &object()).add<EnemyContainer>();
  // Read before the new wave is added, so the first one gets 0.
  wave.containerID = int(enemyWaves.size());
  enemyWaves.push_back(wave);
  return wave;
}

EnemyFieldData EnemyField::Serialize() const {
  EnemyFieldData record{.isBossRange = isBossRange, .isLimitCount = isLimitCount};
  record.readPlaceOf(object());
  readMark(*start, record.startPos, record.startRot);
  readMark(*end, record.endPos, record.endRot);
  // Without a boss range Deserialize makes no such marks, so there is nothing to read.
  if (isBossRange) {
    readMark(*bossLeft, record.bossLeftPos, record.bossLeftRot);
    readMark(*bossRight, record.bossRightPos, record.bossRightRot);
  }
  if (protectedNpcCtrl)
    record.protectedNpcControl = std::make_shared<ProtectedNpcControlData>(protectedNpcCtrl->Serialize());
  for (const Ref<EnemyContainer>& wave : object().getAllBelow<EnemyContainer>())
    record.enemyWaves.push_back(wave->Serialize());
  // StartWave picks waves by their place, CheckEnemyWave by their number; sorting keeps the two in
  // step. Equal numbers keep their order.
  std::ranges::stable_sort(record.enemyWaves, {}, &EnemyContainerData::containerID);
  return record;
}

void EnemyField::Deserialize(const EnemyFieldData& record) {
  record.place(object());
  // The marks are made as children, from places relative to the field, so the field's own place
  // comes first. Arm() later reads where they lie in the world.
  start = CreateMark("start", record.startPos, record.startRot);
  end = CreateMark("end", record.endPos, record.endRot);
  isBossRange = record.isBossRange;
  if (isBossRange) {
    bossLeft = CreateMark("boss left", record.bossLeftPos, record.bossLeftRot);
    bossRight = CreateMark("boss right", record.bossRightPos, record.bossRightRot);
  }
  isLimitCount = record.isLimitCount;
  for (const EnemyContainerData& wave : record.enemyWaves) CreateEnemyContainer().Deserialize(wave);
  if (!record.protectedNpcControl) return;
  // The object must exist before its record can be read into it.
  CreateProtectedNpcControl();
  protectedNpcCtrl->Deserialize(*record.protectedNpcControl);
}

void EnemyField::CreateProtectedNpcControl() {
  // Replaces the reference only; a control made earlier is not removed.
  protectedNpcCtrl = Object::create("保护对象", &object()).add<ProtectedNpcControl>();
}

Object& EnemyField::CreateMark(const char* name, Vec3 position, const Quat& rotation) {
  Object& mark = Object::create(name, &object());
  mark.setLocalPosition(position);
  mark.setLocalRotation(rotation);
  return mark;
}

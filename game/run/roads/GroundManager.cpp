#include "game/run/roads/GroundManager.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Console.h"
#include "engine/base/Guard.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/EnemyLevelConfig.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/pets/PetControl.h"
#include "game/pickups/LostItemManager.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/loading/AssetManager.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/Ground.h"
#include "game/run/roads/TrainContainer.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/run/schemes/Obstacles.h"
#include "game/skills/SkillManage.h"
#include "leveldata/track/MapRandom.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class GroundManager::description =
    Class::of<GroundManager>("GroundManager")
        .FIELDS(GroundManager, startOffset, endOffset, showDistance, hideDistance, fieldWallOffset, airNames);

namespace {

constexpr float kReach = 0.1f;                      // so near to its end the hero has reached it
constexpr float kAboveHero = 50, kRayLength = 100;  // to find the ground below him

bool isTrain(const std::optional<MapConfig>& piece) {
  return piece && piece->type == MapType::火车专用;
}

bool isMissing(const MapConfig& piece) {
  return AssetManager::instance->IsMissing(piece.sceneID, piece.mapID);
}

// True also for scheme 1, which was checked with the road, and for one that does not exist, of which `Obstacles` tells.
bool hasFields(const Ground& road) {
  Ref<Obstacles> schemes = road.object().get<Obstacles>();
  int number = road.obstacleID;
  if (!schemes || number < 1) return false;
  return number == 1 || number > std::ssize(schemes->obstacle) ||
         !schemes->obstacle[number - 1]->get<ObstacleGroup>()->enemyFields.empty();
}

bool hasEntries(const MapRandom& level) {
  return std::ranges::any_of(
      level.mapContentArrList, [](const MapContentArr& list) { return !list.mapContents.empty(); });
}

// The hero's own pet; in a PK fight both have others.
Ref<PetControl> pet() {
  bool has = !GameControl::instance->isPKMode && PlayerControl::instance->shipsContrl &&
             PlayerControl::instance->shipsContrl->isHavePet;
  return has ? PetControl::instance : Ref<PetControl>();
}

}  // namespace

void GroundManager::onCreated() {
  instance = this;
  if (Ref<Object> grounds = Scene::find("Grounds")) firstGround = grounds->getBelow<Ground>();
}

// --- the sequence of roads

void GroundManager::InitLevelModel(int levelID) {
  this->levelID = levelID;
  std::string name = fmt::format("Level{}", levelID);
  Ref<Object> level = object().find(name);
  if (!level) {
    bool isBroken = !Resources::load<Template>("Levels/" + name);  // this was told when the scene was read
    if (!isBroken) Console::error("the scene has no object called {}", name);
    return;
  }
  mapRandom = level->get<MapRandom>();
  if (!mapRandom && firstGround) Console::error("{} has no MapRandom, and so no road", name);
  auto enemies = level->get<EnemyLevelConfig>();
  if (!enemies) return;
  EnemyManager::instance->InitEnemyAttributes(enemies->enemyAttributes);
  EnemyManager::instance->turns.most = enemies->strikers;
  if (!enemies->enemyNames.empty()) SpawnManager::instance->enemyNames = enemies->enemyNames;
}

bool GroundManager::Initialize() {
  if (!firstGround) return true;
  showAir();
  mapConfig = nextRoad();
  nextRoadIndex = 1;
  AddNextRoad();
  // Roads that are missing or broken were told when they were read.
  if (mapRandom && !hasEntries(*mapRandom)) Console::error("level {} names no road", levelID);
  return mapConfig.has_value();
}

// The air of a level goes along with the camera.
void GroundManager::showAir() {
  if (levelID < 1 || levelID > std::ssize(airNames)) return;
  if (auto air = Resources::load<Template>("Air/" + airNames[levelID - 1]))
    air->copy(CameraFollow::instance->object());
}

// An entry that names no road is left out. `GetAllMapID` has told about it before the run.
std::optional<MapConfig> GroundManager::nextEntry() {
  for (int skipped = 0; mapRandom; skipped = 1) {
    try {
      return mapRandom->SkipMap(skipped);
    } catch (const std::exception&) {
    }
  }
  return {};
}

// A road that could not be built is left out, too.
std::optional<MapConfig> GroundManager::nextPiece() {
  std::optional<MapConfig> piece = nextEntry();
  while (piece && !isTrain(piece) && isMissing(*piece)) piece = nextEntry();
  return piece;
}

// A ride begins on the road before it.
std::optional<MapConfig> GroundManager::nextRoad() {
  std::optional<MapConfig> piece = nextPiece();
  while (isTrain(piece)) {
    Console::error("level {} has a ride without a road before it", levelID);
    passingBelow(*piece);
    piece = nextPiece();
  }
  return piece;
}

void GroundManager::AddNextRoad() {
  if (!mapConfig) return;
  roadIndex = nextRoadIndex;
  hideRoads();
  curGround = showRoad(*mapConfig, *firstGround->start);
  CameraFollow::instance->SetBackGroundColor(mapConfig->colorID);
  CameraFollow::instance->SetFogData(mapConfig->fogID);
  ResetFieldLimited();
  nextMapConfig = nextPiece();
  if (isTrain(nextMapConfig))
    fetchTrain();
  else
    ++nextRoadIndex;
  bool isFight = levelID > 0 && !GameControl::instance->isPKMode;
  if (isFight && !hasFields(*curGround) && !isTrain(nextMapConfig))
    Console::warning(
        "{} never ends: scheme {} has no enemy field", curGround->object().name(), curGround->obstacleID);
  GameDataManager::setVal(G_DataType::Score_Game, roadIndex);
}

// On a train its neighbours are there too.
void GroundManager::hideRoads() {
  if (!curGround) return;
  for (const Ref<Ground>& road : {curGround->preGround, curGround, curGround->nextGround})
    if (road) road->HideGround();
}

Ref<Ground> GroundManager::showRoad(const MapConfig& piece, const Object& anchor) {
  Ref<Object> road = AssetManager::instance->GetRoad(piece.sceneID, piece.mapID);
  auto ground = road->get<Ground>();
  ground->PlaceAt(anchor);
  road->setActive(true);
  ground->sceneID = piece.sceneID;
  ground->obstacleID = piece.obstacleID;
  ground->buildID = piece.decorationID;
  ground->key = "";
  if (auto schemes = road->get<Obstacles>()) schemes->SetObstacleID(piece.obstacleID, piece.decorationID);
  return ground;
}

bool GroundManager::HasNextRoad() const {
  return nextMapConfig && !isTrain(nextMapConfig);
}

bool GroundManager::IsLastRoad() const {
  return openTrainMode ? !afterTrain : !nextMapConfig;
}

int GroundManager::GetMapTotalCount() const {
  int count = 0;
  for (std::size_t list = 1; list <= mapRandom->mapContentArrList.size(); ++list)
    count += mapRandom->GetRoadCount(int(list));
  return count;
}

void GroundManager::TrainModeFinished() {
  if (openTrainMode) nextMapConfig = afterTrain;
  isAllFieldsDestroy = true;
}

void GroundManager::ShowNextRoad() {
  mapConfig = nextMapConfig;
  isAllFieldsDestroy = false;
  LostItemManager::instance->RemoveAllProps();
  LostItemManager::instance->RemoveAllPickupImmediate();
  if (TrainContainer::instance && openTrainMode) {
    CloseTrainMode();
    TrainContainer::instance->Recycle();
  }
  AddNextRoad();
  if (const Ref<Object>& npc = LevelModelManager::instance->protectTrans) npc->setActive(false);
  if (!mapConfig) return;

  PlayerControl& hero = *PlayerControl::instance;
  Vec3 start = StartPoint();
  hero.trans->setPosition({start.x + hero.xOffset, hero.trans->position().y, start.z});
  SetPlayerPosY();
  if (auto follower = pet()) follower->Reset();
  CameraFollow::instance->UpdatePosition();
  hero.lead.giveBack(Leader::NextRoad, *this);
}

// The colliders of the new road count from the next frame on.
Routine GroundManager::SetPlayerPosY() {
  co_await nextFrame();
  Object& hero = *PlayerControl::instance->trans;
  Vec3 place = hero.position();
  auto ground = Physics::ray(place + kUp * kAboveHero, -kUp, kRayLength, Project::layerMask("Ground"));
  if (ground) place.y = ground->point.y;
  hero.setPosition(place);
}

// --- every frame

void GroundManager::onFrame() {
  if (PlayerControl::instance && screenOffset > 0 && m_aspect != Screen::aspect()) followWindow();
  if (PlayerControl::instance && curGround && isAllFieldsDestroy)
    UpdateSwitchRoad(PlayerControl::instance->trans->position().z);
}

// A new road joins the others when all of them have moved, or there would be a gap.
void GroundManager::onLateFrame() {
  if (PlayerControl::instance && curGround && openTrainMode)
    updateTrain(PlayerControl::instance->trans->position().z);
}

void GroundManager::UpdateSwitchRoad(float heroZ) {
  PlayerControl& hero = *PlayerControl::instance;
  if (SkillManage::isSkill() || !HasNextRoad() || !(hero.IsFree() || hero.playerAction->isAutoRunning()))
    return;
  if (heroZ < EndPoint().z - hero.sideOffset - kReach) return;
  hero.playerAction->EndAutoRun();
  if (!GameHelper::isGame()) return ShowNextRoad();
  if (!std::exchange(m_showNextMap, false)) return;
  hero.lead.take(Leader::NextRoad, *this);
  hero.halt();
  EndGoAnimation();
  GameRunUI::instance->ShowBlackViewAni({*this, &GroundManager::onBlack});
}

// A hero who dies in the last moment goes on when he is up again.
void GroundManager::onBlack() {
  m_showNextMap = true;
  if (PlayerControl::instance->IsUp()) ShowNextRoad();
}

// --- the train

// A ride that cannot take place is left out.
void GroundManager::fetchTrain() {
  trainMapConfigs = passingBelow(*nextMapConfig);
  trainRoadIndex = 0;
  nextRoadIndex += int(trainMapConfigs.size()) + 2;
  afterTrain = nextRoad();
  if (!guarded("preparing a ride", &*curGround, [this] { prepareTrain(); })) nextMapConfig = afterTrain;
}

// The next pieces pass under it, one after the other, as long as its fight lasts.
std::vector<MapConfig> GroundManager::passingBelow(const MapConfig& ride) {
  std::vector<MapConfig> pieces;
  for (int i = 0; i < ride.mapID; ++i) {
    std::optional<MapConfig> piece = nextEntry();
    if (!piece) break;
    if (!isTrain(piece) && !isMissing(*piece)) pieces.push_back(*piece);
  }
  return pieces;
}

void GroundManager::prepareTrain() {
  if (trainMapConfigs.empty()) throw std::runtime_error("no road passes below it");
  const auto& schemes = curGround->object().get<Obstacles>()->obstacle;
  int number = nextMapConfig->obstacleID;
  if (number < 1 || number > std::ssize(schemes))
    throw std::runtime_error(fmt::format("the road has no scheme {}", number));
  ObstacleGroup& scheme = *schemes[number - 1]->get<ObstacleGroup>();
  if (scheme.trainModeTrigger.empty() || scheme.enemyFields.empty())
    throw std::runtime_error(fmt::format("scheme {} has no enemies, or no place to get on", number));
  TrainContainer::instance->DeserializeObstacleGroupData(scheme);
}

void GroundManager::updateTrain(float heroZ) {
  float end = curGround->end->position().z;
  if (!curGround->nextGround) {
    if (end - heroZ <= showDistance) AddNextTrainRoad();
  } else if (heroZ > end) {
    curGround = curGround->nextGround;
  }
  if (curGround->preGround && heroZ - curGround->start->position().z >= hideDistance)
    curGround->preGround->HideGround();
}

void GroundManager::AddNextTrainRoad() {
  if (trainMapConfigs.empty()) return;
  Ref<Ground> next = showRoad(trainMapConfigs.at(trainRoadIndex), *curGround->end);
  trainRoadIndex = (trainRoadIndex + 1) % trainMapConfigs.size();
  curGround->nextGround = next;
  next->preGround = curGround;
}

// --- how far all may go

Vec3 GroundManager::StartPoint() const {
  if (openTrainMode) return TrainContainer::instance->StartPos();
  return curGround->start->position() + kForward * startOffset;
}

Vec3 GroundManager::EndPoint() const {
  if (openTrainMode) return TrainContainer::instance->EndPos();
  return curGround->end->position() - kForward * endOffset;
}

void GroundManager::UpdateFieldLimited(float start, float end) {
  curLeftLimit = start;
  curRightLimit = end;
  CameraFollow::instance->SetCameraLimited(CameraLeftPoint(start), CameraRightPoint(end));
  PlayerControl::instance->SetPlayerLimited(start, end);
  if (auto follower = pet()) follower->SetPetLimited(start, end);
  EnemyManager::instance->SetEnemyLimited(start, end);
}

void GroundManager::ResetFieldLimited() {
  UpdateFieldLimited(StartPoint().z, EndPoint().z);
}

void GroundManager::measureScreen() {
  const Camera& camera = *CameraFollow::instance->GetMainCamera();
  Vec3 hero = camera.toScreen(PlayerControl::instance->trans->position());
  float left = camera.fromScreen({0, hero.y, hero.z}).z;
  float middle = camera.fromScreen({camera.pixels().x / 2, hero.y, hero.z}).z;
  screenOffset = std::abs(middle - left);
  m_aspect = Screen::aspect();
}

// The window may show less of the road now, and not the part where the hero stands.
void GroundManager::followWindow() {
  screenOffset *= Screen::aspect() / std::exchange(m_aspect, Screen::aspect());
  UpdateFieldLimited(curLeftLimit, curRightLimit);
}

void GroundManager::InitScreenOffset() {
  measureScreen();
  ResetFieldLimited();
}

void GroundManager::UpdateScreenOffset() {
  measureScreen();
  UpdateFieldLimited(curEnemyField->start->position().z, curEnemyField->end->position().z);
}

// --- the arrow, and questions

void GroundManager::ShowGoAnimation() {
  if (!GameRunUI::instance || std::exchange(showGoAnim, true)) return;
  GameRunUI::instance->PlayGoAnimation();
}

void GroundManager::EndGoAnimation() {
  if (std::exchange(showGoAnim, false) && GameRunUI::instance) GameRunUI::instance->EndGoAnimation();
}

bool GroundManager::IsCurEnemyField(int fieldId, int waveIndex) const {
  return curEnemyField && curEnemyField->id == fieldId && curEnemyField->waveCounter == waveIndex;
}

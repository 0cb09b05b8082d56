/*
 * Runs the HUD of a fight: static calls show, hide and preload the one shared panel, and its
 * methods pass each event on to the part that draws it. init and initExceptTarget both reset the
 * parts through initSelf and differ in what becomes of the goal panel. A banner or an opened offer
 * answers later: the callback is stored, and LockAniComplete or callback_endPush fires it. An
 * offer pauses the game before it opens, and its answer resumes it.
 */
#include "ui/hud/run/GameRunUI.h"

#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/animation/TweenAnimation.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Unseen.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/contest/GameRunFishUI.h"
#include "ui/hud/lessons/GameRunTeachingUI.h"
#include "ui/hud/offers/GameRunPush.h"
#include "ui/hud/offers/GearOffer.h"
#include "ui/hud/pieces/Bubble.h"
#include "ui/hud/pieces/CoveredChange.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/hud/pieces/UIScore.h"
#include "ui/hud/props/GameRunVideoProps.h"
#include "ui/hud/run/ComBo.h"
#include "ui/hud/run/EnemyFactors.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/hud/run/GameRunEnemyUI.h"
#include "ui/hud/run/GameRunEquipmentUI.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/skills/GameRunEnergyPoint.h"
#include "ui/hud/skills/GameRunEnergyUI.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/UIPlayerMsg.h"
#include "ui/shop/offers/UIGameEndBuy.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/Catalogue.h"

const Class GameRunUI::description =
    Class::of<GameRunUI, FightHud>("GameRunUI")
        .FIELDS(GameRunUI, m_skillUI, m_energyUI, m_bossUI, m_fishUI, m_enemyUI, m_targetUI, m_equipmentUI,
                m_pushUI, m_playeBlood, m_teachUI, m_ScoreContainer, m_points, m_animationBlackView, m_number,
                m_lockAni, m_monsterStr, m_bossStr, m_countDownStr, m_unlockAni)
        .operation("LockAniComplete", &GameRunUI::LockAniComplete);

namespace {

constexpr int kHurry = 30;   // seconds left when the player is warned
constexpr int kSparks = 10;  // of energy, which are made in advance

}  // namespace

// --- the panel

Camera& GameRunUI::UICamera() {
  static Global<Ref<Camera>> camera;
  if (!*camera) *camera = Scene::find("UICamera")->get<Camera>();
  return **camera;
}

// Throws instead of returning null, so callers such as getCoefficientEnemyBlood use the result
// unchecked.
std::shared_ptr<ModelLevelMessage> GameRunUI::s_levelMessage() {
  if (auto level = ModelLevelManager::instance->getModelLevelMessage()) return level;
  throw std::out_of_range("the level of this run is missing");
}

void GameRunUI::Show() {
  UIManager::instance->ShowPanel(Name);
  instance->init();
}

void GameRunUI::Hide() {
  if (instance) UIManager::instance->HidePanel(Name);
}

// The panel is shown first so that instance exists, then switched off while the pools fill.
void GameRunUI::initBufferPool() {
  if (!GameHelper::isGame()) return;
  UIManager::instance->ShowPanel(Name);
  instance->SetActive(false);
  instance->fillPools();
  GameHelper::initPoor(instance->m_energyUI->m_point->object(), kSparks, false);
  if (instance->m_fishUI) instance->m_fishUI->initBufferPoor();
}

float GameRunUI::getCoefficientEnemyBlood() {
  return EnemyFactors::of(s_levelMessage()->levelID).blood;
}
float GameRunUI::getCoefficientEnemyAttack() {
  return EnemyFactors::of(s_levelMessage()->levelID).attack;
}

// --- what can be seen

void GameRunUI::init() {
  initSelf(true);
  clearView(false);
  m_targetUI->hide();
  m_isTarget = false;
  RefreshBloods(0);
  // For a contest the hiding has to follow initSelf, which has just switched parts on. HideAllUI
  // also takes the pause button away through setObjectUI, so that is switched back on last.
  if (!GameRunFishUI::isContest()) return;
  HideAllUI();
  SetStatePause(true);
}

void GameRunUI::initExceptTarget() {
  initSelf(false);
  // m_isTarget still holds what ShowTargetPanel last set, so a goal that was open comes back and a
  // closed one stays closed.
  m_targetUI->object().setActive(m_isTarget);
  RefreshBloods(0);
}

// isChange reaches only the energy. Banner, arrow and countdown start switched off until an event
// of the fight shows them.
void GameRunUI::initSelf(bool isChange) {
  hideHelp();
  setObjectUI(true);
  m_skillUI->init();
  m_enemyUI->init();
  m_animationBlackView->object().setActive(false);
  m_unlockAni->setActive(false);
  m_lockAni->setActive(false);
  m_number->object().setActive(false);
  m_energyUI->init(isChange);
  m_Combo->CloseCombo();
  m_pushUI->init();
  m_teachUI->init();
}

void GameRunUI::setObjectUI(bool isActive) {
  for (const Ref<Object>& object : {m_objectUI, m_objectPause, m_objectMoveRole}) object->setActive(isActive);
}

void GameRunUI::HideAllUI() {
  HideUIExceptPush();
  m_pushUI->Hide();
}

// The pause button goes too, through setObjectUI. m_isTarget is left alone, so initExceptTarget
// can bring the goal back.
void GameRunUI::HideUIExceptPush() {
  leaveOnlyBlows();
  m_targetUI->hide();
  if (m_bossUI) m_bossUI->Hide();
  if (m_fishUI) m_fishUI->Hide();
  m_enemyUI->Hide();
  setObjectUI(false);
  if (m_equipmentUI) m_equipmentUI->Hide();
}

void GameRunUI::leaveOnlyBlows() {
  m_skillUI->Hide();
  m_energyUI->Hide();
  propButtons->Hide();
}

// Switches Unseen on the parts and not their active state, so a part that was inactive before a
// scene is still inactive after it.
void GameRunUI::clearView(bool isClear, bool isPausable) {
  if (!instance) return;
  const GameRunUI& hud = *instance;
  const Ref<Component> parts[] = {
      hud.m_skillUI, hud.m_energyUI, hud.m_enemyUI, hud.m_targetUI, hud.propButtons, hud.m_Combo};
  for (const Ref<Component>& part : parts) part->object().getOrAdd<Unseen>().setEnabled(isClear);
  for (const Ref<Object>& part : {hud.m_objectUI, hud.m_objectMoveRole, hud.m_unlockAni})
    part->getOrAdd<Unseen>().setEnabled(isClear);
  // Only clearView(true, false) covers the pause button; clearView(true) leaves it, and
  // clearView(false) uncovers it either way.
  hud.m_objectPause->getOrAdd<Unseen>().setEnabled(isClear && !isPausable);
}

void GameRunUI::ShowTargetPanel(bool isShow) {
  m_targetUI->object().setActive(isShow);
  m_targetUI->object().getOrAdd<Unseen>().setEnabled(false);  // the opening goes on behind it
  if (isShow) m_targetUI->init();
  m_isTarget = isShow;
}

void GameRunUI::SetStatePause(bool isCouldPause) {
  m_objectPause->setActive(isCouldPause);
}

void GameRunUI::Pause(const Callback<>& callback) {
  // An inactive button ends the call before PauseGame is asked, so a second press during a pause
  // does nothing. Once paused, the button goes off, and PauseUI::OnClose switches it on again.
  if (!m_objectPause->isActiveSelf() || !WQUIInterface::instance->PauseGame()) return;
  SetStatePause(false);
  callback();
}

// --- what happens in the fight

void GameRunUI::RefreshBloods(int number) {
  m_playeBlood->initRole(m_roleAttr()->smallLogo);
  // Only the sign of number counts: 30 passes true, 0 passes false, and the amount itself is not
  // handed on.
  m_playeBlood->UpdatePlaeyrBlood(number > 0);
}

void GameRunUI::OnPlayerDropBlood(int tcurLife) {
  MusicManager::PlayHurt();
  RefreshBloods(tcurLife);
  if (tcurLife > 0) m_tipsUI->ShowRedImage();
}

void GameRunUI::ShowCombo(int comboTime) {
  if (GameHelper::isOnEnable(*this)) m_Combo->init(comboTime);
}

// Both points must be in the same units, since their x are compared before onHud converts the
// enemy's. With the hero at 300, an enemy at 640 gives direction 1 and one at 120 gives -1; equal
// x gives -1 too. The lambda gets rid of the digits when their motion is done.
void GameRunUI::MonsterFlyToBlood(Vec3 monsterPos, int value, Vec3 rolePos) {
  Bubble& digits = PopUps::show(*m_Score, *m_ScoreContainer);
  digits.SetNumber(
      toText(value), {}, PopUps::onHud(monsterPos), monsterPos.x > rolePos.x ? 1 : -1,
      {*this,
       [this, shown = Ref(digits)] { GameHelper::DestroyObject(shown->object(), m_Score->object()); }});
}

void GameRunUI::ShowPoints(int points, Vec3 place) {
  UIScore& digits = PopUps::show(*m_points, *m_ScoreContainer);
  digits.init(toText(points), PopUps::onHud(place), 0,
              {*this, [this, shown = Ref(digits)] {
                 GameHelper::DestroyObject(shown->object(), m_points->object());
               }});
}

// Whatever lay on the old road comes to the player without a flight.
void GameRunUI::ShowBlackViewAni(const Callback<>& callback) {
  m_tipsUI->ClearCoin();
  m_tipsUI->ClearCoinEffect();
  m_animationBlackView->play(callback, {*m_tipsUI, &GameRunTipsUI::countCoins});
}

void GameRunUI::ShowCountDown(int time) {
  OstrunLog::Log("time", time);
  m_number->object().setActive(true);
  m_number->init(toText(time));
  // The banner comes at exactly 30, the tween on each call below it: 31 only writes the number, 30
  // adds the banner, 29 restarts the tween. A count that steps from 31 to 29 shows no banner.
  if (time == kHurry) DoAniWaringTip(m_countDownStr);
  if (time < kHurry) m_number->object().get<TweenAnimation>()->restart();
}

void GameRunUI::PlayWaringAniTip(const Callback<>& callback, bool isBoss) {
  OstrunLog::Log("isBoss", isBoss);
  DoAniWaringTip(isBoss ? m_bossStr : m_monsterStr);
  // Fired by LockAniComplete. The countdown's banner shares m_lockAni but sets no callback of its
  // own.
  m_callbackWaringTips = callback;
  MusicManager::PlayOneShotGame("LastWave", false, 0);
}

void GameRunUI::DoAniWaringTip(const std::string& str) {
  m_lockAni->find("Text")->get<Text>()->setText(str);
  PopUps::replay(*m_lockAni);
}

void GameRunUI::LockAniComplete() {
  // Switched off before the callback, which may show the next banner on the same object.
  m_lockAni->setActive(false);
  m_callbackWaringTips.fire();
}

void GameRunUI::PlayGoAnimation() {
  if (!GameRunFishUI::isContest()) PopUps::replay(*m_unlockAni);
}
void GameRunUI::EndGoAnimation() {
  m_unlockAni->setActive(false);
}

// --- offers

bool GameRunUI::m_isPushItem() const {
  // Entries are compared whole: with "3,12" level 12 matches, while level 1 does not. On an
  // encouragement level any non-empty setting is enough.
  std::vector<std::string> levels = split(ServerSwitches::GameEndPush(), ',');
  auto level = s_levelMessage();
  return level->isEncouragement()
             ? !ServerSwitches::GameEndPush().empty()
             : std::ranges::find(levels, toText(level->levelID)) != levels.end();
}

void GameRunUI::ShowLevelEndPush(const Callback<bool>& callback) {
  // Stored before anything is decided, since every branch answers through it, and isEndPushOpen
  // takes it as the sign of an open offer.
  m_callbackEndPush = callback;
  bool isWanted = m_isPushItem();
  OstrunLog::Log("m_isPushItem", isWanted);
  if (!isWanted) return m_callbackEndPush.fire(false);
  *s_pushItemID == -1 ? PushServer() : PushLocal();
}

void GameRunUI::PushLocal() {
  offer(Catalogue::find(*s_pushItemID));
}

void GameRunUI::PushServer() {
  auto things = GearOffer::afterVictory();
  std::vector<int> packages = packagesToOffer(false);
  // Without gear it must be a package, without packages it must be gear, and no number is drawn.
  // With both, the draw decides: 0.3 gives gear, 0.7 a package.
  bool isPackage = things.empty() || (!packages.empty() && Random::range(0.f, 1.f) >= 0.5f);
  if (!isPackage) return offer(Lots::oneOf(things));
  // packages is empty here when there was nothing of either kind. It is checked before PauseGame,
  // so the game is not paused with nothing to show; a refused pause also answers false.
  if (packages.empty() || !WQUIInterface::instance->PauseGame()) return m_callbackEndPush.fire(false);
  showPackage(Lots::oneOf(packages), PayPosCustom::None, {*this, &GameRunUI::callback_endPush, false});
}

void GameRunUI::offer(const std::shared_ptr<IPayData>& thing) {
  if (!thing || !WQUIInterface::instance->PauseGame()) return m_callbackEndPush.fire(false);
  UIGameEndBuy::Show(thing, {*this, &GameRunUI::callback_endPush, false});
}

void GameRunUI::callback_endPush(bool) {
  // The game runs again before the caller hears true, which means that an offer was open, whatever
  // the player did with it.
  WQUIInterface::instance->ResumeGame();
  m_callbackEndPush.fire(true);
}

// --- what no kind of run shows

const Names& names(GameRunUI::ComboType) {
  using enum GameRunUI::ComboType;
  // The bounds are the first and last enumerators, 0 and 3; a value added after Star needs a new
  // upper bound.
  static const Names table = namesOf<GameRunUI::ComboType, int(MeshRoom), int(Star)>();
  return table;
}
const Names& names(GameRunUI::RewardType) {
  using enum GameRunUI::RewardType;
  static const Names table = namesOf<GameRunUI::RewardType, int(Coin), int(Score)>();
  return table;
}

void GameRunUI::ShowCombo(ComboType type, RewardType rewardType, float comboTime, int num) {
  OstrunLog::Log(fmt::format("GameRunUI   ComboType:{} RewardType: {} comboTime: {}num: {}", nameOf(type),
                             nameOf(rewardType), comboTime, num));
}
void GameRunUI::ShowBlankView(float) {
  OstrunLog::Log("ShowBlankView");
  m_targetUI->PlayGameEndAni();
}
void GameRunUI::ShowBlackView(float) {
  OstrunLog::Log("ShowBlackView");
}
void GameRunUI::ShowWaterAnima(float) {
  OstrunLog::Log("ShowWaterAnima");
}
void GameRunUI::ShowRandomMissionAward(RandomMissionType) {
  OstrunLog::Log("ShowRandomMissionAward ");
}
void GameRunUI::ShowTargetEnemy(Vec3 position, float distance) {
  OstrunLog::Log(
      fmt::format("ShowTargetEnemy: ({}, {}, {}) {}", position.x, position.y, position.z, distance));
}
void GameRunUI::ShowTargetEnemy(float) {
  OstrunLog::Log("ShowTargetEnemy ");
}
void GameRunUI::SetTrail(Vec3, int) {
  OstrunLog::Log("SetTrail");
}
void GameRunUI::SetPropInfo(const std::string&) {
  OstrunLog::Log("SetPropInfo ");
}
void GameRunUI::HideProp(bool hdie) {
  OstrunLog::Log(fmt::format("HideProp hide {}", hdie));
}
void GameRunUI::CreateClick(Vec3, int, float) {
  OstrunLog::Log("CreateClick ");
}
void GameRunUI::ClickTheItem(int) {
  OstrunLog::Log("ClickTheItem");
}

// --- the role who fights

bool GameRunUI::isPushWing() const {
  auto wings = WingManger::instance->getWingAttrsByItemID(m_roleAttr()->wingID);
  return wings && !GameHelper::isMaxLevelTrue(*wings);  // an update can have taken them away
}
bool GameRunUI::isPushEquipment() const {
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(m_roleAttr()->getCurWeaponItemID());
  return weapon && !GameHelper::isMaxLevelTrue(*weapon);
}

// The key spends the rage only while blows hit, never on an empty road.
bool GameRunUI::useSkill() {
  if (GameRunFishUI::isContest()) return false;
  // The skill is tried first, and a press that uses one leaves the rage alone.
  return m_skillUI->useSkill() || (m_Combo->object().isActive() && m_energyUI->OnIptvEnergy());
}

// Answers true only when the contest's part took the key; if that part is missing or inactive,
// false tells the caller that the key was not used.
bool GameRunUI::OnPressedUp() {
  if (!m_fishUI || !m_fishUI->object().isActive()) return false;
  m_fishUI->OnClickNext();
  return true;
}

bool GameRunUI::OnPressedDown() {
  if (!m_fishUI || !m_fishUI->object().isActive()) return false;
  m_fishUI->OnClickPrevious();
  return true;
}

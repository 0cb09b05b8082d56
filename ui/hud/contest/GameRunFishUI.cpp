/*
 * The HUD of a fishing contest: it shows coins, cannon and time, and stands between the run and
 * `m_rules`. The rules decide whether a shot is paid, a fish caught or a hint drawn; the code here
 * turns their answers into widgets, sounds and flying coins. `Show` starts the rules and arms the
 * hints, and `Refresh` follows each change of the cannon. Panels that interrupt the contest pause
 * it first, and `goOn` lets it run again.
 */
#include "ui/hud/contest/GameRunFishUI.h"

#include "core/data/GameDataManager.h"
#include "core/events/CoreEvents.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "core/items/Item.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "core/toolkit/CommonTools.h"
#include "core/toolkit/EventTriggerListener.h"
#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/UIFishGameIntrodution.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/ships/ShipConfig.h"
#include "ui/gear/ships/UIShipUpgrade.h"
#include "ui/hud/contest/CoinPack.h"
#include "ui/hud/contest/FishCoins.h"
#include "ui/hud/contest/FishMiss.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/UIPositionPoint.h"

const Class GameRunFishUI::description =
    Class::of<GameRunFishUI>("GameRunFishUI")
        .FIELDS(GameRunFishUI, m_lake, m_transformParent, m_coins, m_objectCoins, m_objectNet, m_miss,
                m_textCoins, m_textLevel, m_textEndless, m_textDrop, m_dots, m_objectPrevius, m_objectNext,
                m_animatorFishFinish, m_animatorCrazy, m_objectGoldFish, m_ship, m_objectUp, m_animatorShip,
                m_objectEndless, m_objectDrop, m_FFirstTime, m_FDurationUpgrade, m_FLoopUpgrade)
        .OPERATIONS(GameRunFishUI, OnClickShip, OnClickNext, OnClickPrevious, callback_firstTime,
                    setUpgradeShow, hideUpgrade);

namespace {

constexpr int kCopies = 10;
constexpr float kLastSeconds = 10;

Saved<int> knowsContest{"game_run_fish_ui_first_time", Store::Scrambled};

bool isContestEndless() {
  return GameDataManager::getVali(G_DataType::Game_Level) == -1;
}

}  // namespace

bool GameRunFishUI::isContest() {
  return GameDataManager::GetCurrentGameMode() == GameModel::捕鱼模式;
}

void GameRunFishUI::initBufferPoor() {
  for (const Ref<Object>& original : {m_objectCoins, m_objectNet})
    GameHelper::initPoor(original, isContest() ? kCopies : 0, !isContest());
}

void GameRunFishUI::onCreated() {
  EventTriggerListener& lake = *EventTriggerListener::Get(m_lake);
  // `m_finger` holds a place only while the finger is down, so an empty one means that nobody is
  // aiming.
  lake.onDown = {*this, [this](const Pointer& pointer) { m_finger = pointer.position; }};
  lake.onDrag = {*this, [this](const Ref<Object>&, const Pointer& pointer) { m_finger = pointer.position; }};
  lake.onUp = {*this, [this](const Pointer&) { m_finger.reset(); }};
}

void GameRunFishUI::onEnabled() {
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &GameRunFishUI::OnItemUpgradeEvent);
  GameEventDispatcher::listen<G_CollectionCoinEvent>(*this, &GameRunFishUI::countCoins);
}

void GameRunFishUI::onDisabled() {
  // Otherwise the introduction could still pause the game after the HUD has gone.
  cancelCalls("callback_firstTime");
  m_finger.reset();  // it may go up unheard
}

void GameRunFishUI::Show() {
  // Comes before all that reads the cannon, as the next line already needs its ship.
  m_rules.begin();
  GameHelper::SetSpriteCustom(*m_ship, cannon().ship()->Iitem()->spriteName);
  for (const Ref<Object>& hidden :
       {m_objectGoldFish, m_animatorShip, m_animatorFishFinish, m_objectDrop, m_animatorCrazy})
    hidden->setActive(false);
  // Each flag lets its hint appear once and is cleared when that happens, so a new contest has to
  // set all three.
  m_isShowUpgrade = m_isShowEnough = m_isDrop = true;
  m_objectEndless->setActive(isContestEndless());
  m_textEndless->setText("");
  object().setActive(true);
  // Only for an endless contest, and only until the player has closed the introduction once.
  if (isContestEndless() && !knowsContest) callLater("callback_firstTime", m_FFirstTime);
  Refresh();
}

void GameRunFishUI::Refresh() {
  countCoins();
  // An arrow disappears at its end of the range, which the ship sets.
  m_objectPrevius->setActive(cannon().level() != cannon().lowest());
  m_objectNext->setActive(cannon().level() != cannon().highest());
  // The cannon shows at least 1, even when a shot costs nothing.
  m_textLevel->setText(toText(std::max(1, cannon().price())));
  m_objectUp->setActive(!cannon().isShipAtTop());
  // Place and number of the dots: level 5 in a range from 3 to 7 is place 2 of 5.
  m_dots->init(cannon().level() - cannon().lowest(), cannon().highest() - cannon().lowest() + 1);
}

void GameRunFishUI::countCoins() {
  m_textCoins->setText(toText(GameDataManager::getVali(G_DataType::Coin_Collection)));
}

void GameRunFishUI::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  m_rules.onUpgraded(evt.itemId);
  // The event can come when no ship has been set, and `Refresh` could not read a cannon then.
  if (cannon().ship()) Refresh();
}

// --- what to do, for a new player

void GameRunFishUI::callback_firstTime() {
  // If the game cannot be paused now, the introduction is left out and not marked as known, so a
  // later showing tries again.
  if (!WQUIInterface::instance->PauseGame()) return;
  UIFishGameIntrodution::Show({*this, [] {
                                 WQUIInterface::instance->ResumeGame();
                                 // Noted only when the introduction closes, so one that was cut
                                 // off comes again.
                                 knowsContest = 1;
                               }});
}

// --- the cannon

int GameRunFishUI::game_getShipID() const {
  return cannon().ship()->itemID - ShipConfig::kFree;
}

bool GameRunFishUI::game_isEnableShoot() {
  // Asks the rules to pay for the shot. Without enough coins there is no shot, and the player is
  // told why.
  if (!m_rules.payShot()) {
    showCoinNotEnough();
    return false;
  }
  // A paid shot arms the hint again, so that it can appear the next time the coins run out.
  m_isShowEnough = true;
  m_animatorFishFinish->setActive(false);
  return true;
}

void GameRunFishUI::lowerCannonToCoins() {
  m_rules.lowerCannonToCoins();
  Refresh();
}

void GameRunFishUI::showCoinNotEnough() {
  // The exchange lets the hint play once, however many shots fail in a row while the button is
  // held.
  if (std::exchange(m_isShowEnough, false)) PopUps::replay(*m_animatorFishFinish);
}

void GameRunFishUI::OnClickNext() {
  // At the top of the ship's range, a further press leads to the upgrade of the ship, unless the
  // ship has none left.
  if (!m_rules.raiseCannon() && !cannon().isShipAtTop()) OnClickShip();
  Refresh();
}

void GameRunFishUI::OnClickPrevious() {
  m_rules.lowerCannon();
  Refresh();
}

void GameRunFishUI::OnClickShip() {
  OstrunLog::Log("OnClickShip");
  GameRunUI::instance->Pause({*this, [this] {
                                // Opened only once the run has paused; `goOn` undoes the pause
                                // when the panel closes.
                                UIShipUpgrade::Show(cannon().ship(), {*this, &GameRunFishUI::goOn});
                              }});
}

void GameRunFishUI::goOn() const {
  WQUIInterface::instance->ResumeGame();
  GameRunUI::instance->SetStatePause(true);
}

// --- more coins

void GameRunFishUI::ShowBuyCoins() {
  m_isShowEnough = true;
  // The offer takes the place of the hint about missing coins.
  m_animatorFishFinish->setActive(false);
  GameRunUI::instance->Pause({*this, &GameRunFishUI::offerCoins});
}

void GameRunFishUI::offerCoins() {
  CoinPack::buyForContest(*this, PayPosCustom::游戏中界面, 0, [this](bool isPaid) {
    // The contest goes on whatever the answer was. Without new coins the cannon is lowered to a
    // level that the player can still pay for.
    goOn();
    if (!isPaid) lowerCannonToCoins();
  });
}

// --- the fish

bool GameRunFishUI::game_catchFish(int index, float position_x, float position_y, float position_z,
                                   int number, bool isCount) {
  Vec3 place = PopUps::onHud({position_x, position_y, position_z});
  // An index below 1 stands for no fish: the coins fly without a draw, and the catch counts as
  // made.
  if (index < 1) {
    m_coins->fly(place, number);
    return true;
  }
  if (!testCatch(index, place, number, isCount)) return false;
  // The net appears only over a fish that was really caught.
  showNet(place);
  return true;
}

bool GameRunFishUI::game_catchFish(int index, int number, bool isCount) {
  // No place is known here, so the coins start at the counter itself, and no net is shown.
  return testCatch(index, m_objectCoins->position(), number, isCount);
}

bool GameRunFishUI::testCatch(int index, Vec3 place, int number, bool isCount) {
  auto fish = FishManager::instance->getFishConfigByFishID(index);
  // An unknown fish is never caught, and nothing is drawn for it.
  if (!fish || !m_rules.drawCatch(*fish)) return false;
  MusicManager::PlayFishSuccess();
  // `isCount` decides only whether the catch enters the fish records; sound and coins come either
  // way. `number` is just how many coins fly.
  if (isCount) FishManager::instance->addFishData(index);
  m_coins->fly(place, number);
  return true;
}

int GameRunFishUI::game_getCoinNumberShow(const FishConfig& fish) const {
  return fish.getCoinNumberShowByLevel(cannon().level());
}
int GameRunFishUI::game_getcoinNumber(const FishConfig& fish) const {
  return fish.getCoinNumberByLevel(cannon().level());
}

void GameRunFishUI::showNet(Vec3 place) {
  Object& net = PopUps::show(*m_objectNet, *m_transformParent);
  net.setPosition(place);
  // The net is handed back after the time that its effect takes.
  GameHelper::DestroyObject(net, m_objectNet, CommonTools::PlayEffect(net));
}

void GameRunFishUI::ShowMiss(Vec3 pixel) {
  Object& words = m_miss->object().copy(m_transformParent);
  words.setActive(true);
  // `init` places the words in the space of their parent, so the point on the HUD is converted
  // first. The copy then removes itself.
  words.get<FishMiss>()->init(m_transformParent->toLocal(PopUps::onHud(pixel)));
}

void GameRunFishUI::ShowNumberFlying(int showNumber, float positon_x, float positon_y, float positon_z) {
  GameRunUI::instance->m_tipsUI->ShowNumberFlying(showNumber, {positon_x, positon_y, positon_z});
  drawHint(showNumber);
}

// --- the hint that the ship can be made stronger

void GameRunFishUI::drawHint(int coins) {
  // While a hint is running nothing is drawn. `showHint` clears the flag, so the next draw waits
  // until it is set again.
  if (!m_isShowUpgrade || !m_rules.drawHint(coins)) return;
  callLater("setUpgradeShow", m_FLoopUpgrade);
  callLater("hideUpgrade", m_FDurationUpgrade);
  showHint();
}

void GameRunFishUI::showHint() {
  m_isShowUpgrade = false;
  PopUps::replay(*m_animatorShip);
  PlayShipUpgradeButton();
}

void GameRunFishUI::PlayShipUpgradeButton() {
  MusicManager::PlayShipUpgrade();
}

// --- frenzies and time

void GameRunFishUI::setFrenzy(bool isCrazy, bool isGolden) {
  m_rules.isCrazy = isCrazy;
  m_rules.isGolden = isGolden;
  m_animatorCrazy->setActive(isCrazy);
  m_objectGoldFish->setActive(isGolden);
}

void GameRunFishUI::game_showUpgradeTips(bool isShow) {
  // The frenzy starts and ends for each ship; only the hint below is left out for one that cannot
  // get stronger.
  setFrenzy(isShow, isShow);
  if (cannon().isShipAtTop()) return;
  // No timers are started here, unlike in `drawHint`: the hint belongs to the frenzy, and the call
  // with false ends it.
  if (isShow) return showHint();
  setUpgradeShow();
  hideUpgrade();
}

void GameRunFishUI::ShowTime(float second) {
  // The fraction is cut off, so 9.8 seconds read as 9.
  std::string left = fillIn("{0}秒", int(second));
  m_textEndless->setText(left);
  m_textDrop->setText(left);
  if (second <= 0)
    m_objectDrop->setActive(false);
  else if (second <= kLastSeconds && std::exchange(m_isDrop, false))
    m_objectDrop->setActive(true);
}

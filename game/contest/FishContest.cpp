/*
 * Runs the contest through its states: begin leads to Fishing, the end of the time to Asking, and
 * the answer back to Fishing or on to Over. A running frame counts the time first, then moves the
 * fish, aims, shoots, and last looks whether the player can still pay. Keys only leave a wish in
 * m_turn and m_isFiring, which the next running frame uses up. Balls come back through meet, which
 * settles the catch.
 */
#include "game/contest/FishContest.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/models/GameModelHelper.h"
#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Standstill.h"
#include "game/contest/FishSchool.h"
#include "game/contest/LakeCannon.h"
#include "game/contest/LakeFish.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/fish/FishCountManager.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/hud/contest/GameFishContinueUI.h"
#include "ui/hud/contest/GameRunFishUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/run/GameRunUI.h"

const Class FishContest::description =
    Class::of<FishContest>("FishContest")
        .FIELDS(FishContest, school, cannon, m_ship, m_deck, m_time, m_moreTime, m_shoalInterval, m_surface,
                m_ground, m_coinsToFly, m_brokeTime);

namespace {

constexpr int kPicture = 0;           // of the question whether the player goes on
// The school's m_leader is set separately and must name the same kind, or catching a leader begins
// no golden time.
constexpr int kKoi = 2;               // leads the shoals
constexpr int kMostCoins = 10;        // that fly from a catch
constexpr float kWidth = 14;          // to both sides, where balls fly
constexpr float kFingerSize = 0.35f;  // metres around a finger that count as touched
constexpr float kFingerMoves = 12;    // pixels
constexpr float kLeash = 3;           // metres from a finger that rests to the fish on which it was put

// The point of the lake that is seen there.
Vec3 onLake(Vec2 pixel, float x) {
  const Camera& camera = *CameraFollow::instance->GetMainCamera();
  Vec3 near = camera.fromScreen({pixel, 1}), far = camera.fromScreen({pixel, 2});
  // Follows the ray through the pixel to the plane at this x. With near.x 10, far.x 8 and x 0 the
  // factor is 5. The ray must not run parallel to that plane, or the divisor is zero.
  return near + (far - near) * ((x - near.x) / (far.x - near.x));
}

}  // namespace

GameRunFishUI& FishContest::hud() {
  return *GameRunUI::instance->m_fishUI;
}

// --- the way in

void FishContest::board() {
  PlayerControl& hero = *PlayerControl::instance;
  hero.lead.take(Leader::Contest, *this);
  hero.trans->setPosition(m_deck->position());
  CameraFollow& camera = *CameraFollow::instance;
  Vec3 ahead = camera.target->localPosition();
  camera.target->setLocalPosition({ahead.x, ahead.y, 0});  // the ship lies in the middle
  camera.Init();
  showShip();
}

void FishContest::showShip() {
  auto ships = GameModelHelper::getGameModelHelperByItemIDStart(ShipConfig::kFree);
  auto ship = ships ? ships->loadModle(ShipManager::instance->sailing()->itemID).modelObj : nullptr;
  // Without a helper or a model m_ship stays empty, and the contest goes on.
  if (!ship) return;
  ship->setParent(m_ship, Pose::KeepLocal);
  ship->setLocalPosition(Vec3(0));
}

void FishContest::begin() {
  ShipManager::instance->UseStartCoins();
  hud().Show();
  FishManager::s_fishCount(1);
  m_left = m_time;
  // Has to come before school->begin, which spreads the first fish over the width between these
  // screen sides.
  CameraFollow::instance->UpdateScreenSide();
  school->begin();
  m_frenzies.begin();
  m_state = State::Fishing;
}

void FishContest::onEnabled() {
  GameEventDispatcher::listen<GameContinueFish>(*this, &FishContest::answered);
}

// --- every frame

bool FishContest::isRunning() const {
  return m_state == State::Fishing && Master::IsGameRun();
}

bool FishContest::isInLake(Vec3 place) const {
  // Heights are those of the world, while z counts from this object. x is not checked, as shots
  // and fish keep close to one plane across it.
  return place.y > m_ground && place.y < m_surface && std::abs(place.z - object().position().z) < kWidth;
}

void FishContest::onFrame() {
  if (!isRunning()) return;
  float seconds = Clock::delta();
  advanceTime(seconds);
  // advanceTime may just have asked whether to go on. Without this second look, the cannon could
  // still shoot in that frame.
  if (!isRunning()) return;
  sendShoals();
  school->advance(seconds);
  m_frenzies.advance(seconds);
  steer(seconds);
  shootWhenReady(seconds);
  offerCoins(seconds);
}

void FishContest::advanceTime(float seconds) {
  DynamicData::RunTime += seconds;
  m_left = std::max(m_left - seconds, 0.f);
  m_nextShoal -= seconds;
  hud().ShowTime(m_left);
  if (m_left <= 0) askToGoOn();
}

void FishContest::sendShoals() {
  if (m_nextShoal > 0) return;
  // Adding keeps the rhythm: if the count has reached -0.02, the next moment comes in 5.98 s at an
  // interval of 6. The interval starts anew even when no shoal is allowed now.
  m_nextShoal += m_shoalInterval;
  if (FishCountManager::game_isShoalOfFish()) school->sendShoal();
}

// --- the cannon

void FishContest::steer(float seconds) {
  // A finger on the lake goes before the keys and fires for as long as it stays; the reload time
  // sets the pace.
  if (followFinger())
    m_isFiring = true;
  else if (m_turn != 0)
    cannon->turn(m_turn, seconds);
  // The wish to turn holds for one frame, so whoever steers has to repeat it.
  m_turn = 0;
}

// A fish that was touched stays the target while the finger rests, until it is too far away from there.
bool FishContest::followFinger() {
  const auto& finger = hud().finger();
  if (!finger) {
    m_target = nullptr;
    m_fingerAt = Vec2(-1);
    return false;
  }
  Vec3 place = onLake(*finger, object().position().x);
  // Without a target this is true as well, so a finger resting on empty water takes the first fish
  // that swims under it.
  bool isGone = !m_target || m_target->isCaught() || !m_target->object().isActive() ||
                distance(m_target->object().position(), place) > kLeash;
  if (isGone || glm::distance(*finger, m_fingerAt) > kFingerMoves) {
    m_target = school->at(place, kFingerSize);
    // Stored only when a fish is looked for, not in each frame, so slow moves of the finger add up
    // until they pass the 12 pixels.
    m_fingerAt = *finger;
  }
  if (m_target)
    cannon->aimAhead(*m_target, float(hud().game_getBulletSpeed()));
  else
    cannon->aimAt(place);
  return true;
}

void FishContest::shootWhenReady(float seconds) {
  m_reload = std::max(m_reload - seconds, 0.f);
  // The exchange has to stand first: it uses up the wish even during the reload, so a shot asked
  // for too early is not fired later.
  if (!std::exchange(m_isFiring, false) || m_reload > 0) return;
  GameRunFishUI& hud = FishContest::hud();
  m_reload = hud.game_getBulletInterval();
  hud.lowerCannonToCoins();
  if (!hud.game_isEnableShoot()) {
    // Started only if it is not running yet, or holding the fire key would put the offer off again
    // and again.
    if (m_broke <= 0) m_broke = m_brokeTime;
    return;
  }
  cannon->shoot(hud.game_getBulletNumber(), float(hud.game_getBulletAngles()),
                float(hud.game_getBulletSpeed()), hud.game_getBulletType(), hud.game_getBulletEffect());
  MusicManager::PlayFishShot();
}

// The last balls are still on their way. What they bring may suffice for the next shot.
void FishContest::offerCoins(float seconds) {
  // Coins that come in, or a free time, call off both the countdown and an offer already made.
  if (hud().rules().canPay() || hud().rules().isFree()) {
    m_broke = 0;
    m_hasOffered = false;
  } else if (m_hasOffered) {
    finish();  // he has not bought any
  } else if (m_broke > 0 && (m_broke -= seconds) <= 0) {
    hud().ShowBuyCoins();
    // Only an offer that has stopped the game counts as made. The next running frame then comes
    // after it, and ends the contest if there is still nothing to pay with. If the game runs on,
    // the wait begins once more.
    m_hasOffered = !Master::IsGameRun();
    m_broke = m_hasOffered ? 0 : m_brokeTime;
  }
}

// --- a ball and a fish

void FishContest::meet(LakeFish& fish) {
  auto kind = FishManager::instance->getFishConfigByFishID(fish.kind);
  // A fish without a config is left as it is, though the ball is spent.
  if (!kind) return;
  GameRunFishUI& hud = FishContest::hud();
  int coins = hud.game_getcoinNumber(*kind);
  // With 4 coins for each that flies, a catch of 30 shows 7, one of 3 still shows 1, and one of 60
  // stops at 10.
  int flying = std::clamp(int(float(coins) / m_coinsToFly), 1, kMostCoins);
  Vec3 pixel = CameraFollow::instance->GetMainCamera()->toScreen(fish.object().position());
  // The rules behind the hud decide here. A miss pays nothing and only startles the fish, which
  // can be hit again.
  if (!hud.game_catchFish(fish.kind, pixel.x, pixel.y, pixel.z, flying, true)) {
    hud.ShowMiss(pixel);
    return fish.startle();
  }
  GameDataManager::addVal(G_DataType::Coin_Collection, coins);
  hud.ShowNumberFlying(hud.game_getCoinNumberShow(*kind), pixel.x, pixel.y, pixel.z);
  fish.leave();
  if (fish.kind == kKoi) m_frenzies.beginGolden();
}

// --- the end

void FishContest::askToGoOn() {
  m_state = State::Asking;
  // Paired with ReverseGameState in answered, which lets the game run again.
  WQUIInterface::instance->SaveGameStateAndPause();
  GameFishContinueUI::Show(kPicture);
}

void FishContest::answered(const GameContinueFish& answer) {
  // Drops an answer to which no question is open, such as a second one, so the time cannot be
  // refilled during play.
  if (m_state != State::Asking) return;
  if (!answer.isContinue) return finish();
  m_state = State::Fishing;
  m_left = m_moreTime;
  // The next running frame may send a shoal at once, instead of after the rest of the old
  // interval.
  m_nextShoal = 0;
  FishManager::s_fishCount(1);
  WQUIInterface::instance->ReverseGameState();
}

void FishContest::finish() {
  // Coming from Asking, the game is paused already, and its state must not be saved a second time.
  if (m_state == State::Fishing) WQUIInterface::instance->SaveGameStateAndPause();
  m_state = State::Over;
  Standstill::end();  // the water moves on behind the result
  GameRunUI::Hide();
  GameOverUI::Show();
}

/*
 * Takes one box through its states: it falls, waits closed, opens, may make an offer through the
 * HUD, and then scatters pickups in waves. Init has to come first, as it finds the clip player and
 * the landing place; OnUpdate then moves the box on in each frame. Blows arrive between frames
 * through OnHurt and OnHurtImmediate and affect a closed box only. The fall and the waves share
 * curTime, so it is set back before each of them begins.
 */
#include "game/run/control/GameLevelReward.h"

#include "core/toolkit/CommonTools.h"
#include "core/toolkit/LimitedCount.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pickups/PickupSpawn.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "ui/hud/run/GameRunUI.h"

const Record LostCoinRewardData::description =
    Record::of<LostCoinRewardData>("LostCoinRewardData").FIELDS(LostCoinRewardData, lostItemData, interval);

const Class GameLevelReward::description =
    Class::of<GameLevelReward>("GameLevelReward")
        .FIELDS(GameLevelReward, openKeyframe, height, gravity, size, offset, dropAniName, openAniName,
                hurtCount, effect, lostRate, lostItemTotalTime, lostRange, createRange, lostMinHeight,
                lostMaxHeight, lostGravity, rewardData);

namespace {

// Passed to limitedCount as the bound for the maxCount of one row.
constexpr int kMostOfAKind = 100;
constexpr float kWidestAngle = 30;  // degrees by which a coin is thrown to the side

// A rate of 0 never succeeds, and 0.25 does so about once in four draws.
bool isDrawn(float rate) {
  return Random::range(0.f, 1.f) < rate;
}

}  // namespace

// Sets back what an earlier fall has left, so the same box can fall again.
void GameLevelReward::Init(bool needPush) {
  this->needPush = needPush;
  ani = object().getBelow<ClipPlayer>();
  curAniName = dropAniName;
  // The clip is only posed at its start, because fall() plays it on landing. The speed is set as
  // well, since a pause may have left it at 0.
  ani->state(dropAniName).setTime(0);
  ani->state(dropAniName).setSpeed(1);
  ani->pose(dropAniName);

  // Only x is replaced on the way to the screen and back, so the box lands level with the hero but
  // counted from the middle of the screen.
  const Camera& camera = *CameraFollow::instance->GetMainCamera();
  Vec3 middle = camera.toScreen(PlayerControl::instance->trans->position());
  middle.x = std::floor(camera.pixels().x / 2);
  initPos = camera.fromScreen(middle) + kForward * offset;
  object().setPosition(initPos + kUp * height);

  curState = State::Falling;
  curTime = 0;
  curHurtCount = hurtCount;
  isHurt = isPause = startLostCoin = false;
  index = 0;
  // Drawn once for the whole box: if it fails, the box still falls and opens but no wave comes.
  canLostItem = isDrawn(lostRate);
  if (effect) effect->setActive(true);
}

bool GameLevelReward::OnUpdate() {
  if (Master::GameState() == GameState::Pause) pause(true);
  if (!Master::IsGameRun()) return false;
  pause(false);
  // The steps follow one another within a frame, so a box that has just finished opening can begin
  // to scatter without waiting for the next one.
  if (curState == State::Falling) fall();
  if (curState == State::Opening) updateOpening();
  return curState == State::Scattering && scatter();
}

void GameLevelReward::pause(bool isPaused) {
  // The speed is touched only when the pause begins or ends, not in each frame.
  if (std::exchange(isPause, isPaused) != isPaused) ani->state(curAniName).setSpeed(isPaused ? 0 : 1);
}

// Stops and rewinds first, so that a clip which is still running starts again, as when a second
// blow shakes the box.
void GameLevelReward::play(const std::string& clip) {
  curAniName = clip;
  ani->stop();
  ani->state(clip).setTime(0);
  ani->play(clip);
}

void GameLevelReward::fall() {
  curTime += Clock::delta();
  // With a gravity of 20 and a height of 10 the box has fallen 2.5 after half a second and lands
  // after one. The cap puts it exactly on initPos even if the last frame is long.
  float fallen = std::min(gravity * curTime * curTime / 2, height);
  object().setPosition(initPos + kUp * (height - fallen));
  if (fallen < height) return;
  curState = State::Closed;
  play(dropAniName);
}

void GameLevelReward::OnHurt() {
  // One blow may touch the box in several frames but counts once, until isHurt is cleared from
  // outside. With hurtCount 2 the first blow leaves 1 and the second opens the box.
  if (curState != State::Closed || std::exchange(isHurt, true)) return;
  if (--curHurtCount < 1)
    open();
  else
    play(dropAniName);  // it shakes
}

// A touch asks neither for the remaining blows nor for isHurt.
void GameLevelReward::OnHurtImmediate() {
  if (curState == State::Closed) open();
}

void GameLevelReward::open() {
  curState = State::Opening;
  play(openAniName);
  if (effect) effect->setActive(false);
}

void GameLevelReward::updateOpening() {
  ClipState clip = ani->state(openAniName);
  // A clip that has stopped counts as open too; otherwise the box would wait for a share that is
  // no longer reached.
  if (clip.isPlaying() && clip.normalizedTime() < openKeyframe) return;
  curTime = 0;
  if (needPush && GameRunUI::instance)
    offer();
  else
    curState = State::Scattering;
}

void GameLevelReward::offer() {
  // Set before the HUD is asked, so that an answer given at once is not overwritten. Until the
  // answer comes, OnUpdate does nothing with the box.
  curState = State::Offering;
  Callback<bool> closed(*this, [this](bool wasShown) {
    curState = State::Scattering;
    // An offer that was shown replaces the coins: with index at the end, scatter() reports that
    // nothing is left.
    if (wasShown) index = rewardData.size();
  });
  GameRunUI::instance->ShowLevelEndPush(closed);
}

// True when nothing is left.
bool GameLevelReward::scatter() {
  if (!canLostItem || index >= rewardData.size()) return true;
  const LostCoinRewardData& wave = rewardData[index];
  curTime += Clock::delta();
  if (!startLostCoin) {
    if (curTime < wave.interval) return false;
    startLostCoin = true;
    drawWave(wave.lostItemData);
    curTime = interval;  // the first one comes at once
  } else if (lostIndex < pickupIds.size()) {
    // A loop, since several pickups can fall due in one frame: at an interval of 0.03, a frame of
    // 0.1 seconds drops three and carries 0.01 over.
    for (; curTime >= interval && lostIndex < pickupIds.size(); curTime -= interval)
      CreatePickup(int(lostIndex++));
  } else {
    // The wait for the next wave counts from the end of this one.
    curTime = 0;
    startLostCoin = false;
    ++index;
  }
  return false;
}

void GameLevelReward::drawWave(const RewardLostItemData& wave) {
  pickupIds.clear();
  lostIndex = 0;
  // Each row is drawn by itself, so a wave can hold several kinds or nothing.
  for (const RewardPickUpData& row : wave.pickUpData)
    if (isDrawn(row.rate)) {
      int most = limitedCount(row.maxCount, kMostOfAKind, "things at once", object().name());
      // The lower bound is held to the upper one, which keeps the range in order when minCount
      // exceeds the limit.
      pickupIds.insert(pickupIds.end(), Random::range(std::min(row.minCount, most), most + 1), row.pickUpID);
    }
  CommonTools::RandomArrayElements(pickupIds);
  // Sixty pickups in 3 seconds come 0.05 apart. An empty wave must not divide by zero; scatter()
  // simply passes over it.
  interval = pickupIds.empty() ? 0 : lostItemTotalTime / float(pickupIds.size());
}

void GameLevelReward::CreatePickup(int number) {
  Ref<Object> pickup = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, pickupIds[number]);
  // The caller has already counted this pickup, so a missing one leaves a gap and does not stop
  // the wave.
  if (!pickup) return;
  auto somewhere = [](float range) { return kForward * Random::range(-range, range); };
  pickup->setPosition(initPos + somewhere(createRange));
  pickup->setRotation(Quat::none());
  pickup->setActive(true);
  auto spawn = pickup->get<PickupSpawn>();
  spawn->InitRewardItemAttribute(lostMinHeight, lostMaxHeight, lostGravity);
  spawn->Init(initPos + somewhere(lostRange), Random::range(-kWidestAngle, kWidestAngle));
}

#include "ui/hud/contest/FishCoins.h"

#include "core/pools/UIBufferHelper.h"
#include "engine/animation/MotionSequence.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"

const Class FishCoins::description =
    Class::of<FishCoins>("FishCoins")
        .field("m_objectCoins", &FishCoins::m_objectCoins)
        .field("m_transformParent", &FishCoins::m_transformParent)
        .field("m_vec3RangeCoins", &FishCoins::m_vec3RangeCoins)
        .field("m_coinsJumpPower", &FishCoins::m_coinsJumpPower)
        .field("m_coinsJumpDuration", &FishCoins::m_coinsJumpDuration)
        .field("m_coinsJumpNumJumpsMin", &FishCoins::m_coinsJumpNumJumpsMin)
        .field("m_coinsJumpNumjumpsMax", &FishCoins::m_coinsJumpNumjumpsMax)
        .field("m_coinMoveDurationMin", &FishCoins::m_coinMoveDurationMin)
        .field("m_coinMoveDurationMax", &FishCoins::m_coinMoveDurationMax)
        .field("m_coinMoveDelay", &FishCoins::m_coinMoveDelay)
        .field("m_coinSizeMin", &FishCoins::m_coinSizeMin)
        .field("m_coinSizeMax", &FishCoins::m_coinSizeMax);

void FishCoins::fly(Vec3 from, int number) {
  for (int i = 0; i < number; ++i) flyOne(from, i == 0);
}

void FishCoins::flyOne(Vec3 from, bool isHeard) {
  auto aside = [] { return Random::range(-0.5f, 0.5f); };
  Object& coin = GameHelper::InstantiateObject(m_objectCoins);
  coin.setParent(m_transformParent);
  coin.setLocalScale(Vec3(Random::range(m_coinSizeMin, m_coinSizeMax)));
  coin.setPosition(from);
  Vec3 place = coin.localPosition() + m_vec3RangeCoins * Vec3(aside(), aside(), aside());
  coin.setLocalPosition(place);
  int jumps = Random::range(m_coinsJumpNumJumpsMin, m_coinsJumpNumjumpsMax + 1);
  float flight = Random::range(m_coinMoveDurationMin, m_coinMoveDurationMax);
  MotionSequence()
      .then(Motion::jump(coin, place, m_coinsJumpPower, jumps, m_coinsJumpDuration))
      .pause(Random::range(0.0f, m_coinMoveDelay))
      .then(Motion::moveInWorld(coin, m_objectCoins->position(), flight))
      .call(*this, [this, coin = Ref<Object>(coin), isHeard] { land(coin, isHeard); });
}

void FishCoins::land(const Ref<Object>& coin, bool isHeard) const {
  if (isHeard) MusicManager::PlayFishCoin();
  GameHelper::DestroyObject(coin, m_objectCoins);
}

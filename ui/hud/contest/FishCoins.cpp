/*
 * Lets coins leap up around a place and fly to the counter. Each coin gets its own size, place,
 * jumps and delay by chance, and runs its own sequence. At its end the coin is handed back
 * together with the original it was made from. The flight is only for the eye: nothing here
 * changes a sum.
 */
#include "ui/hud/contest/FishCoins.h"

#include "core/pools/UIBufferHelper.h"
#include "engine/animation/MotionSequence.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"

const Class FishCoins::description =
    Class::of<FishCoins>("FishCoins")
        .FIELDS(FishCoins, m_objectCoins, m_transformParent, m_vec3RangeCoins, m_coinsJumpPower,
                m_coinsJumpDuration, m_coinsJumpNumJumpsMin, m_coinsJumpNumjumpsMax, m_coinMoveDurationMin,
                m_coinMoveDurationMax, m_coinMoveDelay, m_coinSizeMin, m_coinSizeMax);

void FishCoins::fly(Vec3 from, int number) {
  // Only the first coin makes a sound when it lands, so a big catch does not play it many times
  // over.
  for (int i = 0; i < number; ++i) flyOne(from, i == 0);
}

void FishCoins::flyOne(Vec3 from, bool isHeard) {
  auto aside = [] { return Random::range(-0.5f, 0.5f); };
  Object& coin = GameHelper::InstantiateObject(m_objectCoins);
  coin.setParent(m_transformParent);
  coin.setLocalScale(Vec3(Random::range(m_coinSizeMin, m_coinSizeMax)));
  coin.setPosition(from);
  // The parent has to be set before this, since the offset is in its space. A range of 100 spreads
  // the coins from -50 to 50 around `from`.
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

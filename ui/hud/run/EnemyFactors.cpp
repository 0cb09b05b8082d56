/*
 * Reads the factors of a level from the server's list, saves them and returns the saved pair.
 * Online and offline end in the same read, so both give the same kind of answer.
 */
#include "ui/hud/run/EnemyFactors.h"

#include "core/saved/PlayerUtils.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "engine/device/Platform.h"
#include "services/payment/PaymentSDK.h"
#include "services/server/ServerData.h"

namespace {

const std::string kBlood = "coefficient_blood_", kAttack = "coefficient_attack_";

// An enemy without health could not be fought.
float read(const std::string& text) {
  float factor = toFloat(text, 1);
  // Zero, negative, infinite and NaN values turn into 1, for the attack as well.
  return std::isfinite(factor) && factor > 0 ? factor : 1;
}

// "3_1.5_2,4_1_1.2": the level, its health and its attack. The first entry for a level counts.
EnemyFactors parse(const std::string& list, const std::string& level) {
  for (const std::string& entry : split(list, ',')) {
    std::vector<std::string> parts = split(entry, '_');
    // The level is compared as text, so "03" does not match level 3. Entries with fewer than three
    // parts are passed over.
    if (parts.size() >= 3 && parts[0] == level) return {read(parts[1]), read(parts[2])};
  }
  return {};
}

}  // namespace

EnemyFactors EnemyFactors::of(int levelId) {
  std::string level = toText(levelId);
  if (platform.isEditor || PaymentSDK::isHaveInternet()) {
    EnemyFactors now = parse(ServerData::GetStringParam("level_model_enemy_coefficient", ""), level);
    // A level that the list leaves out is saved as 1 and 1, which replaces factors saved earlier.
    PlayerUtils::Save(kBlood + level, now.blood);
    PlayerUtils::Save(kAttack + level, now.attack);
  }
  return {PlayerUtils::GetFloat(kBlood + level, 1), PlayerUtils::GetFloat(kAttack + level, 1)};
}

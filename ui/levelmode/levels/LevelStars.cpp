/*
 * Grades the hero's remaining share of health with nought to three stars, reading both values anew
 * at every call.
 */
#include "ui/levelmode/levels/LevelStars.h"

#include "core/data/GameDataManager.h"

namespace {

// Up to these shares of his health.
constexpr double kOneStar = 0.3;
constexpr float kTwoStars = 0.5f;

}  // namespace

int LevelStars::ofHero() {
  int health = GameDataManager::getVali(G_DataType::Health),
      most = GameDataManager::getVali(G_DataType::Health_Max);
  if (health < 1) return 0;
  if (most < 1) return 3;
  float share = float(health) / float(most);
  // Half the health, 50 of 100, still brings two stars; 51 brings three.
  return share <= kOneStar ? 1 : share <= kTwoStars ? 2 : 3;
}

/*
 * Answers from the scene's own list whether a shoal comes, raising the question count kept by
 * FishManager; outside the game the answer is yes and nothing is counted.
 */
#include "ui/events/fish/FishCountManager.h"

#include "engine/scene/Class.h"
#include "ui/events/fish/FishManager.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class FishCountManager::description =
    Class::of<FishCountManager>("FishCountManager").field("m_fishCount", &FishCountManager::m_fishCount);

bool FishCountManager::game_isShoalOfFish() {
  if (!GameHelper::isGame()) return true;
  int question = FishManager::s_fishCount();
  FishManager::s_fishCount(question + 1);
  return std::ranges::find(instance->m_fishCount, question) != instance->m_fishCount.end();
}

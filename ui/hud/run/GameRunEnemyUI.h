// The health of the enemy whom the hero hit last.
#pragma once

#include "engine/ui/Image.h"
#include "ui/hud/pieces/Gauge.h"

class GameRunEnemyUI final : public Component {
 public:
  static const Class description;

  Ref<Object> m_objectEnemyInfo;  // the bar with all on it
  Ref<Gauge> m_sliderEnemy;
  Ref<Image> m_imageEnemy;
  float m_FsliderAnimationDuration = 0.5f;  // seconds in which the bar falls
  float m_FsliderHideDuration = 0.5f;       // seconds for which a dead enemy is still seen

  void init();
  // Enemies call it before and after each blow. The bar runs down only for the enemy whom it showed before.
  void ShowEnemy(int curHP, int maxHP, const std::string& icon, const Ref<Object>& obj);
  void Hide() { object().setActive(false); }

 private:
  void hideBar() { m_objectEnemyInfo->setActive(false); }

  Ref<Object> m_objectEnemy;
};

#include "ui/hud/run/GameRunEnemyUI.h"

#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class GameRunEnemyUI::description =
    Class::of<GameRunEnemyUI>("GameRunEnemyUI")
        .field("m_objectEnemyInfo", &GameRunEnemyUI::m_objectEnemyInfo)
        .field("m_sliderEnemy", &GameRunEnemyUI::m_sliderEnemy)
        .field("m_imageEnemy", &GameRunEnemyUI::m_imageEnemy)
        .field("m_FsliderAnimationDuration", &GameRunEnemyUI::m_FsliderAnimationDuration)
        .field("m_FsliderHideDuration", &GameRunEnemyUI::m_FsliderHideDuration)
        .operation("hideBar", &GameRunEnemyUI::hideBar);

void GameRunEnemyUI::init() {
  object().setActive(true);
  m_objectEnemyInfo->setActive(false);
}

void GameRunEnemyUI::ShowEnemy(int curHP, int maxHP, const std::string& icon, const Ref<Object>& obj) {
  m_objectEnemyInfo->setActive(true);
  m_sliderEnemy->setMaximum(maxHP);
  bool isNew = std::exchange(m_objectEnemy, obj) != obj;
  if (isNew || float(curHP) > m_sliderEnemy->value())
    m_sliderEnemy->jumpTo(curHP);
  else
    m_sliderEnemy->runTo(curHP, m_FsliderAnimationDuration);
  GameHelper::SetSpriteCustom(*m_imageEnemy, icon);
  cancelCalls("hideBar");
  if (curHP <= 0) callLater("hideBar", m_FsliderHideDuration);
}

/*
 * Shows an enemy's health and picture, and hides them a moment after its death. The enemy shown
 * last is remembered, to tell a further blow from a change of target.
 */
#include "ui/hud/run/GameRunEnemyUI.h"

#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class GameRunEnemyUI::description =
    Class::of<GameRunEnemyUI>("GameRunEnemyUI")
        .FIELDS(GameRunEnemyUI, m_objectEnemyInfo, m_sliderEnemy, m_imageEnemy, m_FsliderAnimationDuration,
                m_FsliderHideDuration)
        .operation("hideBar", &GameRunEnemyUI::hideBar);

void GameRunEnemyUI::init() {
  object().setActive(true);
  m_objectEnemyInfo->setActive(false);
}

void GameRunEnemyUI::ShowEnemy(int curHP, int maxHP, const std::string& icon, const Ref<Object>& obj) {
  m_objectEnemyInfo->setActive(true);
  m_sliderEnemy->setMaximum(maxHP);
  bool isNew = std::exchange(m_objectEnemy, obj) != obj;
  // For the same enemy 80 to 50 runs down; a rise, or a different enemy, jumps.
  if (isNew || float(curHP) > m_sliderEnemy->value())
    m_sliderEnemy->jumpTo(curHP);
  else
    m_sliderEnemy->runTo(curHP, m_FsliderAnimationDuration);
  GameHelper::SetSpriteCustom(*m_imageEnemy, icon);
  // The timer of a dead enemy must not hide the bar of the next one.
  cancelCalls("hideBar");
  if (curHP <= 0) callLater("hideBar", m_FsliderHideDuration);
}

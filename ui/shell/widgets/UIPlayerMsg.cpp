/*
 * Shows the hero's icon and his health, which it reads from the game data at each update, so
 * callers need not pass the numbers.
 */
#include "ui/shell/widgets/UIPlayerMsg.h"

#include "core/data/GameDataManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UIPlayerMsg::description =
    Class::of<UIPlayerMsg>("UIPlayerMsg")
        .FIELDS(UIPlayerMsg, m_slider, m_text, m_imageIcon, m_tweenAnimation);

void UIPlayerMsg::initRole(const std::string& icon) {
  GameHelper::SetSpriteCustom(*m_imageIcon, icon);
  if (m_tweenAnimation) m_tweenAnimation->rewind();
}

void UIPlayerMsg::UpdatePlaeyrBlood(bool) {
  if (m_tweenAnimation) m_tweenAnimation->restart();
  int health = GameDataManager::getVali(G_DataType::Health),
      most = GameDataManager::getVali(G_DataType::Health_Max);
  m_text->setText(fmt::format("{}/{}", health, most));
  // The maximum goes in first, so that the value is set against the new range.
  m_slider->setMaximum(float(most));
  m_slider->setValue(float(health));
}

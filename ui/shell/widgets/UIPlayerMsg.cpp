#include "ui/shell/widgets/UIPlayerMsg.h"

#include "core/data/GameDataManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UIPlayerMsg::description =
    Class::of<UIPlayerMsg>("UIPlayerMsg")
        .field("m_slider", &UIPlayerMsg::m_slider)
        .field("m_text", &UIPlayerMsg::m_text)
        .field("m_imageIcon", &UIPlayerMsg::m_imageIcon)
        .field("m_tweenAnimation", &UIPlayerMsg::m_tweenAnimation);

void UIPlayerMsg::initRole(const std::string& icon) {
  GameHelper::SetSpriteCustom(*m_imageIcon, icon);
  if (m_tweenAnimation) m_tweenAnimation->rewind();
}

void UIPlayerMsg::UpdatePlaeyrBlood(bool) {
  if (m_tweenAnimation) m_tweenAnimation->restart();
  int health = GameDataManager::getVali(G_DataType::Health),
      most = GameDataManager::getVali(G_DataType::Health_Max);
  m_text->setText(fmt::format("{}/{}", health, most));
  m_slider->setMaximum(float(most));
  m_slider->setValue(float(health));
}

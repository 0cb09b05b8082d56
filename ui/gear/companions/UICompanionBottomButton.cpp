/*
 * Draws one place for a carried companion: init looks up who is there, and Refresh picks the
 * background and the head icon.
 */
#include "ui/gear/companions/UICompanionBottomButton.h"

#include "engine/scene/Class.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UICompanionBottomButton::description =
    Class::of<UICompanionBottomButton>("UICompanionBottomButton")
        .FIELDS(UICompanionBottomButton, m_spriteItem, m_spriteChoose, m_spriteChooseNot);

void UICompanionBottomButton::init(int itemID) {
  // An ID for which the manager finds nobody is drawn like an empty place.
  m_config = itemID == -1 ? nullptr : CompanionManager::instance->getCompanionByItemID(itemID);
  Refresh();
}

void UICompanionBottomButton::Refresh() {
  ImageUtil::SetSprite(*object().get<Image>(), m_config ? m_spriteChoose : m_spriteChooseNot);
  GameHelper::SetSpriteCustom(*m_spriteItem, m_config ? m_config->headIcon : "");
}

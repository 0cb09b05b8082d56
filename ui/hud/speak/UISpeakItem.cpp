/*
 * Puts the name, the text and the head picture of one dialogue line into the bubble. The point and
 * the figure stay as they were, so whoever shows the line has to see to them.
 */
#include "ui/hud/speak/UISpeakItem.h"

#include "engine/scene/Class.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/levelmode/speak/SpeakSystem.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UISpeakItem::description =
    Class::of<UISpeakItem>("UISpeakItem")
        .FIELDS(UISpeakItem, m_imageName, m_textName, m_textMessage, m_objectPoint, m_model);

void UISpeakItem::show(const SpeakItem& line) {
  PopUps::replay(object());
  m_textName->setText(line.name);
  m_textMessage->setText(line.messeage);
  GameHelper::SetSpriteCustom(*m_imageName, line.headIcon);
}

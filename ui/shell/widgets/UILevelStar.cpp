/*
 * Gives the first stars of a row the filled sprite and the rest the empty one.
 */
#include "ui/shell/widgets/UILevelStar.h"

#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UILevelStar::description =
    Class::of<UILevelStar>("UILevelStar")
        .FIELDS(UILevelStar, m_listBlood, m_stringBlood, m_stringEmpty)
        .operation("test", &UILevelStar::test);

void UILevelStar::init(int var) {
  // With three stars, 5 becomes 3 and -1 becomes 0.
  m_bloodNumber = std::clamp(var, 0, GetBloodCount());
  for (int i = 0; i < GetBloodCount(); ++i)
    GameHelper::SetSpriteCustom(*m_listBlood[i], i < m_bloodNumber ? m_stringBlood : m_stringEmpty);
}

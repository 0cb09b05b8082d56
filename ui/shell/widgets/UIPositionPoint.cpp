/*
 * Centres a row of dots on its object, one for each page, and fills the one at the given index.
 */
#include "ui/shell/widgets/UIPositionPoint.h"

#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Cells.h"

const Class UIPositionPoint::description =
    Class::of<UIPositionPoint>("UIPositionPoint")
        .FIELDS(UIPositionPoint, m_listNode, m_nodeInterval, m_spriteNodesEmpty, m_spriteNodesFill);

void UIPositionPoint::init(int index, int count) {
  if (m_listNode.empty()) return;
  showCells(m_listNode, count);
  for (int i = 0; i < count; ++i) {
    // Three dots 50 apart stand at -50, 0 and 50; two stand at -25 and 25.
    m_listNode[i]->object().setLocalPosition({m_nodeInterval * (float(i) - float(count - 1) / 2), 0, 0});
    GameHelper::SetSpriteCustom(*m_listNode[i], i == index ? m_spriteNodesFill : m_spriteNodesEmpty);
  }
}

/*
 * Fills in the old number and the change, places an object beside them and starts the animation.
 */
#include "ui/gear/companions/CompanionUpDown.h"

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Numbers.h"
#include "ui/shell/widgets/UINumber.h"

const Class CompanionUpDown::description =
    Class::of<CompanionUpDown>("CompanionUpDown")
        .FIELDS(CompanionUpDown, m_animator, m_numberBase, m_numberAdd, m_objectLeft, m_vec3Offset);

void CompanionUpDown::init(int numberBase, int numberAdd) {
  m_numberBase->init(toText(numberBase));
  m_numberAdd->init(toText(numberAdd));
  // The width depends on the digits, so the numbers are set first. With the number at x = 100, a
  // width of 40 and an offset of -5, the object stands at 55.
  m_objectLeft->setLocalPosition(
      m_numberBase->object().localPosition() - Vec3(m_numberBase->width(), 0, 0) + m_vec3Offset);
  m_animator->restart();
}

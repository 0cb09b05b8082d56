#include "ui/gear/weapons/FightAddManger.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "ui/hud/pieces/UITextAdd.h"

const Class FightAddManger::description =
    Class::of<FightAddManger>("FightAddManger").field("m_textAdd", &FightAddManger::m_textAdd);

// What comes next may have less power than what the number still tells of: then it rises from the start.
void FightAddManger::UpFightValue(int number) {
  if (number < std::exchange(m_last, number)) m_textAdd->object().setActive(false);
  m_textAdd->object().setActive(true);
  m_textAdd->init(number);
}

#include "ui/gear/weapons/FightAddManger.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "ui/hud/pieces/UITextAdd.h"

const Class FightAddManger::description =
    Class::of<FightAddManger>("FightAddManger").field("m_textAdd", &FightAddManger::m_textAdd);

// The next thing may have less power than the one that the number still tells of. It rises all the same.
void FightAddManger::UpFightValue(int number) {
  m_textAdd->m_isFromZero = number < std::exchange(m_last, number);
  m_textAdd->object().setActive(true);
  m_textAdd->init(number);
}

#include "ui/gear/pets/PetButtonCarry.h"

#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/pets/PetManger.h"

const Class PetButtonCarry::description =
    Class::of<PetButtonCarry>("PetButtonCarry")
        .field("m_stringCarry", &PetButtonCarry::m_stringCarry)
        .field("m_text", &PetButtonCarry::m_text)
        .field("m_carryTip", &PetButtonCarry::m_carryTip);

void PetButtonCarry::init(int petItemId, bool isOwned) {
  bool isThere = PetManger::instance->curPetID() == petItemId;
  object().setActive(isOwned && !isThere);
  m_carryTip->setActive(isOwned && isThere);
  m_text->setText(m_stringCarry);
}

/*
 * Compares the given pet with the stored one that goes along. An owned pet shows either the button
 * or the mark, and one not owned shows neither.
 */
#include "ui/gear/pets/PetButtonCarry.h"

#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/pets/PetManger.h"

const Class PetButtonCarry::description =
    Class::of<PetButtonCarry>("PetButtonCarry").FIELDS(PetButtonCarry, m_stringCarry, m_text, m_carryTip);

void PetButtonCarry::init(int petItemId, bool isOwned) {
  bool isThere = PetManger::instance->curPetID() == petItemId;
  object().setActive(isOwned && !isThere);
  m_carryTip->setActive(isOwned && isThere);
  m_text->setText(m_stringCarry);
}

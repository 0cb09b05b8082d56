/*
 * Looks up the basic values of a character by id in a table that is loaded on construction.
 */
#include "ui/gear/roles/CharacterAttrManger.h"

#include "core/log/OstrunLog.h"

const Record CharacterAttr::description =
    Record::of<CharacterAttr>("CharacterAttr")
        .FIELDS(CharacterAttr, id, bloodValue, attackValue, defenseValue, desc);

// Only the id is given, so the values stay 0 and add nothing.
const CharacterAttr CharacterAttrManger::EmptyAttr{-1};

void CharacterAttrManger::initLoad() const {
  OstrunLog::Log("CharacterAttrManger init");
}

// Callers get a reference in either case and recognise a miss by the id -1.
const CharacterAttr& CharacterAttrManger::GetCharacterAttr(int attrId) const {
  auto found = attrDic.find(attrId);
  return found ? *found : EmptyAttr;
}

#include "ui/gear/roles/CharacterAttrManger.h"

#include "core/log/OstrunLog.h"

const Record CharacterAttr::description =
    Record::of<CharacterAttr>("CharacterAttr")
        .field("id", &CharacterAttr::id)
        .field("bloodValue", &CharacterAttr::bloodValue)
        .field("attackValue", &CharacterAttr::attackValue)
        .field("defenseValue", &CharacterAttr::defenseValue)
        .field("desc", &CharacterAttr::desc);

const CharacterAttr CharacterAttrManger::EmptyAttr{-1};

void CharacterAttrManger::initLoad() const {
  OstrunLog::Log("CharacterAttrManger init");
}

const CharacterAttr& CharacterAttrManger::GetCharacterAttr(int attrId) const {
  auto found = attrDic.find(attrId);
  return found ? *found : EmptyAttr;
}

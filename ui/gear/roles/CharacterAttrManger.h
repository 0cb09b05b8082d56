// What a character has of health, attack and defence before anything else is added.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// A row of the table "characterAttribute".
struct CharacterAttr {
  static const Record description;

  int id = 0;
  int bloodValue = 0, attackValue = 0, defenseValue = 0;
  std::string desc;
};

class CharacterAttrManger {
 public:
  static inline Lazy<CharacterAttrManger> instance;
  static constexpr const char* CFG_NAME = "characterAttribute";
  static const CharacterAttr EmptyAttr;  // its id is -1

  CharacterAttrManger() { attrDic.load(); }
  void initLoad() const;  // for the start of the game: it only has to exist

  const CharacterAttr& GetCharacterAttr(int attrId) const;  // or `EmptyAttr`

 private:
  ConfigTable<CharacterAttr> attrDic{CFG_NAME, &CharacterAttr::id};
};

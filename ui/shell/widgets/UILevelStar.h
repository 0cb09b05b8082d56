// A row of stars, of which some are filled.
//
//   <UILevelStar m_listBlood="Star1; Star2; Star3" m_stringBlood="Star" m_stringEmpty="StarEmpty"/>
#pragma once

#include "engine/ui/Image.h"

class UILevelStar : public Component {
 public:
  static const Class description;

  std::vector<Ref<Image>> m_listBlood;
  Asset<Sprite> m_stringBlood, m_stringEmpty;  // a filled star, and another one

  void init(int var);
  int GetBloodNumber() const { return m_bloodNumber; }  // filled ones
  int GetBloodCount() const { return int(m_listBlood.size()); }
  void test() { init(1); }

 private:
  int m_bloodNumber = 0;
};

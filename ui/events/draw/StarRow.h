// The stars that a player wins one by one. Each is a copy of a template with the children "YellowFiveStar", seen once it is won,
// and "BlackFiveStar".
//
//   <group name="Stars"><StarRow star="UI/FiveStar2" interval="45"/></group>
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Object.h"

class StarRow final : public Component {
 public:
  static const Class description;

  std::string star;
  float interval = 45;
  int fivestarsDir = 0;  // 0: side by side, else one above the other

  void CreateFiveStars(int count);
  void RefreshFiveStars(int won);  // at once

  int count() const { return int(m_stars.size()); }
  Object& won(int index) const { return *m_stars.at(index); }
  void appear(int index) const;  // with the motion that the template has for it

 private:
  Refs<Object> m_stars;  // as they look when they are won
};

// Shows a number with a picture for each character.
//
//   <UINumber m_listSprite="./Digit" m_stringName="Digit{0}"/>      shows 42 with the sprites "Digit4" and "Digit2"
#pragma once

#include "engine/base/Callback.h"
#include "engine/ui/Image.h"

class UINumber : public Component {
 public:
  static const Class description;

  std::vector<Ref<Image>> m_listSprite;  // the layout has the first one, which gives the others their colour
  Vec2 m_anchor{0.5f};  // the point of the number that lies at this object; 0 0 is its lower left
  std::string m_stringName = "{0}";  // the name of a sprite; {0} stands for the character
  float m_offsetWidth = 0;           // space behind each character

  void init(const std::string& number, const Callback<>& callBack = {});
  void initAnichor();  // keeps the anchor within the number

  float width() const { return m_size.x; }  // of the number that was shown last
  float height() const { return m_size.y; }

 private:
  void measureFirst();
  Vec2 showCharacter(Image& image, std::string_view character);

  Vec2 m_scale{1};  // the layout may have the first picture larger or smaller than its sprite
  Vec2 m_size{0};
};

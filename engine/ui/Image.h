// Shows a sprite, or a plain coloured rectangle if it has no sprite. A sprite with a border keeps its corners when
// it is stretched.
//
//   <image sprite="Plate" size="400 300"/>
//   <image sprite="Shade" fill="circle" fillAmount="0.7"/>     the rest of a waiting time
#pragma once

#include "engine/paint/Sprite.h"
#include "engine/ui/Graphic.h"

class Image final : public Graphic {
 public:
  static const Class description;

  const Asset<Sprite>& sprite() const { return m_sprite; }
  void setSprite(Asset<Sprite> sprite);

  // Shows another sprite until it is called with none. Buttons that cannot be used show a grey one.
  void showInstead(Asset<Sprite> sprite);
  const Asset<Sprite>& shown() const { return m_instead ? m_instead : m_sprite; }

  // The image can show only a part of its sprite, from 0 for nothing to 1 for all. `Fill` says to which side this
  // part grows.
  enum class Fill { Right, Left, Up, Down, Circle };
  float fillAmount() const { return m_fillAmount; }
  void setFillAmount(float amount);  // a value that is not a number counts as 0

  Vec2 naturalSize(float) override { return m_sprite ? m_sprite->size : Vec2(0); }

 protected:
  void draw(FlatMesh& mesh) override;

 private:
  Rect place();
  void cut(std::span<const FlatVertex> corners, FlatMesh& mesh, const Rect& whole) const;

  Asset<Sprite> m_sprite, m_instead;
  Fill m_fill = Fill::Right;
  float m_fillAmount = 1;
  bool m_keepsShape = false;  // the sprite fits into the rectangle without being stretched
  bool m_isHollow = false;    // only its border is drawn, which saves time where the middle would be empty
};
const Names& names(Image::Fill);

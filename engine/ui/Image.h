// Shows a sprite, or a plain coloured rectangle without one. A sprite with a border keeps its corners when it is
// stretched.
//
//   <image sprite="Plate" size="400 300"/>
//   <image sprite="Shade" fill="circle" fillAmount="0.7"/>     what is left of a cooldown
#pragma once

#include "engine/paint/Sprite.h"
#include "engine/ui/Graphic.h"

class Image final : public Graphic {
 public:
  static const Class description;

  const Asset<Sprite>& sprite() const { return m_sprite; }
  void setSprite(Asset<Sprite> sprite);

  // In place of its own, as long as something holds: a grey one for a button that cannot be used.
  void showInstead(Asset<Sprite> sprite);

  // Which part of it is shown, 0 to 1, and from where it grows.
  enum class Fill { Right, Left, Up, Down, Circle };
  float fillAmount() const { return m_fillAmount; }
  void setFillAmount(float amount);  // not-a-number counts as 0
  void setFill(Fill fill);

  Vec2 naturalSize(float) override { return m_sprite ? m_sprite->size : Vec2(0); }

 protected:
  void draw(FlatMesh& mesh) override;

 private:
  Rect place();
  void cut(std::span<const FlatVertex> corners, FlatMesh& mesh, const Rect& whole) const;

  Asset<Sprite> m_sprite, m_instead;
  Fill m_fill = Fill::Right;
  float m_fillAmount = 1;
  bool m_keepsShape = false;  // fits into its rectangle without being stretched
};
const Names& names(Image::Fill);

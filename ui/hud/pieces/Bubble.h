// The damage of a hit: digits that jump out of an enemy, hang in the air and shrink away.
//
// Each digit is a square of a picture with four rows of four, from 0 on. The squares overlap by a half, so a digit fills
// only the middle of its square.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/render/MeshRenderer.h"
#include "ui/hud/pieces/JumpingNumber.h"

class Bubble final : public JumpingNumber {
 public:
  static const Class description;

  // `indx` is the side to which it flies: 1 is right, -1 left. The callback runs when it has vanished.
  void SetNumber(const std::string& number, const Rgba& color, Vec3 monsterPos, int indx,
                 const Callback<>& callBack);

  float mWidth = 2;  // of one digit; centres the number

  void onCreated() override;
  void onEnabled() override;

 private:
  void layOut(const std::string& number);
  Routine AutoDestory();

  std::shared_ptr<Mesh> m_mesh;
  Callback<> m_callback;
};

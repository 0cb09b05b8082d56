// The damage of a hit: digits that jump out of an enemy, hang in the air and shrink away.
//
// Each digit is a square of a picture with four rows of four, from 0 on. The squares overlap by a half, so a digit fills
// only the middle of its square.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/render/MeshRenderer.h"

class Bubble final : public Component {
 public:
  static const Class description;

  // `indx` is the side to which it flies: 1 is right, -1 left. The callback runs when it has vanished.
  void SetNumber(const std::string& number, const Rgba& color, Vec3 monsterPos, int indx,
                 const Callback<>& callBack);

  // Three sizes, one after the other, and the seconds to get there.
  float m_scale1 = 1, m_scaleTime1 = 1;
  float m_scale2 = 2, m_scaleTime2 = 1;
  float m_scale3 = 0, m_scaleTime3 = 1;
  // It rises, sinks a little and rises again. Each way begins where the last one has ended.
  float m_oneUpDis = 50, m_onerUpTime = 0.15f;
  float m_twoUpDis = -30, m_twoUpTime = 0.05f;
  float m_threeUpDis = 80, m_threerUpTime = 0.3f;

  float m_shiftX = 2;                          // to its side,
  float m_shiftXleft = -2, m_shiftXright = 2;  // and by chance between these
  float mWidth = 2;                            // of one digit; centres the number

  void onCreated() override;
  void onEnabled() override;

 private:
  void layOut(const std::string& number);
  void DoAni();
  Routine AutoDestory();

  std::shared_ptr<Mesh> m_mesh;
  Callback<> m_callback;
};

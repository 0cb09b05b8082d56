// Sways a camera through a few points and back, as the scene describes it. Hits use it.
#pragma once

#include "engine/base/Names.h"
#include "engine/base/Record.h"
#include "engine/scene/Component.h"

enum class SmoothShakeDirect { Center, Left, Right, Up, Down, Front, Back };
const Names& names(SmoothShakeDirect);

struct SmoothShakeAttribute {
  SmoothShakeDirect shakeDirect = SmoothShakeDirect::Center;
  float shakeSpeed = 1;  // metres a second on the way there
  float shakeOffset = 0;
  static const Record description;
};

struct SmoothShakeInfo {
  std::vector<SmoothShakeAttribute> shakeAttributes;
  int loopTimer = 1;  // so many times through all points
  static const Record description;
};

class SmoothShakeEffect final : public Component {
 public:
  static const Class description;

  Ref<Object> shakeTarget;  // below another object
  std::vector<SmoothShakeInfo> shakeList;

  void SetOriginalPos();         // where it stands now is its place
  void ShowEffect(int shakeId);  // counted from 1
  void StopEffect();

  void onCreated() override { SetOriginalPos(); }
  void onLateFrame() override;

 private:
  Vec3 GetShakePoint(const SmoothShakeAttribute& attribute) const;
  void goToNextPoint();

  Vec3 m_originalPos{0};
  const SmoothShakeInfo* m_shake = nullptr;  // the one that shows
  int m_loops = 0;
  std::size_t m_index = 0;
  Vec3 m_point{0};
};

// A single fish that was caught.
#pragma once

#include "engine/scene/Component.h"

class Text;
struct FishData;

class UIFishRewardButtonItem final : public Component {
 public:
  static const Class description;
  void init(const FishData& fish) const;
  Ref<Text> m_labelWeight, m_labelHeight;
};

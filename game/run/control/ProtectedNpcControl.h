// Where the person stands whom the hero must protect in a field.
#pragma once

#include "engine/scene/Component.h"

struct ProtectedNpcControlData;

class ProtectedNpcControl final : public Component {
 public:
  static const Class description;

  int hp = 0, defend = 0;

  void OnCreate();
  void Deserialize(const ProtectedNpcControlData& data);
};

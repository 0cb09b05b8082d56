// Where the person stands whom the hero must protect in a field. There are no such levels yet.
#pragma once

#include "engine/scene/Component.h"

struct ProtectedNpcControlData;

class ProtectedNpcControl final : public Component {
 public:
  static const Class description;

  void OnCreate() {}
  void Deserialize(const ProtectedNpcControlData&) {}
};

// Plays the sounds of a role's finisher; its clips say when.
#pragma once

#include <string>

#include "engine/scene/Component.h"

class PKAnimatorEventReceiver final : public Component {
 public:
  static const Class description;

  void Init(int id);  // the role, from 0 on
  void PlaySound(int index);

 private:
  int PlayerId = 0;
  std::string soundName;
};

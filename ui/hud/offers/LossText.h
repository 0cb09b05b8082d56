// Stands on a text of a panel that comes after a loss. The text itself is for a hero who has fallen; these are for one who still
// stands, but was too late or has lost whom he protects.
#pragma once

#include "engine/scene/Component.h"

class LossText final : public Component {
 public:
  static const Class description;

  std::string tooLate, unprotected;

  void onEnabled() override;

 private:
  std::string m_fallen;
};

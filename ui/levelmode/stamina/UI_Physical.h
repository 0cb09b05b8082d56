// Shows the player's stamina and the time until the next point.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class Text;

class UI_Physical : public Component {
 public:
  static const Class description;

  Ref<Text> physicalPoint, remainTime;
  Ref<Object> button;

  void OnClickBuyPhysicalButton();

  void onEnabled() override;

 private:
  Routine show();
  void showWithoutEnd();
};

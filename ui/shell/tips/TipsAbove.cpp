// While its object is shown, tips stand so much higher: the lower edge, where they are on all other screens, is taken.
#include "engine/scene/Class.h"
#include "ui/shell/panels/UIManager.h"

class TipsAbove final : public Component {
 public:
  static const Class description;

  float height = 0;

  void onEnabled() override { lift(height); }
  void onDisabled() override { lift(-height); }

 private:
  static void lift(float by) {
    if (!UIManager::instance) return;
    UIManager& tips = *UIManager::instance;
    for (Vec3* place : {&tips.defaultFromPos, &tips.defaultTopPos, &tips.defaultEndPos}) place->y += by;
  }
};
const Class TipsAbove::description = Class::of<TipsAbove>("TipsAbove").field("height", &TipsAbove::height);

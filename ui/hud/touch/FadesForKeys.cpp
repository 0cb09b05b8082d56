// On what only fingers need: it hardly covers the road while the player uses a remote control.
#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "engine/ui/Graphic.h"
#include "ui/shell/remote/IptvManager.h"

class FadesForKeys final : public Component {
 public:
  static const Class description;

  void onEnabled() override { show(IptvManager::Instance->usesTouch(), 0); }
  void onFrame() override {
    bool usesTouch = IptvManager::Instance->usesTouch();
    if (usesTouch != m_isClear) show(usesTouch, 0.3f);
  }

 private:
  void show(bool isClear, float seconds) {
    m_isClear = isClear;
    object().get<Graphic>()->fadeTo(isClear ? 1 : 0.35f, seconds);
  }

  bool m_isClear = true;
};
const Class FadesForKeys::description = Class::of<FadesForKeys>("FadesForKeys");

// The chest on the map: it counts down to the next gift, which a video opens. Where there are no videos it opens `OnlineViewUI`.
#pragma once

#include "engine/scene/Component.h"

class Object;
class UITimer;

class UIOnline final : public Component {
 public:
  static const Class description;

  Ref<UITimer> m_timer;
  std::string m_strLab, m_strCountDown;  // when it is ready, and behind the time that is left
  Ref<Object> m_splash, m_redPoint;      // a glow and a mark, once it is ready

  static bool s_isShowSpecialPackage();  // a package is offered in front of the gifts

  void OnClick();

  void onCreated() override;
  void onEnabled() override { init(); }

 private:
  void init();
  void onSecond(int left);
};

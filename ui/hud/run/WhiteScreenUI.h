// A white flash over the whole screen. The first level changes from its opening scene to the fight in the middle of it.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/hud/pieces/CoveredChange.h"

class WhiteScreenUI final : public Component {
 public:
  static const Class description;
  static inline Singleton<WhiteScreenUI> s_instance;
  static constexpr const char* Name = "WhiteScreenUI";

  static void Show(const Callback<>& middle, const Callback<>& end);
  void close();

  Ref<CoveredChange> m_animationBlackView;

  void onCreated() override { s_instance = this; }
};

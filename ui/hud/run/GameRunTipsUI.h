// What the fight shows over the HUD for a moment: coins on their way to the counter, critical hits, the red flash of a
// hurt hero, arrows to enemies beyond the edges.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class GameRunTipsUI final : public Component {
 public:
  static const Class description;

  void ShowCoin(int /*itemID*/, Vec3 /*pos*/) {}  // from that point of the screen
  void ShowCoinEffect() {}
  void ClearCoin() {}
  void ClearCoinEffect() {}
  void ShowNumberFlyingCrit(int /*showNumber*/, Vec3 /*position*/) {}
  void ShowBuff(const std::string& /*info*/) {}
  void ShowRedImage() {}
  void ShowLeftRightEnemyTips(bool /*left*/, bool /*right*/) {}
  void PlayFuzzyCamera(bool /*isShow*/) {}
};

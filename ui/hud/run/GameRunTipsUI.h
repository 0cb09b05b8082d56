// What the fight shows over the HUD for a moment: coins on their way to the counter, critical hits, the red flash of a hurt
// hero, arrows to enemies beyond the edges.
#pragma once

#include "ui/hud/run/FlyingPieces.h"

class GameRunTipsUI final : public Component {
 public:
  static const Class description;

  void ShowCoin(int itemID, Vec3 pos);  // from that point of the screen
  void ShowCoinEffect();
  void ClearCoin();
  void ClearCoinEffect();
  void countCoins();
  void ShowNumberFlying(int showNumber, Vec3 position);  // coins that were won or lost
  void ShowNumberFlyingCrit(int showNumber, Vec3 position);
  void ShowBuff(const std::string& info);
  void ShowRedImage();
  void ShowLeftRightEnemyTips(bool left, bool right);
  void PlayFuzzyCamera(bool isShow);  // while a skill plays

  // The originals of what flies. The coin lies on the counter, where all coins go.
  Ref<GameRunCoin> m_runCoin;
  Ref<GameRunCoinEffect> m_runCoinEffect;
  Ref<GameRunCrit> m_crit;
  Ref<GameRunBuff> m_buff, m_numberFlying;

  Ref<Object> m_transformParent;  // carries the copies
  Ref<Text> m_textCoins;          // the coins of this run
  float m_Fcrit = 1;              // seconds for which a critical hit is seen
  float m_offesetCritY = 0;       // how far above the hit
  Ref<Object> m_objecRed;
  float m_Fdela = 0.3f;  // seconds for which it stays red after a hit
  Ref<Object> m_objectLeft, m_objectRight, m_objectEffectGame;

  void onEnabled() override;

 private:
  GameRunBuff& showWords(const Ref<GameRunBuff>& original, const std::string& words) const;
  template <class Piece>
  void takeBack(const Ref<Piece>& original);
  void invoke_redImage() { m_objecRed->setActive(false); }
};

// What a chain of blows asks of the fighter who strikes it: the hero, or his opponent in a PK fight.
#pragma once

class AnimatorControl;
struct EnemyAbsorbData;
struct PlayerAttackData;

class Attacker {
 public:
  virtual AnimatorControl& body() = 0;
  virtual void setModelSpeed(float speed) = 0;  // of the body and what moves with it
  virtual void setLunge(float speed) = 0;       // along the facing
  virtual bool isWayBlocked(const PlayerAttackData& firstKey) = 0;

  virtual void onBlowBegins(int blow) = 0;  // its clip shows
  virtual void onBlowEnds() = 0;
  // True when the blow hit somebody in this frame. `isClosing`: nothing follows in this chain.
  virtual bool strike(const PlayerAttackData& key, bool isClosing) = 0;
  virtual void onKeyCloses() = 0;  // the next key can hit the same ones again
  virtual void shakeCamera(int shakeId) = 0;
  virtual void pull(const EnemyAbsorbData& data) = 0;

 protected:
  ~Attacker() = default;
};

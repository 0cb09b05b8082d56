// How the hero strikes. Presses, enemies and lessons decide how a chain of blows goes on; `AttackChain` plays it.
#pragma once

#include "game/hero/action/AttackChain.h"
#include "game/hero/action/Attacker.h"
#include "game/hero/action/ShownEnemy.h"

class PlayerAction;
class PlayerControl;
class PlayerModelController;
enum class TurnDir;

class HeroAttack final : Attacker {
 public:
  explicit HeroAttack(PlayerAction& action) : m_action(action) {}

  void Init(PlayerControl& hero);
  void takeWeapon(int weaponId);

  // The player's buttons.
  void press();
  bool pressSpecial();           // false when the hero is busy
  void turnLater(TurnDir side);  // with the next blow

  void begin();
  void beginSpecial(const std::string& tag);
  void update();
  void breakOff();
  void resetClock() { m_chain.resetClock(); }

  std::vector<int>& groupOrder() { return m_chain.groupOrder; }
  const std::vector<int>& groupOrder() const { return m_chain.groupOrder; }
  int group() const { return m_chain.group(); }
  const PlayerAttackData* lastKey() const { return m_chain.lastKey(); }
  void refresh(const EnemyBase& enemy) { m_shownEnemy.refresh(enemy); }

 private:
  bool isBusy() const;
  void beginChain();
  void blowIsOver();
  bool isTakenOver();
  bool mustEndChain();
  void beginNextBlow();
  void autoSeek();
  void stopPull();

  AnimatorControl& body() override;
  void setModelSpeed(float speed) override;
  void setLunge(float speed) override;
  bool isWayBlocked(const PlayerAttackData& firstKey) override;
  void onBlowBegins(int blow) override;
  void onBlowEnds() override;
  bool strike(const PlayerAttackData& key, bool isClosing) override;
  void onKeyCloses() override;
  void shakeCamera(int shakeId) override;
  void pull(const EnemyAbsorbData& data) override;

  PlayerAction& m_action;
  Ref<PlayerControl> m_hero;
  Ref<PlayerModelController> m_model;

  AttackChain m_chain{*this, "AttackEffect"};
  int m_set = -1;  // of attacks, which belongs to a weapon
  TurnDir m_turn{};
  bool m_isPulling = false;
  ShownEnemy m_shownEnemy;
};

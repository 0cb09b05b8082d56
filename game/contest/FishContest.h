// The fishing contest, on the lake that is made in place of a level: its minute, its fish, and the cannon. What things cost and who
// is caught say `FishingRules`.
//
// All keys reach it as they reach the hero in a level. He stands on deck from the first frame to the last.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"
#include "game/contest/Frenzies.h"

class FishSchool;
class GameRunFishUI;
class LakeCannon;
class LakeFish;
struct GameContinueFish;

class FishContest final : public Component {
 public:
  static const Class description;
  static inline Singleton<FishContest> instance;

  // Set by the layout.
  Ref<FishSchool> school;
  Ref<LakeCannon> cannon;
  Ref<Object> m_ship;                       // takes the player's ship
  Ref<Object> m_deck;                       // where the hero stands
  float m_time = 60, m_moreTime = 30;       // seconds, at first and for each time the player goes on
  float m_shoalInterval = 6;                // between two moments at which a shoal may come
  float m_surface = 5.4f, m_ground = 0.5f;  // heights between which balls fly
  float m_coinsToFly = 4;                   // one flies for so many coins of a catch, but ten at most
  float m_brokeTime = 1.5f;                 // how long the end of the coins is shown

  void board();  // before the first picture: the hero goes on deck
  void begin();

  void turn(float direction) { m_turn = direction; }  // in this frame, as the next one
  void fire() { m_isFiring = true; }

  static GameRunFishUI& hud();
  bool isRunning() const;  // time passes in the lake
  bool isInLake(Vec3 place) const;
  void meet(LakeFish& fish);  // a ball has reached it

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onFrame() override;

 private:
  void showShip();
  void advanceTime(float seconds);
  void sendShoals();
  void steer(float seconds);
  bool followFinger();
  void shootWhenReady(float seconds);
  void offerCoins(float seconds);
  void askToGoOn();
  void answered(const GameContinueFish& answer);
  void finish();

  enum class State { Preparing, Fishing, Asking, Over };
  State m_state = State::Preparing;
  float m_left = 0;       // seconds
  float m_nextShoal = 0;  // seconds
  float m_reload = 0;     // seconds until the next shot
  Frenzies m_frenzies;
  float m_broke = 0;  // seconds until more coins are offered; 0 while there are some
  bool m_hasOffered = false;
  float m_turn = 0;
  bool m_isFiring = false;
  Ref<LakeFish> m_target;  // on which the finger was put
  Vec2 m_fingerAt{-1};     // pixels, when it was
};

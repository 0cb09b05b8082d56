// A box that falls from the sky when a level is completed. Two blows or a touch open it; then it scatters coins over the road
// in waves, or makes the player an offer.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "game/pickups/RewardLostItemData.h"

class ClipPlayer;

struct LostCoinRewardData {
  RewardLostItemData lostItemData;
  float interval = 0;  // seconds before the wave
  static const Record description;
};

class GameLevelReward final : public Component {
 public:
  static const Class description;

  // Set by the template.
  float openKeyframe = 0;         // the share of its opening clip after which it is open
  float height = 0, gravity = 0;  // of its fall
  float size = 0, offset = 0;  // along the road: its length, and its place ahead of the middle of the screen
  std::string dropAniName, openAniName;
  int hurtCount = 2;                        // blows that open it
  Ref<Object> effect;                       // while it is closed; may be none
  float lostRate = 1;                       // how likely it has something
  float lostItemTotalTime = 3;              // seconds for one wave
  float lostRange = 5, createRange = 0.5f;  // along the road: where pickups land, and where they come out
  float lostMinHeight = 0, lostMaxHeight = 0, lostGravity = 0;
  std::vector<LostCoinRewardData> rewardData;

  void Init(bool needPush);  // falls anew; `needPush`: it makes the offer
  bool OnUpdate();           // in every frame, until it answers true
  void OnHurt();
  void OnHurtImmediate();
  bool IsNontOpenBox() const { return curState < State::Opening; }

  bool isHurt = false;  // the present blow has hit it

 private:
  enum class State { Falling, Closed, Opening, Offering, Scattering };

  void pause(bool isPaused);
  void play(const std::string& clip);
  void fall();
  void open();
  void updateOpening();
  void offer();
  bool scatter();
  void drawWave(const RewardLostItemData& wave);
  void CreatePickup(int index);

  Ref<ClipPlayer> ani;
  std::string curAniName;
  State curState = State::Falling;
  Vec3 initPos{0};  // where it lands
  float curTime = 0;
  int curHurtCount = 0;
  bool isPause = false, needPush = false, canLostItem = false;

  std::size_t index = 0;  // the present wave
  bool startLostCoin = false;
  std::vector<int> pickupIds;  // of that wave
  std::size_t lostIndex = 0;   // the next of them
  float interval = 0;          // seconds between two
};

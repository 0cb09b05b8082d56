// A cut-scene on the road: a boss arrives while the hero watches. It begins when he enters its box, and its enemy field begins
// after it.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "leveldata/records/CameraData.h"

class BossCG;

class ObstacleCG final : public Component {
 public:
  static const Class description;
  static constexpr const char* CGPath = "CG/BossCG";

  int fieldID = 0;        // its enemy field in the scheme, counted from 1; 0 for none
  bool isFinish = false;  // it has played

  void Deserialize(const ObstacleCGData& record);
  ObstacleCGData Serialize() const;

  void onEnabled() override;
  void onFrame() override;
  void onContactEnter(Collider& other) override;
  void onContactStay(Collider& other) override { onContactEnter(other); }  // when he is free for it

 private:
  // All clips of one player, one after the other.
  struct AnimaitonCG {
    Ref<ClipPlayer> animation;
    RecycledList<ClipState> clips;
    std::size_t index = 0;  // the present clip
    float time = 0;         // seconds that are left of it

    void Play();
    bool Advance();  // answers whether it is still playing
  };

  void Load();
  void Begin();
  void Finish();

  ObstacleCGData m_data;
  Ref<Object> m_objectCG;  // the scene hangs below it
  Ref<BossCG> m_bossCG;
  std::vector<AnimaitonCG> m_animationCG;
  bool m_isRun = false;
};

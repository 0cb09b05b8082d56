// Brings a piece of scenery to life when the hero comes near: it slides to another place, turns, or plays a clip once.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/BuildGroupData.h"

class ClipPlayer;

class BuildComponent final : public Component {
 public:
  static const Class description;
  enum class AnimType { 无, 暂停后播放一次 };  // none; held on its first picture, then played once

  MoveType moveType = MoveType::两点移动;
  RotateType rotateType = RotateType::X轴;
  AnimType animType = AnimType::无;  // of the template, never of the road
  Vec3 target{0};                    // the way to the end of the move
  float speed = 0, acceration = 0;   // a turn counts in radians
  float activeDis = 0;               // how far ahead of the hero it starts
  Ref<ClipPlayer> anim;
  std::shared_ptr<ObstacleAnimClipData> animClip;

  void Deserialize(const BuildComponentInfoData& info);
  void Serialize(BuildComponentInfoData& info) const;

  void onEnabled() override;
  void onFrame() override;
  void onDisabled() override;

 private:
  bool isNear() const;
  void start();
  void move(float seconds);
  void playOnce();
  bool hasClip() const;

  bool showEffect = false;  // it has started
  bool isMoveEnd = false, isPlayAnim = false;
  Vec3 direction{0};  // of the move, or the axis of the turn
  float startSpeed = 0;
  Vec3 endPos{0};
};
const Names& names(BuildComponent::AnimType);

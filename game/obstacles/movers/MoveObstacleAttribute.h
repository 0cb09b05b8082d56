// Moves to a second point in a straight line: once, there and back, or there again and again.
#pragma once

#include "engine/base/Record.h"
#include "game/obstacles/movers/ObstacleMover.h"

class MoveObstacleAttribute final : public ObstacleMover {
 public:
  Vec3 PointA{0, 0, 2};  // where a move in the space of the parent begins again

  void Deserialize(const ObstacleComponentFieldInfo& info, Object& owner) override;
  void Deserialize(const ObstacleContainerFieldInfo& info, Object& owner) override;
  void Reset() override;
  void Update() override;
  void OnBecameVisible() override;

  static const Record description;  // what a template sets

 private:
  template <class Info>
  void ReadWay(const Info& info);
  bool IsInWorld() const { return m_spaceType == MoveSpaceType::相对世界位置移动; }
  void Begin();
  void Arrive();
  void Turn();
  Vec3 Way() const;  // of the present leg, in the space of the move
  Vec3 Place() const;
  void SetPlace(Vec3 place);

  MoveSpaceType m_spaceType = MoveSpaceType::相对世界位置移动;
  Vec3 m_offset{0, 0, -2};     // of the second point, from the owner
  Vec3 m_from{0}, m_to{0};     // in the space of the move
  float m_speed = 3;           // units a second
  float m_rotationSmooth = 5;  // how quickly it turns to where it goes; 0: never
  bool m_isLoop = true, m_isRestart = false;
  bool m_isBack = false;  // on the way back
  bool m_isNew = true;    // since the reset
};

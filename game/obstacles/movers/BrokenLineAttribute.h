// Goes from point to point in straight lines. At a point it may wait for a time of an enemy field, or for the end of a wave.
#pragma once

#include "engine/base/Record.h"
#include "game/obstacles/movers/ObstacleMover.h"
#include "leveldata/records/ObstacleData.h"

class BrokenLineAttribute final : public ObstacleMover {
 public:
  using ObstacleMover::Deserialize;
  void Deserialize(const ObstacleComponentFieldInfo& info, Object& owner) override;
  void Reset() override;
  void Update() override;
  void UpdateFieldTime(int fieldId, int waveIndex, float fieldTime) override;
  void EnemyWaveFinished(int fieldId, int waveIndex) override;

  static const Record description;  // a template sets nothing

  // For tools: the list with one value more or less. They throw for a place that is not there.
  template <class T>
  static std::vector<T> AddNewObject(std::vector<T> array, T obj, int index) {
    if (index < 0 || index > std::ssize(array)) throw std::out_of_range("no such place in the list");
    array.insert(array.begin() + index, std::move(obj));
    return array;
  }
  template <class T>
  static std::vector<T> ClearObject(std::vector<T> array, int index) {
    if (index < 0 || index >= std::ssize(array)) throw std::out_of_range("no such place in the list");
    array.erase(array.begin() + index);
    return array;
  }

 private:
  void BeginSegment();
  void Move();
  void Face();
  void Steer();
  void GoOn();
  const BrokenLinePointData* WaitsAt(BrokenLineActiveType type, int fieldId, int waveIndex) const;

  std::vector<BrokenLinePointData> m_points;
  bool m_autoRecycle = false;  // at the end it goes back to the pool
  bool m_isSteering = false;   // it looks where it goes
  float m_speedSteering = 1;   // how quickly it turns; 0: at once
  std::size_t m_next = 1;      // the point to which it goes
  Vec3 m_target{0}, m_direction{0};
  bool m_isWaiting = false;  // at the point before
};

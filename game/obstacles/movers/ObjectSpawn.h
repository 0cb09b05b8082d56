// Places objects of the pool around itself, one a frame, and gives them back in the same way. A template calls both by name.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"
#include "game/obstacles/movers/ObstacleMotorCS.h"
#include "leveldata/records/SpawnType.h"

class ObjectSpawnBase : public Component {
 public:
  static const Class description;

  SpawnType type = SpawnType::Boss1;  // its number is the place in the table of obstacles, from 0 on

  void CreateObject();
  void DestroySpawn();

  // In a scene that is edited: its children become places, and places become children.
  void GetObjectTransform();
  void CreateObjectInEdit();

 protected:
  virtual void resize(int count) = 0;
  virtual void capture(const Object& child, int index) = 0;
  virtual int count() const = 0;
  virtual void place(Object& taken, int index) const = 0;

 private:
  Routine fill();
  Routine empty();

  std::vector<Ref<Object>> m_objects;
  RoutineSlot m_work;
};

class ObjectSpawn final : public ObjectSpawnBase {
 public:
  static const Class description;

  std::vector<Vec3> objPosition;
  std::vector<Quat> objRotation;
  std::vector<Vec3> objScale;  // may be empty

 private:
  int count() const override { return int(objPosition.size()); }
  void resize(int count) override;
  void capture(const Object& child, int index) override;
  void place(Object& taken, int index) const override;
};

// The same for objects with a motor.
class MoveObjectSpawn final : public ObjectSpawnBase {
 public:
  static const Class description;

  std::vector<ObstacleMotorAttribute> objAttribute;

 private:
  int count() const override { return int(objAttribute.size()); }
  void resize(int count) override { objAttribute.assign(count, {}); }
  void capture(const Object& child, int index) override;
  void place(Object& taken, int index) const override;
};

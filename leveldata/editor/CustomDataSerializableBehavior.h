// The rules by which the editor keeps certain records in order, and the marks that it shows for them.
#pragma once

#include "leveldata/format/IDataSerializable.h"

class DataSerializableBehavior;

class CustomDataSerializableBehavior {
 public:
  virtual ~CustomDataSerializableBehavior() = default;

  virtual void Init(DataSerializableBehavior&, const IDataSerializable&) {}
  // In every frame. Changes the record and its object, and then sets `dirty`.
  virtual void ApplyRules(DataSerializableBehavior&, const IDataSerializable&, bool& /*dirty*/) {}
  virtual void DrawGui(DataSerializableBehavior&, const IDataSerializable&) {}
  virtual void DrawGizmos(DataSerializableBehavior&, const IDataSerializable&) {}
  virtual void DrawSelectedGizmos(DataSerializableBehavior& behavior, const IDataSerializable& data) {
    DrawGizmos(behavior, data);
  }
  // Whether the pose of the object means anything. Otherwise it stays where its parent is.
  virtual bool UseTransformRotation() const { return false; }
  virtual bool UseTransformPosition() const { return false; }
  virtual bool UseTransformScale() const { return false; }
  virtual bool StoresTransform() const { return true; }  // in the record
};

namespace CustomDataSerializableBehaviorFactory {

// None for a record without rules.
std::shared_ptr<CustomDataSerializableBehavior> GetCustomBehavior(const IDataSerializable& data);

}  // namespace CustomDataSerializableBehaviorFactory

// Copies a subtree with its present values. References from one part of it to another refer to the copies of these
// parts.
#pragma once

#include <optional>

#include "engine/base/Type.h"
#include "engine/scene/Object.h"

class Copier {
 public:
  struct Options {
    std::optional<Vec3> position;  // in the world; without it the copy has the local pose of the original
    Quat rotation;
    bool inactive = false;
    bool isUnread = false;  // a template reader will still set its pose
  };
  static Object& copy(const Object& original, const Ref<Object>& parent, const Options& options);

 private:
  static Object& copyTree(Object& original, Object* parent);
  static void copyFields(Object& original);
  static void forgetCopies(Object& original);
  static void pointToCopies(const Type& type, void* value);
};

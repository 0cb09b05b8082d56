// Copies a subtree with its present values and points its inner references at the copies.
#pragma once

#include <optional>

#include "engine/base/Type.h"
#include "engine/scene/Object.h"

class Copier {
 public:
  struct Options {
    std::optional<Vec3> position;  // in the world; without it, the original's own local pose
    Quat rotation;
    bool inactive = false;
  };
  static Object& copy(const Object& original, const Ref<Object>& parent, const Options& options);

 private:
  static Object& copyTree(Object& original, Object* parent);
  static void copyFields(Object& original);
  static void forgetCopies(Object& original);
  static void pointToCopies(const Type& type, void* value);
};

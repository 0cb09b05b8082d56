// A subtree of objects that copies are made from, read from a file in content; see content/README.md.
#pragma once

#include "engine/scene/Object.h"
#include "engine/storage/Resources.h"

struct Template : Resource {
  static constexpr const char* extensions[] = {".xml"};
  static std::shared_ptr<Template> read(const AssetFile& file);
  ~Template() override;

  // As `Object::copy`: parent and pose are set before the first hook runs.
  Object& copy(const Ref<Object>& parent = {}) const { return original->copy(parent); }
  Object& copyAt(Vec3 position, const Quat& rotation = {}, const Ref<Object>& parent = {}) const {
    return original->copyAt(position, rotation, parent);
  }
  Object& copyInactive(const Ref<Object>& parent = {}) const { return original->copyInactive(parent); }

  Ref<Object> original;  // never active
};

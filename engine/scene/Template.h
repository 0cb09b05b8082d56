// A subtree of objects from a file in content, of which copies are made; see content/README.md.
#pragma once

#include "engine/scene/Object.h"
#include "engine/storage/Resources.h"

struct Template : Resource {
  static constexpr const char* extensions[] = {".xml"};
  static std::shared_ptr<Template> read(const AssetFile& file);
  ~Template() override;

  // These are like `Object::copy`: the copy has its parent and its pose before its first hook runs.
  Object& copy(const Ref<Object>& parent = {}) const { return original->copy(parent); }
  Object& copyAt(Vec3 position, const Quat& rotation = {}, const Ref<Object>& parent = {}) const {
    return original->copyAt(position, rotation, parent);
  }
  Object& copyInactive(const Ref<Object>& parent = {}) const { return original->copyInactive(parent); }

  Ref<Object> original;  // never active
};

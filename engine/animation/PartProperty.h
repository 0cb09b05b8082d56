// One thing about an object that can be animated: its "position", "rotation" (degrees) or "scale", all local,
// whether it is "active", or a field of one of its components: "Renderer.colour". The values travel as four
// numbers.
#pragma once

#include "engine/scene/Object.h"

class Field;

class PartProperty {
 public:
  PartProperty() = default;
  explicit PartProperty(const std::string& name);  // throws for one that does not exist

  Vec4 parse(const std::string& text) const;  // throws when it does not read as such a value
  // On the way from one key to the next; what can only be switched changes at the end.
  Vec4 between(const Vec4& from, const Vec4& to, float share) const {
    return m_isSwitched ? (share < 1 ? from : to) : from + (to - from) * share;
  }
  // The rest with a change on top: added to it, or for the scale, a factor.
  Vec4 changed(const Vec4& rest, const Vec4& change, float size) const;
  Vec4 mirrored(Vec4 value) const;  // of the same part on the other side of the figure
  // Between two clips: turns the shorter way.
  Vec4 blend(const Vec4& from, Vec4 to, float share) const;

  bool operator==(const PartProperty&) const = default;

 private:
  friend class BoundProperty;
  enum class What { Position, Rotation, Scale, Active, Field };

  What m_what = What::Position;
  bool m_isSwitched = false;
  const Class* m_class = nullptr;
  const Field* m_field = nullptr;
};

// The same of a certain object, found once.
class BoundProperty {
 public:
  BoundProperty() = default;
  BoundProperty(const PartProperty& property, Object& object);
  explicit operator bool() const;  // false once it is gone, or when the object has no such component

  Vec4 read() const;
  void write(Vec4 value) const;

 private:
  PartProperty m_property;
  Ref<Object> m_object;
  Ref<Component> m_component;
};

// A property of an object that can be animated: its local "position", "rotation" (degrees) or "scale", whether it is
// "active", or a field of one of its components, such as "Renderer.colour". Every value is held as four numbers.
#pragma once

#include "engine/scene/Object.h"

class Field;

class PartProperty {
 public:
  PartProperty() = default;
  explicit PartProperty(const std::string& name);  // throws when there is no such property

  Vec4 parse(const std::string& text) const;  // throws when the text is no value of this property
  // A value between two keys. Switches and whole numbers change only at the second key.
  Vec4 between(const Vec4& from, const Vec4& to, float share) const {
    return m_isSwitched ? (share < 1 ? from : to) : from + (to - from) * share;
  }
  // The rest value with a change applied: a scale is multiplied, everything else is added.
  Vec4 changed(const Vec4& rest, const Vec4& change, float size) const;
  Vec4 mirrored(Vec4 value) const;  // the same value for the part on the other side of the figure
  // A value between the poses of two clips. Rotations take the shorter way.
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

// A property of one certain object. The component is looked up only once.
class BoundProperty {
 public:
  BoundProperty() = default;
  BoundProperty(const PartProperty& property, Object& object);
  explicit operator bool() const;  // false when the object or its component is gone or missing

  Vec4 read() const;
  void write(Vec4 value) const;

 private:
  PartProperty m_property;
  Ref<Object> m_object;
  Ref<Component> m_component;
};

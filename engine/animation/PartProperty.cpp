/*
 * Turns a property name into something that can be read, blended and written on an object.
 * PartProperty checks the name once and holds the rules for its values; BoundProperty ties it to
 * one object and carries values to and from it. Everything passes through a Vec4, with switches
 * and whole numbers in x and unused numbers at 0. Test a BoundProperty as a bool before read() or
 * write(), because both go straight through its references.
 */
#include "engine/animation/PartProperty.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"

namespace {

using Kind = Type::Kind;

// Kinds that cannot be shown halfway: between() keeps the first key's value for these until the
// share reaches 1.
bool isSwitch(Kind kind) {
  return kind == Kind::Bool || kind == Kind::Int || kind == Kind::Enumeration;
}

// get() fills untyped memory, so each kind needs a variable of its own type. Types made of floats
// fill the Vec4 from x on and leave the rest at 0.
Vec4 readField(const Field& field, const Component& component) {
  Vec4 value(0);
  if (field.type->kind == Kind::Bool) {
    bool flag = false;
    field.get(&component, &flag);
    value.x = flag;
  } else if (field.type->kind == Kind::Int) {
    int number = 0;
    field.get(&component, &number);
    value.x = float(number);
  } else if (field.type->kind == Kind::Enumeration) {
    // Enumerations differ in size, so the raw value goes into 64 bits and the type turns it into a
    // number.
    std::int64_t choice = 0;
    field.get(&component, &choice);
    value.x = float(field.type->number(&choice));
  } else {
    field.get(&component, &value);
  }
  return value;
}

// The way back from readField(): above 0.5 is true, and whole numbers and choices are rounded, not
// cut off.
void writeField(const Field& field, Component& component, Vec4 value) {
  if (field.type->kind == Kind::Bool) {
    bool flag = value.x > 0.5f;
    field.set(&component, &flag);
  } else if (field.type->kind == Kind::Int) {
    int number = rounded(value.x);
    field.set(&component, &number);
  } else if (field.type->kind == Kind::Enumeration) {
    std::int64_t choice = 0;
    field.type->setNumber(&choice, rounded(value.x));
    field.set(&component, &choice);
  } else {
    field.set(&component, &value);
  }
}

// The signed way in degrees, at most half a turn. From 350 to 10 the difference is -340, and the
// remainder makes it 20.
float shortestTurn(float from, float to) {
  float turn = to - from;
  // std::remainder is slow, so it is called only when it is needed.
  return std::abs(turn) <= 180 ? turn : std::remainder(turn, 360.f);
}

// Angles read back as 0 to 360. People write -20, and a clip from there to 20 must pass through 0, not through 180.
Vec3 withoutFullTurns(Vec3 degrees) {
  // 340 becomes -20, while 180 stays. One subtraction is enough for angles up to 360.
  for (int axis = 0; axis < 3; ++axis)
    if (degrees[axis] > 180) degrees[axis] -= 360;
  return degrees;
}

}  // namespace

// The object's own four names come first; other names are split at the first dot into class and
// field. Later code relies on what is checked here: m_class and m_field are both set for a field
// and both null otherwise.
PartProperty::PartProperty(const std::string& name) {
  constexpr std::pair<const char*, What> kOwn[] = {
      {"position", What::Position},
      {"rotation", What::Rotation},
      {"scale", What::Scale},
      {"active", What::Active}};
  for (auto [ownName, what] : kOwn)
    if (name == ownName) {
      m_what = what;
      m_isSwitched = what == What::Active;
      return;
    }
  std::size_t dot = name.find('.');
  if (dot == std::string::npos) throw std::invalid_argument("\"" + name + "\" cannot be animated");
  m_what = What::Field;
  m_class = Class::named(name.substr(0, dot));
  if (!m_class) throw std::invalid_argument("there is no class " + name.substr(0, dot));
  m_field = m_class->find(name.substr(dot + 1));
  if (!m_field)
    throw std::invalid_argument(m_class->name() + " has no field \"" + name.substr(dot + 1) + "\"");
  m_isSwitched = isSwitch(m_field->type->kind);
  // A quaternion is made of floats too, but blending its four numbers one by one would not keep it
  // a proper rotation.
  bool isBlended = floatCount(*m_field->type) && m_field->type->kind != Kind::Quat;
  if (!isBlended && !m_isSwitched) throw std::invalid_argument("\"" + name + "\" cannot be animated");
}

Vec4 PartProperty::parse(const std::string& text) const {
  Vec4 value(0);
  bool isRead = false;
  if (m_isSwitched) {
    std::optional<float> number = parseFloat(text);
    // Later readings win over earlier ones: a number, then true or false as 1 or 0, then the name
    // of a choice if the field is an enumeration.
    if (std::optional<bool> flag = parseBool(text)) number = *flag;
    if (m_field && m_field->type->kind == Kind::Enumeration)
      if (auto choice = m_field->type->names().read(text)) number = float(*choice);
    isRead = number.has_value();
    value.x = number.value_or(0);
  } else if (m_what == What::Scale && parseFloat(text)) {
    isRead = true;
    // A single number scales all axes alike: "2" gives 2, 2, 2.
    value = Vec4(Vec3(*parseFloat(text)), 0);
  } else {
    // A position may also be given as two numbers; z then stays 0.
    isRead = parseValue(m_field ? *m_field->type : typeOf<Vec3>(), text, &value) ||
             (m_what == What::Position && parseValue(typeOf<Vec2>(), text, &value));
  }
  if (!isRead) throw std::invalid_argument("\"" + text + "\" does not read as its value");
  return value;
}

// Only positions depend on the size of the figure. With a size of 0.5, a rest of 1 and a change of
// 0.2 give 1.1; a scale resting at 2 with a change of 1.5 gives 3.
Vec4 PartProperty::changed(const Vec4& rest, const Vec4& change, float size) const {
  if (m_what == What::Position) return rest + change * size;
  return m_what == What::Scale ? rest * change : rest + change;
}

// Mirrors across the plane x = 0: the position changes sides, and so do turns about y and z, while
// a turn about x looks the same. Scales, switches and fields stay as they are.
Vec4 PartProperty::mirrored(Vec4 value) const {
  if (m_what == What::Position) value.x = -value.x;
  if (m_what == What::Rotation) value.y = -value.y, value.z = -value.z;
  return value;
}

// Moves each target angle to within half a turn of its start: from 350 to 10 becomes 350 to 370,
// so a share of 0.5 gives 360.
Vec4 PartProperty::blend(const Vec4& from, Vec4 to, float share) const {
  if (m_what == What::Rotation)
    for (int i = 0; i < 3; ++i) to[i] = from[i] + shortestTurn(from[i], to[i]);
  return between(from, to, share);
}

BoundProperty::BoundProperty(const PartProperty& property, Object& object)
    : m_property(property), m_object(object) {
  if (property.m_class)
    object.eachComponent([&](Component& component) {
      // The first matching component is kept, also when it is of a derived class.
      if (!m_component && component.type().derivesFrom(*property.m_class)) m_component = component;
    });
}

BoundProperty::operator bool() const {
  return m_property.m_class ? bool(m_component) : bool(m_object);
}

Vec4 BoundProperty::read() const {
  switch (m_property.m_what) {
    case PartProperty::What::Position:
      return Vec4(m_object->localPosition(), 0);
    case PartProperty::What::Rotation:
      return Vec4(withoutFullTurns(m_object->localEuler()), 0);
    case PartProperty::What::Scale:
      return Vec4(m_object->localScale(), 0);
    case PartProperty::What::Active:
      return Vec4(m_object->isActiveSelf(), 0, 0, 0);
    case PartProperty::What::Field:
      return readField(*m_property.m_field, *m_component);
  }
  return Vec4(0);
}

void BoundProperty::write(Vec4 value) const {
  Vec3 vector(value);
  switch (m_property.m_what) {
    case PartProperty::What::Position:
      // An unchanged position or scale is not set again.
      if (m_object->localPosition() != vector) m_object->setLocalPosition(vector);
      break;
    case PartProperty::What::Rotation:
      m_object->setLocalEuler(vector);
      break;  // no comparison first: it would cost as much as the change
    case PartProperty::What::Scale:
      if (m_object->localScale() != vector) m_object->setLocalScale(vector);
      break;
    case PartProperty::What::Active:
      m_object->setActive(value.x > 0.5f);
      break;
    case PartProperty::What::Field:
      if (read() != value) writeField(*m_property.m_field, *m_component, value);
      break;
  }
}

// Describes the type of a field, so that code can read, write, copy and compare values without knowing their C++ type.
// `typeOf<T>()` exists for every type that a field may have.
#pragma once

#include <cstdint>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/base/Family.h"
#include "engine/base/Names.h"
#include "engine/base/Ref.h"
#include "engine/math/Math.h"

class Object;
class Record;

// A value whose type only its `Type` knows.
using AnyValue = std::unique_ptr<void, void (*)(void*)>;

struct Type {
  enum class Kind {
    Bool,
    Int,
    Long,
    Float,
    Double,
    Text,
    Enumeration,
    Vec2,
    Vec3,
    Vec4,
    Quat,
    Rgba,
    Rgba8,
    Rect,
    Record,
    Pointer,  // to a record, or to none
    List,
    Object,
    Component,
    Asset,
    Calls,
    Bound,  // to something that only its reader can find, as objects and calls are
  };

  Kind kind;
  const char* name;  // the element for one value of this type

  AnyValue (*make)() = nullptr;
  void (*assign)(void* to, const void* from) = nullptr;
  // Of plain kinds only. `equalValues` compares values of all kinds.
  bool (*equal)(const void* a, const void* b) = nullptr;

  // Enumeration
  const Names& (*names)() = nullptr;
  std::int64_t (*number)(const void* value) = nullptr;
  void (*setNumber)(void* value, std::int64_t number) = nullptr;

  // Record, and Calls, which are stored as records
  const Record* record = nullptr;
  void (*renew)(void* value) = nullptr;  // back to its defaults

  // Pointer
  const Family& (*family)() = nullptr;
  Held (*held)(const void* pointer) = nullptr;

  // List
  const Type* element = nullptr;
  std::size_t (*count)(const void* list) = nullptr;
  void* (*at)(void* list, std::size_t index) = nullptr;
  void (*resize)(void* list, std::size_t count) = nullptr;

  // Object, Component, Asset
  const std::type_info* targetClass = nullptr;

  // Object, Component
  Entity* (*target)(const void* ref) = nullptr;
  bool (*aim)(void* ref, Entity* target) = nullptr;  // false when the target is of another class

  // Asset
  bool (*load)(void* asset, const std::string& path) = nullptr;
  std::string (*path)(const void* asset) = nullptr;
};

template <class T>
struct TypeOf;

template <class T>
constexpr const Type& typeOf() {
  return TypeOf<T>::type;
}

// Values as texts: "1.5", "true", "0 10 0", "#ffcc00". Lists of plain values have such a form too: "1 2 3". A text that
// does not parse gives false and changes nothing.
bool parseValue(const Type& type, std::string_view text, void* value);
std::string printValue(const Type& type, const void* value);
bool hasTextForm(const Type& type);

// The number of floats that a value consists of; 0 when it consists of anything else.
int floatCount(const Type& type);

bool equalValues(const Type& type, const void* a, const void* b);
bool equalFields(const Record& record, const void* a, const void* b);

// ---------------------------------------------------------------------------------------------------------

namespace types {

template <class T>
AnyValue make() {
  return {new T(), [](void* value) { delete static_cast<T*>(value); }};
}
template <class T>
void assign(void* to, const void* from) {
  *static_cast<T*>(to) = *static_cast<const T*>(from);
}
template <class T>
bool equal(const void* a, const void* b) {
  return *static_cast<const T*>(a) == *static_cast<const T*>(b);
}

template <class T>
constexpr Type plain(Type::Kind kind, const char* name) {
  return {.kind = kind, .name = name, .make = make<T>, .assign = assign<T>, .equal = equal<T>};
}

}  // namespace types

#define PLAIN_TYPE(T, kind, name)                                         \
  template <>                                                             \
  struct TypeOf<T> {                                                      \
    static constexpr Type type = types::plain<T>(Type::Kind::kind, name); \
  }
PLAIN_TYPE(bool, Bool, "boolean");
PLAIN_TYPE(int, Int, "int");
PLAIN_TYPE(std::int64_t, Long, "long");
PLAIN_TYPE(float, Float, "float");
PLAIN_TYPE(double, Double, "double");
PLAIN_TYPE(std::string, Text, "string");
PLAIN_TYPE(Vec2, Vec2, "Vec2");
PLAIN_TYPE(Vec3, Vec3, "Vec3");
PLAIN_TYPE(Vec4, Vec4, "Vec4");
PLAIN_TYPE(Quat, Quat, "Quat");
PLAIN_TYPE(Rgba, Rgba, "Rgba");
PLAIN_TYPE(Rgba8, Rgba8, "Rgba8");
PLAIN_TYPE(Rect, Rect, "Rect");
#undef PLAIN_TYPE

template <class E>
requires std::is_enum_v<E>
struct TypeOf<E> {
  static const Names& table() { return names(E{}); }
  static std::int64_t number(const void* value) { return std::int64_t(*static_cast<const E*>(value)); }
  static void setNumber(void* value, std::int64_t number) { *static_cast<E*>(value) = E(number); }

  static constexpr Type type{
      .kind = Type::Kind::Enumeration,
      .name = "string",
      .make = types::make<E>,
      .assign = types::assign<E>,
      .equal = types::equal<E>,
      .names = table,
      .number = number,
      .setNumber = setNumber};
};

// A record is a struct with `static const Record description`.
template <class T>
requires std::is_same_v<decltype(T::description), const Record>
struct TypeOf<T> {
  static void renew(void* value) { *static_cast<T*>(value) = T(); }

  static constexpr Type type{
      .kind = Type::Kind::Record,
      .name = "record",
      .make = types::make<T>,
      .assign = types::assign<T>,
      .record = &T::description,
      .renew = renew};
};

// A copy of the pointer shares the record.
template <class T>
requires std::is_same_v<decltype(T::description), const Record>
struct TypeOf<std::shared_ptr<T>> {
  using Pointer = std::shared_ptr<T>;
  static Held held(const void* pointer) {
    const Pointer& record = *static_cast<const Pointer*>(pointer);
    if (!record) return {};
    const T& value = *record;
    const Family::Member* member = familyOf<T>().find(std::type_index(typeid(value)));
    if (!member)
      throw std::logic_error(std::string(typeid(value).name()).append(" is missing from its family"));
    return {member, record.get()};
  }

  static constexpr Type type{
      .kind = Type::Kind::Pointer,
      .name = "record",
      .make = types::make<Pointer>,
      .assign = types::assign<Pointer>,
      .family = familyOf<T>,
      .held = held};
};

template <class T>
struct TypeOf<std::vector<T>> {
  using List = std::vector<T>;
  static std::size_t count(const void* list) { return static_cast<const List*>(list)->size(); }
  static void* at(void* list, std::size_t index) { return &(*static_cast<List*>(list))[index]; }
  static void resize(void* list, std::size_t count) { static_cast<List*>(list)->resize(count); }

  static constexpr Type type{
      .kind = Type::Kind::List,
      .name = "list",
      .make = types::make<List>,
      .assign = types::assign<List>,
      .element = &TypeOf<T>::type,
      .count = count,
      .at = at,
      .resize = resize};
};

template <class T>
struct TypeOf<Ref<T>> {
  static Entity* target(const void* ref) { return static_cast<const Ref<T>*>(ref)->handle().target(); }
  static bool aim(void* ref, Entity* target) {
    T* fitting = dynamic_cast<T*>(target);
    if (target && !fitting) return false;
    *static_cast<Ref<T>*>(ref) = fitting;
    return true;
  }

  static constexpr bool isObject = std::is_same_v<T, Object>;
  static constexpr Type type{
      .kind = isObject ? Type::Kind::Object : Type::Kind::Component,
      .name = "ref",
      .make = types::make<Ref<T>>,
      .assign = types::assign<Ref<T>>,
      .equal = types::equal<Ref<T>>,
      .targetClass = &typeid(T),
      .target = target,
      .aim = aim};
};

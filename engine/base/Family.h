// The classes of records that one pointer may hold. Each has a number and a name, which stand for it in files.
//
//   struct Shape { virtual ~Shape(); static const Record description; static const Family family; };
//
//   const Family Shape::family = Family::of<Shape>()
//       .member<Shape>(0, "none")          // also stands for all unknown numbers
//       .member<Circle>(1, "circle");
//
// A record without a family is the only member of its own.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

class Record;

class Family {
 public:
  struct Member {
    int id;
    std::string name;
    const Record* record;
    std::type_index type;
    void (*create)(void* pointer);  // into a `std::shared_ptr` of the family's base
  };

  const std::vector<Member>& members() const { return m_members; }
  const Member* find(int id) const;
  const Member* find(std::string_view name) const;
  const Member* find(std::type_index type) const;

  template <class Base>
  class Builder;
  template <class Base>
  static Builder<Base> of();

 private:
  std::vector<Member> m_members;
};

template <class Base>
class Family::Builder {
 public:
  template <class T>
  Builder& member(int id, const char* name) {
    auto create = [](void* pointer) {
      *static_cast<std::shared_ptr<Base>*>(pointer) = std::make_shared<T>();
    };
    m_family.m_members.push_back({id, name, &T::description, typeid(T), create});
    return *this;
  }
  operator Family() const { return m_family; }

 private:
  Family m_family;
};

template <class Base>
Family::Builder<Base> Family::of() {
  return {};
}

// What a pointer holds: a record with its class, or nothing.
struct Held {
  const Family::Member* member = nullptr;
  void* record = nullptr;
  explicit operator bool() const { return record; }
};

template <class T>
const Family& familyOf() {
  if constexpr (requires { T::family; }) {
    return T::family;
  } else {
    static const Family alone = Family::of<T>().template member<T>(0, "");
    return alone;
  }
}

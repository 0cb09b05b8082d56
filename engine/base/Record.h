// Lists the fields of a struct or component, in the order in which they are stored.
//
//   struct EnemyFieldData {
//     bool isBossRange = false;
//     Vec3 bossLeftPos{0};
//     static const Record description;
//   };
//
//   const Record EnemyFieldData::description = Record::of<EnemyFieldData>("EnemyFieldData")
//       .field("isBossRange", &EnemyFieldData::isBossRange)
//       .fieldIf(&EnemyFieldData::isBossRange, "bossLeftPos", &EnemyFieldData::bossLeftPos);
#pragma once

#include <any>
#include <bit>
#include <functional>

#include "engine/base/Type.h"

class Field {
 public:
  std::string key;  // the stored name, which may differ from that of the member
  const Type* type = nullptr;
  std::any mark;  // for tools

  // False while the value of another field says that this one is not stored.
  bool isStored(const void* owner) const { return !m_condition || m_condition(owner); }

  // What is wrong with the value although it can be used; empty when nothing is.
  std::string problem(const void* owner) const { return m_problem ? m_problem(owner) : std::string(); }

  // Calls `look` with the value, as `const void*`.
  template <class Look>
  void view(const void* owner, Look&& look) const {
    if (!m_get) return look(static_cast<const char*>(owner) + m_offset);
    AnyValue value = type->make();
    m_get(owner, value.get());
    look(static_cast<const void*>(value.get()));
  }

  // Calls `change` with the value, as `void*`. If the field has a setter, that gets the result.
  template <class Change>
  void edit(void* owner, Change&& change) const {
    if (!m_set) return change(static_cast<void*>(static_cast<char*>(owner) + m_offset));
    AnyValue value = type->make();
    m_get(owner, value.get());
    change(value.get());
    m_set(owner, value.get());
  }

  // Faster than `view` and `edit`, for what is read or written in every frame.
  void get(const void* owner, void* value) const {
    if (m_get) return m_get(owner, value);
    type->assign(value, static_cast<const char*>(owner) + m_offset);
  }
  void set(void* owner, const void* value) const {
    if (m_set) return m_set(owner, value);
    type->assign(static_cast<char*>(owner) + m_offset, value);
  }

  void copy(void* to, const void* from) const {
    copy(to, from, [](void*) {});
  }
  // `change` gets the value, as `void*`, before the setter does.
  template <class Change>
  void copy(void* to, const void* from, Change&& change) const {
    if (m_get) {
      AnyValue value = type->make();
      m_get(from, value.get());
      change(value.get());
      m_set(to, value.get());
    } else {
      void* place = static_cast<char*>(to) + m_offset;
      type->assign(place, static_cast<const char*>(from) + m_offset);
      change(place);
    }
  }

 private:
  template <class Self>
  friend class FieldList;
  std::ptrdiff_t m_offset = 0;
  std::function<bool(const void*)> m_condition;
  std::function<void(const void*, void*)> m_get;
  std::function<void(void*, const void*)> m_set;
  std::function<std::string(const void*)> m_problem;
};

// What records and component classes have in common.
class Fields {
 public:
  // Visits the fields in stored order, those of the base first, until `visit` answers true. Answers whether it did.
  template <class Visit>
  bool any(Visit&& visit) const {
    if (m_base && m_base->any(visit)) return true;
    for (const Field& field : m_fields)
      if (visit(field)) return true;
    return false;
  }
  template <class Visit>
  void each(Visit&& visit) const {
    any([&](const Field& field) { return visit(field), false; });
  }
  // The same fields as a list.
  const std::vector<const Field*>& inOrder() const;
  const Field* find(std::string_view key) const;
  void copy(void* to, const void* from) const;  // the listed fields and nothing else
  const std::string& name() const { return m_name; }
  bool derivesFrom(const Fields& other) const {
    return this == &other || (m_base && m_base->derivesFrom(other));
  }

 protected:
  Field& add(const char* key, const Type& type);

  std::string m_name;
  const Fields* m_base = nullptr;
  std::vector<Field> m_fields;
  mutable std::vector<const Field*> m_inOrder;  // made at the first use
};

template <class Self>
class FieldList : public Fields {
 public:
  template <class T, class M>
  Self& field(const char* key, M T::*member) {
    requireFirstBase<T>();
    add(key, typeOf<M>()).m_offset = std::bit_cast<std::ptrdiff_t>(member);
    return self();
  }

  // A member that is stored as a text and reads it, such as `LevelValues`. It may have a function `problem`, which
  // tells what in the text it could not read.
  template <class T, class M>
  requires requires(M& member) { member.setText(member.text()); }
  Self& field(const char* key, M T::*member) {
    requireFirstBase<T>();
    Field& field = add(key, typeOf<std::string>());
    field.m_get = [member](const void* owner, void* text) {
      *static_cast<std::string*>(text) = (static_cast<const T*>(owner)->*member).text();
    };
    field.m_set = [member](void* owner, const void* text) {
      (static_cast<T*>(owner)->*member).setText(*static_cast<const std::string*>(text));
    };
    if constexpr (requires(const M& m) { m.problem(); })
      field.m_problem = [member](const void* owner) {
        return (static_cast<const T*>(owner)->*member).problem();
      };
    return self();
  }

  // A value with a getter and a setter, for an owner that has to act on each change.
  template <class T, class G, class S>
  Self& field(const char* key, G (T::*get)() const, void (T::*set)(S)) {
    using M = std::remove_cvref_t<G>;
    requireFirstBase<T>();
    Field& field = add(key, typeOf<M>());
    field.m_get = [get](const void* owner, void* value) {
      *static_cast<M*>(value) = (static_cast<const T*>(owner)->*get)();
    };
    field.m_set = [set](void* owner, const void* value) {
      (static_cast<T*>(owner)->*set)(*static_cast<const M*>(value));
    };
    return self();
  }

  // Marks the field that was added last.
  Self& mark(std::any mark) {
    m_fields.back().mark = std::move(mark);
    return self();
  }

  // A member, and a function of its owner that runs after every change.
  template <class T, class M, class Base>
  Self& field(const char* key, M T::*member, void (Base::*changed)()) {
    requireFirstBase<T>();
    Field& field = add(key, typeOf<M>());
    field.m_get = [member](const void* owner, void* value) {
      *static_cast<M*>(value) = static_cast<const T*>(owner)->*member;
    };
    field.m_set = [member, changed](void* owner, const void* value) {
      static_cast<T*>(owner)->*member = *static_cast<const M*>(value);
      (static_cast<T*>(owner)->*changed)();
    };
    return self();
  }

  // A member that is stored only while `condition`, a bool member or a function of the record, is true.
  template <class C, class T, class M>
  Self& fieldIf(C condition, const char* key, M T::*member) {
    field(key, member);
    m_fields.back().m_condition = [condition](const void* owner) {
      return bool(std::invoke(condition, *static_cast<const T*>(owner)));
    };
    return self();
  }

 private:
  // Offsets of members are only right for the first base class.
  template <class T>
  static void requireFirstBase() {
    static_assert(Self::template describes<T>, "keep it as a member instead of a second base class");
  }

  Self& self() { return static_cast<Self&>(*this); }
};

class Record : public FieldList<Record> {
 public:
  template <class T>
  static constexpr bool describes = true;

  // The base is a record too. It must be the first base of T.
  template <class T, class Base = void>
  static Record of(const char* name) {
    Record record;
    record.m_name = name;
    if constexpr (!std::is_void_v<Base>) record.m_base = &Base::description;
    return record;
  }
};

// Copies each field of `from` to the field of `to` that has the same key and type. So a stored record fills the
// component that plays it, and the other way round.
//
//   void CameraZone::Deserialize(const CameraZoneData& data) { copyShared(*this, data); }
void copyShared(const Fields& toFields, void* to, const Fields& fromFields, const void* from);
template <class To, class From>
void copyShared(To& to, const From& from) {
  copyShared(To::description, &to, From::description, &from);
}

// Lists members whose keys are their names: `.FIELDS(Panel, title, hint)` is the same as
// `.field("title", &Panel::title).field("hint", &Panel::hint)`.
#define FIELDS(Owner, ...) LISTED_64(LISTED_NEXT(field, Owner, __VA_ARGS__))
#define OPERATIONS(Owner, ...) LISTED_64(LISTED_NEXT(operation, Owner, __VA_ARGS__))
#define LISTED_NEXT(kind, Owner, member, ...) \
  kind(#member, &Owner::member) __VA_OPT__(.LISTED_AGAIN LISTED_NONE(kind, Owner, __VA_ARGS__))
#define LISTED_AGAIN() LISTED_NEXT
#define LISTED_NONE ()
#define LISTED_64(...) LISTED_16(LISTED_16(LISTED_16(LISTED_16(__VA_ARGS__))))
#define LISTED_16(...) LISTED_4(LISTED_4(LISTED_4(LISTED_4(__VA_ARGS__))))
#define LISTED_4(...) LISTED_1(LISTED_1(LISTED_1(LISTED_1(__VA_ARGS__))))
#define LISTED_1(...) __VA_ARGS__

// The one list of fields of a struct or component, in stored order.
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
  std::string key;  // as stored, which may be spelled unlike the member
  const Type* type = nullptr;
  std::any mark;  // what a tool has to know of it

  // False while another field's value says that this one is not stored.
  bool isStored(const void* owner) const { return !m_condition || m_condition(owner); }

  // Hands the value to `look`, as `const void*`.
  template <class Look>
  void view(const void* owner, Look&& look) const {
    if (!m_get) return look(static_cast<const char*>(owner) + m_offset);
    std::shared_ptr<void> value = type->make();
    m_get(owner, value.get());
    look(static_cast<const void*>(value.get()));
  }

  // Hands the value to `change`, as `void*`; what has a setter gets the result through it.
  template <class Change>
  void edit(void* owner, Change&& change) const {
    if (!m_set) return change(static_cast<void*>(static_cast<char*>(owner) + m_offset));
    std::shared_ptr<void> value = type->make();
    m_get(owner, value.get());
    change(value.get());
    m_set(owner, value.get());
  }

  // The value itself, without a place in between: for what is read or written every frame.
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
  // `change` sees the value, as `void*`, before a setter does.
  template <class Change>
  void copy(void* to, const void* from, Change&& change) const {
    if (m_get) {
      std::shared_ptr<void> value = type->make();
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
};

// What records and component classes have in common. `Base`, when given, must be the first base in C++ too.
class Fields {
 public:
  // Base first, in stored order. Answers whether `visit` answered true for one, which ends the walk.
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
  // The same as a list, for readers that look for the next one first.
  const std::vector<const Field*>& inOrder() const;
  const Field* find(std::string_view key) const;
  void copy(void* to, const void* from) const;  // what is stored, and nothing else
  const std::string& name() const { return m_name; }
  bool derivesFrom(const Fields& other) const {
    return this == &other || (m_base && m_base->derivesFrom(other));
  }

 protected:
  std::string m_name;
  const Fields* m_base = nullptr;
  std::vector<Field> m_fields;
  mutable std::vector<const Field*> m_inOrder;  // made when it is first asked for
};

template <class Self>
class FieldList : public Fields {
 public:
  template <class T, class M>
  Self& field(const char* key, M T::*member) {
    requireFirstBase<T>();
    Field field;
    field.key = key;
    field.type = &typeOf<M>();
    field.m_offset = std::bit_cast<std::ptrdiff_t>(member);
    m_fields.push_back(std::move(field));
    return self();
  }

  // A member that is stored as a text and keeps what it read from it.
  template <class T, class M>
  requires requires(M& member) { member.setText(member.text()); }
  Self& field(const char* key, M T::*member) {
    requireFirstBase<T>();
    Field field;
    field.key = key;
    field.type = &typeOf<std::string>();
    field.m_get = [member](const void* owner, void* text) {
      *static_cast<std::string*>(text) = (static_cast<const T*>(owner)->*member).text();
    };
    field.m_set = [member](void* owner, const void* text) {
      (static_cast<T*>(owner)->*member).setText(*static_cast<const std::string*>(text));
    };
    m_fields.push_back(std::move(field));
    return self();
  }

  // A value behind a getter and a setter, for what has to act on a change.
  template <class T, class G, class S>
  Self& field(const char* key, G (T::*get)() const, void (T::*set)(S)) {
    using M = std::remove_cvref_t<G>;
    requireFirstBase<T>();
    Field field;
    field.key = key;
    field.type = &typeOf<M>();
    field.m_get = [get](const void* owner, void* value) {
      *static_cast<M*>(value) = (static_cast<const T*>(owner)->*get)();
    };
    field.m_set = [set](void* owner, const void* value) {
      (static_cast<T*>(owner)->*set)(*static_cast<const M*>(value));
    };
    m_fields.push_back(std::move(field));
    return self();
  }

  // For the field before it.
  Self& mark(std::any mark) {
    m_fields.back().mark = std::move(mark);
    return self();
  }

  // A member, and what its owner does after every change of it.
  template <class T, class M, class Base>
  Self& field(const char* key, M T::*member, void (Base::*changed)()) {
    requireFirstBase<T>();
    Field field;
    field.key = key;
    field.type = &typeOf<M>();
    field.m_get = [member](const void* owner, void* value) {
      *static_cast<M*>(value) = static_cast<const T*>(owner)->*member;
    };
    field.m_set = [member, changed](void* owner, const void* value) {
      static_cast<T*>(owner)->*member = *static_cast<const M*>(value);
      (static_cast<T*>(owner)->*changed)();
    };
    m_fields.push_back(std::move(field));
    return self();
  }

  // Stored only while `condition` (a bool member, or a function of the record) is true.
  template <class C, class T, class M>
  Self& fieldIf(C condition, const char* key, M T::*member) {
    field(key, member);
    m_fields.back().m_condition = [condition](const void* owner) {
      return bool(std::invoke(condition, *static_cast<const T*>(owner)));
    };
    return self();
  }

 private:
  // The members of a second base class lie elsewhere than those of the first.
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

  template <class T, class Base = void>
  static Record of(const char* name) {
    Record record;
    record.m_name = name;
    if constexpr (!std::is_void_v<Base>) record.m_base = &Base::description;
    return record;
  }
};

// Gives `to` what `from` has under the same key and of the same type: how a stored record fills the component that
// plays it, and the other way round.
//
//   void CameraZone::Deserialize(const CameraZoneData& data) { copyShared(*this, data); }
void copyShared(const Fields& toFields, void* to, const Fields& fromFields, const void* from);
template <class To, class From>
void copyShared(To& to, const From& from) {
  copyShared(To::description, &to, From::description, &from);
}

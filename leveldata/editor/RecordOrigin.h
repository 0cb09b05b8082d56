// Remembers from which record a designer's object was made. What he has not changed is then stored as it was, and at its old
// place in the list.
//
//   RecordOrigin::remember(object, place, record);       // when it is placed
//   RecordOrigin::show(object, field.Serialize());       // what it answers before anybody changes it
//   EnemyFieldData changed = RecordOrigin::restore(object, field.Serialize());
#pragma once

#include "engine/scene/Object.h"
#include "leveldata/format/RecordMatch.h"

class RecordOrigin final : public Component {
 public:
  static const Class description;

  template <class T>
  static void remember(Object& object, int place, const T& stored) {
    RecordOrigin& origin = object.getOrAdd<RecordOrigin>();
    origin.m_place = place;
    origin.m_type = &typeOf<T>();
    origin.m_stored = std::make_shared<T>(stored);
    origin.m_shown = nullptr;
  }
  template <class T>
  static void show(const Object& object, const T& shown) {
    Ref<RecordOrigin> origin = object.get<RecordOrigin>();
    if (origin && origin->m_type == &typeOf<T>()) origin->m_shown = std::make_shared<T>(shown);
  }

  template <class T>
  static T restore(const Object& object, T now) {
    Ref<RecordOrigin> origin = object.get<RecordOrigin>();
    if (origin && origin->m_type == &typeOf<T>() && origin->m_shown)
      RecordMatch::keepStored(typeOf<T>(), &now, origin->m_shown.get(), origin->m_stored.get());
    return now;
  }

  // New objects come last.
  static int placeOf(const Object& object);

  // The records of a list of objects or components, in the order of their places. `write` answers that of one.
  template <class List, class Write>
  static auto inOrder(List all, Write&& write) {
    std::ranges::stable_sort(all, {}, [](const auto& one) { return placeOf(objectOf(*one)); });
    std::vector<std::remove_cvref_t<decltype(write(*all.front()))>> records;
    for (const auto& one : all) records.push_back(restore(objectOf(*one), write(*one)));
    return records;
  }

 private:
  static const Object& objectOf(const Object& object) { return object; }
  static const Object& objectOf(const Component& component) { return component.object(); }

  int m_place = 0;
  const Type* m_type = nullptr;
  std::shared_ptr<void> m_stored, m_shown;
};

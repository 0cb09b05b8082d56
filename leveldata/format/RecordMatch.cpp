/*
 * Puts stored values back into a record or list wherever nothing has changed. `keepStored`
 * compares a value as a whole and, if it differs, hands it to the helper for its kind, which calls
 * `keepStored` again for each part. So the recursion narrows down to the smallest parts that
 * changed. For lists, `places` first finds which old value each new one comes from.
 */
#include "leveldata/format/RecordMatch.h"

#include "engine/base/Record.h"

namespace {

const void* valueAt(const Type& list, const void* values, int index) {
  return list.at(const_cast<void*>(values), index);
}

void keepFields(const Record& record, void* now, const void* shown, const void* stored) {
  record.each([&](const Field& field) {
    field.edit(now, [&](void* changed) {
      field.view(shown, [&](const void* before) {
        field.view(
            stored, [&](const void* kept) { RecordMatch::keepStored(*field.type, changed, before, kept); });
      });
    });
  });
}

// Others may share the record, so a new one takes its place.
void keepInPointer(const Type& type, void* now, const void* shown, const void* stored) {
  Held changed = type.held(now), before = type.held(shown), kept = type.held(stored);
  // Fields can be compared only within one class. If a class differs or there is no record, the
  // present value stays.
  if (!changed || changed.member != before.member || changed.member != kept.member) return;
  AnyValue fresh = type.make();
  changed.member->create(fresh.get());
  void* record = type.held(fresh.get()).record;
  // The copy starts with the present values, so the changed ones survive when `keepFields`
  // restores the others.
  changed.member->record->copy(record, changed.record);
  keepFields(*changed.member->record, record, before.record, kept.record);
  type.assign(now, fresh.get());
}

void keepInList(const Type& type, void* now, const void* shown, const void* stored) {
  // Places found in `shown` are used for `stored` too, so both must have the same length.
  if (type.count(shown) != type.count(stored)) return;
  std::vector<int> places = RecordMatch::places(type, shown, now);
  for (int i = 0; i < std::ssize(places); ++i)
    if (int from = places[i]; from >= 0)
      RecordMatch::keepStored(
          *type.element, type.at(now, i), valueAt(type, shown, from), valueAt(type, stored, from));
}

}  // namespace

std::vector<int> RecordMatch::places(int oldCount, int newCount,
                                     const std::function<bool(int, int)>& isSame) {
  // The length of the longest common rest, from each pair of places on.
  std::vector<std::vector<int>> common(oldCount + 1, std::vector<int>(newCount + 1));
  std::vector<std::vector<char>> same(oldCount, std::vector<char>(newCount));
  // Runs backwards because each cell needs the cells after it.
  for (int i = oldCount - 1; i >= 0; --i)
    for (int j = newCount - 1; j >= 0; --j) {
      same[i][j] = isSame(i, j);
      common[i][j] = same[i][j] ? common[i + 1][j + 1] + 1 : std::max(common[i + 1][j], common[i][j + 1]);
    }

  std::vector<int> places(newCount, -1);
  int firstOld = 0, firstNew = 0;  // of the stretch that has changed
  // Pairs changed values in order until one side runs out. Old A B C and new A X C give 0, 1, 2: X
  // comes from B. Old A C and new A X C give 0, -1, 1: no old value is left for X.
  auto pairChanged = [&](int endOld, int endNew) {
    while (firstOld < endOld && firstNew < endNew) places[firstNew++] = firstOld++;
  };
  for (int i = 0, j = 0; i < oldCount && j < newCount;) {
    if (same[i][j]) {
      pairChanged(i, j);
      places[j] = i;
      firstOld = ++i;
      firstNew = ++j;
    } else {
      // Steps to the side that keeps the longer common rest.
      common[i + 1][j] >= common[i][j + 1] ? ++i : ++j;
    }
  }
  // The stretch after the last equal pair has no equal value to end it.
  pairChanged(oldCount, newCount);
  return places;
}

std::vector<int> RecordMatch::places(const Type& list, const void* before, const void* after) {
  return places(int(list.count(before)), int(list.count(after)), [&](int i, int j) {
    return equalValues(*list.element, valueAt(list, before, i), valueAt(list, after, j));
  });
}

void RecordMatch::keepStored(const Type& type, void* now, const void* shown, const void* stored) {
  // A plain value that differs matches no branch below and stays as it is now.
  if (equalValues(type, now, shown))
    type.assign(now, stored);
  else if (type.kind == Type::Kind::Record)
    keepFields(*type.record, now, shown, stored);
  else if (type.kind == Type::Kind::Pointer)
    keepInPointer(type, now, shown, stored);
  else if (type.kind == Type::Kind::List)
    keepInList(type, now, shown, stored);
}

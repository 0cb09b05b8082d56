// Compares two states of a record or of a list, for tools that keep what nobody has changed.
#pragma once

#include <functional>
#include <vector>

#include "engine/base/Type.h"

namespace RecordMatch {

// For each value of the new list, the place in the old one from which it comes; -1 for one that was added. Values that
// stayed the same keep the others in their order. A changed value comes from the one that stood at its place.
std::vector<int> places(int oldCount, int newCount, const std::function<bool(int, int)>& isSame);
std::vector<int> places(const Type& list, const void* before, const void* after);

// `now` and `shown` were read from an object, `stored` is the record from which it was made. What has not changed since it
// was `shown` becomes again what was stored, because an object cannot show every value exactly.
void keepStored(const Type& type, void* now, const void* shown, const void* stored);

template <class T>
void keepStored(T& now, const T& shown, const T& stored) {
  keepStored(typeOf<T>(), &now, &shown, &stored);
}

}  // namespace RecordMatch

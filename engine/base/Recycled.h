// Memory for what comes and goes all the time, such as motions, routines and short lists. What one of them leaves serves the
// next one of its size, so steady play takes none from the system. For the main thread only.
//
//   struct Spark : Recycled { ... };                         new Spark; delete spark;
//   RecycledList<Vec3> corners;                              a list that is filled and thrown away
//   std::set<int, std::less<>, Recycling<int>> keys;
#pragma once

#include <cstddef>
#include <string>
#include <vector>

namespace RecycledMemory {
void* take(std::size_t size);
void giveBack(void* memory, std::size_t size);
}  // namespace RecycledMemory

class Recycled {
 public:
  static void* operator new(std::size_t size) { return RecycledMemory::take(size); }
  static void operator delete(void* memory, std::size_t size) { RecycledMemory::giveBack(memory, size); }
};

template <class T>
struct Recycling {
  using value_type = T;
  Recycling() = default;
  template <class Other>
  Recycling(const Recycling<Other>&) {}

  T* allocate(std::size_t count) { return static_cast<T*>(RecycledMemory::take(count * sizeof(T))); }
  void deallocate(T* memory, std::size_t count) { RecycledMemory::giveBack(memory, count * sizeof(T)); }
  bool operator==(const Recycling&) const = default;
};

template <class T>
using RecycledList = std::vector<T, Recycling<T>>;
using RecycledText = std::basic_string<char, std::char_traits<char>, Recycling<char>>;

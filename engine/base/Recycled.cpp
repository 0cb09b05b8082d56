#include "engine/base/Recycled.h"

#include <algorithm>
#include <new>
#include <utility>

namespace {

#ifdef __SANITIZE_ADDRESS__
constexpr std::size_t kLargest = 0;  // so that the use of what is gone is found
#else
constexpr std::size_t kLargest = 8192;  // bytes; larger blocks are rare
#endif
constexpr std::size_t kStep = 32;     // sizes are rounded up to it
constexpr std::size_t kPiece = 4096;  // what is taken at once, to be cut into blocks

constexpr std::size_t stepsOf(std::size_t size) {
  return (std::max<std::size_t>(size, 1) + kStep - 1) / kStep;
}

struct Block {
  Block* next;
};
constinit Block* vacant[stepsOf(kLargest) + 1] = {};  // by size

void fill(std::size_t steps) {
  std::size_t size = steps * kStep, whole = std::max(kPiece / size, std::size_t(1)) * size;
  char* piece = static_cast<char*>(::operator new(whole));
  for (std::size_t at = 0; at < whole; at += size) vacant[steps] = new (piece + at) Block{vacant[steps]};
}

}  // namespace

void* RecycledMemory::take(std::size_t size) {
  if (size > kLargest) return ::operator new(size);
  std::size_t steps = stepsOf(size);
  if (!vacant[steps]) fill(steps);
  return std::exchange(vacant[steps], vacant[steps]->next);
}

void RecycledMemory::giveBack(void* memory, std::size_t size) {
  if (size > kLargest) return ::operator delete(memory);
  Block*& first = vacant[stepsOf(size)];
  first = new (memory) Block{first};
}

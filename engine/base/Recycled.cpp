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

struct Block {
  Block* next;
};
constinit Block* vacant[kLargest / kStep + 1] = {};  // by size

void fill(std::size_t steps) {
  std::size_t size = steps * kStep, count = std::max<std::size_t>(1, kPiece / size);
  char* piece = static_cast<char*>(::operator new(count* size));
  for (std::size_t i = 0; i < count; ++i) vacant[steps] = new (piece + i * size) Block{vacant[steps]};
}

}  // namespace

void* Recycled::operator new(std::size_t size) {
  std::size_t steps = (size + kStep - 1) / kStep;
  if (size > kLargest) return ::operator new(size);
  if (!vacant[steps]) fill(steps);
  return std::exchange(vacant[steps], vacant[steps]->next);
}

void Recycled::operator delete(void* memory, std::size_t size) {
  if (size > kLargest) return ::operator delete(memory);
  Block*& first = vacant[(size + kStep - 1) / kStep];
  first = new (memory) Block{first};
}

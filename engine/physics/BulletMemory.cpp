// Gives recycled memory to the physics library, since bodies come and go in its world all the time.
#include <LinearMath/btAlignedAllocator.h>

#include <new>

#include "engine/base/Recycled.h"

namespace {

// The library does not tell how large the memory is that it gives back.
struct alignas(16) Header {
  std::size_t size;
};

void* take(std::size_t size) {
  size += sizeof(Header);
  return new (RecycledMemory::take(size)) Header{size} + 1;
}

void giveBack(void* memory) {
  Header* header = static_cast<Header*>(memory) - 1;
  RecycledMemory::giveBack(header, header->size);
}

[[maybe_unused]] const bool isSet = (btAlignedAllocSetCustom(take, giveBack), true);

}  // namespace

// Searches for bytes that break the reading of level data:
//
//   apt-get install clang-16 libclang-rt-16-dev
//   cmake --preset fuzz && ninja -C build/fuzz fuzz-level-data
//   build/fuzz/fuzz-level-data -max_total_time=600 -close_fd_mask=3 FOUND build/dev/content/Segments
//
// The folder FOUND keeps the interesting bytes for the next search. Bytes that break the reader become a unit test.
#include "tools/fuzz/LevelDataFuzz.h"

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  tryLevelData({data, size});
  return 0;
}

// Searches for bytes that break a reader of the game:
//
//   apt-get install clang-16 libclang-rt-16-dev
//   cmake --preset fuzz && ninja -C build/fuzz fuzz
//   export ASAN_OPTIONS=alloc_dealloc_mismatch=0   (the search itself has one)
//   build/fuzz/fuzz --level-data -max_total_time=600 -close_fd_mask=3 FOUND build/dev/content/Segments
//
// The first word names the reader; `kReaders` lists them with examples to begin with. The folder FOUND keeps the
// interesting bytes for the next search. Bytes that break the reader become a unit test.
#include <cstdio>
#include <cstdlib>

#include "tools/fuzz/LevelDataFuzz.h"
#include "tools/fuzz/OutsideFuzz.h"

namespace {

constexpr struct {
  const char* name;
  void (*attempt)(std::string_view bytes);
} kReaders[] = {
    {"--level-data", tryLevelData},  // build/dev/content/Segments
    {"--table", tryTable},           // content/data
    {"--template", tryTemplate},     // content/UI, content/Players
    {"--picture", tryPicture},       // any folder of PNG and JPEG files
    {"--answer", tryAnswer},         // a{"status": 1, "param": {}}
};

void (*chosen)(std::string_view bytes) = nullptr;

}  // namespace

extern "C" int LLVMFuzzerInitialize(int* count, char*** words) {
  for (const auto& reader : kReaders)
    if (*count > 1 && (*words)[1] == std::string_view(reader.name)) chosen = reader.attempt;
  if (chosen) return 0;
  std::fputs("the first word must be one of", stderr);
  for (const auto& reader : kReaders) std::fprintf(stderr, " %s", reader.name);
  std::fputs("\n", stderr);
  std::exit(1);
}

extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  chosen({data, size});
  return 0;
}

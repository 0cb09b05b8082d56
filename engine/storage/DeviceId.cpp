#include "engine/storage/DeviceId.h"

#include <random>

#include "engine/base/Console.h"
#include "engine/storage/Files.h"

namespace {

constexpr const char* kFile = "device-id";  // apart from the preferences, which can be cleared
constexpr int kParts = 4;

std::string unkept;  // as long as the disk is full

std::string randomId() {
  std::random_device source;  // not the game's own chance, which a seed makes the same everywhere
  std::string id;
  for (int i = 0; i < kParts; ++i) id += fmt::format("{:08x}", source());
  return id;
}

}  // namespace

std::string deviceId() {
  if (auto known = Files::read(kFile); known && !known->empty()) return *known;
  if (unkept.empty()) unkept = randomId();
  try {
    Files::write(kFile, unkept);
  } catch (const std::exception& problem) {
    Console::warning("cannot keep the name of this device: {}", problem.what());
    return unkept;
  }
  return std::exchange(unkept, {});
}

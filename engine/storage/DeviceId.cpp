#include "engine/storage/DeviceId.h"

#include <random>

#include "engine/base/Console.h"
#include "engine/storage/Files.h"

namespace {

constexpr const char* kIdFile = "device-id";  // not one of the preferences, since those can all be deleted
constexpr int kParts = 4;

std::string unstored;  // the name, while the disk is too full to store it

std::string randomId() {
  std::random_device source;  // `Random` could give two devices the same name
  std::string id;
  for (int i = 0; i < kParts; ++i) id += fmt::format("{:08x}", source());
  return id;
}

}  // namespace

std::string deviceId() {
  if (auto known = Files::read(kIdFile); known && !known->empty()) return *known;
  if (unstored.empty()) unstored = randomId();
  try {
    Files::write(kIdFile, unstored);
  } catch (const std::exception& problem) {
    Console::warning("cannot keep the name of this device: {}", problem.what());
    return unstored;
  }
  return std::exchange(unstored, {});
}

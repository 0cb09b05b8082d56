/*
 * Stores downloaded templates as files whose names join a hash of the address with the version, so
 * a new version does not overwrite the old one.
 */
#include "core/update/Bundles.h"

#include "engine/base/Utf8.h"
#include "engine/storage/Files.h"

namespace Bundles {
namespace {

std::string fileOf(const std::string& address, int version) {
  return fmt::format("Bundles/{}_{}.xml", hashOf(address), version);
}

}  // namespace

bool has(const std::string& address, int version) {
  return Files::exists(fileOf(address, version));
}

void keep(const std::string& address, int version, const std::string& bytes) {
  Files::write(fileOf(address, version), bytes);
  // Opened as a test: if it throws, open() has deleted the new file, and the version before stays.
  open(address, version);
  Files::remove(fileOf(address, version - 1));
}

Asset<Template> open(const std::string& address, int version) {
  std::string file = fileOf(address, version);
  try {
    return Template::read({address, Files::folder() / file});
  } catch (...) {
    Files::remove(file);
    throw;
  }
}

}  // namespace Bundles

/*
 * Joins a root, the folder of the file's kind, the name and that kind's extension. Paths of files
 * pass through one function that throws for a name that is not plain, while paths of folders take
 * no name.
 */
#include "core/tables/PathConfig.h"

#include "engine/storage/Files.h"
#include "engine/storage/Resources.h"

namespace PathConfig {
namespace {

struct Place {
  const char* folder;
  const char* extension;
};

Place placeOf(ConfigType type) {
  switch (type) {
    case ConfigType::XML:
      return {"/XML/", ".xml"};
    case ConfigType::PREFAB:
      return {"/PREFAB/", ".vkxpack"};
    case ConfigType::TEXT:
      return {"/TEXT/", ""};
    case ConfigType::IMAGE:
      return {"/IMG/", ".png"};
    // NONE has no folder of its own, so its files would lie directly below the root.
    default:
      return {"/", ""};
  }
}

std::string filePath(const std::string& root, ConfigType type, const std::string& fileName) {
  if (!Files::isPlainName(fileName))
    throw std::invalid_argument("\"" + fileName + "\" is no plain file name");
  Place place = placeOf(type);
  return root + place.folder + fileName + place.extension;
}

}  // namespace

std::string PATH_DIR_LOCAL() {
  return Resources::ownFolder();
}

std::string PATH_DIR_EXTERN() {
  return Files::folder();
}

std::string PATH_DIR_TEMP() {
  // The closing slash lets a file name follow at once. Where a kind's folder follows, two slashes
  // meet, as in "/temp//XML/", which file systems take as one.
  return PATH_DIR_EXTERN() + "/temp/";
}

std::string getDirPath(ConfigType type) {
  return PATH_DIR_EXTERN() + placeOf(type).folder;
}

std::string getTmpDirPath(ConfigType type) {
  return PATH_DIR_TEMP() + placeOf(type).folder;
}

std::string getFilePath(ConfigType type, const std::string& fileName, bool external) {
  return filePath(external ? PATH_DIR_EXTERN() : PATH_DIR_LOCAL(), type, fileName);
}

std::string getTmpFilePath(ConfigType type, const std::string& fileName) {
  return filePath(PATH_DIR_TEMP(), type, fileName);
}

}  // namespace PathConfig

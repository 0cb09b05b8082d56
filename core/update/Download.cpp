/*
 * Checks downloaded bytes according to their type and writes them to the temporary path, where the
 * installed file is not touched. Each check reports a problem by throwing, and store() turns that
 * into a log line and false.
 */
#include "core/update/Download.h"

#include "core/log/Log.h"
#include "core/tables/FileUtil.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "engine/storage/Resources.h"
#include "engine/storage/XmlRecords.h"

namespace Download {
namespace {

std::string rootOf(const UpdateItem& item, const std::string& text) {
  std::string root = xmlRoot(text, item.fileName);
  if (root == "html") throw std::runtime_error("it is a web page");
  return root;
}

// A table has the same kind of rows in all versions.
void checkTable(const UpdateItem& item, const std::string& text) {
  std::string root = rootOf(item, text), expected = root;
  // Without a packaged table, expected stays equal to root, and just the other checks apply. With
  // a packaged <Fishes>, a download that holds <Items> is refused.
  if (auto packaged = FileUtil::packagedText(item.fileName)) expected = xmlRoot(*packaged);
  if (root != expected) throw std::runtime_error(fmt::format("it holds <{}>, not <{}>", root, expected));
  FileUtil::check(item.fileName, text);
}

const char* problemWith(ConfigType type) {
  switch (type) {
    case ConfigType::PREFAB:
      return "download assetbounds erro : ";
    case ConfigType::IMAGE:
      return "download img erro : ";
    default:
      return "UPDATE ERROR : ";
  }
}

}  // namespace

bool store(const UpdateItem& item, const std::string& bytes) {
  std::string path = PathConfig::getTmpFilePath(item.type, item.fileName);
  try {
    if (item.type == ConfigType::XML) {
      checkTable(item, bytes);
      // The text is checked before it is put into its container, so a refused table leaves no file
      // behind.
      Files::write(path, WTool::toContainer(bytes));
    } else {
      // The picture is thrown away; decoding it shows whether the bytes are one.
      if (item.type == ConfigType::IMAGE) Texture::decode(bytes);
      if (item.type == ConfigType::PREFAB) rootOf(item, bytes);
      Files::write(path, bytes);
    }
    return true;
  } catch (const std::exception& error) {
    Log::d(problemWith(item.type) + std::string(error.what()) + "__" + item.url);
    return false;
  }
}

}  // namespace Download

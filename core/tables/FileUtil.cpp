/*
 * Finds the file behind a table's name and has WTool read it into the caller's value. The name is
 * first exchanged for its replacement, if there is one, and then looked up among the installed
 * updates before the package. Whoever passes a callback is listed under the exchanged name;
 * `check` tries a new text on those readers, and `ReloadConfig` has them load again. Installed
 * tables, pictures and templates that turn out unreadable are removed, so later calls do not
 * stumble over them again.
 */
#include "core/tables/FileUtil.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/log/Log.h"
#include "core/tables/Installation.h"
#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/render/Texture.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "engine/storage/Files.h"
#include "engine/storage/Resources.h"
#include "engine/storage/XmlRecords.h"

const Record ReplaceCfgItem::description =
    Record::of<ReplaceCfgItem>("ReplaceCfgItem")
        .FIELDS(ReplaceCfgItem, oriFileName, replacedFileName, enable, channels);

const Class FileUtil::description =
    Class::of<FileUtil>("FileUtil").field("replaceCfgNames", &FileUtil::replaceCfgNames);

namespace {

// Somebody who has loaded a table. The name that he asked for may differ from that of the loaded one.
struct Reader {
  const Type* type;
  std::string askedFor;
  FileUtil::CallBack_Void_S reload;
};
Global<std::map<std::string, std::vector<Reader>>> readers;  // by the name of the loaded table

// Loading again after an update comes back here with the same reader, so the older entry gives way
// and the list does not grow. Entries whose callback has become empty go at the same time.
void remember(const std::string& loaded, const Reader& one) {
  std::vector<Reader>& all = (*readers)[loaded];
  std::erase_if(all, [&](const Reader& reader) {
    bool isSame = reader.askedFor == one.askedFor && reader.reload.isLike(one.reload);
    return isSame || !reader.reload;
  });
  all.push_back(one);
}

// A single record is always complete.
bool hasRows(const Type& type, const void* table) {
  return type.kind != Type::Kind::List || type.count(table) > 0;
}

// Servers and the device name tables too, so a name must not lead to any other file.
bool isTableName(std::string_view name) {
  // The parameter is unsigned because isalnum is undefined for negative values, which a plain char
  // can have. Dots and slashes are refused, so "../items" is no table name.
  auto isAllowed = [](unsigned char c) { return std::isalnum(c) || c == '_' || c == '-'; };
  return !name.empty() && std::ranges::all_of(name, isAllowed);
}

bool isInstalled(const std::string& table) {
  return Files::exists(PathConfig::getFilePath(ConfigType::XML, table));
}

}  // namespace

void FileUtil::onCreated() {
  object().keepAcrossScenes();
  // Until this is set, `CheckReplaceFile` gives back every name unchanged.
  instance = this;
  for (const ReplaceCfgItem& item : replaceCfgNames) {
    if (!item.enable || item.oriFileName.empty() || item.replacedFileName.empty()) continue;
    if (!replaceCfgMap.emplace(item.oriFileName, item.replacedFileName).second)
      Console::warning("the table \"{}\" is replaced twice; the first one counts", item.oriFileName);
  }
  Installation::finish();
}

bool FileUtil::loadConfig(const Type& type, const std::string& fileName, void* result,
                          const CallBack_Void_S& onUpdateCallback, bool isDefault) {
  std::string name = CheckReplaceFile(fileName);
  if (!isTableName(name)) {
    Console::error("\"{}\" is no name of a table", name);
    return false;
  }
  // Listed before anything is read, so a reader whose table is missing or damaged now still hears
  // of a later update. If "shop" is replaced by "shop2", the entry stands under "shop2" but keeps
  // "shop": the callback gets that name and, when it loads again, passes through the same
  // replacement.
  if (onUpdateCallback) remember(name, {&type, fileName, onUpdateCallback});

  // The answer tells whether an update was removed, not whether `result` was filled: it is false
  // after a good read, and also when no table was found.
  bool isBroken = false;
  if (!isDefault && isInstalled(name)) {
    std::string updated = PathConfig::getFilePath(ConfigType::XML, name);
    bool isRead = WTool::OpenSerializedInfo(type, updated, result);
    if (isRead && hasRows(type, result)) return false;
    if (isRead) Console::warning("{} has no rows", updated);
    Log::d(name + " 更新配置文件损坏");
    Files::remove(updated);
    isBroken = true;
  }
  if (auto text = packagedText(name))
    WTool::OpenSerializedInfoByContent(type, *text, result, "data/" + name + ".xml");
  return isBroken;
}

// A container that cannot be opened, or that holds an empty text, is handed over as its raw bytes,
// which leaves the verdict to the XML reader. Only a missing or empty file gives none.
std::optional<std::string> FileUtil::packagedText(const std::string& name) {
  auto bytes = Resources::text("data/" + name);
  if (!bytes || bytes->empty()) return std::nullopt;
  if (!WTool::isContainer(*bytes)) {
    Log::d(name + " 文件没有加密");
    return bytes;
  }
  try {
    std::string text = WTool::fromContainer(*bytes);
    Log::d(name + " 文件启用加密");
    return text.empty() ? bytes : text;
  } catch (const std::exception& error) {
    Log::e(name + " 解析出错 : " + error.what());
    return bytes;
  }
}

// The name counts as it stands, without a replacement. It is checked first, because building a
// path from a name that is not plain throws.
bool FileUtil::HasCfg(const std::string& cfgName) {
  return isTableName(cfgName) && (isInstalled(cfgName) || Resources::text("data/" + cfgName));
}

bool FileUtil::HasUpdate(const std::string& fileName) {
  return isInstalled(CheckReplaceFile(fileName));
}

// Each reader may expect another type of record, so the text is read once for each of them, into a
// new value that is then dropped. Tables in use stay untouched. `name` is the one after
// replacement; without readers nothing is tried.
void FileUtil::check(const std::string& name, const std::string& text) {
  auto found = readers->find(name);
  if (found == readers->end()) return;
  for (const Reader& reader : found->second) {
    AnyValue table = reader.type->make();
    readXml(*reader.type, text, table.get(), name);
    if (!hasRows(*reader.type, table.get())) throw std::runtime_error(name + " has no rows");
  }
}

// Takes the name after replacement, as in the list of readers. When nobody has loaded the table,
// no event goes out either.
void FileUtil::ReloadConfig(const std::string& fileName) {
  auto found = readers->find(fileName);
  if (found == readers->end()) return;
  auto all = found->second;  // a copy, since loading changes the list
  for (const Reader& reader : all) reader.reload(reader.askedFor);
  GameEventDispatcher::dispatcherEvent(nullptr, TableUpdateEvent(fileName));
}

// Reads exactly this path: no replacement, no list of readers, and the bytes go to the XML reader
// without being unpacked.
bool FileUtil::readPlain(const Type& type, const std::string& path, void* result) {
  auto text = Files::read(path);
  if (text && WTool::OpenSerializedInfoByContent(type, *text, result)) return true;
  Log::d("getPackageResource error : " + path);
  return false;
}

std::string FileUtil::packagedPath(const std::string& fileName) {
  return Resources::ownFolder() / "Resources" / (fileName + ".xml");
}

bool FileUtil::writeConfig(const char* place, const std::string& filePath, const Type& type, const void* info,
                           bool encrypt) {
  Log::d(fmt::format("Write config to {} : {}", place, filePath));
  return WTool::SerializeInfo(type, info, filePath, encrypt);
}

bool FileUtil::writeToFile(const std::string& data, const std::string& filePath) {
  try {
    Files::write(filePath, WTool::toContainer(data));
    return true;
  } catch (const std::exception& error) {
    Console::error("{}", error.what());
    return false;
  }
}

void FileUtil::MoveFile(const std::string& scrPath, const std::string& destPath) {
  Files::move(scrPath, destPath);
}

// Makes folders only, never the file itself: for "a/b/c.xml" it creates "a/b", or with `isDir` a
// folder "a/b/c.xml".
void FileUtil::makesureFileExist(const std::string& path, bool isDir) {
  std::filesystem::path folder = path;
  std::filesystem::create_directories(isDir ? folder : folder.parent_path());
}

void FileUtil::getImg(const std::string& fileName, const OnLoadResResult& call) {
  Asset<Texture> picture;
  // A name that is not plain skips the installed pictures, since `getFilePath` would throw for it
  // outside the try block. The package is still asked for it.
  if (Files::isPlainName(fileName)) {
    std::string path = PathConfig::getFilePath(ConfigType::IMAGE, fileName);
    try {
      if (auto file = Files::read(path)) picture = Texture::decode(*file);
    } catch (const std::exception& error) {
      Console::warning("{}: {}", path, error.what());
      Files::remove(path);
    }
  }
  if (!picture) picture = Resources::load<Texture>(fileName);
  // Runs before `getImg` returns, and also when there is no picture, so the callback has to expect
  // an empty one.
  call(picture, false);
}

// The result is empty when the template is missing or damaged, or has no such object; the package
// is not searched. A name that is not plain throws, because the path is built outside the try
// block.
Ref<Object> FileUtil::getAsset(const std::string& assetName, const std::string& fileName) {
  std::string path = PathConfig::getFilePath(ConfigType::PREFAB, assetName);
  if (!Files::exists(path)) return {};
  try {
    auto file = Template::read({assetName, path});
    Ref<Object> found = file->original->findBelow(fileName);
    return found ? Ref<Object>(found->copyInactive()) : nullptr;
  } catch (const std::exception& error) {
    Console::warning("{}: {}", path, error.what());
    Files::remove(path);
    return {};
  }
}

// Follows a single step: with "a" replaced by "b" and "b" by "c", asking for "a" gives "b".
std::string FileUtil::CheckReplaceFile(const std::string& oriFileName) {
  if (!instance) return oriFileName;
  auto replacement = instance->replaceCfgMap.find(oriFileName);
  if (replacement == instance->replaceCfgMap.end()) return oriFileName;
  Log::d("replaceFile : " + oriFileName + " to " + replacement->second);
  return replacement->second;
}

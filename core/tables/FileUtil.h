// Loads a table by name: an installed update if there is one, else the packaged file content/data/<name>.xml.
//
//   std::vector<ShopRow> rows;
//   FileUtil::loadConfig("shop", rows);
//
// For rows that are found by their number there is `ConfigTable`. An element of a table has the name of the record's
// description. So two records that read the same table have the same name there.
//
// A scene that reads tables holds this component, before all others that do. It knows which tables are replaced by
// others on this channel, and finishes the installation of an update that was interrupted.
#pragma once

#include <map>
#include <optional>

#include "core/tables/PathConfig.h"
#include "core/tables/WTool.h"
#include "engine/base/Asset.h"
#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Class.h"

struct Texture;

struct ReplaceCfgItem {
  std::string oriFileName, replacedFileName;
  bool enable = true;
  std::vector<std::string> channels;
  static const Record description;
};

class FileUtil : public Component {
 public:
  static const Class description;
  static inline Singleton<FileUtil> instance;

  // Reads a table again after an update. Gets the name by which the table was loaded.
  using CallBack_Void_S = Callback<std::string>;

  // Fills `result`, or leaves it as it is when no table can be read. True when a damaged update was removed, or one
  // without rows. With `isDefault` only the packaged table counts. What is wrong in a table is logged with its line.
  template <class T>
  static bool loadConfig(const std::string& fileName, T& result, const CallBack_Void_S& onUpdateCallback = {},
                         bool isDefault = false) {
    return loadConfig(typeOf<T>(), fileName, &result, onUpdateCallback, isDefault);
  }
  static bool loadConfig(const Type& type, const std::string& fileName, void* result,
                         const CallBack_Void_S& onUpdateCallback, bool isDefault);
  static bool HasCfg(const std::string& cfgName);
  static bool HasUpdate(const std::string& fileName);
  static std::optional<std::string> packagedText(const std::string& name);
  // Throws when one of those who have loaded the table could not read this text.
  static void check(const std::string& name, const std::string& text);
  // All who loaded it read it again, then panels hear of it.
  static void ReloadConfig(const std::string& fileName);

  template <class T>
  static bool parseToConfig(const std::string& content, T& result) {
    return WTool::OpenSerializedInfoByContent(content, result);
  }
  template <class T>
  static bool getPackageResource(const std::string& fileName, T& result) {
    return readPlain(typeOf<T>(), packagedPath(fileName), &result);
  }
  template <class T>
  static bool getResourceAtPath(const std::string& path, T& result) {
    return readPlain(typeOf<T>(), path, &result);
  }

  template <class T>
  static bool writeConfigToFile(const std::string& fileName, const T& info, bool encrypt) {
    return writeConfigToPath(PathConfig::getFilePath(ConfigType::XML, fileName), info, encrypt);
  }
  template <class T>
  static bool writeConfigToTmpFile(const std::string& fileName, const T& info, bool encrypt) {
    return writeConfig(
        "temp File", PathConfig::getTmpFilePath(ConfigType::XML, fileName), typeOf<T>(), &info, encrypt);
  }
  template <class T>
  static bool writeConfigToPath(const std::string& filePath, const T& info, bool encrypt) {
    return writeConfig("File", filePath, typeOf<T>(), &info, encrypt);
  }
  static bool writeToFile(const std::string& data, const std::string& filePath);  // scrambles the text
  static void MoveFile(const std::string& scrPath, const std::string& destPath);
  static void makesureFileExist(const std::string& path, bool isDir);

  // Hands over the installed picture of that name, or else the packaged one, or none.
  using OnLoadResResult = Callback<Asset<Texture>, bool>;
  static void getImg(const std::string& fileName, const OnLoadResResult& call);
  // An inactive copy of an object in an installed template.
  static Ref<Object> getAsset(const std::string& assetName, const std::string& fileName);

  static std::string CheckReplaceFile(const std::string& oriFileName);
  static std::string GetRootDir() { return PathConfig::getDirPath(ConfigType::XML); }

  std::vector<ReplaceCfgItem> replaceCfgNames;

  void onCreated() override;

 private:
  static bool readPlain(const Type& type, const std::string& path, void* result);
  static std::string packagedPath(const std::string& fileName);
  static bool writeConfig(const char* place, const std::string& filePath, const Type& type, const void* info,
                          bool encrypt);

  std::map<std::string, std::string> replaceCfgMap;
};

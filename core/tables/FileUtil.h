// Loads tables by name: an installed update if there is one, else the packaged table "data/" + name.
//
//   std::vector<ShopRow> rows;
//   FileUtil::loadConfig("shop", rows);
//
// Most tables are looked up by the number of a row and want `ConfigTable` instead. Two kinds of record that
// read the same table have the same name in their descriptions, since that is what its elements are called.
//
// The component itself holds which tables have another name on this channel. It finishes what an update left
// undone, so it stands before all that reads tables.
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

  // Reads a table again after an update; gets the name that it was asked for by.
  using CallBack_Void_S = Callback<std::string>;

  // Fills `result`, or leaves it when there is no table that can be read. True when an update was found
  // damaged and removed. `isDefault`: the packaged table, whatever is installed.
  template <class T>
  static bool loadConfig(const std::string& fileName, T& result, const CallBack_Void_S& onUpdateCallback = {},
                         bool isDefault = false) {
    return loadConfig(typeOf<T>(), fileName, &result, onUpdateCallback, isDefault);
  }
  static bool loadConfig(const Type& type, const std::string& fileName, void* result,
                         const CallBack_Void_S& onUpdateCallback, bool isDefault);
  static bool HasCfg(const std::string& cfgName);
  static std::optional<std::string> packagedText(const std::string& name);
  static void ReloadConfig(const std::string& fileName);  // calls all who loaded it with a callback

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
  static bool writeToFile(const std::string& data, const std::string& filePath);  // a text, scrambled
  static void MoveFile(const std::string& scrPath, const std::string& destPath);
  static void makesureFileExist(const std::string& path, bool isDir);

  // An installed picture if there is one that can be shown, else the packaged one, else none.
  using OnLoadResResult = Callback<Asset<Texture>, bool>;
  static void getImg(const std::string& fileName, const OnLoadResResult& call);
  // A copy, switched off, of an object in an installed template.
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

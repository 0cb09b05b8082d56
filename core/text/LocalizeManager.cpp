/*
 * Reads the table "localize" into two maps, one for the running channel and one for the default
 * channel, and looks keys up in that order. The maps are filled once and then shared by all
 * lookups, so a later change of the channel is not seen. The tools for authors go to the table
 * itself and leave the maps alone.
 */
#include "core/text/LocalizeManager.h"

#include "core/data/GameDataManager.h"
#include "core/tables/FileUtil.h"
#include "engine/base/Lazy.h"
#include "engine/storage/Files.h"

const Record LocalizeItem::description =
    Record::of<LocalizeItem>("LocalizeItem").FIELDS(LocalizeItem, key, value);

const Record Localize::description = Record::of<Localize>("Localize").FIELDS(Localize, channel, items);

namespace LocalizeManager {
namespace {

constexpr const char* kTable = "localize";

std::vector<Localize> load() {
  std::vector<Localize> channels;
  FileUtil::loadConfig(kTable, channels);
  return channels;
}

struct Texts {
  Texts() {
    const std::string& channel = GameDataManager::getValstr(G_DataType::Channel_ID);
    for (const Localize& one : load()) {
      // When the running channel is the default one, its items go into the first map and the
      // second stays empty.
      bool isRunning = one.channel == channel;
      if (!isRunning && one.channel != DefaultChannel) continue;
      auto& map = isRunning ? mLocalizeMap : mDefaultLocalizeMap;
      // `emplace` keeps the first value of a key that comes twice.
      for (const LocalizeItem& item : one.items) map.emplace(item.key, item.value);
    }
  }

  std::map<std::string, std::string> mLocalizeMap;  // of the running channel
  std::map<std::string, std::string> mDefaultLocalizeMap;
};
Lazy<Texts> texts;

}  // namespace

std::string GetString(const std::string& key, const std::string& defaultVal) {
  // An empty text counts as missing, so the search goes on to the default channel and then to
  // `defaultVal`.
  for (auto map : {&texts->mLocalizeMap, &texts->mDefaultLocalizeMap})
    if (auto found = map->find(key); found != map->end() && !found->second.empty()) return found->second;
  return defaultVal;
}

void CreateDefault() {
  std::vector<Localize> channels{{"0002160", {{}, {}}}, {"999999", {{}, {}}}};
  FileUtil::writeConfigToFile(kTable, channels, false);
}

void CreateResCls(const std::string& clsPath) {
  std::vector<std::string> keys;
  std::string text = "#pragma once\n\nstruct Res {\n";
  for (const Localize& channel : load())
    for (const LocalizeItem& item : channel.items) {
      // Channels share keys, but a struct cannot declare a member twice. The key becomes a C++
      // name as it stands, so it must be a valid one.
      if (std::find(keys.begin(), keys.end(), item.key) != keys.end()) continue;
      keys.push_back(item.key);
      text += fmt::format("  static constexpr const char* {0} = \"{0}\";\n", item.key);
    }
  Files::write(Files::Path(clsPath) / "Res.h", text + "};\n");
}

}  // namespace LocalizeManager

// Brings newer tables, pictures and other files from a server into the running game. It fetches the list of what there
// is, downloads what this device lacks, installs it and has the tables read again. Files of a group change together:
// what is new replaces the old at the same moment as what the package has newer, or what was withdrawn, disappears.
// When the game ends in between, the next start goes on from there.
#pragma once

#include <map>

#include "core/update/UpdateInfo.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Class.h"

class ConfigUpdateManager : public Component {
 public:
  static const Class description;
  static inline Singleton<ConfigUpdateManager> instance;

  static constexpr const char* KEY_CONFIG_VERSION = "_c_v_k_";
  static constexpr const char* KEY_VERSION = "_key_v_";

  void Initialize();

  static std::string getUpdateFileRootPath(
      ConfigType type, const std::string& fileName, bool external, bool isTmp);
  static void saveVersion(int version, const std::string& tag);
  static int getCurVersion(const std::string& tag);
  static void CreateDefaultConfig();  // writes a sample list, for authors

  std::string configCentre = "https://config.lantern-road.example/vkx/";
  // Where updates come encrypted, nothing comes in another way: on its way anybody could change it.
  bool isSafe(const std::string& address) const;

  void onCreated() override;

 private:
  using Item = std::shared_ptr<UpdateItem>;

  void loadDefaultConfig();
  void checkLocalFileIsNew();
  Routine loadNewConfig();
  void compare();
  Routine updateConfig(Item item);
  void CheckUpdateResult(const std::vector<Item>& items);  // installs them, if their groups are complete
  void install(const std::vector<Item>& items);

  bool isPackaged(const UpdateItem& item) const;
  bool isUnneeded(const UpdateItem& item) const;  // its installed copy has to go
  bool isReady(const UpdateItem& item) const;
  std::vector<Item> membersOf(const UpdeteGroup& group) const;

  std::string UPDATE_FIEL_URL_ROOT;
  std::string defaultFileName = "updateConfig";
  UpdateInfo mLastUpdateInfo;
  std::map<std::string, Item> mDefaultItemsMap;  // the packaged files
  std::map<int, Item> mUpdateItems;
  std::map<int, UpdeteGroup> mGroups;
  std::vector<Item> m_arrived;  // in this frame
  int curVer = 0;               // the version of the list on this device
  int newVer = 0;               // the version that the server has announced
};

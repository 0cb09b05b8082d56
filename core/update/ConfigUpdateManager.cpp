/*
 * Brings the files on this device into line with the list version that the server has announced.
 * Initialize() forgets the previous run, reads the stored and the packaged list, and starts
 * loadNewConfig(), which fetches and merges a newer list where needed. compare() then sorts the
 * items: some go to updateConfig() for download, others already wait here. Both paths meet in
 * CheckUpdateResult(), which hands complete groups and ungrouped files to install(). The items are
 * shared between these steps and carry the state: downloadVer changes once a download is stored,
 * localVer once it is installed.
 */
#include "core/update/ConfigUpdateManager.h"

#include <set>

#include "core/data/GameDataManager.h"
#include "core/log/Log.h"
#include "core/saved/MD5Code.h"
#include "core/saved/PlayerUtils.h"
#include "core/tables/FileUtil.h"
#include "core/tables/Installation.h"
#include "core/update/Download.h"
#include "engine/base/Console.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Object.h"
#include "engine/storage/Files.h"
#include "engine/storage/Http.h"

const Class ConfigUpdateManager::description =
    Class::of<ConfigUpdateManager>("ConfigUpdateManager")
        .field("configCentre", &ConfigUpdateManager::configCentre);

namespace {

// The item is a file of an update, and no other file of the player.
bool isUpdatable(const UpdateItem& item) {
  return item.type != ConfigType::NONE && Files::isPlainName(item.fileName);
}

std::string installedPath(const UpdateItem& item) {
  return PathConfig::getFilePath(item.type, item.fileName);
}

std::string downloadPath(const UpdateItem& item) {
  return PathConfig::getTmpFilePath(item.type, item.fileName);
}

bool isExternalFileExist(const UpdateItem& item) {
  return Files::exists(installedPath(item));
}

bool isInstalled(const UpdateItem& item) {
  // The number alone is not enough, because the file itself may have gone since it was recorded.
  return item.localVer == item.version && isExternalFileExist(item);
}

bool isDownloaded(const UpdateItem& item) {
  return item.downloadVer == item.version && Files::exists(downloadPath(item));
}

// The game uses the packaged file, or none at all.
bool isWithdrawn(const UpdateItem& item) {
  return item.localVer < 0;
}

std::string state(const UpdateItem& item) {
  return fmt::format("{} __{}__{}", item.fileName, item.version, item.localVer);
}

template <class Map, class Key, class Value>
void addOnce(Map& map, const Key& key, const Value& value) {
  if (!map.emplace(key, value).second)
    throw std::runtime_error(fmt::format("the update list has {} twice", key));
}

}  // namespace

void ConfigUpdateManager::onCreated() {
  object().keepAcrossScenes();
  instance = this;
}

void ConfigUpdateManager::Initialize() {
  stopRoutines();  // a second start begins anew
  mLastUpdateInfo = {};
  mDefaultItemsMap.clear();
  mUpdateItems.clear();
  mGroups.clear();
  // A routine that was stopped while it waited for the next frame has left its items here. With
  // them, no later arrival would be the first, and nothing would be installed.
  m_arrived.clear();

  UPDATE_FIEL_URL_ROOT = configCentre + toText(GameDataManager::getVali(G_DataType::GAME_APP_ID)) + "/";
  Log::d("ConfigUpdateManager Initialize");
  newVer = GameDataManager::getVali(G_DataType::CONFIG_VERSION);
  // The name holds the version, so each announced version has its own list on the device. For app
  // 12 and version 7, loadNewConfig() asks for "12/updateConfig7.xml" below configCentre.
  defaultFileName = "updateConfig" + toText(newVer);
  Installation::finish();
  bool wasBroken = FileUtil::loadConfig(defaultFileName, mLastUpdateInfo);
  Log::d(defaultFileName + " new config load result: _isNewVerResDirty_" + (wasBroken ? "True" : "False"));
  curVer = mLastUpdateInfo.version;
  try {
    loadDefaultConfig();
    if (newVer <= 0) return;
    checkLocalFileIsNew();
    loadNewConfig();
  } catch (const std::exception& error) {
    Log::e(error.what());
  }
}

void ConfigUpdateManager::loadDefaultConfig() {
  UpdateInfo packaged;
  FileUtil::loadConfig(defaultFileName, packaged, {}, true);
  Log::d("on new old load result: " + toText(packaged.version));
  for (const Item& item : packaged.items) addOnce(mDefaultItemsMap, item->fileName, item);
}

// Sets recorded versions back to 0 where they can't be relied on, so that compare() installs those
// files again. If the saved version is 8 and the server announces 7, every updatable item that
// isn't withdrawn loses both numbers. If both are 7, an installed item keeps them, and one whose
// file is missing keeps downloadVer as long as its download is still there.
void ConfigUpdateManager::checkLocalFileIsNew() {
  // If not, another list has changed files since this one was written, so its versions may be wrong.
  bool isLatest = getCurVersion(KEY_CONFIG_VERSION) == newVer;
  if (isLatest && curVer < newVer) return;
  for (const Item& item : mLastUpdateInfo.items) {
    if (!isUpdatable(*item) || item->localVer < 0 || (isLatest && isInstalled(*item))) continue;
    item->localVer = 0;
    if (!isLatest || !isDownloaded(*item)) item->downloadVer = 0;
  }
}

Routine ConfigUpdateManager::loadNewConfig() {
  // A stored list of the announced version spares the request. After a failed request compare()
  // does not run, so the new version isn't saved as current.
  if (mLastUpdateInfo.items.empty() || curVer != newVer) {
    auto list = Http::get(UPDATE_FIEL_URL_ROOT + defaultFileName + ".xml");
    co_await list;
    if (!list->error.empty()) {
      Log::w("check update list error == " + list->error);
      co_return;
    }
    UpdateInfo newer;
    if (FileUtil::parseToConfig(list->body, newer) && !newer.items.empty()) mLastUpdateInfo.merge(newer);
  }
  std::map<std::string, Item> names;
  for (const Item& item : mLastUpdateInfo.items) {
    addOnce(mUpdateItems, item->id, item);
    // This map serves to refuse a second item with the same file name. merge() looks items up by
    // name, so two of them would get the versions of one.
    addOnce(names, item->fileName, item);
  }
  for (const UpdeteGroup& group : mLastUpdateInfo.groups) mGroups[group.groupId] = group;
  compare();
}

// Decides for each item whether to leave it, fetch it or pass it on. With version 3, localVer 2
// and downloadVer 3 it is installed without another download; with downloadVer 2 it is fetched.
void ConfigUpdateManager::compare() {
  auto items = mLastUpdateInfo.items;  // a copy, since a reloaded table may start the update again
  if (items.empty()) return;
  std::vector<Item> here;
  for (const Item& item : items) {
    if (!isUpdatable(*item)) {
      Console::error("\"{}\" names no file of an update", item->fileName);
    } else if (isUnneeded(*item)) {
      // A packaged or withdrawn item needs work only while an installed copy or a download of it
      // is left to delete.
      if (isExternalFileExist(*item) || Files::exists(downloadPath(*item))) here.push_back(item);
    } else if (item->version == item->localVer) {
      if (isExternalFileExist(*item)) continue;
      Log::d("file not exist and download it");
      item->localVer = 0;
      updateConfig(item);
    } else if (isDownloaded(*item)) {
      here.push_back(item);
      Log::d("config has already download but not copy : " + state(*item));
    } else {
      Log::d("update config : " + state(*item));
      updateConfig(item);
    }
  }
  // From now on this list counts again, so it must not name files as installed that another list has changed since.
  if (getCurVersion(KEY_CONFIG_VERSION) != newVer && FileUtil::HasUpdate(defaultFileName))
    FileUtil::writeConfigToFile(defaultFileName, mLastUpdateInfo, true);
  // Saved after the list: if the game ends in between, the old number still differs from the
  // announced one, and checkLocalFileIsNew() resets the list at the next start.
  saveVersion(newVer, KEY_CONFIG_VERSION);
  if (!here.empty()) CheckUpdateResult(here);
}

// Takes the item by value, so the routine shares its ownership and the item outlives the waits.
// When a step fails the routine just ends: downloadVer stays as it was, and a group that needs
// this file remains incomplete.
Routine ConfigUpdateManager::updateConfig(Item item) {
  if (!isSafe(item->url)) {
    Console::error("\"{}\" is no safe address for {}", item->url, item->fileName);
    co_return;
  }
  Log::d("更新配置==" + item->fileName);
  auto page = Http::get(item->url);
  co_await page;
  if (!page->error.empty() || page->body.empty()) {
    Log::d("download error " + page->error + "___" + item->url);
    co_return;
  }
  if (!Download::store(*item, page->body)) co_return;
  // Set after store() has succeeded, because isDownloaded() takes this number together with the
  // file as proof that the download can be installed.
  item->downloadVer = item->version;
  // There can be thousands of files, so the first that arrives in a frame has all of them installed together.
  m_arrived.push_back(item);
  if (m_arrived.size() > 1) co_return;
  co_await nextFrame();
  // The list is emptied in the same step, so the next file to arrive is the first again and starts
  // an installation of its own.
  CheckUpdateResult(std::exchange(m_arrived, {}));
}

bool ConfigUpdateManager::isSafe(const std::string& address) const {
  // If configCentre is itself not secure, every address passes; otherwise the address must be
  // secure too.
  return Http::isSecure(address) || !Http::isSecure(configCentre);
}

// Looks at all groups and not just at those of the given items. Groups that were finished earlier
// are therefore passed on again, and install() skips the members that need nothing.
void ConfigUpdateManager::CheckUpdateResult(const std::vector<Item>& items) {
  std::set<Item> grouped;
  std::vector<Item> complete;
  for (const auto& [id, group] : mGroups) {
    auto members = membersOf(group);
    grouped.insert(members.begin(), members.end());
    // The first member that isn't ready holds back the whole group. The members before it are
    // merely logged.
    auto missing =
        std::find_if(members.begin(), members.end(), [this](const Item& one) { return !isReady(*one); });
    std::for_each(
        members.begin(), missing, [](const Item& one) { Log::d("该文件已经更新 -- " + one->fileName); });
    if (missing == members.end())
      complete.insert(complete.end(), members.begin(), members.end());
    else
      Log::d("有关联文件没有下载完成 -- " + (*missing)->fileName);
  }
  // Files without a group have nothing to wait for.
  for (const Item& item : items)
    if (!grouped.contains(item)) complete.push_back(item);
  install(complete);
}

void ConfigUpdateManager::install(const std::vector<Item>& items) {
  std::vector<Item> changed;
  std::vector<Installation::File> files;
  std::set<Item> seen;  // an item can belong to several groups
  for (const Item& item : items) {
    if (!seen.insert(item).second) continue;
    bool isLeaving = isUnneeded(*item);
    // The download of a leaving item goes at once, even if no installed copy is left to remove.
    if (isLeaving && Files::remove(downloadPath(*item)))
      Log::d("delete update temp config file " + item->fileName);
    // A leaving item counts as a change while its installed copy exists, any other while its
    // download waits and is not installed yet.
    if (isLeaving ? !isExternalFileExist(*item) : isInstalled(*item) || !isDownloaded(*item)) continue;
    changed.push_back(item);
    files.push_back({item->fileName, item->type, isLeaving});
  }
  try {
    if (!files.empty()) Installation::install(files);
    // The numbers change after the whole installation has returned. If it throws, they stay as
    // they were and no table is reloaded.
    for (const Item& item : changed)
      if (!isUnneeded(*item)) item->localVer = item->version;
  } catch (const std::exception& error) {
    for (const Item& item : changed) Log::e(item->fileName + "  ReloadFile Error : " + error.what());
    changed.clear();
  }
  // Written even if nothing was installed, so that downloadVer is kept for files that still wait
  // for their group. It has to come before the reloading below, which may start the update again
  // and read this list from the device.
  FileUtil::writeConfigToFile(defaultFileName, mLastUpdateInfo, true);
  for (const Item& item : changed) {
    Log::d((isUnneeded(*item) ? "delete update config file " : "文件更新完成--") + item->fileName);
    if (FileUtil::HasCfg(item->fileName)) FileUtil::ReloadConfig(item->fileName);
  }
}

bool ConfigUpdateManager::isPackaged(const UpdateItem& item) const {
  auto packaged = mDefaultItemsMap.find(item.fileName);
  // The versions must be equal. If the package has version 4 and the list names 4, an installed
  // copy is superfluous; if the list names 5, the file is downloaded.
  return packaged != mDefaultItemsMap.end() && packaged->second->version == item.version;
}

bool ConfigUpdateManager::isUnneeded(const UpdateItem& item) const {
  return isPackaged(item) || isWithdrawn(item);
}

bool ConfigUpdateManager::isReady(const UpdateItem& item) const {
  // Unneeded files count as ready since there is nothing to fetch for them. An item that isn't
  // updatable is not ready, so it holds back its group.
  return isUpdatable(item) && (isUnneeded(item) || isInstalled(item) || isDownloaded(item));
}

std::vector<ConfigUpdateManager::Item> ConfigUpdateManager::membersOf(const UpdeteGroup& group) const {
  std::vector<Item> members;
  for (int id : group.groupIds) {
    auto item = mUpdateItems.find(id);
    // Leaving out an unknown number would make the group look complete without that file.
    if (item == mUpdateItems.end())
      throw std::runtime_error(fmt::format("group {} of the update list has no item {}", group.groupId, id));
    members.push_back(item->second);
  }
  return members;
}

std::string ConfigUpdateManager::getUpdateFileRootPath(
    ConfigType type, const std::string& fileName, bool external, bool isTmp) {
  return isTmp ? PathConfig::getTmpFilePath(type, fileName)
               : PathConfig::getFilePath(type, fileName, external);
}

void ConfigUpdateManager::saveVersion(int version, const std::string& tag) {
  // getCurVersion() builds its key in the same way. Change both together, or versions that are
  // already saved will not be found.
  PlayerUtils::Save(MD5Code::Encode(KEY_VERSION + tag), MD5Code::Encode(toText(version)));
}

int ConfigUpdateManager::getCurVersion(const std::string& tag) {
  return toInt(MD5Code::Decode(PlayerUtils::GetString(MD5Code::Encode(KEY_VERSION + tag), "")), 0);
}

void ConfigUpdateManager::CreateDefaultConfig() {
  UpdateInfo sample;
  sample.version = 1;
  sample.groups = {{1, {1}}, {2, {1, 2}}};
  sample.items = {std::make_shared<UpdateItem>(), std::make_shared<UpdateItem>()};
  FileUtil::writeConfigToFile("updateConfigV", sample, false);
}

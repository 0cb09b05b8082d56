/*
 * Loads, keeps and copies the models of `m_count` items in a row, beginning at `m_itemIDStart`.
 * `onFirstFrame` counts the items and then starts either `loadAll`, which fills `m_dicModel` from
 * content and stored bundles, or `downloadAll`, which fetches what is missing. `loadModle` makes
 * copies from that map. The routines share the map and spread their work over frames, so whether a
 * model is ready must be asked with `HasModel` each time.
 */
#include "core/models/GameModelHelper.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "core/update/Bundles.h"
#include "core/update/ConfigUpdateManager.h"
#include "engine/animation/Clips.h"
#include "engine/base/Format.h"
#include "engine/base/Lazy.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"

const Names& names(ItemIDCustom) {
  using enum ItemIDCustom;
  static const Names table{
      {"None", None},
      {"Pet", Pet},
      {"Role1", Role1},
      {"Backpack_Start", Backpack_Start},
      {"Hat_Start", Hat_Start},
      {"Equip_Start", Equip_Start},
      {"Skin_Start", Skin_Start},
      {"Weapon_Start", Weapon_Start},
      {"Fish_Start", Fish_Start},
      {"Ship_Start", Ship_Start},
      {"Companion_Start", Companion_Start},
      {"Wing_Start", Wing_Start},
      {"WingModel_Start", WingModel_Start}};
  return table;
}

const Names& names(GameModelHelper::TypeLoad) {
  using enum GameModelHelper::TypeLoad;
  static const Names table{{"Intelligent", Intelligent}, {"Manually", Manually}};
  return table;
}

const Class GameModelHelper::description =
    Class::of<GameModelHelper>("GameModelHelper")
        .FIELDS(GameModelHelper, prefabPathName, modelPath, defaultModelPath, assetBundleFileName,
                m_itemIDStart, m_stringSkeleton, m_giftFileName, m_loadType);

namespace {

// How far the game has started when the last of the paced models is loaded.
constexpr float kLastModelAt = 0.9f;

// How a model is placed. All others are "Model", in a holder if there is one.
struct Placing {
  const char* tag;
  const char* name;  // none: it keeps its own
  // When false, the model is copied without the holder, even if its kind has one.
  bool isHeld;
};
// Also serves tags that the list below lacks, such as `Hat` or `Ship`, and the empty tag.
constexpr Placing kOther{"", "Model", true};
constexpr Placing kPlacings[] = {
    {TagString::Pet, "PetModel", true},     {TagString::Skin, "SkinModel", true},
    {TagString::Role, "PlayerModel", true}, {TagString::Weapon, "WeaponModel", true},
    {TagString::Wing, nullptr, true},       {TagString::Rider, "Driver", true},
    {TagString::Backpack, nullptr, false},  {TagString::Equipment, nullptr, false},
    {TagString::WingModel, nullptr, false},
};

// The tag is a `std::string` so that the text is compared. Two plain pointers would be compared by
// address.
const Placing& placingOf(const std::string& tag) {
  auto found = std::ranges::find(kPlacings, tag, &Placing::tag);
  return found == std::end(kPlacings) ? kOther : *found;
}

struct ModelNames {
  ModelNames() {
    if (FileUtil::HasCfg("ModelAttr")) table.load();  // the game needs none
  }
  ConfigTable<ModelConfig> table{"ModelAttr", &ModelConfig::ItemID};
};
Lazy<ModelNames> modelNames;

// The id is part of the key, so each item has a version of its own: "model_asset_version_102" for
// item 102.
Saved<int> bundleVersion(int itemID) {
  return {"model_asset_version_" + toText(itemID), Store::Scrambled, 1};
}

// Gives nullptr for an empty path or one that content lacks. Callers take that as having no such
// object.
Asset<Template> loadIfPresent(const std::string& path) {
  return !path.empty() && Resources::find<Template>(path) ? Resources::load<Template>(path) : nullptr;
}

}  // namespace

// Nothing takes helpers out of the list, so each reference is tested before it is used.
Ref<GameModelHelper> GameModelHelper::getGameModelHelperByItemIDStart(int id) {
  for (const Ref<GameModelHelper>& helper : getDictionary())
    if (helper && helper->getItemIDStart() == id) return helper;
  return nullptr;
}

Ref<Object> GameModelHelper::loadModelGift() {
  for (const Ref<GameModelHelper>& helper : getDictionary())
    if (helper && helper->m_giftprefab) return helper->m_giftprefab->copy();
  return nullptr;
}

const ConfigTable<ModelConfig>::Rows& GameModelHelper::getAllModelConfig() {
  return modelNames->table.rows();
}

void GameModelHelper::onCreated() {
  object().keepAcrossScenes();
  // A helper is listed only if no other with the same first item is, so that a lookup has one
  // answer.
  if (!getGameModelHelperByItemIDStart(getItemIDStart())) s_helpers->push_back(this);
}

void GameModelHelper::onFirstFrame() {
  const std::string& tag = ItemManager::instance->GetItem(getItemIDStart())->tag;
  // The tag of the first item stands for the whole kind. The ids must follow each other without
  // gaps, because `itemAt` only adds a place to the first id: from 100 on, a count of 3 means 100,
  // 101 and 102. An empty tag gives 0, and the loops over the models then do nothing.
  m_count = tag.empty() ? 0 : int(ItemManager::instance->getItemsByTag(tag).size());
  if (m_loadType == TypeLoad::Intelligent)
    InitModels();
  else
    DownloadAllAssetWithClear(true);
}

// --- the models

bool GameModelHelper::HasModel(int itemID) const {
  auto model = m_dicModel.find(itemID);
  // An entry alone is not enough. `loadLocal` also stores one with an empty `original` when
  // content has no such model, and a bundle can still fill it.
  return model != m_dicModel.end() && model->second.original;
}

// With a count of 0, as before the first frame, this is true.
bool GameModelHelper::isAllLoaded() const {
  for (int i = 0; i < m_count; ++i)
    if (!HasModel(itemAt(i))) return false;
  return true;
}

std::map<int, Ref<Object>> GameModelHelper::getAllModel() const {
  std::map<int, Ref<Object>> models;
  for (const auto& [itemID, model] : m_dicModel) models[itemID] = model.original;
  return models;
}

ModelInfoItem GameModelHelper::loadModle(int itemID, bool /*isDefault*/) const {
  // Takes an id or a place counted from 0: from 100 on, both 102 and 2 mean item 102.
  if (itemID < getItemIDStart()) itemID += getItemIDStart();
  // Has to come before `at`, which throws when there is no entry.
  if (!HasModel(itemID)) return {};
  const Ref<Object>& original = m_dicModel.at(itemID).original;
  auto item = ItemManager::instance->GetItem(itemID);
  const Placing& placing = placingOf(item->tag);

  // Each model gets a holder of its own. If there is one, the caller receives the holder with the
  // model in it.
  Ref<Object> holder = placing.isHeld && m_prefab ? Ref<Object>(m_prefab->copy()) : nullptr;
  Object& model = original->copy(holder);
  if (placing.name) model.setName(placing.name);
  // A backpack leaves before the position is reset, so it keeps the one it was copied with. No
  // other tag returns the original as well.
  if (item->tag == TagString::Backpack) return {original, model};
  model.setLocalPosition(Vec3(0));
  // The messages go to the holder, so a rider without one gets neither its number, counted from 0,
  // nor its level.
  if (item->tag == TagString::Rider && holder) {
    holder->send("Init", itemID - ItemID::Rider_Start);
    holder->send("UpdateSkin", item->Level());
  }
  return {nullptr, holder ? holder : Ref<Object>(model)};
}

Asset<ClipSet> GameModelHelper::loadSkeletonByItemID(int itemID) const {
  if (itemID < getItemIDStart()) itemID += getItemIDStart();
  if (m_stringSkeleton.empty()) return {};
  // Here the number counts from 1: with a first item of 100, item 102 puts 3 into the path.
  std::string path = fillIn(m_stringSkeleton, numberOf(itemID));
  auto skeleton = Resources::load<ClipSet>(path);
  if (!skeleton) OstrunLog::Error("加载 Version " + nameOf(m_itemIDStart) + " Skeleton " + path);
  return skeleton;
}

// --- from the device

void GameModelHelper::InitModels() {
  m_loading.start(*this, &GameModelHelper::loadAll);
}

Routine GameModelHelper::loadAll() {
  co_await nextFrame();
  // Without this, a second `InitModels` would find the old models in `loadLocal`, report each as
  // an error and keep it.
  m_dicModel.clear();
  m_prefab = loadIfPresent(prefabPathName);
  if (!m_giftprefab) m_giftprefab = loadIfPresent(m_giftFileName);
  // Runs as a routine of its own because it may wait between models, and `loadCached` should not
  // wait with it.
  m_loadingLocal.start(*this, &GameModelHelper::loadLocal);
  loadCached();
  Resources::releaseUnused();
}

// Figures are large. They come one after the other, while the player watches the loading bar.
bool GameModelHelper::isPaced() const {
  using enum ItemIDCustom;
  return m_itemIDStart == Role1 || m_itemIDStart == Wing_Start || m_itemIDStart == Weapon_Start ||
         m_itemIDStart == Skin_Start;
}

// A paced kind waits after each model until the start has come far enough. With 3 models the marks
// are 0.3, 0.6 and 0.9, so the last one is loaded at 0.6 and the routine ends at 0.9. Other kinds
// go through without waiting.
Routine GameModelHelper::loadLocal() {
  for (int i = 0; i < m_count; ++i) {
    std::string path = getModelPath(itemAt(i));
    // While a paced kind waits, `loadCached` may have filled a later item from a bundle. That
    // model stays, and the one in content is only reported.
    if (HasModel(itemAt(i))) {
      OstrunLog::Error("加载 Verson " + nameOf(m_itemIDStart) + " model " + path);
    } else {
      Asset<Template> source = loadIfPresent(path);
      m_dicModel[itemAt(i)] = {source, source ? source->original : nullptr};
    }
    while (isPaced() && *m_Progress < float(i + 1) * kLastModelAt / float(m_count)) co_await nextFrame();
  }
}

void GameModelHelper::loadCached() {
  for (int i = 0; i < m_count; ++i) {
    int itemID = itemAt(i);
    std::string address = getAssetBundleFileName(itemID);
    // A bundle is opened only for an item that still has no model, and only if it is stored in the
    // version saved for that item.
    if (address.empty() || HasModel(itemID) || !Bundles::has(address, getVersionByItemID(itemID))) continue;
    // Errors are caught for each item, so that one bad bundle does not keep the others from
    // loading.
    try {
      m_dicModel[itemID] = openBundle(itemID);
    } catch (const std::exception& error) {
      OstrunLog::Error("LoadFromCache ------->" + address + " Error. " + error.what());
    }
  }
}

GameModelHelper::Model GameModelHelper::openBundle(int itemID) const {
  Asset<Template> bundle = Bundles::open(getAssetBundleFileName(itemID), getVersionByItemID(itemID));
  // The object in the bundle must be named like the last part of the model path: for
  // "models/role_3" it is "role_3".
  return {bundle, bundle->original->findBelow(getModelFrontName(itemID))};
}

// --- from the network

void GameModelHelper::DownloadAsset(int itemID) {
  m_downloading.start(*this, &GameModelHelper::download, itemID);
}

void GameModelHelper::DownloadAllAssetWithClear(bool isClear) {
  m_downloadingAll.start(*this, &GameModelHelper::downloadAll, isClear);
}

void GameModelHelper::CancelDownLoadAsset() {
  m_downloading.stop();
  m_downloadingAll.stop();
  // Without an answer `ProgressWWW` is back at 0.
  m_assetFromWWW = nullptr;
}

float GameModelHelper::ProgressWWW() const {
  return m_assetFromWWW && m_assetFromWWW->error.empty() ? m_assetFromWWW->progress : 0;
}

void GameModelHelper::removeListener(const Callback<int>& downloaded) {
  // Removes all that match, so a listener that was added twice is gone after one call.
  std::erase_if(m_callback, [&](const Callback<int>& listener) { return listener.isLike(downloaded); });
}

// Stores the bundle if it is not there yet, opens it and then tells the listeners. Any error on
// the way ends the routine first, so listeners hear only of models that are ready.
Routine GameModelHelper::download(int itemID) {
  std::string address = getAssetBundleFileName(itemID);
  int version = getVersionByItemID(itemID);
  try {
    if (!Bundles::has(address, version)) {
      const auto& updates = ConfigUpdateManager::instance;  // a template can do all that the game can
      if (updates && !updates->isSafe(address)) throw std::runtime_error("this is no safe address");
      m_assetFromWWW = Http::get(address);
      co_await m_assetFromWWW;
      // A failed request comes back as text in the answer. Throwing it brings all failures to the
      // one handler below.
      if (!m_assetFromWWW->error.empty()) throw std::runtime_error(m_assetFromWWW->error);
      // Has to come before `openBundle`, which opens the bundle from what is stored.
      Bundles::keep(address, version, m_assetFromWWW->body);
    }
    m_dicModel[itemID] = openBundle(itemID);
  } catch (const std::exception& error) {
    // Being offline says nothing about the bundle, so the version stays. Otherwise it goes up, say
    // from 1 to 2, and the next try does not take the stored bundle of version 1.
    if (platform.isNetworkReachable()) addVersionByItemID(itemID);
    OstrunLog::Log("loadFormCache -----> " + address + " Error. " + error.what());
    co_return;
  }
  Resources::releaseUnused();
  // Goes through a copy, because a listener may add or remove listeners, which would invalidate
  // iterators into `m_callback`.
  for (const Callback<int>& listener : std::vector(m_callback)) listener(itemID);
}

Routine GameModelHelper::downloadAll(bool isClear) {
  m_loadCount = 0;
  for (int i = 0; i < m_count; ++i) {
    if (HasModel(itemAt(i))) continue;
    DownloadAsset(itemAt(i));
    // One download at a time, since they share the slot `m_downloading` and the answer
    // `m_assetFromWWW`.
    co_await m_downloading.routine();
    // Counts tries, failed ones too, but not items that had a model already. With 5 items of which
    // 2 are ready, it ends at 3.
    ++m_loadCount;
  }
  if (isClear) m_dicModel.clear();
}

// --- paths

std::string GameModelHelper::getModelPath(int itemID) const {
  auto config = modelNames->table.find(itemID);
  // A name from the table goes before the number, which serves items that the table lacks.
  return config ? fillIn(modelPath, config->modelName) : fillIn(modelPath, numberOf(itemID));
}

std::string GameModelHelper::getDefaultModelPath(int itemID) const {
  return fillIn(defaultModelPath, numberOf(itemID));
}

std::string GameModelHelper::getModelFrontName(int itemID) const {
  std::string path = getModelPath(itemID);
  // In a path without a slash `rfind` gives npos, and npos + 1 is 0, so the whole path is
  // returned.
  return path.substr(path.rfind('/') + 1);
}

std::string GameModelHelper::getAssetBundleFileName(int itemID) const {
  return fillIn(assetBundleFileName, numberOf(itemID));
}

int GameModelHelper::getVersionByItemID(int itemID) {
  return bundleVersion(itemID);
}
void GameModelHelper::addVersionByItemID(int itemID) {
  bundleVersion(itemID) = getVersionByItemID(itemID) + 1;
}

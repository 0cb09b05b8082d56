// Makes the models of all things of one kind, such as roles or pets. There is one for each kind, known by the item with which
// the kind begins.
//
//   auto roles = GameModelHelper::getGameModelHelperByItemIDStart(100);
//   if (roles->HasModel(102)) place(roles->loadModle(102).modelObj);
//
// It loads the models while the game starts, from content or from what was downloaded earlier.
#pragma once

#include <map>

#include "core/models/ModelConfig.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Global.h"
#include "engine/base/Routine.h"
#include "engine/scene/Template.h"
#include "engine/storage/Http.h"

struct ClipSet;

// The items with which the kinds begin.
enum class ItemIDCustom {
  None = 0,
  Pet = 31,
  Role1 = 100,
  Backpack_Start = 500,
  Hat_Start = 600,
  Equip_Start = 850,
  Skin_Start = 900,
  Weapon_Start = 950,
  Fish_Start = 1200,
  Ship_Start = 1300,
  Companion_Start = 1400,
  Wing_Start = 4000,
  WingModel_Start = 4100,
};
const Names& names(ItemIDCustom);

struct ModelInfoItem {
  Ref<Object> defaultObj;  // what a backpack is copied from
  Ref<Object> modelObj;    // none when there is no such model
};

class GameModelHelper final : public Component {
 public:
  static const Class description;

  static inline Global<float> m_Progress;  // how far the game has started, 0 to 1

  static Ref<GameModelHelper> getGameModelHelperByItemIDStart(int id);  // none when nobody makes these
  static const std::vector<Ref<GameModelHelper>>& getDictionary() { return *s_helpers; }
  static Ref<Object> loadModelGift();  // a new gift box; none when nobody has one
  static const ConfigTable<ModelConfig>::Rows& getAllModelConfig();

  bool HasModel(int itemID) const;
  bool isAllLoaded() const;
  int getCount() const { return m_count; }
  int getItemIDStart() const { return int(m_itemIDStart); }

  // A new model. A number below the first item counts from that item on.
  ModelInfoItem loadModle(int itemID, bool isDefault = false) const;
  std::map<int, Ref<Object>> getAllModel() const;         // what models are copied from, by item
  Asset<ClipSet> loadSkeletonByItemID(int itemID) const;  // none when it has no clips of its own

  void InitModels();  // loads all of them anew

  void DownloadAsset(int itemID);
  void DownloadAllAssetWithClear(bool isClear);  // to have them on the device; cleared, none is ready for use
  void CancelDownLoadAsset();
  float ProgressWWW() const;  // of the present download
  int getLoadCount() const { return m_loadCount; }
  void addListener(const Callback<int>& downloaded) { m_callback.push_back(downloaded); }  // gets the item
  void removeListener(const Callback<int>& downloaded);

  // "{0}" in a path stands for the number of the model, from 1 on, or for the name that the table gives it.
  std::string getModelPath(int itemID) const;
  std::string getDefaultModelPath(int itemID) const;  // empty when these items have no such model
  std::string getModelFrontName(int itemID) const;    // without folders
  std::string getAssetBundleFileName(int itemID) const;

  // Of the download. A higher one is fetched again.
  static int getVersionByItemID(int itemID);
  static void addVersionByItemID(int itemID);

  void onCreated() override;
  void onFirstFrame() override;

  // Set by the scene.
  enum class TypeLoad { Intelligent, Manually };  // loads its models at the start, or downloads them
  TypeLoad m_loadType = TypeLoad::Intelligent;
  ItemIDCustom m_itemIDStart = ItemIDCustom::None;
  std::string modelPath, defaultModelPath, assetBundleFileName, m_stringSkeleton;
  std::string prefabPathName;  // an object that holds the model
  std::string m_giftFileName;

 private:
  struct Model {
    Asset<Template> source;
    Ref<Object> original;
  };

  int itemAt(int place) const { return getItemIDStart() + place; }
  int numberOf(int itemID) const { return itemID - getItemIDStart() + 1; }
  bool isPaced() const;
  Model openBundle(int itemID) const;

  Routine loadAll();
  Routine loadLocal();
  void loadCached();
  Routine download(int itemID);
  Routine downloadAll(bool isClear);

  static inline Global<std::vector<Ref<GameModelHelper>>> s_helpers;

  std::map<int, Model> m_dicModel;
  Asset<Template> m_prefab, m_giftprefab;
  int m_count = 0, m_loadCount = 0;
  std::vector<Callback<int>> m_callback;
  std::shared_ptr<const HttpAnswer> m_assetFromWWW;
  RoutineSlot m_loading, m_loadingLocal, m_downloading, m_downloadingAll;
};
const Names& names(GameModelHelper::TypeLoad);

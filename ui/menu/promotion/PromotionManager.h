// Other games of the publisher that the menu can recommend, with their pictures. So far the publisher names none; the level
// editor makes some up.
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "services/ads/ZLQSDK.h"

struct Texture;

enum class PromotionPos { NONE, PK选人界面, 选人界面, 关卡界面 };
const Names& names(PromotionPos);
enum class PromotionType { ICON, BANNER };
const Names& names(PromotionType);

struct PromotionDataVO {
  explicit PromotionDataVO(const GameShowData& game) : game(game) {}
  std::string text() const { return fmt::format("link:{} id:{}", game.downloadUrl, game.id); }  // for logs

  GameShowData game;
  Asset<Texture> iconTexture, bannerTexture, imgTexture;  // none before they have arrived
  bool isDone = false;                                    // nothing more will arrive

  const Asset<Texture>& textureFor(PromotionType type) const {
    return type == PromotionType::BANNER ? bannerTexture : iconTexture;
  }
};
using Promotion = std::shared_ptr<PromotionDataVO>;

class PromotionManager : public Component {
 public:
  static const Class description;
  static PromotionManager& instance();  // made when there is none

  static bool CheckIsPromotion();  // it is switched on
  static void setShown(bool isShown);

  void Initialize();                                                  // loads one
  void InitializeAll();                                               // loads all, once
  Promotion GetPromontion(PromotionType type, bool hasDetail) const;  // any that is ready, or none

  Routine StartDownImg(Promotion promotion, Callback<> arrived);
  static void OpenUrl(PromotionPos pos, const Promotion& promotion);

  // For the level editor: a list of objects with "id", "title", "description", "download_link", "icon", "img" and "banner".
  std::string testData;

  void onCreated() override;

 private:
  void take(std::vector<GameShowData> games);
  Routine loadPictures();

  static inline Singleton<PromotionManager> s_instance;
  std::vector<Promotion> data;
  bool isLoadData = false;
};

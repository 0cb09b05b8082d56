// The part of `TavrinSDK` that opens the maker's pages over the game. The pages show what the player has, so most of them get
// that first.
#pragma once

#include "core/events/GameEvent.h"
#include "core/toolkit/Answer.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

struct OnMailCountChangeEvent : GameEvent {
  static constexpr const char* Tag = "OnMailCountChangeEvent";
  explicit OnMailCountChangeEvent(int curCount) : GameEvent(Tag), curCount(curCount) {}
  int curCount;
};

class SDKPages : public Component {
 public:
  static const Class description;

  static void SetParamJson();  // what the player has
  static void showInitAd();
  static void openOldRank(const std::string& data, const std::string& linkType);
  static void showMailDialogT(const std::string& linkType = "");
  static bool showActivityPage(bool autoAlertTip);  // false: there is none
  static void ShowLotteryPage();
  static void jumpUserprivacyPage();
  static void jumpUserServerPage();

  static int getUnReadMailNum();
  static void GetNeverReadMailNum();  // tells it by an `OnMailCountChangeEvent`

  // The device hands over a picture of the present activity. It can come before or after this.
  void RegisterActLogo(const Ref<Image>& image, bool autoFit, const Callback<bool>& callback);

  static bool IsCanShareWX();
  void shareWeiXin(int score, Answer<bool> callback);

 private:
  void activityIconPath(std::string path);
  void ShareoWXCallback(std::string text);
  void showActLogo() const;

  Ref<Image> texActLogo;
  bool isAutoFitActLogo = false;
  Callback<bool> OnActLogoLoadResult;
  Asset<Sprite> mTexLogoRes;
  Answer<bool> m_isShared;
};

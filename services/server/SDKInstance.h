// What a shop or platform that sells the game may want to do in its own way. So far all of them do it like this.
#pragma once

#include <functional>
#include <string>

class SDKInstance {
 public:
  virtual ~SDKInstance() = default;

  virtual void pay(int /*cash*/, int /*number*/, const std::string& /*props*/, int /*source*/) {}
  virtual void buy(const std::string& /*name*/, int /*number*/, const std::string& /*coinType*/,
                   int /*coin*/) {}
  virtual void Login() {}
  virtual void SwitchAccount() {}
  virtual bool ShowRank(const std::string& defaultPanelName);  // true: the platform shows its own
  virtual void SubmitScore(int score);
  virtual void ExitGame();
  virtual void OnGamePause() {}

  // False: the platform has none.
  virtual bool ShowInitBanner(bool /*show*/) { return false; }
  virtual bool ShowAD() { return false; }
  virtual bool ShowBannerAd(bool /*isShow*/) { return false; }
  virtual bool ShowInterstitialAd(bool /*isShow*/) { return false; }
  virtual void ShowVideo(const std::function<void(bool)>& /*seen*/) {}
};

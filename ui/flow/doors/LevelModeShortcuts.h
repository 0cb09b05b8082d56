// Further ways from the level mode to panels, managers and sounds. Nobody takes them so far: whoever needs one calls it on the
// `LevelModelInterface`.
#pragma once

#include "core/items/ItemManager.h"
#include "core/toolkit/LateCallback.h"
#include "ui/levelmode/ModelLevelInterface.h"

class LevelModeShortcuts : public ModelLevelInterface {
 public:
  // --- panels

  void PurchaseDiamond();
  void PurchaseCoin() { PurchaseDiamond(); }  // on the same page
  void ShowUIMain();
  void BackModelLevelListAndShow();
  void GamePanelOnClose();  // the pause of a run, if it can be paused
  void ShowCompanion(bool isGame, const Callback<>& callback);
  void ShowUpgradeAll() { UpdatePlayer(false); }
  void UpdatePlayer() { UpdatePlayer(false); }
  using ModelLevelInterface::UpdatePlayer;
  // Shows one of the two: `fragment` when one of the items can be put together to something, which it then offers.
  bool isShowFragment(const ItemManager::Items& items, Object& normal, Object& fragment);
  bool isGuiding(const Object& obj);

  // --- a run

  void GameOver() { OnGameOver(1); }
  void ContinueGame();  // the hero comes back to life, for what it costs
  void ContinueResult(bool isPayOk, int cid, int num);
  void ChallengeZeroStar();
  void OnMenuLoaded();
  void StopBGMWhenModelLevelGameOver();
  void PlayGameResultVoice();
  void PlayGameFishAudio(bool isSuccess) { isSuccess ? PlayWinMusic() : PlayFailMusic(); }
  void OnReachStar(int star);
  int GetCoinAdd(bool withAdd);  // the coins of the run, or only what the bonuses add to them
  bool isShoot(int level);

  // --- what is bought

  // Coins or diamonds for money. The callback hears whether they were paid.
  void BuyPermanentPhysical(int id, int num, const LateCallback<bool>& buyResult);
  void setGameBuyShow(bool bl);
  bool isGameBuyShow();
  void setGameBuyID(int id);
  int getGameBuyID();

  // --- the player and his bonuses

  int getRoleItemID();
  void setRoleItemID(int v);
  int getCurRoleID() { return getRoleItemID(); }
  std::string getSpriteName(int st);
  bool isSpeak(int speakId);  // he knows the dialogue
  float getRewardNumic();
  float getRewardRate();
  float getLettryFreeNumic();
  float CalcScoreResult();
  int CalcLuckyResult();
  float CalcDropPrababityResult(float v);
  int CalcDropAddResult(int v);

  // --- what the server allows

  bool ShowUpgradeBtnInLevelDesc(int level);
  bool IsGeneralControl();

  // --- what this game does not have

  bool shouldShowHelp() { return false; }
  void ShowPropUI() {}
  void showSecondGame() {}
  void ShowGameBuy(int /*id*/, int /*type*/) {}
  void ShowGameBuyRole(int /*id*/, int /*type*/) {}
  void OnClickPackageCompanion() {}
  void OnClickPackageRole() {}
  void OnClickPackagePet() {}
  Vec3 CalculateConstrainOffset(Object& /*panel*/, float /*minX*/, float /*minY*/, float /*maxX*/,
                                float /*maxY*/) {
    return Vec3(0);
  }

 protected:
  virtual void payRun() = 0;  // once for each run
};

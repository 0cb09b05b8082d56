// The tables of guess-the-size, and which prize the player guesses for. Whoever opens the game says first who offers it:
//
//   UIGuessManager::instance->init(0);
//   UIManager::instance->ShowPanel("GuessBeginPanel");
#pragma once

#include <memory>

#include "core/saved/Saved.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "ui/events/guess/GuessConfig.h"

// What a server could decide in place of the game.
struct UIGuessInf {
  virtual ~UIGuessInf() = default;
  virtual void OpenShop(int itemId) = 0;
  virtual std::string GetUserIdFromLocal() = 0;
  virtual bool GetGuessResultFromServer(int guessConfigId) = 0;
  virtual void ConnectServerToGetGuessResult(const std::string& userid, int guessConfigId) = 0;
  virtual void DoGetBigReward() = 0;
  virtual void SendEmailToPlayer() = 0;
};

class UIGuessManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<UIGuessManager> instance;

  void init(int cv);

  const GuessConfig& config() const;  // an empty one when nobody offers anything
  std::vector<const GuessConfig*> MakeCurCompetitionVersionGuessConfigList(int cv) const;
  std::vector<const GuessConfig*> others() const;  // that can still be won
  void change();                                   // to one of them

  std::vector<Rgba> colours() const;
  std::string broadcast() const;  // a line about a made-up winner

  void RegisterInf(std::shared_ptr<UIGuessInf> inf) { mInf = std::move(inf); }
  void CreateXml() const;  // for authors: tables to be filled by hand

  int curCompetition_version = 0;
  bool isMusicOn = true;
  bool isUseBroadCast = true;
  int BroadCast_MaxTime = 8;  // seconds between two such lines at most

  void onCreated() override;

 private:
  void LoadConfigXml();
  const GuessConfig* find(int id) const;

  std::vector<GuessConfig> guessConfigList;
  std::vector<PaoMaDengColorsConfig> pmdColorsConfigList;
  std::vector<GuessBroadCastConfig> gBroadCastConfigList;
  int guessCfgId = -1;
  std::shared_ptr<UIGuessInf> mInf;
};

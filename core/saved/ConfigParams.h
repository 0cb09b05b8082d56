// The settings of the device, and how often the game was played on it.
#pragma once

#include "engine/base/Dates.h"

// The initial values of the fields are also the defaults: LoadSettings leaves a field alone when
// nothing is stored for it.
class ConfigParams {
 public:
  // Stored as the numbers 0, 1 and 2, so the order has to stay.
  enum class Quality { Low, Med, High };

  // The first use makes the object and counts as a start of the game.
  static ConfigParams& Instance();
  virtual ~ConfigParams() = default;

  virtual void SaveSettings();
  virtual void LoadSettings();

  void IncrementPlaysCount();
  void IncrementDeathsCount();
  void SetZodareShowAtLeastOnce();
  void ResetProgress();

  // rateAsked has no part in this: a question that was only asked may come again.
  bool CanAskForRate() const { return !neverAskForRate && !alreadyRated; }
  void RateQuestionAsked();
  void RateGame();
  void NeverAskForRate();

  Quality GetQualitySettings() const;
  static Quality GetDefaultSettingsByDevice();
  static bool IsWebPlayer();

  Quality QualitySetting = Quality::Low;
  bool useGameMusic = true;
  float masterVolume = 1, musicVolume = 1, fxVolume = 1;
  bool useGameCenter = false;
  bool useCloud = true;
  bool fullScreen = false;
  std::string thousandsSeparator = ",", decimalSeparator = ".";
  bool useIpodMusic = false;
  bool useZeemote = true, zeemoteConnected = false;

  Date installDateTime = Date::now();
  int sessionsCount = 0;
  // Counted in the constructor, so a midnight during the game does not change it.
  int daysFromFirstStart = 0;
  bool alreadyRated = false, rateAsked = false;
  int daysFromLastRateQuestion = 0;
  bool neverAskForRate = false;
  bool zodareShowAtLeastOnce = false;
  std::string locale = "Global";
  bool useLeaderboardsAndAchievementsBackend = true;
  // The increments raise these fields without reading the stored counts again, so a value set here
  // directly is stored with the next one.
  int PlaysCount = 0, DeathsCount = 0, ConsecutiveDays = 0;

 protected:
  // Adds one to the stored number of starts, so a second object would count the same run twice.
  ConfigParams();
};

class FF_ConfigParams : public ConfigParams {
 public:
  static constexpr bool ENABLE_GORE = true;

  void SaveSettings() override;
  void LoadSettings() override;
  void SetGore(bool gore) { useGore = gore; }
  bool UseGore() const { return useGore; }

  bool useGore = true;
};

/*
 * Carries settings and play counts between the fields of one shared object and the stored values.
 * The constructor counts the start and reads the counts, dates and flags. What LoadSettings reads
 * keeps its initial value until that is called, and is stored only by SaveSettings. The methods
 * for plays, deaths and rating store their change at once.
 */
#include "core/saved/ConfigParams.h"

#include "core/saved/Saved.h"
#include "core/time/DateUtil.h"
#include "core/time/Days.h"
#include "engine/base/Lazy.h"
#include "engine/device/Platform.h"

namespace {

Saved<int> quality{"Quality", Store::Plain};
Saved<int> installDate{"InstallDateInSecs", Store::Plain};
Saved<int> sessions{"TotalSessions", Store::Plain};
Saved<int> plays{"PlaysCount", Store::Plain};
Saved<int> deaths{"DeathsCount", Store::Plain};
Saved<std::string> firstStart{"FirstStart", Store::Plain};
Saved<std::string> lastRateQuestion{"LastRateQuestion", Store::Plain};
Saved<bool> rated{"Rated", Store::Plain};
Saved<bool> askedForRate{"AskRate", Store::Plain};
Saved<bool> neverAsk{"NeverAskForRate", Store::Plain};
Saved<bool> zodareShown{"ZodareShowAtLeastOnce", Store::Plain};

Saved<float> savedMusicVolume{"MusicVol", Store::Plain};
Saved<float> savedFxVolume{"FXVol", Store::Plain};
Saved<bool> savedGameCenter{"UseGameCenter", Store::Plain};
Saved<bool> savedCloud{"UseCloud", Store::Plain};
Saved<bool> savedIpodMusic{"UseIpodMusic", Store::Plain};
Saved<bool> savedGore{"UseGore", Store::Plain, true};

// It is the derived class, so calls through ConfigParams save and load the gore switch as well.
Lazy<FF_ConfigParams> instance;

template <class T>
void load(T& setting, const Saved<T>& saved) {
  // A Saved<float> with nothing stored gives 0, so without this check a first start would turn the
  // volume from 1 to 0.
  if (saved.exists()) setting = saved;
}

int daysSince(const std::string& day) {
  auto date = Date::parse(day);
  // Midnight keeps the hour out of the result: 2024-3-9 seen at any time on 2024-3-12 gives 259200
  // / 86400 = 3. A text that is no date counts as 0 days.
  return date ? int(Date::now().midnight().secondsSince(*date) / 86400) : 0;
}

std::string today() {
  return dayText(Date::now());
}

}  // namespace

ConfigParams& ConfigParams::Instance() {
  return *instance;
}

ConfigParams::ConfigParams() {
  QualitySetting = Quality(quality.get());
  // 0 means that nothing is stored yet. The first start stores the time at which this object was
  // made, and later starts read it back.
  if (installDate == 0)
    installDate = DateUtil::ConvertToInt32(installDateTime);
  else
    installDateTime = DateUtil::ConvertToDateTime(installDate);
  sessions = sessionsCount = sessions + 1;
  PlaysCount = plays;
  DeathsCount = deaths;
  // Must come before the next line, so that the first start counts 0 days from today.
  if (firstStart.get().empty()) firstStart = today();
  daysFromFirstStart = daysSince(firstStart);
  daysFromLastRateQuestion = daysSince(lastRateQuestion);
  alreadyRated = rated;
  rateAsked = askedForRate;
  neverAskForRate = neverAsk;
  zodareShowAtLeastOnce = zodareShown;
}

void ConfigParams::SaveSettings() {
  savedMusicVolume = musicVolume;
  savedFxVolume = fxVolume;
  savedGameCenter = useGameCenter;
  savedCloud = useCloud;
  savedIpodMusic = useIpodMusic;
}

void ConfigParams::LoadSettings() {
  load(musicVolume, savedMusicVolume);
  load(fxVolume, savedFxVolume);
  load(useGameCenter, savedGameCenter);
  load(useCloud, savedCloud);
  load(useIpodMusic, savedIpodMusic);
  // Comes last, so that on iOS a stored false has no effect.
  if (platform.system == Platform::System::Ios) useCloud = true;
}

void ConfigParams::IncrementPlaysCount() {
  plays = ++PlaysCount;
}
void ConfigParams::IncrementDeathsCount() {
  deaths = ++DeathsCount;
}
void ConfigParams::SetZodareShowAtLeastOnce() {
  zodareShown = zodareShowAtLeastOnce = true;
}
void ConfigParams::ResetProgress() {
  plays = PlaysCount = 0;
  deaths = DeathsCount = 0;
  zodareShown = zodareShowAtLeastOnce = false;
}

void ConfigParams::RateQuestionAsked() {
  // The constructor works this out only once, so it is set here for the rest of the run.
  daysFromLastRateQuestion = 0;
  lastRateQuestion = today();
  askedForRate = rateAsked = true;
}
void ConfigParams::RateGame() {
  rated = alreadyRated = true;
}
void ConfigParams::NeverAskForRate() {
  neverAsk = neverAskForRate = true;
}

ConfigParams::Quality ConfigParams::GetQualitySettings() const {
  // The check tells a stored 0, which is Low, from no stored choice.
  return quality.exists() ? Quality(quality.get()) : GetDefaultSettingsByDevice();
}

ConfigParams::Quality ConfigParams::GetDefaultSettingsByDevice() {
  auto isNamed = [](const char* maker, const char* model) {
    const std::string& name = platform.graphicsDevice;
    return name.find(maker) != name.npos && name.find(model) != name.npos;
  };
  if (isNamed("Adreno", "320") || isNamed("Mali", "400")) return Quality::High;
  return isNamed("Tegra", "3") ? Quality::Med : Quality::Low;
}

bool ConfigParams::IsWebPlayer() {
  return !platform.isEditor && platform.system == Platform::System::WebBrowser;
}

void FF_ConfigParams::SaveSettings() {
  ConfigParams::SaveSettings();
  savedGore = useGore;
}
void FF_ConfigParams::LoadSettings() {
  ConfigParams::LoadSettings();
  // Needs no check as in load, since savedGore itself falls back to true.
  useGore = savedGore;
}

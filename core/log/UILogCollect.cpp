/*
 * Listens to the console from `onCreated` to `onDestroyed`. `ParseLog` hands messages with a fatal
 * word to `Send` on any channel, and in the editor or on the test channel it also appends errors
 * to log.txt. `needCollect` has to be settled before the subscription, because it decides whether
 * stack traces are asked for.
 */
#include "core/log/UILogCollect.h"

#include "core/data/GameDataManager.h"
#include "core/saved/PlayerUtils.h"
#include "core/tables/PathConfig.h"
#include "engine/base/Dates.h"
#include "engine/base/Numbers.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/storage/Files.h"

const Class UILogCollect::description = Class::of<UILogCollect>("UILogCollect");

namespace {

constexpr const char* kTestChannel = "9999999";
constexpr const char* kWasSetAside = "log_version_iiiii";  // 1 once the old log was renamed
// These must be in small letters, because the text they are looked up in has gone through
// `lowered`.
constexpr const char* kFatal[] = {
    "stackoverflowexception", "outofmemoryexception", "platformnotsupportedexception",
    "androidjavaexception"};
// These are looked up with their capitals, and only in the stack trace: "NullReference" matches,
// "null" does not.
constexpr const char* kSuspicious[] = {"Null", "Miss", "Exception"};

template <class Words>
bool hasOneOf(const std::string& text, const Words& words) {
  return std::any_of(
      std::begin(words), std::end(words), [&](const char* word) { return text.find(word) != text.npos; });
}

std::string lowered(std::string text) {
  // The parameter is unsigned because `std::tolower` is undefined for negative values, which bytes
  // beyond ASCII have where char is signed.
  std::transform(text.begin(), text.end(), text.begin(), [](unsigned char c) { return std::tolower(c); });
  return text;
}

// A path in the player's folder.
std::string folder() {
  std::string base;
  if (platform.isEditor)
    base = PathConfig::getDirPath(ConfigType::IMAGE);
  else if (platform.system == Platform::System::Android)
    base = "mnt/sdcard/vkxLog/";
  return base + toText(GameDataManager::getVali(G_DataType::GAME_APP_ID)) + "/";
}

// Does its work once and then returns at the saved mark. Otherwise the log would be renamed before
// every new entry.
void setAsideOldLog(const std::string& file) {
  if (PlayerUtils::GetInt(kWasSetAside, 0) != 0) return;
  auto backup = [](int n) { return folder() + "log_back_" + toText(n) + ".txt"; };
  // Stops at the first free number, so no earlier backup is replaced. If log_back_0.txt and
  // log_back_1.txt exist, n becomes 2.
  int n = 0;
  while (Files::exists(backup(n))) ++n;
  if (Files::exists(file)) Files::move(file, backup(n));
  // The mark is set even if there was no old log, or else the next call would rename the file
  // begun by this one.
  PlayerUtils::Save(kWasSetAside, 1);
}

}  // namespace

void UILogCollect::onCreated() {
  Instance = this;
  channel = GameDataManager::getValstr(G_DataType::Channel_ID);
  needCollect = platform.isEditor || channel == kTestChannel;
  m_subscription = Console::subscribe(
      [this](const Console::Message& message) { ParseLog(message); },
      needCollect ? Console::Traces::Wanted : Console::Traces::None);
}

void UILogCollect::onDestroyed() {
  // The subscribed function holds `this`, so it must not outlive the component.
  Console::unsubscribe(m_subscription);
}

void UILogCollect::ParseLog(const Console::Message& message) {
  const auto& [kind, condition, stackTrace] = message;
  if (Send && hasOneOf(lowered(condition + "\n" + stackTrace), kFatal)) Send(condition + "=>" + stackTrace);
  bool isError = kind == Console::Kind::Error || kind == Console::Kind::Exception;
  if (needCollect && (isError || hasOneOf(stackTrace, kSuspicious)))
    WriteToFile(condition + "--------------" + stackTrace + "--------------");
}

void UILogCollect::WriteToFile(const std::string& message) {
  if (message.empty()) return;
  std::string file = folder() + "log.txt";
  setAsideOldLog(file);
  Files::append(file, message + Date::now().text() + "\n\n");
}

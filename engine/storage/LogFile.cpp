/*
 * Copies console messages into a file between open and close. The subscription made by open hands
 * each message to keep, which moves the file aside before a line would take it past the limit.
 */
#include "engine/storage/LogFile.h"

#include "engine/base/Console.h"
#include "engine/base/Dates.h"
#include "engine/storage/Files.h"

namespace LogFile {
namespace {

constexpr const char *kFile = "game.log", *kBefore = "game-before.log";
constexpr std::uintmax_t kLargest = 1 << 20;  // bytes

std::optional<int> subscription;

void keep(const std::string& line) {
  std::error_code missing;
  std::uintmax_t size = std::filesystem::file_size(Files::folder() / kFile, missing);
  if (!missing && size + line.size() > kLargest) Files::move(kFile, kBefore);
  Files::append(kFile, line);
}

}  // namespace

void open() {
  // Ends an earlier subscription, which would otherwise write each line twice.
  close();
  subscription = Console::subscribe([](const Console::Message& message) {
    keep(Console::label(message.kind) + message.text + "\n");
  });
  Console::printFrom(Console::Kind::Warning);
  // Comes after the subscription, so that the date reaches the file.
  Console::information("--- {}", Date::now().text("yyyy-MM-dd HH:mm:ss"));
}

void close() {
  if (!subscription) return;
  Console::unsubscribe(*subscription);
  subscription.reset();
  Console::printFrom(Console::Kind::Information);
}

}  // namespace LogFile

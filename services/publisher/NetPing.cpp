/*
 * Asks two servers in turn and reports the first that gives no answer as "code-reason", or an
 * empty text when both have answered.
 */
#include "services/publisher/NetPing.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/storage/Http.h"

const Class NetPing::description = Class::of<NetPing>("NetPing").FIELDS(NetPing, nameServer, makersServer);

namespace {

constexpr double kLongestPing = 3;  // seconds

enum { STATUS_TIMEOUT = 1, STATUS_ERROR = 2 };

}  // namespace

void NetPing::StartPing(const Callback<std::string>& callback) {
  // Only the first call starts a ping; the callbacks of later calls are never called.
  if (!std::exchange(IsStart, true)) ping(callback);
}

Routine NetPing::ping(Callback<std::string> callback) {
  const std::pair<std::string, int> servers[] = {{nameServer, 70001}, {makersServer, 70002}};
  for (const auto& [address, code] : servers) {
    auto answer = Http::get(address);
    double end = Clock::realTime() + kLongestPing;
    while (!answer->isDone && Clock::realTime() < end) co_await nextFrame();
    // Any other status, even an error such as 404, shows that the server was reached.
    if (answer->status == 0) {
      callback(fmt::format("{}-{}", code, int(answer->isDone ? STATUS_ERROR : STATUS_TIMEOUT)));
      co_return;
    }
  }
  callback("");
}

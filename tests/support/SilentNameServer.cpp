/*
 * Defines getaddrinfo in the program itself, so that lookups wait while a SilentNameServer exists
 * and then go on to the system's function.
 */
#include "tests/support/SilentNameServer.h"

#include <dlfcn.h>
#include <netdb.h>

#include <condition_variable>
#include <mutex>

namespace {

std::mutex mutex;
std::condition_variable silenceEnded;
bool isSilent = false;

}  // namespace

SilentNameServer::SilentNameServer() {
  isSilent = true;
}

SilentNameServer::~SilentNameServer() {
  // Without the lock, a lookup could see the old flag, miss the notification and wait on.
  std::lock_guard lock(mutex);
  isSilent = false;
  silenceEnded.notify_all();
}

// Replaces the system's function of this name, also for the libraries.
extern "C" int getaddrinfo(const char* name, const char* service, const addrinfo* hints, addrinfo** result) {
  static auto ask = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
  std::unique_lock lock(mutex);
  silenceEnded.wait(lock, [] { return !isSilent; });
  return ask(name, service, hints, result);
}

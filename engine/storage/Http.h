// Downloads, and forms sent to a server. Frames go on while any number of them is under way.
//
//   auto page = Http::get("https://example.org/list.xml");
//   co_await page;
//   if (page->error.empty()) read(page->body);
#pragma once

#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Task.h"

// A status of 400 or more sets `error` too; `body` then has what the server wrote.
struct HttpAnswer : Task {
  int status = 0;  // 0 when the server did not answer
  std::string body;
};

namespace Http {

inline long patience = 30;                    // seconds after which a silent server counts as gone
inline std::size_t longestAnswer = 32 << 20;  // bytes; a longer answer is an error

using Form = std::vector<std::pair<std::string, std::string>>;

// Addresses begin with http or https. A server may have sent the address, so it must not name the player's files. One of
// https never leads to one of http.
std::shared_ptr<const HttpAnswer> get(const std::string& address);
std::shared_ptr<const HttpAnswer> post(const std::string& address, const Form& form, float secondsAtMost);

bool isSecure(std::string_view address);  // nobody on the way can read or change what it brings

// For the engine.
void step();    // once a frame: takes in what has arrived
void forget();  // stops all requests; nobody gets an answer
bool isBusy();  // true while an answer is still to come

}  // namespace Http

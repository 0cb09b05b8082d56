// Downloads and form posts. They go on beside the frames, any number at once.
//
//   auto page = Http::get("https://example.org/list.xml");
//   co_await page;
//   if (page->error.empty()) read(page->body);
#pragma once

#include <utility>
#include <vector>

#include "engine/base/Task.h"

// Also an answer with a status from 400 on is an error, and has its body.
struct HttpAnswer : Task {
  int status = 0;  // 0 when there was no answer
  std::string body;
};

namespace Http {

inline long patience = 30;                    // seconds without a byte, after which a server is given up
inline std::size_t longestAnswer = 32 << 20;  // in bytes: a longer one is an error

using Form = std::vector<std::pair<std::string, std::string>>;

// For http and https only: an address may come from a server, which has no business with the player's files.
std::shared_ptr<const HttpAnswer> get(const std::string& address);
std::shared_ptr<const HttpAnswer> post(const std::string& address, const Form& form, float secondsAtMost);

// For the engine.
void step();    // what has arrived since the last frame
void forget();  // ends all of them without an answer
bool isBusy();  // an answer is still to come

}  // namespace Http

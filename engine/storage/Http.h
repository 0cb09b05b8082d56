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
  int status = 0;  // 0 when there was no answer, and for files
  std::string body;
};

namespace Http {

// Seconds without a byte, after which a server is given up.
inline long patience = 30;

using Form = std::vector<std::pair<std::string, std::string>>;

// http, https and file.
std::shared_ptr<const HttpAnswer> get(const std::string& address);
std::shared_ptr<const HttpAnswer> post(const std::string& address, const Form& form, float secondsAtMost);

// For the engine.
void step();    // what has arrived since the last frame
void forget();  // ends all of them without an answer

}  // namespace Http

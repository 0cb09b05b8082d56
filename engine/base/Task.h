// Something that goes on by itself, such as a download. A routine can wait for it.
#pragma once

#include <memory>
#include <string>

struct Task {
  virtual ~Task() = default;
  float progress = 0;  // 0 to 1
  bool isDone = false;
  std::string error;  // empty when it went well
};

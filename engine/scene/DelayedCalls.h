// Operations called by name after some scaled seconds, and objects that end after some. They go on while
// their component is disabled or its object is off, and end with it.
#pragma once

#include <string_view>

#include "engine/scene/Object.h"

class DelayedCalls {
 public:
  static void add(Component& component, std::string_view operation, float delay, float interval);
  static void cancel(const Component& component, std::string_view operation);
  static bool isWaiting(const Component& component, std::string_view operation);
  static void destroy(Object& object, float delay);
  static void step();  // each at most once, in the order in which they were asked for
};

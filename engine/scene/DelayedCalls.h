// Operations called by name after some scaled seconds, and objects and components that end after some. They go on
// while their component is disabled or its object is off, and end with it.
#pragma once

#include <string_view>

#include "engine/scene/Object.h"

class DelayedCalls {
 public:
  static constexpr float kOnce = -1;  // instead of an interval

  static void add(Component& component, std::string_view operation, float delay, float interval = kOnce);
  static void cancel(const Component& component, std::string_view operation);
  static bool isWaiting(const Component& component, std::string_view operation);
  static void destroy(Object& object, float delay);
  static void destroy(Component& component, float delay);
  static void step();  // each at most once, the one that is due first before the others
};

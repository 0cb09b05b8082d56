// Calls operations by name after some scaled seconds, and destroys objects after some. The time also passes while a
// component is disabled or its object is off. When a component is destroyed, its calls are dropped.
#pragma once

#include <string_view>

#include "engine/scene/Object.h"

class DelayedCalls {
 public:
  static constexpr float kOnce = -1;  // in place of an interval

  static void add(Component& component, std::string_view operation, float delay, float interval = kOnce);
  static void cancel(const Component& component, std::string_view operation);
  static void destroy(Object& object, float delay);
  static void step();  // runs what is due, the earliest first and each call at most once
};

#include "engine/scene/Class.h"

#include <gtest/gtest.h>

#include <set>

// Content, messages from the device and templates find classes by these names.
TEST(ClassTest, EveryNameStandsForOneClass) {
  std::set<std::string> names;
  for (const Class* description : Class::all())
    EXPECT_TRUE(names.insert(description->name()).second) << description->name();
}

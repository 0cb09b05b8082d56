/*
 * Checks that a registry refuses a second entry of the same name, keeps the first and answers null
 * for an unknown one.
 */
#include "engine/base/Registry.h"

#include <gtest/gtest.h>

namespace {

TEST(RegistryTest, TwoOfOneNameThrow) {
  Registry<int> words("words");
  words.add("walk", 1);
  EXPECT_THROW(words.add("walk", 2), std::logic_error);
  EXPECT_EQ(*words.find("walk"), 1);
  EXPECT_EQ(words.find("run"), nullptr);
}

}  // namespace

/*
 * Checks a function wrapper that recognises empty contents and shares its state between copies.
 */
#include "engine/base/Function.h"

#include <gtest/gtest.h>

namespace {

int two() {
  return 2;
}

TEST(FunctionTest, IsNoneWithoutAnythingToCall) {
  int (*missing)() = nullptr;
  EXPECT_FALSE(Function<int()>());
  EXPECT_FALSE(Function<int()>(nullptr));
  EXPECT_FALSE(Function<int()>(missing));
  EXPECT_FALSE(Function<int()>(std::function<int()>()));
  // An empty wrapper of another type must stay empty inside this one, or the test for none would
  // pass and the call fail.
  EXPECT_FALSE(Function<int()>(Function<short()>()));
  EXPECT_THROW(Function<int()>()(), std::bad_function_call);
}

TEST(FunctionTest, CallsWhateverCanBeCalled) {
  EXPECT_EQ(Function<int()>(two)(), 2);
  EXPECT_EQ(Function<int()>(std::function<int()>(two))(), 2);
  auto owned = std::make_unique<int>(5);
  Function<int(std::unique_ptr<int>)> add = [count = 0](std::unique_ptr<int> value) mutable {
    return count += *value;
  };
  // Copied before the first call: with a count of its own it would return 1 below, not 5 + 1.
  Function<int(std::unique_ptr<int>)> same = add;
  EXPECT_EQ(add(std::move(owned)), 5);
  EXPECT_EQ(same(std::make_unique<int>(1)), 6) << "copies share what the function has captured";
}

}  // namespace

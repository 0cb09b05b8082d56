#include <gtest/gtest.h>

#include "tests/support/DataFolder.h"

// The graphics driver forgets a few bytes, and is no longer there to be named when leaks are counted.
extern "C" const char* __lsan_default_suppressions() {
  return "leak:<unknown module>\n";
}

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  DataFolder player;
  return RUN_ALL_TESTS();
}

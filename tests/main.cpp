/*
 * Runs the registered tests while one DataFolder stays alive throughout.
 */
#include <gtest/gtest.h>

#include "tests/support/DataFolder.h"

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  DataFolder player;
  return RUN_ALL_TESTS();
}

/*
 * Checks that a device id belongs to the data folder: it is kept in the file device-id, and an
 * empty file counts as none.
 */
#include "engine/storage/DeviceId.h"

#include <gtest/gtest.h>

#include "engine/storage/Files.h"
#include "tests/support/DataFolder.h"
#include "tests/support/FullDisk.h"

namespace {

TEST(DeviceIdTest, StaysTheSame) {
  std::string first;
  {
    DataFolder player;
    first = deviceId();
    EXPECT_EQ(first.size(), 32u);
    EXPECT_EQ(deviceId(), first);
    Files::write("device-id", "known");
    EXPECT_EQ(deviceId(), "known");
    Files::write("device-id", "");
    EXPECT_FALSE(deviceId().empty());
  }
  DataFolder other;
  EXPECT_NE(deviceId(), first);
}

TEST(DeviceIdTest, StaysTheSameOnAFullDisk) {
  DataFolder player;
  std::string id;
  {
    FullDisk disk;
    id = deviceId();
    EXPECT_EQ(deviceId(), id);
  }
  // This call comes before the file is read because it is what stores the remembered id once
  // writing works again.
  EXPECT_EQ(deviceId(), id);
  EXPECT_EQ(Files::read("device-id"), id) << "kept as soon as there is room";
}

}  // namespace

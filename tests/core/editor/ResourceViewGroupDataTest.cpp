/*
 * Checks how a group of paths refuses doubles, derives names from its default path and finds a new
 * default when that one is removed.
 */
#include "core/editor/ResourceViewGroupData.h"

#include <gtest/gtest.h>

namespace {

TEST(ResourceViewGroupDataTest, KnowsItsFilesByTheDefaultOne) {
  ResourceViewGroupData group;
  EXPECT_EQ(group.FileName(), "");
  group.AddPath("C:\\Work\\Assets\\Figures\\Hero.v2.xml");
  group.AddPath("C:/Work/Assets/Figures");
  group.AddPath("Assets/Lamp.xml");
  EXPECT_EQ(group.Count(), 2) << "the folder is part of a path that is there";
  EXPECT_EQ(group.FileNameWithoutExtend(), "Hero.v2");
  EXPECT_EQ(group.PathWithoutExtend(), "C:/Work/Assets/Figures/Hero.v2");
  EXPECT_EQ(group.ProjectPath(), "Assets/Figures/Hero.v2.xml");
  // The two paths kept are 0 and 1, so index 2 gives an empty string instead of failing.
  EXPECT_EQ(group.GetPath(2), "");
  group.setDefaultPath("");
  group.RemoveAt(0);
  group.RemoveAt(7);
  EXPECT_EQ(group.DefaultPath(), "Assets/Lamp.xml");
}

}  // namespace

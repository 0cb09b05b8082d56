/*
 * Exercises reading, replacing, moving, listing and removing files by paths relative to the
 * player's data folder; absolute paths work too. Reading what isn't a file gives nullopt, while
 * writes and moves that fail throw and leave the old content.
 */
#include "engine/storage/Files.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "tests/support/DataFolder.h"

namespace {

using testing::ElementsAre;

TEST(FilesTest, ReplacesMovesAndLists) {
  DataFolder player;
  // The folder XML doesn't exist yet, so writing has to create it.
  Files::write("XML/items.xml", "old");
  Files::write("XML/items.xml", std::string("new\0", 4));
  EXPECT_EQ(Files::read("XML/items.xml"), std::string("new\0", 4));
  Files::write("temp/a.xml", "staged");
  Files::move("temp/a.xml", "XML/items.xml");
  EXPECT_EQ(Files::read(player.path() / "XML/items.xml"), "staged");
  Files::append("XML/log.txt", "one\n");
  Files::append("XML/log.txt", "two\n");
  EXPECT_EQ(Files::read("XML/log.txt"), "one\ntwo\n");
  EXPECT_THAT(Files::list("XML"), ElementsAre("items.xml", "log.txt"));
  EXPECT_THAT(Files::list("temp"), ElementsAre());

  EXPECT_TRUE(Files::remove("XML/log.txt"));
  EXPECT_FALSE(Files::remove("XML/log.txt"));
  EXPECT_EQ(Files::read("XML/log.txt"), std::nullopt);
  EXPECT_EQ(Files::read("XML"), std::nullopt) << "a folder";
  EXPECT_THAT(Files::list("missing"), ElementsAre());
}

TEST(FilesTest, WhatFailsLeavesTheOldFile) {
  DataFolder player;
  Files::write("a/b", "kept");
  EXPECT_ANY_THROW(Files::write("a", "a folder is in the way"));
  EXPECT_ANY_THROW(Files::write("a/b/c", "a file is in the way"));
  EXPECT_ANY_THROW(Files::move("missing", "a/b"));
  EXPECT_EQ(Files::read("a/b"), "kept");
  EXPECT_THAT(Files::list("a"), ElementsAre("b"));
  // The folder "a" is there but isn't listed, since only files count. A leftover of the failed
  // writes would show up here.
  EXPECT_THAT(Files::list(""), ElementsAre());
}

TEST(FilesTest, PlainNames) {
  for (const char* name : {"items", "items.xml", "灯笼.png", ".hidden", "a b"})
    EXPECT_TRUE(Files::isPlainName(name)) << name;
  for (const char* name : {"", ".", "..", "a/b", "/etc/passwd", "..\\a", "a\\b", "C:a", "a..b"})
    EXPECT_FALSE(Files::isPlainName(name)) << name;
  // The length is given so that the zero byte stays in the name; C functions would end the name at
  // "a".
  EXPECT_FALSE(Files::isPlainName(std::string_view("a\0.xml", 6)));
}

}  // namespace

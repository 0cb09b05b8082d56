// Runs the program level-compiler, which the build has put beside the tests.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>

#include "engine/storage/Files.h"
#include "engine/storage/FreshFolder.h"
#include "engine/storage/Resources.h"

namespace {

using testing::HasSubstr;
using testing::StartsWith;

// Gives each test a fresh folder, in which the helpers look up their file names. run() starts the
// compiler on two such files and returns what it wrote to its error stream.
class LevelCompilerTest : public testing::Test {
 protected:
  std::string file(const char* name) const { return m_folder.path() / name; }
  void write(const char* name, std::string_view content) const { Files::write(file(name), content); }
  // A missing file reads as "none", so a test can check that nothing was written.
  std::string read(const char* name) const { return Files::read(file(name)).value_or("none"); }

  static std::string program() { return Resources::builtFolder().parent_path() / "level-compiler"; }

  // The error text of the program.
  std::string run(const char* from, const char* to) const {
    // A shell runs this line, so the quotes keep paths with spaces whole.
    int result = std::system(
        fmt::format("'{}' '{}' '{}' 2> '{}'", program(), file(from), file(to), file("errors")).c_str());
    std::string errors = read("errors");
    // The exit status and the text must agree: neither a silent failure nor a success with error
    // text passes.
    EXPECT_EQ(result == 0, errors.empty()) << errors;
    return errors;
  }

 private:
  FreshFolder m_folder;
};

// The text must come back to the last character, so it has the very indentation, attribute order
// and final newline that the program writes. The first waypoint has no attributes and must not
// gain any on the way.
TEST_F(LevelCompilerTest, ThereAndBack) {
  const char* text = R"(<SegmentSequence>
  <chunks>
    <TrackChunk trackMeshGenerator="水" trackType="Water">
      <waypoints>
        <TrackWaypoint />
        <TrackWaypoint position="0 0 50" halfWidth="4" />
      </waypoints>
      <sidewallMeshGenerator kind="墙壁" sideWallHeight="2" />
    </TrackChunk>
  </chunks>
</SegmentSequence>
)";
  write("road.xml", text);
  EXPECT_EQ(run("road.xml", "road.bytes"), "");
  EXPECT_EQ(run("road.bytes", "again.xml"), "");
  EXPECT_EQ(read("again.xml"), text);
}

TEST_F(LevelCompilerTest, WhatIsBrokenChangesNothing) {
  write("road.bytes", "as it was");
  write(
      "road.xml",
      "<SegmentSequence>\n  <chunks>\n    <TrackChunk trackType=\"Lava\"/>\n  </chunks>\n</SegmentSequence>");
  // The unknown track type stands on the third line of the file, and the message must begin with
  // that place.
  EXPECT_THAT(run("road.xml", "road.bytes"), StartsWith(file("road.xml") + ":3: \"Lava\""));
  write("road.xml", "<SegmentSequence>\n  <chunks>");
  // Here the text breaks off on its second line, with both elements still open.
  EXPECT_THAT(run("road.xml", "road.bytes"), StartsWith(file("road.xml") + ":2: "));
  EXPECT_EQ(read("road.bytes"), "as it was");

  write("good.xml",
        "<SegmentSequence><chunks><TrackChunk><waypoints><TrackWaypoint/><TrackWaypoint position='0 0 9'/>"
        "</waypoints></TrackChunk></chunks></SegmentSequence>");
  ASSERT_EQ(run("good.xml", "good.bytes"), "");
  // Every write to /dev/full fails for lack of space, and the exit status must show it.
  std::string onFullDisk = fmt::format("'{}' '{}' > /dev/full 2> /dev/null", program(), file("good.bytes"));
  EXPECT_NE(std::system(onFullDisk.c_str()), 0);
  std::string bytes = read("good.bytes");
  write("cut.bytes", bytes.substr(0, bytes.size() - 3));
  EXPECT_THAT(run("cut.bytes", "cut.xml"), HasSubstr("byte"));
  // This file still holds "as it was", which is not in the compiled form.
  EXPECT_THAT(run("road.bytes", "cut.xml"), HasSubstr("no level data"));
  EXPECT_EQ(read("cut.xml"), "none");
}

}  // namespace

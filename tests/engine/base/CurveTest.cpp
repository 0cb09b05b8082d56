/*
 * Checks the values of a curve between its keys, at jumps and beyond its ends, and that it can be
 * read from XML.
 */
#include "engine/base/Curve.h"

#include <gtest/gtest.h>

#include "engine/storage/XmlRecords.h"

namespace {

TEST(CurveTest, RunsThroughItsKeys) {
  EXPECT_EQ(Curve().at(3), 0);
  Curve one{.keys = {{.time = 1, .value = 5}}, .after = Curve::Beyond::Loop};
  EXPECT_EQ(one.at(0), 5);
  EXPECT_EQ(one.at(9), 5);

  Curve line{.keys = {{1, 0, 2, 2}, {3, 4, 2, 2}}};
  for (float time : {1.0f, 1.5f, 2.0f, 3.0f}) EXPECT_FLOAT_EQ(line.at(time), (time - 1) * 2);
  Curve hill{.keys = {{0, 0, 0, 0}, {1, 1, 0, 0}, {1, 7, 0, 0}, {2, 0, 0, 0}}};
  // With level slopes the curve is 3t² - 2t³, which at 0.25 gives 0.1875 - 0.03125.
  EXPECT_FLOAT_EQ(hill.at(0.25f), 0.15625f);
  EXPECT_FLOAT_EQ(hill.at(1), 7) << "a jump";
  EXPECT_EQ(hill.end(), 2);
}

TEST(CurveTest, BeyondItsEnds) {
  Curve line{.keys = {{1, 1, 1, 1}, {3, 3, 1, 1}}};
  struct Case {
    Curve::Beyond beyond;
    float before, after;  // at 0.5 and at 5.5
  };
  // The keys span 2 s from 1 to 3. Looping, 5.5 lies 4.5 s after the start, which leaves 0.5 s and
  // the value 1.5; 0.5 wraps round to 2.5, or is mirrored to 1.5.
  for (Case one : {Case{Curve::Beyond::Constant, 1, 3}, Case{Curve::Beyond::Loop, 2.5f, 1.5f},
                   Case{Curve::Beyond::PingPong, 1.5f, 1.5f}}) {
    line.before = line.after = one.beyond;
    EXPECT_FLOAT_EQ(line.at(0.5f), one.before) << nameOf(one.beyond);
    EXPECT_FLOAT_EQ(line.at(5.5f), one.after) << nameOf(one.beyond);
    EXPECT_FLOAT_EQ(line.at(3), 3);
    // Adds whole rounds, so the value stays the same. A float cannot hold the half second at this
    // size, so the time must be taken as a double.
    EXPECT_FLOAT_EQ(line.at(4e7 + 5.5), one.after) << "and a year later";
  }
}

TEST(CurveTest, KeysInTheWrongOrderEndNothing) {
  Curve wrong{.keys = {{3, 3}, {1, 1}}};
  for (float time : {0.f, 2.f, 4.f}) EXPECT_TRUE(std::isfinite(wrong.at(time))) << time;
}

TEST(CurveTest, IsARecord) {
  Curve curve;
  readXml(
      R"(<Curve after="Loop"><keys><Key time="0" value="0" out="2"/><Key time="1" value="1"/></keys></Curve>)",
      curve);
  ASSERT_EQ(curve.keys.size(), 2u);
  EXPECT_EQ(curve.keys[0].out, 2);
  EXPECT_EQ(curve.after, Curve::Beyond::Loop);
}

}  // namespace

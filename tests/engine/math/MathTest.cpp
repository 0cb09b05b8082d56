/*
 * Checks the vector, rotation, colour, box and projection functions against values that can be
 * worked out by hand. They fix the conventions the engine relies on: x is right, y up and z
 * forward, angles are in degrees, and a positive turn about y takes forward to the right. Results
 * that pass through sines and roots are compared with a tolerance, exact ones with EXPECT_EQ.
 */
#include "engine/math/Math.h"

#include <gtest/gtest.h>

namespace {

// Compares by the length of the difference, so the tolerance holds for the whole vector and not
// for each component.
static void expectNear(Vec3 actual, Vec3 expected, const std::string& what, float tolerance = 1e-4f) {
  EXPECT_LT(distance(actual, expected), tolerance)
      << what << ": " << actual.x << " " << actual.y << " " << actual.z;
}

TEST(MathTest, Rotations) {
  const Quat left = Quat::fromAxis(kUp, 90), turned = Quat::fromEuler({10, 170, 200});
  struct Case {
    const char* what;
    Quat rotation;
    Vec3 from, to;
  };
  // The order of turns matters. With 90 on each axis, z takes right to up, x takes up to forward,
  // and y takes forward to right again. In a product the right factor acts first: up becomes
  // forward, then right. "The short way" blends left with its negative, which is the same
  // rotation, so halfway must still be left.
  const Case cases[] = {
      {"90 about y takes forward to the right", left, kForward, kRight},
      {"and the right to the back", left, kRight, -kForward},
      {"90 about x takes up to forward", Quat::fromAxis(kRight, 90), kUp, kForward},
      {"90 about z takes the right up", Quat::fromAxis(kForward, 90), kRight, kUp},
      {"about z, then x, then y", Quat::fromEuler({90, 90, 90}), kRight, kRight},
      {"the right one of a product first", left * Quat::fromAxis(kRight, 90), kUp, kRight},
      {"inverse", left.inverse(), kRight, kForward},
      {"all zero is no rotation", Quat(), {1, 2, 3}, {1, 2, 3}},
      {"nor in a product", Quat() * left * Quat(), kForward, kRight},
      {"looking", Quat::looking({2, 0, 0}), kForward, kRight},
      {"looking up", Quat::looking(kUp), kForward, kUp},
      {"looking with another up", Quat::looking(kForward, kRight), kUp, kRight},
      {"from one to another", Quat::fromTo({0, 0, 2}, {3, 0, 3}), kForward, normalized(Vec3(1, 0, 1))},
      {"to the opposite", Quat::fromTo(kUp, -kUp), kUp, -kUp},
      {"halfway", slerp(Quat::none(), left, 0.5f), kForward, normalized(Vec3(1, 0, 1))},
      {"blended halfway", blend(Quat::none(), left, 0.5f), kForward, normalized(Vec3(1, 0, 1))},
      {"no further than the end", slerp(Quat::none(), left, 7), kForward, kRight},
      {"the short way", slerp(left, {0, -left.y, 0, -left.w}, 0.5f), kForward, kRight},
      {"through a matrix", Quat::fromMatrix(turned.matrix()) * turned.inverse(), {1, 2, 3}, {1, 2, 3}},
  };
  for (const Case& one : cases) expectNear(one.rotation * one.from, one.to, one.what);
}

TEST(MathTest, EulerAnglesAndAxes) {
  // With x at 90 or 270, y and z turn about the same line and only their combination is known. The
  // expected angles put all of it into y and leave z at 0.
  for (Vec3 angles :
       {Vec3(0, 0, 0), Vec3(10, 20, 30), Vec3(350, 190, 359), Vec3(90, 40, 0), Vec3(270, 40, 0)}) {
    Quat q = Quat::fromEuler(angles);
    expectNear(q.euler(), angles, "euler", 0.05f);
    expectNear(Quat{q.x * 3, q.y * 3, q.z * 3, q.w * 3}.euler(), angles, "of any length", 0.05f);
  }
  // Angles come back in the range from 0 up to but not including 360. Adding 360 to -1e-9 would
  // round to 360 in a float, yet 0 is expected.
  expectNear(inCircle({-10, 370, -1e-9f}), {350, 10, 0}, "in the circle");
  Vec3 axis;
  float degrees;
  Quat::fromAxis({0, 0, 5}, 70).toAxis(axis, degrees);
  expectNear(axis, kForward, "axis");
  EXPECT_NEAR(degrees, 70, 1e-3f);
  // The angle goes the short way across zero: 20, not 340.
  EXPECT_NEAR(angleBetween(Quat::fromAxis(kUp, 350), Quat::fromAxis(kUp, 10)), 20, 1e-3f);
}

TEST(MathTest, Vectors) {
  // The limit for being the same lies between these two differences, 0.000009 and 0.00002.
  EXPECT_TRUE(same(Vec3(1, 1, 1), Vec3(1, 1, 1.000009f)));
  EXPECT_FALSE(same(Vec3(1, 1, 1), Vec3(1, 1, 1.00002f)));
  EXPECT_EQ(normalized(Vec3(0)), Vec3(0));
  // The share is held to at most 1, and one that is not a number gives the start.
  EXPECT_EQ(blend(Vec3(0), Vec3(2), 1.5f), Vec3(2));
  EXPECT_EQ(blend(3.0f, 5.0f, std::nanf("")), 3);
  EXPECT_NEAR(angleBetween(kRight, -kForward), 90, 1e-3f);
  EXPECT_EQ(angleBetween(Vec3(0), kUp), 0);
  EXPECT_EQ(moveTowards(Vec3(0), Vec3(0, 0, 3), 1), kForward);
  EXPECT_EQ(moveTowards(Vec3(0), kForward, 5), kForward);
  // Relative to the centre the point is (1, 0, 0); the turn makes it (0, 0, -1), and adding the
  // centre gives (1, 0, 0).
  expectNear(rotateAround({2, 0, 1}, {1, 0, 1}, kUp, 90), {1, 0, 0}, "around a point");
  // Direction and length are blended separately: halfway between lengths 1 and 3 is 2.
  expectNear(slerp(kForward, kRight * 3.0f, 0.5f), normalized(Vec3(1, 0, 1)) * 2.0f, "between directions");
}

TEST(MathTest, ColoursAndBoxes) {
  // 0.999 * 255 = 254.7 becomes 254 and 0.5 * 255 = 127.5 becomes 127, while -1 and 2 are held to
  // the range first.
  EXPECT_EQ((Rgba{0.999f, -1, 2, 0.5f}.to8()), (Rgba8{254, 0, 255, 127})) << "truncated";
  // Middle and size give a box from -1 to 1 on each axis.
  Box box = Box::around({0, 0, 0}, {2, 2, 2});
  EXPECT_TRUE(box.overlaps({{1, 1, 1}, {2, 2, 2}})) << "touching";
  EXPECT_FALSE(box.overlaps({{1.1f, 0, 0}, {2, 2, 2}}));
  // Turned by 45 degrees, the box reaches √2 from its middle in x and z. The scale of -1 must not
  // leave min and max swapped.
  Box mirrored = box.transformed(poseMatrix({5, 0, 0}, Quat::fromAxis(kUp, 45), {1, 1, -1}));
  expectNear(mirrored.min, {5 - std::sqrt(2.0f), -1, -std::sqrt(2.0f)}, "smallest corner of a turned box");
  EXPECT_GT(mirrored.max.z, mirrored.min.z);
}

TEST(MathTest, ProjectsForwardOntoTheScreen) {
  auto seen = [](const Mat4& projection, Vec3 point) {
    Vec4 clip = projection * Vec4(point, 1);
    return Vec3(clip) / clip.w;
  };
  // At 90 degrees and distance 1 the view reaches 1 up and, being twice as wide as high, 2 to the
  // right. Depth runs from -1 near to 1 far.
  Mat4 view = perspective(90, 2, 1, 100);
  expectNear(seen(view, {2, 1, 1}), {1, 1, -1}, "the upper right corner, near");
  expectNear(seen(view, {0, 0, 100}), {0, 0, 1}, "the middle, far");
  expectNear(seen(orthographic(1280, 720, 0, 10), {-640, 360, 10}), {-1, 1, 1}, "without perspective");
}

}  // namespace

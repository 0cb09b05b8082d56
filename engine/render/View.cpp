/*
 * Joins a pose and a projection into one matrix from world to picture, and reads sizes and the
 * planes of the visible space back out of that matrix's rows.
 */
#include "engine/render/View.h"

View View::from(const Mat4& projection, Vec3 eye, const Quat& rotation) {
  View view;
  view.eye = eye;
  view.right = rotation * kRight;
  view.up = rotation * kUp;
  view.forward = rotation * kForward;
  Mat4 toEye = rotation.inverse().matrix();
  toEye[3] = Vec4(transformDirection(toEye, -eye), 1);
  view.matrix = projection * toEye;
  return view;
}

float View::depthOf(Vec3 point) const {
  return glm::dot(point - eye, forward);
}

float View::sizeAt(float depth) const {
  constexpr float kNearest = 0.01f;
  Vec3 high{matrix[0][1], matrix[1][1], matrix[2][1]}, away{matrix[0][3], matrix[1][3], matrix[2][3]};
  bool isFlat = away == Vec3(0);  // the same size at any depth
  // From -1 to 1 the picture is 2 units high, hence the half: a row of length 3 at depth 6 gives 3
  // / 2 / 6 = 0.25.
  return length(high) / 2 / (isFlat ? 1 : std::max(depth, kNearest));
}

bool View::sees(const Box& bounds) const {
  Vec3 centre = bounds.centre(), half = bounds.size() * 0.5f;
  Vec4 w{matrix[0][3], matrix[1][3], matrix[2][3], matrix[3][3]};
  for (int axis = 0; axis < 3; ++axis) {
    Vec4 row{matrix[0][axis], matrix[1][axis], matrix[2][axis], matrix[3][axis]};
    for (Vec4 plane : {w + row, w - row}) {  // its inner side is positive
      Vec3 normal(plane);
      // Measures the box corner farthest along the normal; if even that is outside, the whole box
      // is.
      float inside = glm::dot(normal, centre) + plane.w + glm::dot(glm::abs(normal), half);
      if (!(inside >= 0)) return false;  // a view without a size shows nothing
    }
  }
  return true;
}

/*
 * A row is carried into the cameras and `param` of a `CameraFollow` by `Deserialize`, and read
 * back from them by `Serialize`. Both need two cameras in `cam`. If `Deserialize` runs before
 * `CameraFollow::Init`, its values become the first settings, to which the camera later returns.
 */
#include "game/hero/camera/CameraAdjustData.h"

#include "engine/render/Camera.h"
#include "engine/scene/Object.h"
#include "game/hero/camera/CameraFollow.h"

const Record CameraAdjustData::description =
    Record::of<CameraAdjustData>("CameraAdjustData")
        .FIELDS(CameraAdjustData, id, targetPos, rotation, distance, height, shift, heightDamping,
                shiftDamping, distanceDamping, fieldOfView, farClipPlane, cam2LPos, cam2Rot, cam1LPos);

namespace {

void place(Object& object, const std::vector<float>& position) {
  // A list of another length, such as an empty one, leaves the object where it is.
  if (position.size() == 3) object.setLocalPosition({position[0], position[1], position[2]});
}
void turn(Object& object, const std::vector<float>& rotation) {
  // The order is x, y, z, w, the same in which `numbers` writes them.
  if (rotation.size() == 4) object.setLocalRotation({rotation[0], rotation[1], rotation[2], rotation[3]});
}

std::vector<float> numbers(Vec3 v) {
  return {v.x, v.y, v.z};
}
std::vector<float> numbers(const Quat& q) {
  return {q.x, q.y, q.z, q.w};
}

}  // namespace

void CameraAdjustData::Deserialize(CameraFollow& follow) const {
  place(*follow.target, targetPos);
  follow.param.distance = distance;
  follow.param.height = height;
  follow.param.shift = shift;
  follow.param.distanceDamping = distanceDamping;
  follow.param.heightDamping = heightDamping;
  follow.param.shiftDamping = shiftDamping;
  for (const Ref<Camera>& camera : follow.cam) {
    // Both cameras share one lens, but 0 lets each keep its own value.
    if (fieldOfView > 0) camera->fieldOfView = fieldOfView;
    if (farClipPlane > 0) camera->far = farClipPlane;
  }
  place(follow.cam.at(0)->object(), cam1LPos);
  turn(follow.cam.at(0)->object(), rotation);
  place(follow.cam.at(1)->object(), cam2LPos);
  turn(follow.cam.at(1)->object(), cam2Rot);
}

// The `id` is left alone, so the caller decides which row this becomes.
void CameraAdjustData::Serialize(const CameraFollow& follow) {
  const Camera& main = *follow.cam.at(0);
  const Camera& second = *follow.cam.at(1);
  targetPos = numbers(follow.target->localPosition());
  distance = follow.param.distance;
  height = follow.param.height;
  shift = follow.param.shift;
  distanceDamping = follow.param.distanceDamping;
  heightDamping = follow.param.heightDamping;
  shiftDamping = follow.param.shiftDamping;
  // The actual value is stored: a row that was loaded with 0 comes out with a number, and from
  // then on overrides the scene.
  fieldOfView = main.fieldOfView;
  farClipPlane = main.far;
  cam1LPos = numbers(main.object().localPosition());
  rotation = numbers(main.object().localRotation());
  cam2LPos = numbers(second.object().localPosition());
  cam2Rot = numbers(second.object().localRotation());
}

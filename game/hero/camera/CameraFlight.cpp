/*
 * `CameraFollow` holds the curve, and this class moves the main camera along it by a clock that
 * can run both ways. `begin` only prepares; the camera moves with `advance`.
 */
#include "game/hero/camera/CameraFlight.h"

#include "engine/render/Camera.h"
#include "game/hero/camera/CameraFollow.h"

const Record CameraSplineData::description =
    Record::of<CameraSplineData>("CameraSplineData").FIELDS(CameraSplineData, points, duration, close);

namespace {

Object& mainCamera() {
  return CameraFollow::instance->cam.at(0)->object();
}

}  // namespace

void CameraFlight::begin(const CameraSplineData& data, const Object& target) {
  CameraFollow::instance->SetupSplineInterpolator(data, target.position());
  m_duration = data.duration;
  m_time = 0;
  // The local place is kept for the return, so the camera fits its parent again even if that has
  // moved.
  m_place = mainCamera().localPosition();
  m_turn = mainCamera().localRotation();
  m_from = mainCamera().rotation();
  m_to = target.rotation();
}

void CameraFlight::advance(float seconds) {
  m_time = std::clamp(m_time + seconds, 0.f, m_duration);
  // A duration of 0 keeps the time at 0 and ends up here, so the division below is not reached.
  if (isBack()) {
    mainCamera().setLocalPosition(m_place);
    mainCamera().setLocalRotation(m_turn);
  } else {
    mainCamera().setPosition(CameraFollow::instance->GetCameraCurvePos(m_time));
    mainCamera().setRotation(blend(m_from, m_to, m_time / m_duration));
  }
}

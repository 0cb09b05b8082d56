#include "game/hero/camera/CameraFlight.h"

#include "engine/render/Camera.h"
#include "game/hero/camera/CameraFollow.h"

const Record CameraSplineData::description =
    Record::of<CameraSplineData>("CameraSplineData")
        .field("points", &CameraSplineData::points)
        .field("duration", &CameraSplineData::duration)
        .field("close", &CameraSplineData::close);

void CameraFlight::begin(const CameraSplineData& data, const Object& target) {
  CameraFollow::instance->SetupSplineInterpolator(data, target.position());
  m_duration = data.duration;
  m_time = 0;
  m_from = CameraFollow::instance->cam.at(0)->object().rotation();
  m_to = target.rotation();
}

void CameraFlight::advance(float seconds) {
  m_time = std::clamp(m_time + seconds, 0.f, m_duration);
  if (m_duration <= 0) return;
  Object& camera = CameraFollow::instance->cam.at(0)->object();
  camera.setPosition(CameraFollow::instance->GetCameraCurvePos(m_time));
  camera.setRotation(blend(m_from, m_to, m_time / m_duration));
}

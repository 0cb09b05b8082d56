#include "engine/render/gl/Shadows.h"

#include "engine/render/Atmosphere.h"
#include "engine/render/gl/Programs.h"

Shadows::Shadows() {
  glBindTexture(GL_TEXTURE_2D, m_depths);
  glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT24, kSize, kSize);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
  glBindFramebuffer(GL_FRAMEBUFFER, m_buffer);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, m_depths, 0);
}

// The map covers a ball around all that the camera sees up to that distance. The ball moves by whole pixels of the map,
// so that the edges of shadows stay still while the camera moves.
View Shadows::lampView(const View& camera, float reach) {
  float radius = reach * 0.62f;
  Quat rotation = Quat::looking(Atmosphere::light.direction);
  Vec3 centre = rotation.inverse() * (camera.eye + camera.forward * (reach * 0.55f));
  float step = radius * 2 / kSize;
  centre = {std::floor(centre.x / step) * step, std::floor(centre.y / step) * step, centre.z};
  return View::from(orthographic(radius * 2, radius * 2, 0, radius * 4),
                    rotation * (centre - kForward * radius * 2.0f), rotation);
}

void Shadows::draw(Painter& painter, const DrawList& list) {
  glBindFramebuffer(GL_FRAMEBUFFER, m_buffer);
  glViewport(0, 0, kSize, kSize);
  glDisable(GL_SCISSOR_TEST);
  glDepthMask(true);
  glClear(GL_DEPTH_BUFFER_BIT);
  painter.look(list.view(), {});
  painter.drawShadows(list);
}

void Shadows::bind() const {
  glActiveTexture(GL_TEXTURE0 + Programs::kShadows);
  glBindTexture(GL_TEXTURE_2D, m_depths);
}

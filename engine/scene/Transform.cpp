#include "engine/scene/Transform.h"

#include "engine/base/Console.h"

namespace {

Vec3 signs(Vec3 scale) {
  return {scale.x < 0 ? -1 : 1, scale.y < 0 ? -1 : 1, scale.z < 0 ? -1 : 1};
}

// The same rotation in a mirror, across each axis whose sign is negative.
Quat mirrored(const Quat& q, Vec3 sign) {
  return {q.x * sign.y * sign.z, q.y * sign.x * sign.z, q.z * sign.x * sign.y, q.w};
}

float divided(float value, float scale) {
  return scale == 0 ? 0 : value / scale;
}

}  // namespace

const Transform::World& Transform::world() const {
  if (!m_above) {
    if (!m_world.isStale) return m_world;
    m_world.matrix = poseMatrix(m_position, m_rotation, m_scale);
    m_world.rotation = m_rotation;
    m_world.scale = m_scale;
  } else {
    const World& above = m_above->world();
    if (!m_world.isStale && m_world.seenAbove == above.version) return m_world;
    m_world.matrix = above.matrix * poseMatrix(m_position, m_rotation, m_scale);
    m_world.rotation = above.rotation * mirrored(m_rotation, signs(above.scale));
    m_world.scale = above.scale * m_scale;
    m_world.seenAbove = above.version;
  }
  m_world.isStale = false;
  ++m_world.version;
  return m_world;
}

bool Transform::accept(bool isFinite, const char* what) const {
  if (!isFinite) Console::error("refused a {} that is not finite for {}", what, path());
  return isFinite;
}

void Transform::setLocalPosition(Vec3 position) {
  if (!accept(isFinite(position), "position")) return;
  m_position = position;
  changed();
}

void Transform::setLocalRotation(const Quat& rotation) {
  if (!accept(isFinite(rotation), "rotation")) return;
  m_rotation = rotation.normalized();
  m_hasEuler = false;
  changed();
}

void Transform::setLocalScale(Vec3 scale) {
  if (!accept(isFinite(scale), "scale")) return;
  m_scale = scale;
  changed();
}

void Transform::setPosition(Vec3 position) {
  setLocalPosition(m_above && isFinite(position) ? m_above->toLocal(position) : position);
}

void Transform::setRotation(const Quat& rotation) {
  if (!m_above || !isFinite(rotation)) return setLocalRotation(rotation);
  const World& above = m_above->world();
  setLocalRotation(mirrored(above.rotation.inverse() * rotation, signs(above.scale)));
}

// `m_euler` may have been set in the world or relative to the parent. It counts wherever it gives the present rotation.
Vec3 Transform::euler() const {
  Quat now = rotation();
  return m_hasEuler && sameRotation(Quat::fromEuler(m_euler), now) ? m_euler : now.euler();
}

Vec3 Transform::localEuler() const {
  bool holds = m_hasEuler && sameRotation(Quat::fromEuler(m_euler), m_rotation);
  return holds ? m_euler : m_rotation.euler();
}

void Transform::setEuler(Vec3 degrees) {
  if (!accept(isFinite(degrees), "rotation")) return;
  setRotation(Quat::fromEuler(degrees));
  m_euler = inCircle(degrees);
  m_hasEuler = true;
}

void Transform::setLocalEuler(Vec3 degrees) {
  if (!accept(isFinite(degrees), "rotation")) return;
  m_rotation = Quat::fromEuler(degrees);
  m_euler = inCircle(degrees);
  m_hasEuler = true;
  changed();
}

void Transform::translate(Vec3 by) {
  setPosition(position() + by);
}
void Transform::translateLocal(Vec3 by) {
  setPosition(position() + rotation() * by);
}
void Transform::rotate(Vec3 degrees) {
  setRotation(Quat::fromEuler(degrees) * rotation());
}
void Transform::rotateLocal(Vec3 degrees) {
  setLocalRotation(m_rotation * Quat::fromEuler(degrees));
}

void Transform::lookAt(Vec3 point, Vec3 up) {
  Vec3 away = point - position();
  if (normalized(away) != Vec3(0)) setRotation(Quat::looking(away, up));
}

Vec3 Transform::toLocal(Vec3 point) const {
  Vec3 above = m_above ? m_above->toLocal(point) : point;
  Vec3 turned = m_rotation.inverse() * (above - m_position);
  return {divided(turned.x, m_scale.x), divided(turned.y, m_scale.y), divided(turned.z, m_scale.z)};
}

void Transform::setAbove(const Transform* above, bool keepWorldPose) {
  Vec3 position = this->position(), scale = this->scale();
  Quat rotation = this->rotation();
  m_above = above;
  changed();
  if (!keepWorldPose) return;
  Vec3 outer = above ? above->scale() : Vec3(1);
  setPosition(position);
  bool hadEuler = m_hasEuler;
  setRotation(rotation);
  m_hasEuler = hadEuler;
  setLocalScale({divided(scale.x, outer.x), divided(scale.y, outer.y), divided(scale.z, outer.z)});
}

void Transform::copyPose(const Transform& other) {
  m_position = other.m_position;
  m_rotation = other.m_rotation;
  m_scale = other.m_scale;
  m_euler = other.m_euler;
  m_hasEuler = other.m_hasEuler;
  changed();
}

#include "engine/animation/Legs.h"

#include <glm/geometric.hpp>

#include "engine/base/Console.h"

const Class Legs::description = Class::of<Legs>("Legs");

namespace {

constexpr float kDegrees = 180 / kPi;

Ref<Object> firstChild(const Ref<Object>& part) {
  return part && part->childCount() ? Ref<Object>(part->child(0)) : Ref<Object>();
}

struct Stand {
  Vec3 position;
  Quat rotation;
};

// Turns a pose in the space of `above` into one in the space of `part`, which is somewhere below it.
Stand seenFrom(const Object& part, const Object& above, const Stand& pose) {
  if (&part == &above) return pose;
  Stand outside = part.parent() ? seenFrom(*part.parent(), above, pose) : pose;
  Quat back = part.localRotation().inverse();
  return {back * (outside.position - part.localPosition()) / part.localScale(), back * outside.rotation};
}

// The angle between the sides `a` and `b` of a triangle whose third side is `opposite`.
float angleBetweenSides(float a, float b, float opposite) {
  return std::acos(std::clamp((a * a + b * b - opposite * opposite) / (2 * a * b), -1.f, 1.f));
}

}  // namespace

void Legs::find() {
  constexpr std::string_view kFoot = "Foot", kLeg = "Leg";
  if (std::exchange(m_isFound, true)) return;
  for (const Ref<Object>& child : object().children()) {
    if (!child->name().starts_with(kFoot)) continue;
    Leg leg;
    leg.foot = child;
    leg.thigh = object().findBelow(std::string(kLeg) + child->name().substr(kFoot.size()));
    leg.shin = firstChild(leg.thigh);
    leg.shoe = firstChild(leg.shin);
    if (leg)
      m_legs.push_back(leg);
    else
      Console::warning("{} leads no leg of three parts", child->path());
  }
}

float Legs::length() {
  find();
  if (m_legs.empty()) return 0;
  const Leg& leg = m_legs.front();
  return ::length(leg.shin->localPosition()) + ::length(leg.shoe->localPosition());
}

void Legs::follow() {
  find();
  for (const Leg& leg : m_legs)
    if (leg) bend(leg);
}

void Legs::bend(const Leg& leg) const {
  constexpr float kNearlyStraight = 0.999f;
  // The direction of the knee from the foot. It points a little upward, for a leg that is stretched forward.
  constexpr Vec3 kKnee{0, 0.3f, 1};
  Stand foot =
      seenFrom(*leg.thigh->parent(), object(), {leg.foot->localPosition(), leg.foot->localRotation()});
  float thigh = ::length(leg.shin->localPosition()), shin = ::length(leg.shoe->localPosition());
  Vec3 way = foot.position - leg.thigh->localPosition(), down = normalized(way);
  if (thigh <= 0 || shin <= 0 || down == Vec3(0)) return;
  float reach = std::min(::length(way), (thigh + shin) * kNearlyStraight);

  Vec3 front = foot.rotation * kKnee;
  front = normalized(front - down * glm::dot(front, down));
  float lift = angleBetweenSides(thigh, reach, shin), knee = kPi - angleBetweenSides(thigh, shin, reach);
  Vec3 up = -(down * std::cos(lift) + front * std::sin(lift));
  Quat thighTurn = Quat::looking(front * std::cos(lift) - down * std::sin(lift), up);
  Quat shinTurn = Quat::fromAxis(kRight, knee * kDegrees);
  leg.thigh->setLocalRotation(thighTurn);
  leg.shin->setLocalRotation(shinTurn);
  leg.shoe->setLocalRotation((thighTurn * shinTurn).inverse() * foot.rotation);
}

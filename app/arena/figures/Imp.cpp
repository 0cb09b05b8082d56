#include "app/arena/figures/Imp.h"

#include "engine/scene/Class.h"

const Class Imp::description = Class::of<Imp, Fighter>("Imp").field("gone", &Imp::gone);

namespace {

// Even a light blow throws an imp down that is beaten, and keeps one in the air that is already there.
constexpr float kLeastLift = 5;

}  // namespace

void Imp::onCreated() {
  Fighter::onCreated();
  m_graph = object().get<BehaviourGraph>();
  m_push = m_graph->variable<float>("push");
  m_lift = m_graph->variable<float>("lift");
  m_health = m_graph->variable<float>("health");
}

void Imp::enter(Object& hero) {
  object().get<BehaviourGraph>()->variable<Ref<Object>>("hero").set(hero);
}

void Imp::setPaused(bool isPaused) {
  Fighter::setPaused(isPaused);
  m_graph->setPaused(isPaused);
}

void Imp::onBlow(const Blow& blow) {
  bool isFalling = health().isGone() || object().position().y > 0;
  float lift = isFalling ? std::max(blow.lift, kLeastLift) : blow.lift;
  m_health.set(health().left());
  m_push.set(-facing() * blow.push);
  m_lift.set(lift);
  m_graph->raise(lift > 0 ? "Thrown" : "Hit");
}

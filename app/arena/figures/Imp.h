// A foe. What it does is written in its behaviour graph, which hears of blows through the variables "push", "lift"
// and "health" and the events "Hit" and "Thrown".
#pragma once

#include "app/arena/figures/Fighter.h"
#include "engine/graph/BehaviourGraph.h"

class Imp : public Fighter {
 public:
  static const Class description;

  Signal<> gone;  // beaten, and out of sight

  void enter(Object& hero);  // while it is still switched off

  void setPaused(bool isPaused) override;
  void onCreated() override;

 protected:
  void onBlow(const Blow& blow) override;

 private:
  Ref<BehaviourGraph> m_graph;
  GraphVariable<float> m_push, m_lift, m_health;
};

// A foe. Its behaviour graph decides what it does. A blow sets the graph's variables "push", "lift" and "health" and raises
// its event "Hit" or "Thrown".
#pragma once

#include "app/arena/figures/Fighter.h"
#include "engine/graph/BehaviourGraph.h"

class Imp : public Fighter {
 public:
  static const Class description;

  Signal<> gone;  // the imp is beaten and can no longer be seen

  void enter(Object& hero);  // call this before the imp is switched on

  void setPaused(bool isPaused) override;
  void onCreated() override;

 protected:
  void onBlow(const Blow& blow) override;

 private:
  Ref<BehaviourGraph> m_graph;
  GraphVariable<float> m_push, m_lift, m_health;
};

// Tells the spawner that the imp is out of sight and can be used again.
#include "app/arena/figures/Imp.h"
#include "engine/graph/GraphAction.h"

namespace {

class Leave : public GraphAction {
 public:
  static const ActionClass description;
  void onEnter() override { owner().get<Imp>()->gone.emit(); }
};

const ActionClass Leave::description = ActionClass::of<Leave>("Leave");

}  // namespace

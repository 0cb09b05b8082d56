// The imp is out of sight, and whoever sent it on stage may have it back.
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

// Takes a turn to strike and keeps it until the state is left: by a blow that has fallen, a hit, a death or a limit of time. A next
// state that has this action, too, goes on with the same turn.
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"
#include "game/enemies/figures/EnemyManager.h"

namespace {

class EnemyTurn : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    bool isNew = bool(waitEvent);
    if (!EnemyManager::instance->turns.take(enemy(), isNew)) raise(waitEvent);
    finish();
  }
  void onLeave() override {
    if (EnemyManager::instance) EnemyManager::instance->turns.end(enemy());
  }

 private:
  GraphEvent waitEvent;  // others have all turns. A state that goes on with one needs none
};

const ActionClass EnemyTurn::description =
    ActionClass::of<EnemyTurn, EnemyAction>("EnemyTurn").field("waitEvent", &EnemyTurn::waitEvent);

}  // namespace

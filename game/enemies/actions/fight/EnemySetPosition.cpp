// Puts the enemy where the hero's finisher has left it.
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"

namespace {

class EnemySetPosition : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    if (Ref<Object> end = enemy().GetEndSkillEndPoint()) owner().setPosition(end->position());
  }
};

const ActionClass EnemySetPosition::description =
    ActionClass::of<EnemySetPosition, EnemyAction>("EnemySetPosition");

}  // namespace

// Tells whether the enemy is, or will be, thrown as high as a given height.
#include "game/enemies/actions/EnemyAction.h"

namespace {

class EnemyHurtCheck : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    float highest = std::max<float>(curHeight, height);
    raise(highest < value ? lessThan : highest > value ? greaterThan : equal);
  }

 private:
  Bound<float> curHeight, height, value;
  GraphEvent equal, lessThan, greaterThan;
};

const ActionClass EnemyHurtCheck::description =
    ActionClass::of<EnemyHurtCheck, EnemyAction>("EnemyHurtCheck")
        .field("curHeight", &EnemyHurtCheck::curHeight)
        .field("height", &EnemyHurtCheck::height)
        .field("value", &EnemyHurtCheck::value)
        .field("equal", &EnemyHurtCheck::equal)
        .field("lessThan", &EnemyHurtCheck::lessThan)
        .field("greaterThan", &EnemyHurtCheck::greaterThan);

}  // namespace

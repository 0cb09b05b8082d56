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
        .FIELDS(EnemyHurtCheck, curHeight, height, value, equal, lessThan, greaterThan);

}  // namespace

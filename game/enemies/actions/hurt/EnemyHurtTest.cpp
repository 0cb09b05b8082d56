// Waits for a switch that the game sets for a moment, such as that of a hit, and resets it.
#include "game/enemies/actions/EnemyAction.h"

namespace {

class EnemyHurtTest : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    test();
    if (!everyFrame) finish();
  }
  void onFrame() override { test(); }

 private:
  void test() {
    if (!boolVariable) return;
    boolVariable.set(false);
    raise(isTrue);
  }

  Bound<bool> boolVariable;
  GraphEvent isTrue;
  bool everyFrame = false;
};

const ActionClass EnemyHurtTest::description =
    ActionClass::of<EnemyHurtTest, EnemyAction>("EnemyHurtTest")
        .FIELDS(EnemyHurtTest, boolVariable, isTrue, everyFrame);

}  // namespace

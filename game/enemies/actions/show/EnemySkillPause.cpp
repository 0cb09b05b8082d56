// For states in which skills do not stop the enemy. If one still runs when the state ends, the enemy stops then.
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"
#include "game/skills/SkillManage.h"

namespace {

class EnemySkillPause : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override { m_isPause = isPausingSkill(); }
  void onLeave() override {
    if (m_isPause && SkillManage::isSkill() && !enemy().isLockSkill()) enemy().SkillPause();
  }

 private:
  static bool isPausingSkill() { return SkillManage::isPausingEnemies(); }
  bool m_isPause = false;
};

const ActionClass EnemySkillPause::description =
    ActionClass::of<EnemySkillPause, EnemyAction>("EnemySkillPause");

}  // namespace

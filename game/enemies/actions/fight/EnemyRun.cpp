// Runs toward the hero and past him, and turns round when it is too near.
#include "engine/base/Clock.h"
#include "game/enemies/actions/EnemyAction.h"
#include "game/skills/SkillHelper.h"

namespace {

class EnemyRun : public EnemyClipAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    if (!findClip()) return;
    m_target = target();
    playClip();
    m_isStopped = false;
    m_place = std::nullopt;
    if (changeDirect) face(m_target);
  }

  void onFrame() override {
    if (m_isStopped) return;
    float place = owner().position().z;
    m_isStopped = runSpeed < 0 && std::exchange(m_place, place) == place;
    if (m_isStopped) return void(player().play("Stand"));  // its field ends behind it
    float direction = SkillHelper::isLeft(owner()) ? -1 : 1;
    owner().translate(owner().forward() * (direction * runSpeed * Clock::delta()));
    if (changeDirect && m_target && wayTo(*m_target) < turnDistance)
      SkillHelper::setLeft(owner(), direction > 0);
  }

 private:
  Bound<float> runSpeed, turnDistance;
  bool changeDirect = true;
  Ref<Object> m_target;
  std::optional<float> m_place;  // along the road, in the frame before
  bool m_isStopped = false;
};

const ActionClass EnemyRun::description =
    ActionClass::of<EnemyRun, EnemyClipAction>("EnemyRun")
        .FIELDS(EnemyRun, runSpeed, turnDistance, changeDirect);

}  // namespace

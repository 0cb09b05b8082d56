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
    m_place = std::nullopt;
    if (changeDirect) face(m_target);
  }

  void onFrame() override {
    float place = owner().position().z;
    bool isAtTheEnd = std::exchange(m_place, place) == place;  // of its field
    if (isAtTheEnd && runSpeed < 0) player().play("Stand");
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
};

const ActionClass EnemyRun::description =
    ActionClass::of<EnemyRun, EnemyClipAction>("EnemyRun")
        .FIELDS(EnemyRun, runSpeed, turnDistance, changeDirect);

}  // namespace

// 龙卷风群: a tornado at each point of the template.
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillHelper.h"

// Uses the children of the skill's object as a layout and shows one of two tornadoes, by chance,
// at each of them, once per cast.
class SkillLJFQ final : public SkillBase {
 public:
  static const Class description;
  float m_liftTime1 = 0;

 private:
  void initData() override {
    m_isTime0 = false;
    // Must come before the first update, which reads the world positions of the points: they move
    // along with their parent.
    object().setPosition(screenCentre());
  }
  void UpdateSkill() override {
    if (std::exchange(m_isTime0, true)) return;
    for (const Ref<Object>& point : object().children())
      SkillHelper::DestroyObjectDelay(
          show(Random::range(0, 2) == 1 ? "_2" : "_1", point->position()), m_liftTime1);
  }

  bool m_isTime0 = false;
};

const Class SkillLJFQ::description =
    Class::of<SkillLJFQ, SkillBase>("SkillLJFQ").field("m_liftTime1", &SkillLJFQ::m_liftTime1);

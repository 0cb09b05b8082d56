// 未命名技能: a sequence of strikes at points of the template, played twice.
#include "core/toolkit/CommonTools.h"
#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillCaster.h"
#include "game/skills/SkillHelper.h"

// Plays one effect and times invisible strikes to go with it. Each entry of moveData names a
// point, the wait before its strike and the rest after it; step counts these down and strike hurts
// whoever is near the point. Halfway through the skill the sequence and the effect start again
// from the beginning.
struct SkillMoveData {
  Ref<Object> point;
  float time = 0;   // seconds until the strike
  float delay = 0;  // and after it
  static const Record description;
};
const Record SkillMoveData::description =
    Record::of<SkillMoveData>("SkillMoveData").FIELDS(SkillMoveData, point, time, delay);

class SkillLLBD final : public SkillBase {
 public:
  static const Class description;

  std::vector<SkillMoveData> moveData;
  float attackDistance = 0;  // how far a strike reaches along the road

 private:
  void initData() override {
    m_isTime0 = isPlayAgain = false;
    restart();
  }
  void restart() {
    index = 0;
    curTime = 0;
    needDelay = false;
  }

  void UpdateSkill() override {
    if (!std::exchange(m_isTime0, true)) {
      object().setLocalScale(Vec3(1));
      object().setRotation(body().rotation());
      // The middle of the screen, but at the caster's depth, which is why his own screen point is
      // worked out first.
      Vec2 middle = camera()->pixels() * 0.5f;
      object().setPosition(camera()->fromScreen({middle, camera()->toScreen(m_vec3PlayerPointStart).z}));
      skillObj = show("_1", object().position());
      SkillHelper::DestroyObjectDelay(skillObj, m_FdurationTime);
    }
    step();
    // With a duration of 6 s the second round begins at 3 s. Strikes that the first round hasn't
    // reached by then are dropped.
    if (m_FdurtionTimeSelf >= m_FdurationTime / 2 && !std::exchange(isPlayAgain, true)) {
      restart();
      CommonTools::PlayEffect(*skillObj);
    }
  }

  void step() {
    if (index >= moveData.size()) return;
    const SkillMoveData& next = moveData[index];
    curTime += Clock::delta();
    // One timer serves both phases. With time 0.5 and delay 0.2 it strikes at 0.5, starts from 0,
    // rests for 0.2 and only then moves on; with delay 0 it moves on at once.
    if (needDelay ? curTime < next.delay : curTime < next.time) return;
    if (!needDelay) strike(next);
    needDelay = !needDelay && next.delay > 0;
    curTime = 0;
    if (!needDelay) ++index;
  }

  void strike(const SkillMoveData& next) {
    caster().hurtAround(
        *this, object(), next.point->position(), attackDistance, m_isHitFly && index + 1 == moveData.size());
  }

  std::size_t index = 0;
  float curTime = 0;
  bool needDelay = false;  // it has struck, and rests
  bool isPlayAgain = false, m_isTime0 = false;
  Ref<Object> skillObj;
};

const Class SkillLLBD::description =
    Class::of<SkillLLBD, SkillBase>("SkillLLBD").FIELDS(SkillLLBD, moveData, attackDistance);

// The enemy's part in the finisher that the hero plays on it. The finisher lasts as long as the enemy's clip.
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/figures/Enemy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/skills/SkillHelper.h"

namespace {

struct EnemyEndSkillDamage {
  Bound<float> keyframe;  // a share of the clip
  Bound<int> damage;
  static const Record description;
};
const Record EnemyEndSkillDamage::description =
    Record::of<EnemyEndSkillDamage>("EnemyEndSkillDamage").FIELDS(EnemyEndSkillDamage, keyframe, damage);

class EnemyEndSkill : public EnemyClipAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    PlayerControl& hero = *PlayerControl::instance;
    m_hits = 0;
    m_isPlaying = false;
    owner().setPosition(hero.trans->position());
    if (!findClip()) return hero.StopEndSkill(enemy());  // else he would wait for its end for ever
    playClip();
    m_isPlaying = true;
    hero.PlayEndSkill(enemy(), playerAnimName);

    Vec3 offset = enemy().endSkillOffset;
    if (!hero.IsDirectLeft()) offset.z = -offset.z;
    SkillHelper::setLeft(owner(), hero.IsDirectLeft());
    owner().translate(offset);
  }

  void onFrame() override {
    if (!player().isPlaying()) {
      release();
      raise(finishEvent);
    } else if (m_hits < damages.size() && clip().normalizedTime() >= damages[m_hits].keyframe) {
      enemy().OnHurtEndSkill(damages[m_hits++].damage);
    }
  }

  void onLeave() override { release(); }

 private:
  void release() {
    if (std::exchange(m_isPlaying, false)) PlayerControl::instance->StopEndSkill(enemy());
  }

  Bound<std::string> playerAnimName;
  std::vector<EnemyEndSkillDamage> damages;
  std::size_t m_hits = 0;
  bool m_isPlaying = false;
};

const ActionClass EnemyEndSkill::description =
    ActionClass::of<EnemyEndSkill, EnemyClipAction>("EnemyEndSkill")
        .FIELDS(EnemyEndSkill, playerAnimName, damages);

}  // namespace

// Shoots at moments of its clip.
#include "engine/scene/Template.h"
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/bullets/EnemyBullet.h"
#include "game/skills/SkillHelper.h"

namespace {

class EnemyShoot : public EnemyClipAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    m_shots = 0;
    if (!findClip()) return;
    playClip();
    m_target = target();
    face(m_target);
  }

  void onFrame() override {
    // Checked before the shots, so those still due when the clip is over are dropped.
    if (isClipOver()) return raise(finishEvent);
    // One shot a frame at most, in the order of the list, so keyframes have to ascend. In a clip
    // of 2 seconds, a share of 0.25 fires from 0.5 seconds on.
    if (m_shots < keyframes.size() && clip().time() >= keyframes[m_shots] * clip().length()) {
      ++m_shots;
      shoot();
    }
  }

 private:
  void shoot() {
    Object& shot = Projectile::shoot(bullet, shootPoint->position(), shootPoint->rotation());
    shot.setLocalScale({1, 1, SkillHelper::isLeft(owner()) ? -1 : 1});
    // The target is chosen on entry, but its place is read at each shot.
    shot.get<EnemyBullet>()->Init(aim(), damage);
  }

  // The target if it is in reach, else as far ahead as it can shoot.
  Vec3 aim() const {
    float way = wayTo(*m_target);
    // With limits of 2 and 10, a target 12 ahead, 1 ahead or 3 behind is out of reach, and the
    // shot goes to a point 10 ahead.
    if (minAttackDis <= way && way <= maxAttackDis) return m_target->position();
    float direction = SkillHelper::isLeft(owner()) ? -1 : 1;
    return owner().position() + kForward * (direction * maxAttackDis);
  }

  std::vector<float> keyframes;  // shares of the clip
  Bound<int> damage;
  Bound<float> minAttackDis, maxAttackDis;
  Bound<Ref<Object>> shootPoint = GraphOwner{};
  Asset<Template> bullet;

  std::size_t m_shots = 0;
  Ref<Object> m_target;
};

const ActionClass EnemyShoot::description =
    ActionClass::of<EnemyShoot, EnemyClipAction>("EnemyShoot")
        .FIELDS(EnemyShoot, keyframes, damage, minAttackDis, maxAttackDis, shootPoint, bullet);

}  // namespace

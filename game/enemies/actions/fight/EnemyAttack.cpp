// Strikes while its clip plays. In each window of the clip it can hurt the hero once, if he stands in its reach.
#include "game/enemies/actions/EnemyAction.h"
#include "game/enemies/actions/fight/HurtTypeNames.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/run/control/LevelModelManager.h"

namespace {

struct EnemyAttackKeyframeData {
  HurtType hurtType = HurtType::普通受伤;
  float keyframe = 0, keyframeMax = 0;  // its begin and end, as shares of the clip
  int smoothShakeId = 0;                // a shake of the camera; 0 for none

  // An end that lies before the begin is raised to it: 0.4 with an end of 0 gives 0.4.
  float getframeMax() const { return std::max(keyframe, keyframeMax); }
  static const Record description;
};
const Record EnemyAttackKeyframeData::description =
    Record::of<EnemyAttackKeyframeData>("EnemyAttackKeyframeData")
        .FIELDS(EnemyAttackKeyframeData, hurtType, keyframe, keyframeMax, smoothShakeId);

// Goes through the windows one after another by m_window, so keyframes have to be in the order of
// time. The three flags belong to the current window and are set anew for the next.
class EnemyAttack : public EnemyClipAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    m_window = 0;
    openWindow();
    if (!findClip()) return;
    playClip();
    if (isAutoSteering) face(target());
  }

  void onFrame() override {
    if (isClipOver()) return raise(finishEvent);
    if (m_window >= keyframes.size()) return;
    const EnemyAttackKeyframeData& window = keyframes[m_window];
    // In a clip of 2 seconds, a window from 0.25 to 0.5 strikes from 0.5 to 1 second. The first
    // frame after that only moves on, and the next window is looked at one frame later.
    if (clip().time() > window.getframeMax() * clip().length()) {
      ++m_window;
      openWindow();
    } else if (clip().time() >= window.keyframe * clip().length()) {
      strike(window);
    }
  }

 private:
  void openWindow() { m_mayHurtHero = m_mayHurtProtected = m_mayShake = true; }

  void strike(const EnemyAttackKeyframeData& window) {
    // The flag is used up only by a window that has a shake. The camera shakes even if the blow
    // reaches nobody.
    if (window.smoothShakeId > 0 && std::exchange(m_mayShake, false))
      CameraFollow::instance->ShowSmoothCameraShake(window.smoothShakeId);
    // The flag falls only with a hit, so a hero who steps into reach later in the same window is
    // still hurt.
    if (m_mayHurtHero && reaches(*PlayerControl::instance->trans)) {
      m_mayHurtHero = false;
      PlayerControl::instance->OnHurt(owner(), window.hurtType, float(damage));
    }
    const auto& level = LevelModelManager::instance;
    // This has its own flag, so one window can hurt both the hero and the one he protects.
    if (m_mayHurtProtected && level && level->protectTrans && level->protectTrans->isActive() &&
        reaches(*level->protectTrans)) {
      m_mayHurtProtected = false;
      level->OnProtectedNpcHurt(damage);
    }
  }
  bool reaches(const Object& victim) const {
    // The way is signed: a minAttackDis of -0.5 also reaches a victim that stands up to half a
    // metre behind.
    float way = wayTo(victim);
    return minAttackDis <= way && way <= maxAttackDis;
  }

  std::vector<EnemyAttackKeyframeData> keyframes;
  Bound<int> damage;
  Bound<float> minAttackDis, maxAttackDis;
  bool isAutoSteering = true;

  std::size_t m_window = 0;
  bool m_mayHurtHero = true, m_mayHurtProtected = true, m_mayShake = true;  // once in each window
};

const ActionClass EnemyAttack::description =
    ActionClass::of<EnemyAttack, EnemyClipAction>("EnemyAttack")
        .FIELDS(EnemyAttack, keyframes, damage, minAttackDis, maxAttackDis, isAutoSteering);

}  // namespace

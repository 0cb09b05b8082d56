// The enemy bounces along the ground in hops of given heights, and slows down until it lies.
#include "engine/base/Clock.h"
#include "game/enemies/actions/EnemyAction.h"

namespace {

// The place is worked out each frame from the starting point and the time passed, not by adding
// steps, so errors do not pile up.
class EnemyHurtBounce : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    m_start = owner().position();
    m_passed = 0;
    m_total = 0;
    for (float peak : bounceHeight) m_total += hopTime(peak);
    if (bounceHeight.empty()) end();
  }

  void onFrame() override {
    float hopBegin = 0;
    for (float peak : bounceHeight) {
      float time = hopTime(peak);
      if (m_passed < hopBegin + time) {
        float t = m_passed - hopBegin;
        // A parabola that is 0 at both ends of the hop: with gravity 10 and a peak of 5 the hop
        // takes 2 seconds, and t = 1 gives 5 * 1 * 1 = 5.
        place(gravity / 2 * t * (time - t));
        m_passed += Clock::delta();
        return;
      }
      hopBegin += time;
    }
    m_passed = m_total;
    place(0);
    end();
  }

 private:
  // Without positive gravity a hop takes no time, so the first frame goes straight to the end.
  float hopTime(float peak) const { return gravity > 0 ? 2 * std::sqrt(2 * peak / gravity) : 0; }

  void place(float height) {
    // The speed along the ground falls evenly to 0: half of the time brings 0.5 * 1.5 = 0.75 of
    // the distance.
    float share = m_total > 0 ? m_passed / m_total : 1;
    curHeight.set(height);
    owner().setPosition(m_start + forward.get() * (distance * share * (2 - share)) + kUp * height);
  }

  void end() {
    raise(finishEvent);
    finish();
  }

  Bound<float> curHeight;
  std::vector<float> bounceHeight;  // the highest point of each hop
  Bound<float> gravity, distance;
  Bound<Vec3> forward;
  GraphEvent finishEvent;

  Vec3 m_start{0};
  float m_passed = 0, m_total = 0;
};

const ActionClass EnemyHurtBounce::description =
    ActionClass::of<EnemyHurtBounce, EnemyAction>("EnemyHurtBounce")
        .FIELDS(EnemyHurtBounce, curHeight, bounceHeight, gravity, distance, forward, finishEvent);

}  // namespace

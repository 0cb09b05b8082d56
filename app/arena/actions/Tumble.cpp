// Throws the figure through the air in an arc. It bounces once and has finished when it lies on the floor.
#include "app/arena/figures/Fighter.h"
#include "engine/base/Clock.h"
#include "engine/graph/GraphAction.h"

namespace {

constexpr float kGravity = 24;
constexpr float kBounce = 0.35f;         // this share of its speed is left after it has hit the floor
constexpr float kHardestLanding = 3.5f;  // metres a second; when it lands more slowly, it does not bounce

class Tumble : public GraphAction {
 public:
  static const ActionClass description;

  void onPrepare() override { m_fighter = owner().get<Fighter>(); }

  void onEnter() override {
    m_rise = lift;
    m_fighter->slide(0);
  }

  void onFrame() override {
    m_rise -= kGravity * Clock::delta();
    m_fighter->move(push * Clock::delta());
    Vec3 place = owner().position();
    place.y += m_rise * Clock::delta();
    if (place.y <= 0) {
      place.y = 0;
      land();
    }
    owner().setPosition(place);
  }

 private:
  void land() {
    if (m_rise > -kHardestLanding) return finish();
    m_rise *= -kBounce;
  }

  Bound<float> push, lift;
  float m_rise = 0;
  Ref<Fighter> m_fighter;
};

const ActionClass Tumble::description =
    ActionClass::of<Tumble>("Tumble").field("push", &Tumble::push).field("lift", &Tumble::lift);

}  // namespace

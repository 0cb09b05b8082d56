// Lets an offer wander around, from one side of a box to another.
#include "core/log/OstrunLog.h"
#include "engine/animation/Motion.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"

class WingBtnMove final : public Component {
 public:
  static const Class description;

  // Set by the layout. The sides of the box, counted from the parent.
  int m_lefetX = 0, m_rightX = 0, m_topY = 0, m_bottomY = 0;
  float m_delay = 1;      // seconds on the way to the next side
  float m_delayPlay = 0;  // seconds before the first way

  void onEnabled() override {
    m_rest = object().localPosition();
    m_moving.start(*this, &WingBtnMove::UpdateMove);
  }
  void onDisabled() override {
    m_way.stop();
    object().setLocalPosition(m_rest);
  }

 private:
  Routine UpdateMove() {
    co_await seconds(m_delayPlay);
    while (true) {
      OstrunLog::Log("UpdateMove");
      m_way = Motion::move(object(), nextPlace(), m_delay).ease(Ease::Linear);
      co_await m_way;
      OstrunLog::Log("============end============");
    }
  }

  // In each round it visits all sides but the last one, in any order.
  Vec3 nextPlace() {
    if (m_visited.size() == 4) m_visited.erase(m_visited.begin(), m_visited.begin() + 3);
    int side = Random::range(0, 4);
    while (std::ranges::find(m_visited, side) != m_visited.end()) side = Random::range(0, 4);
    m_visited.push_back(side);
    float x = float(Random::range(m_lefetX, m_rightX + 1)), y = float(Random::range(m_bottomY, m_topY + 1));
    const Vec3 places[] = {{m_rightX, y, 0}, {m_lefetX, y, 0}, {x, m_bottomY, 0}, {x, m_topY, 0}};
    return places[side];
  }

  std::vector<int> m_visited;
  Vec3 m_rest{0};
  Motion m_way;
  RoutineSlot m_moving;
};
const Class WingBtnMove::description =
    Class::of<WingBtnMove>("WingBtnMove")
        .FIELDS(WingBtnMove, m_lefetX, m_rightX, m_topY, m_bottomY, m_delay, m_delayPlay);

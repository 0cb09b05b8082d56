// Lets two banners take turns: each slides from the first place over the second one to the third.
#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"

class UIMainMoveHelper final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  Vec3 m_vec1{0}, m_vec2{0}, m_vec3{0};
  Ref<Object> m_transform1, m_transform2;
  float m_FDelay = 3, m_FDuration = 0.5f;  // seconds of rest, and of a move

  void onEnabled() override { m_moving.start(*this, &UIMainMoveHelper::takeTurns); }
  void onDisabled() override {
    m_moving.stop();
    for (const auto& banner : {m_transform1, m_transform2}) Motion::stopAll(*banner);
  }

 private:
  Routine takeTurns() {
    while (true) {
      m_transform1->setLocalPosition(m_vec1);
      m_transform2->setLocalPosition(m_vec2);
      co_await seconds(m_FDelay);
      Motion::move(*m_transform1, m_vec2, m_FDuration);
      co_await Motion::move(*m_transform2, m_vec3, m_FDuration);
      m_transform2->setLocalPosition(m_vec1);
      co_await seconds(m_FDelay);
      Motion::move(*m_transform1, m_vec3, m_FDuration);
      co_await Motion::move(*m_transform2, m_vec2, m_FDuration);
    }
  }

  RoutineSlot m_moving;
};
const Class UIMainMoveHelper::description =
    Class::of<UIMainMoveHelper>("UIMainMoveHelper")
        .FIELDS(UIMainMoveHelper, m_vec1, m_vec2, m_vec3, m_transform1, m_transform2, m_FDelay, m_FDuration);

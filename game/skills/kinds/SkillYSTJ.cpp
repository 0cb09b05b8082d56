// 陨石天降: a meteor falls on where the caster stood. One camera sees it come, another one sees it hit.
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillCollider.h"
#include "game/skills/SkillHelper.h"

// Runs on the landing of the meteor rather than on a clock. The first update shows the meteor and
// the first camera and sends the meteor down; its collider calls land, which shows the hit and
// changes to the second camera. The usual camera comes back when that one's time is over.
class SkillYSTJ final : public SkillBase {
 public:
  static const Class description;

  float m_height = 0, m_speed = 1, m_speedAdd = 0;
  float m_lifeTime1 = 0, m_lifeTime2 = 0;  // the meteor after it has landed, and its hit
  float m_lifeTimeCamera1 = 0, m_lifeTimeCamera2 = 0;

 private:
  void initData() override { m_isTime0 = false; }

  void UpdateSkill() override {
    if (std::exchange(m_isTime0, true)) return;
    m_meteor = show("_1", m_vec3PlayerPointStart + body().up() * m_height, m_isHitFly);
    m_camera1 = show("_camera_1", m_vec3PlayerPointStart);
    setCameraEnabled(false);
    // The goal is the place where he stood at the start, so the meteor doesn't follow him if he
    // moves.
    m_meteor->get<SkillCollider>()->initSkill(
        m_speed, m_speedAdd, m_vec3PlayerPointStart, {*this, [this] { land(); }});
  }

  void land() {
    SkillHelper::DestroyObjectDelay(m_camera1, m_lifeTimeCamera1);
    // The hit appears where the meteor really is, so its position is read before it is given up
    // for destruction.
    SkillHelper::DestroyObjectDelay(show("_2", m_meteor->position(), m_isHitFly), m_lifeTime2);
    SkillHelper::DestroyObjectDelay(m_meteor, m_lifeTime1);
    Ref<Object> camera2 = show("_camera_2", object().position());
    SkillHelper::DestroyObjectDelay(camera2, m_lifeTimeCamera2, {*this, [this] { setCameraEnabled(true); }});
  }

  bool m_isTime0 = false;
  Ref<Object> m_meteor, m_camera1;
};

const Class SkillYSTJ::description =
    Class::of<SkillYSTJ, SkillBase>("SkillYSTJ")
        .FIELDS(SkillYSTJ, m_height, m_speed, m_speedAdd, m_lifeTime1, m_lifeTime2, m_lifeTimeCamera1,
                m_lifeTimeCamera2);

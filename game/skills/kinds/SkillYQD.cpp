// 岩球弹: the caster lifts a ball above him and throws it. A close-up shows him meanwhile.
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillCollider.h"
#include "game/skills/SkillHelper.h"

class SkillYQD final : public SkillBase {
 public:
  static const Class description;

  float m_Ftime1 = 0, m_Ftime2 = 0;  // seconds until the ball is there, and from then until he throws it
  float m_height = 0;                // of the ball above him
  float m_FinalZ = 0;                // how far ahead of him it lands
  float m_speed = 1, m_speedAdd = 0;
  float m_lifeTime1 = 0, m_lifeTime2 = 0, m_lifeTime3 = 0;  // his strength, the landed ball, the blast
  float m_lifeTimeCamera = 0;
  Vec3 m_cameraPositionLeft{0}, m_cameraRotationLeft{0};  // when he looks there
  Vec3 m_cameraPositionRight{0}, m_cameraRotationRight{0};

 private:
  void initData() override { m_isTime0 = m_isTime1 = m_isTime2 = false; }

  void UpdateSkill() override {
    if (!std::exchange(m_isTime0, true)) {
      SkillHelper::DestroyObjectDelay(show("_1", body().position()), m_lifeTime1);
      showCloseUp();
    }
    if (m_FdurtionTimeSelf >= m_Ftime1 && !std::exchange(m_isTime1, true)) {
      m_objectTmp = show("_2", body().position() + body().up() * m_height, m_isHitFly);
      m_objectTmp->lookAt(body().position());
    }
    if (m_FdurtionTimeSelf >= m_Ftime1 + m_Ftime2 && !std::exchange(m_isTime2, true)) throwBall();
  }

  void showCloseUp() {
    Ref<Object> camera = show("_camera", body().position());
    if (body().localScale().x < 0) camera->rotate({0, 180, 0});
    Object& lens = camera->getBelow<Camera>()->object();
    lens.setLocalPosition(isLeft() ? m_cameraPositionLeft : m_cameraPositionRight);
    lens.setLocalEuler(isLeft() ? m_cameraRotationLeft : m_cameraRotationRight);
    setCameraEnabled(false);
    SkillHelper::DestroyObjectDelay(camera, m_lifeTimeCamera, {*this, [this] { setCameraEnabled(true); }});
  }

  void throwBall() {
    setCameraEnabled(true);
    Vec3 target = body().position() + body().forward() * (m_FinalZ * facing());
    m_objectTmp->getBelow<SkillCollider>()->initSkill(
        m_speed, m_speedAdd, target,
        {*this, [this] {
           SkillHelper::DestroyObjectDelay(show("_3", m_objectTmp->position()), m_lifeTime3);
           SkillHelper::DestroyObjectDelay(m_objectTmp, m_lifeTime2);
         }});
  }

  bool m_isTime0 = false, m_isTime1 = false, m_isTime2 = false;
  Ref<Object> m_objectTmp;  // the ball
};

const Class SkillYQD::description =
    Class::of<SkillYQD, SkillBase>("SkillYQD")
        .FIELDS(SkillYQD, m_Ftime1, m_Ftime2, m_height, m_FinalZ, m_speed, m_speedAdd, m_lifeTime1,
                m_lifeTime2, m_lifeTime3, m_lifeTimeCamera, m_cameraPositionLeft, m_cameraRotationLeft,
                m_cameraPositionRight, m_cameraRotationRight);

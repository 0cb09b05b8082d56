// 暴风雪: the sky darkens, and shards fall on the whole screen.
#include "engine/scene/Class.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/kinds/VolleySkill.h"

// Adds two screen-wide effects to the volley of its base class. The first update of a cast shows
// them, and then the base's waves call launch for each shard.
class SkillBFX final : public VolleySkill {
 public:
  static const Class description;
  SkillBFX() : VolleySkill(kSlots) {}

  float m_lifeTime1 = 0, m_lifeTime2 = 0;                          // the two effects that fill the screen
  float m_lifeTime3 = 0, m_lifeTime4 = 0;                          // a shard in the ground, and its hit
  Vec3 m_vec3EffectPositionLeft{0}, m_vec3EffectPositionRight{0};  // of the second effect, by where he looks

 private:
  static constexpr int kSlots = 7;

  void initData() override {
    VolleySkill::initData();
    m_isTime0 = false;
  }
  void UpdateSkill() override {
    if (!std::exchange(m_isTime0, true)) fillScreen();
    VolleySkill::UpdateSkill();
  }

  void fillScreen() {
    SkillHelper::DestroyObjectDelay(show("_1", screenCentre()), m_lifeTime1);
    Ref<Object> storm = show("_2", screenCentre());
    // The same slant as the path of a shard in launch, down by m_height and ahead by m_offsetZ, so
    // the storm and the shards agree.
    storm->setRotation(body().rotation() * Quat::looking({0, -m_height, m_offsetZ * facing()}));
    if (storm->childCount() > 0)
      storm->child(0).setLocalPosition(isLeft() ? m_vec3EffectPositionLeft : m_vec3EffectPositionRight);
    SkillHelper::DestroyObjectDelay(storm, m_lifeTime2);
  }

  // Seven slots share six widths, so the row is one slot wider than the screen: at a width of 12 a
  // slot takes 2 and the row 14.
  float slotWidth() const override { return screenWidth() / (kSlots - 1); }
  void launch(Vec3 landing, bool isLastAttack) override {
    // Moves the row back by one slot, so that the spare one lies at its other end when he looks
    // left.
    if (isLeft()) landing -= body().forward() * slotWidth();
    Vec3 from = landing + body().up() * m_height - body().forward() * (m_offsetZ * facing());
    drop({"_3", "_4", m_lifeTime3, m_lifeTime4}, from, landing, isLastAttack);
  }

  bool m_isTime0 = false;
};

const Class SkillBFX::description =
    Class::of<SkillBFX, VolleySkill>("SkillBFX")
        .FIELDS(SkillBFX, m_lifeTime1, m_lifeTime2, m_lifeTime3, m_lifeTime4, m_vec3EffectPositionLeft,
                m_vec3EffectPositionRight);

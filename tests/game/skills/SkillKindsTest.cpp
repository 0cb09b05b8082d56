/*
 * Plays skills from small content files and watches where their pieces land and how the hero
 * moves. Each test writes a skill and its piece, whose name adds _1, before it casts through
 * SkillManage; then it steps the game and reads back the pieces' places or the hero's pose. Pieces
 * are told apart by the resource path kept in their PoorHelper.
 */
#include "engine/math/Math.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scene.h"
#include "game/skills/PoorHelper.h"
#include "game/skills/SkillCollider.h"
#include "game/skills/SkillManage.h"
#include "tests/game/enemies/FightTest.h"
#include "ui/gear/skills/SkillConfig.h"

namespace {

using testing::ElementsAre;
using testing::FloatNear;
using testing::HasSubstr;

struct SkillKindsTest : FightTest {
  void write(const std::string& name, const std::string& components) {
    content.write("Skill/Skill_" + name + ".xml",
                  "<object name='" + name + "' layer='Skill'>" + components + "</object>");
  }
  static void cast(int type) {
    ASSERT_TRUE(SkillManage::instance->UseSkill(type, false, std::make_shared<SkillConfig>()));
  }
  // Where the pieces of that name are along the road, from left to right.
  static std::vector<float> places(const std::string& name) {
    std::vector<float> all;
    // Each SkillCollider in the scene must carry a PoorHelper, since its source path is read
    // without a check.
    for (const Ref<SkillCollider>& piece : Scene::getAll<SkillCollider>())
      if (piece->object().get<PoorHelper>()->m_stringSource == "Skill/Skill_" + name)
        all.push_back(piece->object().position().z);
    std::ranges::sort(all);
    return all;
  }
};

TEST_F(SkillKindsTest, ARowOfStrikesStepsAheadOfTheCaster) {
  write("毒弹",
        "<SkillDD m_type='毒弹' m_FdurationTime='1' m_detaTime='0.05' m_detaDistance='3'"
        " m_detaDistanceTotal='10' m_offsetZ='2' m_lifeTime1='9'/>");
  write("毒弹_1", "<SkillCollider/>");
  cast(TypeSkill::毒弹);
  stepFor(0.5f);
  // Steps of 3 from the offset 2 give 2, 5, 8 and 11, which lie 0, 3, 6 and 9 past the first; the
  // next would be 12 past it, beyond the total of 10. At 0.05 s apart, half a second leaves time
  // for a fifth, so this also shows that the row ends.
  EXPECT_THAT(places("毒弹_1"), ElementsAre(2, 5, 8, 11));
}

TEST_F(SkillKindsTest, AVolleyHitsEachPartOfTheScreenOnce) {
  write(
      "雷霆万钧",
      "<SkillLTWJ m_type='雷霆万钧' m_FdurationTime='1' m_delaTime='0.5' m_delaCount='5.5' m_liftTime='9'/>");
  write("雷霆万钧_1", "<SkillCollider/>");
  const Quat leaning = Quat::fromAxis({1, 0, 0}, 20);
  hero.object().setRotation(leaning);
  cast(TypeSkill::雷霆万钧);
  EXPECT_NEAR(hero.object().forward().y, 0, 1e-4f) << "he stands upright meanwhile";
  step(2);
  std::vector<int> sixths;  // of the screen
  for (float z : places("雷霆万钧_1"))
    sixths.push_back(int(cameras.GetMainCamera()->toViewport({0, 0, z}).x * 6));
  EXPECT_THAT(sixths, ElementsAre(0, 1, 2, 3, 4, 5)) << "five and a half a wave are six";
  stepFor(1.1f);
  EXPECT_FALSE(SkillManage::isSkill());
  EXPECT_NEAR(hero.object().forward().y, (leaning * Vec3(0, 0, 1)).y, 1e-4f) << "and leans again";
}

TEST_F(SkillKindsTest, AVolleyOfMillionsIsCutOff) {
  write("雷霆万钧",
        "<SkillLTWJ m_type='雷霆万钧' m_FdurationTime='1' m_delaTime='0' m_delaCount='1e9' m_liftTime='9'/>");
  write("雷霆万钧_1", "<SkillCollider/>");
  // Takes out what was logged so far, so that the check below sees the messages of this cast
  // alone.
  logged();
  cast(TypeSkill::雷霆万钧);
  step(3);
  EXPECT_LE(places("雷霆万钧_1").size(), 3000u);
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("2147483647 waves"), HasSubstr("1000000000 pieces")));
}

TEST_F(SkillKindsTest, DashesKeepTheirDirectionAndEndWhereTheyBegan) {
  write("电光一闪",
        "<SkillDGYS m_type='电光一闪' m_FdurationTime='1' m_lifeTime1='1'><m_listData>"
        "<SkillDGYSData offset='0 0 4' time='0.2'/><SkillDGYSData offset='0 2 0' time='0.2'/>"
        "<SkillDGYSData time='0.1'/></m_listData></SkillDGYS>");
  write("电光一闪_1", "<SkillCollider/>");
  putHero(1);
  cast(TypeSkill::电光一闪);
  // The first dash takes 0.2 s and leads from 1 to 1 + 4 = 5. At 0.24 s and 0.32 s the second is
  // under way, which changes y and leaves z at 5.
  stepFor(0.24f);
  EXPECT_THAT(hero.object().position().z, FloatNear(5, 0.01f));
  stepFor(0.08f);
  EXPECT_THAT(hero.object().position().z, FloatNear(5, 0.01f)) << "the second one goes straight up";
  EXPECT_GT(hero.object().position().y, 0.5f);
  stepFor(1);
  EXPECT_THAT(hero.object().position().z, FloatNear(1, 0.01f));
}

}  // namespace

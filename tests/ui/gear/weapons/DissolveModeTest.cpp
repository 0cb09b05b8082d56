/*
 * Checks a figure that changes from its first weapon to its second and dissolves up to half way
 * while it is active. Activating the figure starts the show and deactivating it resets the
 * material, so the tests steer it by setActive() and by time alone.
 */
#include "ui/gear/weapons/DissolveMode.h"

#include "engine/render/MeshRenderer.h"
#include "tests/support/EngineTest.h"

namespace {

struct DissolveModeTest : EngineTest {
  DissolveModeTest() {
    // Kept inactive while it is put together, so that the show does not start before the weapons
    // and times are set.
    figure->setActive(false);
    show = figure->add<DissolveMode>();
    body = figure->add<MeshRenderer>();
    body->setSharedMaterial(Material::make("Dissolve"));
    show->m_weapon1 = Object::create("First", figure);
    show->m_weapon2 = Object::create("Second", figure);
  }
  float dissolved() const { return body->sharedMaterial()->getFloat("_DissolvePercent"); }
  // Both weapons are checked, so having both or neither visible fails as well.
  bool isFirst() const { return show->m_weapon1->isActive() && !show->m_weapon2->isActive(); }
  bool isSecond() const { return !show->m_weapon1->isActive() && show->m_weapon2->isActive(); }

  Ref<Object> figure = Object::create("Figure");
  Ref<DissolveMode> show;
  Ref<MeshRenderer> body;
};

TEST_F(DissolveModeTest, TheSecondWeaponComesAndAllDissolvesHalfWay) {
  show->m_delayTs = 2;
  show->m_weaponDelay = 0.5f;
  figure->setActive(true);
  EXPECT_TRUE(isFirst());
  stepFor(0.4f);
  EXPECT_TRUE(isFirst());
  // After 0.4 of 2 seconds the share is 0.4 / 2 = 0.2. The weapons change in between, at 0.5
  // seconds.
  EXPECT_NEAR(dissolved(), 0.2f, 0.03f);
  stepFor(0.2f);
  EXPECT_TRUE(isSecond());
  stepFor(2);
  // By now 2.6 seconds have passed, more than the whole delay, yet the value stays just below one
  // half.
  EXPECT_LT(dissolved(), 0.5f);
  EXPECT_GT(dissolved(), 0.45f);

  figure->setActive(false);
  EXPECT_EQ(dissolved(), 0) << "others use the same material";
  figure->setActive(true);
  EXPECT_TRUE(isFirst()) << "it begins anew";
}

}  // namespace

/*
 * Binds roles and then rides to one view and expects a new picture after each.
 */
#include "ui/shop/gifts/GiftPictures.h"

#include "engine/ui/SpriteRenderer.h"
#include "tests/ui/flow/FlowTest.h"

namespace {

using GiftPicturesTest = FlowTest;

TEST_F(GiftPicturesTest, RolesAndRidesHaveTheirOwn) {
  Object& view = Object::create("view");
  auto& shown = view.add<SpriteRenderer>();
  Asset<Sprite> last;
  // Compares only with the picture just before, so the first ride must also differ from the last
  // role.
  auto expectNew = [&] {
    EXPECT_TRUE(shown.sprite() && shown.sprite() != last);
    last = shown.sprite();
  };
  for (int role : {99, 100, 104}) view.getOrAdd<DefaultRoleModel>().BindRole(role, 0), expectNew();
  for (int ride : {929, 930, 932}) view.getOrAdd<DefaultRiderModel>().BindPet(ride), expectNew();
}

}  // namespace

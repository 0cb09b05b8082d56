/*
 * Checks that a clip can drive a face's look by name, and that the look set beforehand comes back
 * once the clip has ended.
 */
#include "engine/render/Face.h"

#include "engine/animation/ClipPlayer.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct FaceTest : EngineTest {
  ContentFolder content;
};

TEST_F(FaceTest, ClipsChooseItsLookByName) {
  content.write("Clips.xml", R"xml(<clips><clip name="Flinch">
    <pose at="0"><part path="Head" Face.look="Hurt"/></pose>
    <pose at="0.5"><part path="Head" Face.look="Angry"/></pose>
    <rest at="1"/>
  </clip></clips>)xml");
  Object& figure = Object::create("Figure");
  Face& face = Object::create("Head", &figure).add<Face>();
  face.setLook(Look::Blink);
  ClipPlayer& player = figure.add<ClipPlayer>();
  player.setClips(Resources::load<ClipSet>("Clips"));
  player.play("Flinch");
  // One round lasts 0.5 seconds, so the looks are read at 0.4, 0.9 and 1.4, clear of the changes
  // at 0.5 and 1.
  for (Look look : {Look::Hurt, Look::Angry, Look::Blink}) {
    step(2, 0.2f);
    EXPECT_EQ(face.look(), look);
    step(1, 0.1f);
  }
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace

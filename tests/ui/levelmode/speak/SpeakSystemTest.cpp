/*
 * Checks which scripts of speech are still to be played. The two tables are written before
 * Initialize reads them, and the test then marks levels as visited and asks again.
 */
#include "ui/levelmode/speak/SpeakSystem.h"

#include "tests/support/StoreTest.h"

namespace {

struct SpeakSystemTest : StoreTest {
  SpeakSystemTest() : StoreTest({2}) {
    content.write("data/speaksItemsAttrs.xml",
                  R"(<ArrayOfSpeakItem><SpeakItem ID="3" messeage="hi"/></ArrayOfSpeakItem>)");
    // The part of the list that is no number is dropped, leaving 3 and 5. Level 8 may repeat its
    // script, so a visit leaves it unvisited.
    content.write("data/speakModelLevels.xml", R"(<ArrayOfSpeakModelLevel>
      <SpeakModelLevel ID="7" speaks="3_x_5"/><SpeakModelLevel ID="8" onlyOne="false"/></ArrayOfSpeakModelLevel>)");
    SpeakSystem::instance->Initialize();
  }
};

TEST_F(SpeakSystemTest, ScriptIsPlayedOnceUnlessItMayComeAgain) {
  SpeakSystem& speak = *SpeakSystem::instance;
  EXPECT_THAT(speak.getSpeakModelLevel(7)->speaksList, testing::ElementsAre(3, 5));
  EXPECT_FALSE(speak.getSpeakItem(5)) << "a missing line is none";
  // A level without a script counts as visited, so nothing is played for it.
  EXPECT_TRUE(speak.isVisit(99));
  for (int id : {7, 8}) {
    EXPECT_FALSE(speak.isVisit(id));
    speak.visit(id);
  }
  EXPECT_TRUE(speak.isVisit(7));
  // Visits are remembered by key: the same level is new under another one.
  EXPECT_FALSE(speak.isVisit(7, "another key"));
  EXPECT_FALSE(speak.isVisit(8));
}

}  // namespace

/*
 * Checks how templates and scenes are read from XML, how they are copied, and how mistakes in them
 * are reported. Tests write small files into a content folder, load them by name and compare the
 * resulting objects, the journal and the log. Guard has fields of many kinds, so its element
 * exercises the reading of plain values, lists, records, references, templates and signals.
 * References lead to objects inside the same copy, and a mistake costs one value or element while
 * the rest still loads.
 */
#include "engine/scene/Template.h"

#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Signal.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::EndsWith;

enum class Mood { Calm, Angry };
const Names& names(Mood) {
  // Two names may stand for one value: "Furious" reads as Angry.
  static const Names table{{"Calm", Mood::Calm}, {"Angry", Mood::Angry}, {"Furious", Mood::Angry}};
  return table;
}

struct Step {
  Vec3 to{0};
  // Holds when the content leaves the pause out, as the first step in Guard.xml does.
  float pause = 1;
  Ref<Object> mark;
  static const Record description;
};
const Record Step::description =
    Record::of<Step>("step").field("to", &Step::to).field("pause", &Step::pause).field("mark", &Step::mark);

struct Guard : Component {
  static const Class description;
  // Notes the position to show that an object already stands in its place when its components are
  // created.
  void onCreated() override { Journal::note("created at " + toText(object().position().z)); }
  void OnWake(int loudness) { Journal::note(object().name() + " wakes at " + std::to_string(loudness)); }
  float speed() const { return m_speed; }
  // The limit reveals whether a value came through the setter: "9" must end up as 5.
  void setSpeed(float speed) { m_speed = std::min(speed, 5.0f); }

  Mood mood = Mood::Calm;
  std::vector<int> rounds;
  std::vector<std::string> songs;
  std::vector<Step> steps;
  Ref<Object> hand;
  Ref<Object> weapon() const { return m_weapon; }
  void setWeapon(Ref<Object> weapon) {
    m_weapon = weapon;
    // This trace on the weapon shows which object the setter was given, the original or the copy.
    if (weapon) weapon->setTag("Enemy");
  }
  Ref<Guard> partner;
  std::vector<Ref<Object>> posts;
  Asset<Template> shot;
  Signal<int> alarmed;

 private:
  static std::string toText(float value) { return std::to_string(int(value)); }
  float m_speed = 1;
  Ref<Object> m_weapon;
};
// Speed and weapon are read and written through methods, the other fields directly.
const Class Guard::description =
    Class::of<Guard>("Guard")
        .field("speed", &Guard::speed, &Guard::setSpeed)
        .field("mood", &Guard::mood)
        .field("rounds", &Guard::rounds)
        .field("songs", &Guard::songs)
        .field("steps", &Guard::steps)
        .field("hand", &Guard::hand)
        .field("weapon", &Guard::weapon, &Guard::setWeapon)
        .field("partner", &Guard::partner)
        .field("posts", &Guard::posts)
        .field("shot", &Guard::shot)
        .field("alarmed", &Guard::alarmed)
        .operation("OnWake", &Guard::OnWake);

struct TemplateTest : EngineTest {
  TemplateTest() {
    content.write("Shot.xml", R"(<object name="Shot"/>)");
    // Paths count from the object that holds the component, and "/" is the root of the template.
    // "Helper:OnWake" passes on the emitted value, while "OnWake(7)" calls the guard itself with a
    // fixed one. A step may give its fields as attributes or as elements.
    content.write("Guard.xml", R"xml(
      <object name="Guard" layer="Enemy" position="0 0 3">
        <Guard speed="9" mood="Furious" rounds="3 1 2" songs="Long road; Lantern" hand="Body/Hand" partner="Helper" shot="Shot"
               posts="Body/Hand; Long way"
               alarmed="Helper:OnWake; OnWake(7)">
          <steps>
            <step to="1 0 0" mark="/"/>
            <step to="2 0 0"><pause>0.5</pause></step>
          </steps>
        </Guard>
        <object name="Body"><object name="Hand" active="false"/></object>
        <object name="Helper"><Guard partner="/"/></object>
        <object name="Long way"><Guard enabled="false"/></object>
      </object>)xml");
  }
  ContentFolder content;
};

TEST_F(TemplateTest, WhatIsMissingIsLoggedOnceUntilAnotherFolderBringsIt) {
  // Three attempts leave one line in the log, since a missing file is remembered.
  for (int i = 0; i < 3; ++i) EXPECT_FALSE(Resources::load<Template>("Late"));
  EXPECT_THAT(logged(), ElementsAre("cannot load \"Late\": there is no such file"));
  EXPECT_FALSE(Resources::find<Template>(std::string(300, 'a'))) << "no file can have such a name";
  // A new content folder makes the engine forget what was missing, so the same name loads now.
  ContentFolder update;
  update.write("Late.xml", R"(<object name="Late"/>)");
  EXPECT_TRUE(Resources::load<Template>("Late"));
}

TEST_F(TemplateTest, AListNamesAllThatStandOnAShelfAtOnce) {
  content.write("Shop.xml", R"(
    <object name="Shop">
      <Guard posts="Shelf/*; Till; ./Shelf/*/Price"/>
      <object name="Shelf">
        <object name="Card"><object name="Price"/></object>
        <object name="Line"/>
        <object name="Card"><object name="Price"/></object>
      </object>
      <object name="Till"/>
      <object name="Empty"><Guard posts="Till/*"/></object>
    </object>)");
  Object& shop = Resources::load<Template>("Shop")->copy();
  Refs<Object> cards = shop.find("Shelf")->children();
  // Entries keep the order of the list and, within a star, that of the children. The second card
  // has no Price and is passed over without a message, which leaves 3 + 1 + 2 entries.
  EXPECT_THAT(shop.get<Guard>()->posts, ElementsAre(cards[0], cards[1], cards[2], shop.find("Till"),
                                                    cards[0]->find("Price"), cards[2]->find("Price")));
  EXPECT_THAT(logged(), ElementsAre(EndsWith("Shop.xml:10: nothing fits \"Till/*\"")));
}

TEST_F(TemplateTest, AReferenceLeftOutIsToWhatHasItsName) {
  // Weapon and partner are left out, so objects of these names are looked for at any depth below.
  // The hand is given as "Spare" and must not go to the object named hand.
  content.write("Post.xml", R"(
    <object name="Post">
      <Guard hand="Spare"/>
      <object name="Tower"><object name="weapon"/><object name="partner"><Guard/></object></object>
      <object name="hand"/>
      <object name="Spare"/>
    </object>)");
  Object& post = Resources::load<Template>("Post")->copy();
  Guard& guard = *post.get<Guard>();
  EXPECT_EQ(guard.weapon(), post.find("Tower/weapon"));
  EXPECT_EQ(guard.partner, post.find("Tower/partner")->get<Guard>());
  EXPECT_EQ(guard.hand, post.find("Spare")) << "it is not left out";
  EXPECT_FALSE(guard.partner->partner) << "only what lies below counts";
  // A reference that is left out and finds no namesake stays empty without a message.
  EXPECT_THAT(logged(), ElementsAre());
}

// Panels may lie in folders below UI/. They are found by their names alone.
TEST_F(TemplateTest, PanelIsFoundInAnyRoomAndDoublesAreNamed) {
  content.write("UI/hud/Pause.xml", "<object name=\"Rest\"/>");
  content.write("UI/shop/Buy.xml", "<object name=\"Buy\"/>");
  content.write("UI/events/Buy.xml", "<object name=\"Buy\"/>");
  // The file's name counts, not the name of the object in it, and the folder hud need not be
  // given.
  EXPECT_EQ(Resources::load<Template>("UI/Pause")->original->name(), "Rest");
  EXPECT_THAT(
      logged(), ElementsAre(testing::AllOf(testing::HasSubstr("one name"), testing::HasSubstr("shop/Buy.xml"),
                                           testing::HasSubstr("events/Buy.xml"))));
  // The search through folders is for names that start with UI/.
  EXPECT_FALSE(Resources::load<Template>("Pause"));
}

TEST_F(TemplateTest, CopyHasItsOwnValuesAndInnerReferences) {
  auto guards = Resources::load<Template>("Guard");
  ASSERT_TRUE(guards);
  EXPECT_THAT(Journal::take(), ElementsAre()) << "a template never gets a hook";

  Object& copy = guards->copyAt({0, 0, 8});
  // Three, because the guard on "Long way" is created although it is not enabled. The given place
  // has replaced the 3 of the file before any hook ran.
  EXPECT_THAT(Journal::take(), ElementsAre("created at 8", "created at 8", "created at 8"));
  EXPECT_EQ(copy.name(), "Guard(Clone)");
  // The hand names no layer and has that of the root.
  EXPECT_EQ(copy.find("Body/Hand")->layer(), Project::layer("Enemy"));
  EXPECT_FALSE(copy.find("Body/Hand")->isActive());

  Guard& guard = *copy.get<Guard>();
  EXPECT_EQ(guard.speed(), 5) << "set through its setter";
  EXPECT_EQ(guard.mood, Mood::Angry);
  EXPECT_THAT(guard.rounds, ElementsAre(3, 1, 2));
  EXPECT_THAT(guard.songs, ElementsAre("Long road", "Lantern"));
  EXPECT_EQ(guard.hand, copy.find("Body/Hand"));
  // The partner's "/" leads to the root of this copy and not to that of the template.
  EXPECT_EQ(guard.partner->partner, copy.get<Guard>());
  EXPECT_THAT(guard.posts, ElementsAre(copy.find("Body/Hand"), copy.find("Long way")));
  EXPECT_FALSE(copy.find("Long way")->get<Guard>()->isRunning());
  ASSERT_EQ(guard.steps.size(), 2u);
  EXPECT_EQ(guard.steps[0].mark, Ref(copy));
  EXPECT_EQ(guard.steps[1].pause, 0.5f);
  EXPECT_EQ(guard.shot, Resources::load<Template>("Shot"));

  guard.alarmed.emit(4);
  // The helper gets the emitted 4, the guard its fixed 7.
  EXPECT_THAT(Journal::take(), ElementsAre("Helper wakes at 4", "Guard(Clone) wakes at 7"));

  guard.mood = Mood::Calm;
  Object& second = copy.copyInactive(&copy);
  EXPECT_EQ(second.get<Guard>()->mood, Mood::Calm) << "live objects are copied with their present values";
  EXPECT_EQ(second.get<Guard>()->hand, second.find("Body/Hand"));
  // The second copy is inactive, so its guards have had no hook yet.
  EXPECT_THAT(Journal::take(), ElementsAre());
  EXPECT_THAT(logged(), ElementsAre());
}

TEST_F(TemplateTest, SetterOfACopyNeverSeesTheOriginals) {
  Object& original = Object::create("guard");
  Object& spear = Object::create("spear", &original);
  original.add<Guard>().setWeapon(spear);
  // Overwrites the tag from setWeapon, so that a setter called with the original during the copy
  // would show by bringing "Enemy" back.
  spear.setTag("");
  Object& copy = original.copy();
  EXPECT_EQ(copy.get<Guard>()->weapon(), copy.find("spear"));
  EXPECT_TRUE(copy.find("spear")->hasTag("Enemy"));
  EXPECT_TRUE(spear.hasTag(""));
}

TEST_F(TemplateTest, OneLineFitsSeveralParts) {
  content.write("Fan.xml", R"(<object name="Fan"><object name="Paper"/></object>)");
  content.write("Dancer.xml", R"(
    <object><object name="Chest"><object name="HandL"/><object name="HandR"/></object></object>)");
  // One at or copy element may name several places, parted by semicolons, and is carried out at
  // each. A bare name such as HandL is also found deeper down, here below the chest.
  content.write("Show.xml", R"(
    <copy of="Dancer">
      <at path="HandL; Chest/HandR" scale="2 2 2"/>
      <copy of="Fan" into="HandR; HandL" tag="Enemy" position="0 1 0"><at path="Paper" active="false"/></copy>
      <object into="Foot"/>
    </copy>)");
  auto show = Resources::load<Template>("Show");
  ASSERT_TRUE(show);
  for (const char* hand : {"Chest/HandL", "Chest/HandR"}) {
    Ref<Object> fan = show->original->find(hand)->find("Fan");
    ASSERT_TRUE(fan) << hand;
    EXPECT_EQ(fan->parent()->localScale(), Vec3(2));
    // The position is local to the hand, so the hand's scale of 2 does not change it.
    EXPECT_EQ(fan->localPosition(), Vec3(0, 1, 0));
    EXPECT_TRUE(fan->hasTag("Enemy"));
    EXPECT_FALSE(fan->find("Paper")->isActiveSelf());
  }
  // A place that does not exist is logged, and the rest of the copy is still made.
  EXPECT_THAT(logged(), ElementsAre(EndsWith("Show.xml:5: there is nothing at \"Foot\"")));
}

TEST_F(TemplateTest, WhatIsAddedToACopyIsOnItsLayer) {
  // The feather names no layer, the shadow names its own.
  content.write(
      "Hat.xml",
      R"(<object name="Hat"><object name="Feather"/><object name="Shadow" layer="Ground"/></object>)");
  content.write(
      "Captain.xml",
      R"(<copy of="Guard"><copy of="Hat" into="Body/Hand"/><object name="Badge" layer="Ground"/></copy>)");
  const Object& captain = *Resources::load<Template>("Captain")->original;
  int enemy = Project::layer("Enemy"), ground = Project::layer("Ground");
  // The feather takes the layer of the guard it is put into, while a layer written in the file
  // stays as it is.
  EXPECT_EQ(captain.find("Body/Hand/Hat/Feather")->layer(), enemy);
  EXPECT_EQ(captain.find("Body/Hand/Hat/Shadow")->layer(), ground);
  EXPECT_EQ(captain.find("Badge")->layer(), ground);
}

TEST_F(TemplateTest, MistakesAreNamedWithTheirPlaceAndTheRestLoads) {
  content.write("Wrong.xml", R"xml(<object name="Wrong">
    <Guard speed="fast" mood="glad" hat="red"/>
    <NoSuchClass/>
    <object name="Kept" hand="Nowhere" tag="Ghost">
      <Guard partner="Kept/Missing" alarmed="OnSleep; OnWake(loud)"/>
    </object>
    <copy of="Guard" name="Second"><Guard speed="2"/><at path="Body/Hand" active="true"/></copy>
    <fancy/><copy of="Nowhere"/>
    <object name="Last"><Guard partner="Second/Body" hand="Hand"/></object>
  </object>)xml");
  auto wrong = Resources::load<Template>("Wrong");
  ASSERT_TRUE(wrong);
  EXPECT_THAT(
      logged(),
      ElementsAre(
          EndsWith("Wrong.xml:3: there is no class NoSuchClass"),
          EndsWith("Wrong.xml:8: there is no element <fancy>"),
          EndsWith("Wrong.xml:8: there is no template \"Nowhere\""),
          EndsWith("Wrong.xml:2: \"fast\" does not read as float"),
          EndsWith("Wrong.xml:2: \"glad\" does not read as one of Calm, Angry, Furious"),
          EndsWith("Wrong.xml:2: Guard has no field \"hat\""),
          EndsWith("Wrong.xml:4: there is no object \"Nowhere\""),
          EndsWith("Wrong.xml:4: there is no tag Ghost"),
          EndsWith("Wrong.xml:5: there is no object \"Kept/Missing\""),
          EndsWith("Wrong.xml:5: nothing here answers to \"OnSleep\""),
          EndsWith("Wrong.xml:5: OnWake cannot take \"loud\""),
          EndsWith("Wrong.xml:9: \"Second/Body\" has no Guard"),
          EndsWith("Wrong.xml:9: there is no object \"Hand\", but a \"Second/Body/Hand\"")));
  Object& second = *wrong->original->find("Second");
  // A Guard element inside a copy changes the guard that is already there and does not add
  // another.
  EXPECT_EQ(second.getAll<Guard>().size(), 1u);
  EXPECT_EQ(second.get<Guard>()->speed(), 2);
  EXPECT_TRUE(second.find("Body/Hand")->isActiveSelf());

  EXPECT_FALSE(Resources::load<Template>("Missing"));
  // A path that leads out of the content folder loads nothing, although there is a Guard. Both
  // attempts are logged.
  EXPECT_FALSE(Resources::load<Template>("../Guard"));
  EXPECT_EQ(logged().size(), 2u);
}

TEST_F(TemplateTest, SceneEndsTheOldOneAndBringsWhatIsKeptAlong) {
  // Works on a copy of the project, changes its scenes and puts it in use as a whole. Scene 0 is
  // then Boot.
  Project project = Project::get();
  project.scenes = {{"Boot"}, {"Menu"}};
  Project::use(project);
  content.write(
      "Scenes/Boot.xml", R"(<scene><object name="Door"/><object name="Kept" position="1 2 3"/></scene>)");
  content.write("Scenes/Menu.xml",
                R"(<scene><object name="Menu"><object name="Guard"><Guard/></object></object></scene>)");
  Scene::load(0);
  step(2);
  Ref<Object> door = Scene::find("Door"), kept = Scene::find("Kept");
  ASSERT_TRUE(door);
  kept->keepAcrossScenes();

  auto loading = Scene::load("Menu");
  // Loading is just begun by the call; the change of scene takes place in the steps that follow.
  EXPECT_FALSE(loading->isDone);
  step(2);
  EXPECT_TRUE(loading->isDone);
  EXPECT_EQ(loading->progress, 1);
  EXPECT_EQ(Scene::name(), "Menu");
  EXPECT_FALSE(door);
  EXPECT_EQ(Scene::find("Kept"), kept);
  kept->setLocalScale(Vec3(2));
  // Scaling a kept object must leave its position alone.
  EXPECT_EQ(kept->position(), Vec3(1, 2, 3));
  // A bare name also finds an object that is not at the top of the scene.
  EXPECT_EQ(Scene::find("Menu/Guard"), Scene::find("Guard"));
  EXPECT_EQ(Scene::get<Guard>()->object().name(), "Guard");

  // Three loads at once are carried out one after the other in the order of the calls. The missing
  // scene is done after one step with an error and leaves Menu standing; Boot and then Menu take
  // two steps each.
  auto missing = Scene::load("Nowhere"), next = Scene::load("Boot"), last = Scene::load("Menu");
  step();
  EXPECT_TRUE(missing->isDone);
  EXPECT_EQ(missing->error, "there is no scene Nowhere");
  EXPECT_EQ(Scene::name(), "Menu");
  step(2);
  EXPECT_TRUE(next->isDone);
  EXPECT_EQ(Scene::name(), "Boot");
  step(2);
  EXPECT_TRUE(last->isDone);
  EXPECT_EQ(Scene::name(), "Menu");
}

TEST_F(TemplateTest, WrongPathInASceneNamesWhatWasMeant) {
  Project project = Project::get();
  project.scenes = {{"Boot"}};
  Project::use(project);
  content.write(
      "Scenes/Boot.xml",
      "<scene>\n<object name=\"Door\"><Guard hand=\"Wall/Lamp\"/></object><object name=\"Lamp\"/></scene>");
  Scene::load(0);
  step(3);
  // The whole path leads nowhere, so the message offers an object that has its last name.
  EXPECT_THAT(
      logged(), ElementsAre(EndsWith("Boot.xml:2: there is no object \"Wall/Lamp\", but a \"Lamp\"")));
}

TEST_F(TemplateTest, SceneFindsTheFirstThatIsActive) {
  Object& managers = Object::create("Managers");
  Object::createInactive("Ground", &managers);
  Object& ground = Object::create("Ground", &managers);
  Object::createInactive("Managers");
  // Both the bare name and the path pass over the inactive Ground, although it was made first.
  for (const char* path : {"Ground", "Managers/Ground"}) EXPECT_EQ(Scene::find(path), Ref(ground));
  managers.setActive(false);
  // The ground itself is still switched on, but what lies below an inactive parent does not count
  // as active.
  EXPECT_FALSE(Scene::find("Ground"));
}

TEST_F(TemplateTest, MessagesReachEveryComponentThatListsThem) {
  // Messages reach components on an inactive object too, though it gets no hooks.
  Object& object = Object::createInactive("a");
  object.add<Guard>();
  object.add<Guard>();
  object.send("OnWake", 3);
  EXPECT_THAT(Journal::take(), ElementsAre("a wakes at 3", "a wakes at 3"));
  // A text that does not read as a number cannot be passed to OnWake, so neither guard notes
  // anything.
  object.send("OnWake", "loud");
  object.send("NoSuchThing");
  EXPECT_EQ(logged().size(), 2u);
  // With Required, a message that nobody answers is an error and names the object.
  object.send("NoSuchThing", {}, Receiver::Required);
  EXPECT_THAT(logged(), ElementsAre("nothing on a answers to NoSuchThing"));
}

}  // namespace

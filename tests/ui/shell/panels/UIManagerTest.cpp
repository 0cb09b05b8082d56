/*
 * Drives the panel manager through showing, hiding, preparing, moving and destroying panels, and
 * checks who is on the stack and who is told about it. Small templates written to a content folder
 * become panels that note each message in a journal, so a test can compare the exact order of
 * messages. Journal::take also empties the journal, so several tests call it to drop the notes of
 * their setup. Later tests cover painting, fading, screen shapes, panel groups and the registered
 * interface.
 */
#include "ui/shell/panels/UIManager.h"

#include "engine/input/Input.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/SortingOrder.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GraphicsDriver.h"
#include "ui/shell/panels/FadingPicture.h"
#include "ui/shell/panels/PanelGroups.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// A panel that notes the messages of the manager: "A GainFocus".
struct Listening : Component {
  static const Class description;
  void GainFocus() { note("GainFocus"); }
  void LooseFocus() { note("LooseFocus"); }
  void OnClose() { note("OnClose"); }
  // The name is cut at the first bracket, so that a copy called "A(Clone)" notes itself as "A". A
  // name without a bracket stays whole.
  void note(const char* message) const {
    Journal::note(object().name().substr(0, object().name().find('(')) + " " + message);
  }
};
const Class Listening::description =
    Class::of<Listening>("Listening")
        .operation("GainFocus", &Listening::GainFocus)
        .operation("LooseFocus", &Listening::LooseFocus)
        .operation("OnClose", &Listening::OnClose);

// Shows or hides panels while it opens.
struct Busy : Component {
  static const Class description;
  // It is static because the manager makes the panel, so a test has no instance to set it on
  // beforehand.
  static inline std::function<void()> opening;
  // The exchange empties the function before it runs, so it serves for one opening. A test must
  // set it before each time Busy is enabled, as calling an empty function throws.
  void onEnabled() override { std::exchange(opening, nullptr)(); }
  void GainFocus() { Journal::note("Busy GainFocus"); }
};
const Class Busy::description = Class::of<Busy>("Busy").operation("GainFocus", &Busy::GainFocus);

struct UIManagerTest : EngineTest {
  // The members below are made before this body runs, so the folder and the manager are ready
  // here. The two templates differ in their names only.
  UIManagerTest() {
    for (const char* name : {"A", "B"})
      content.write(
          fmt::format("UI/{}.xml", name), fmt::format(R"(<object name="{}"><Listening/></object>)", name));
    manager.UIRoot = root;
  }

  // Names from the top of the stack downwards, until the manager has no panel for the index.
  std::vector<std::string> stack() {
    std::vector<std::string> names;
    for (int i = 0; Ref<Object> panel = manager.GetTopPanel(i); ++i)
      names.push_back(panel->name().substr(0, panel->name().find('(')));
    return names;
  }
  // Press and release each get a frame of their own, so the next call is a new press.
  void pressBack() {
    Input::feedKey(kBack, true);
    step();
    Input::feedKey(kBack, false);
    step();
  }
  // False for a panel that is kept but inactive as well as for one that does not exist.
  bool isShown(const char* name) {
    Ref<Object> panel = manager.GetPanel(name);
    return panel && panel->isActive();
  }

  ContentFolder content;
  Object& root = Object::create("UIRoot");
  UIManager& manager = root.add<UIManager>();
};

TEST_F(UIManagerTest, TheTopPanelKnowsThatItHasTheFocusAndHearsTheBackKey) {
  // With no panel open the key must do nothing, and the first journal below indeed begins with A.
  pressBack();
  manager.ShowPanel("A", 0);
  manager.ShowPanel("B", 10);
  EXPECT_THAT(Journal::take(), ElementsAre("A GainFocus", "A LooseFocus", "B GainFocus"));
  EXPECT_EQ(manager.GetTopPanelZ(), 10);
  pressBack();
  EXPECT_TRUE(isShown("B")) << "it decides for itself";
  manager.HidePanel("B", false);
  pressBack();
  // OnClose alone did not hide B, so it is the first note here. The others come from HidePanel,
  // which tells the panel that goes before the one that is uncovered, and from the second key.
  EXPECT_THAT(Journal::take(), ElementsAre("B OnClose", "B LooseFocus", "A GainFocus", "A OnClose"));
  manager.ShowPanel("B", 0);
  // B is switched off without the manager knowing, while it is still the last one shown. The key
  // must pass over it to A.
  manager.GetPanel("B")->setActive(false);
  Journal::take();
  pressBack();
  EXPECT_THAT(Journal::take(), ElementsAre("A OnClose")) << "nobody sees the other one";
}

TEST_F(UIManagerTest, APanelMayShowAndHidePanelsWhileItOpens) {
  content.write("UI/Busy.xml", R"(<object name="Busy"><Busy/></object>)");
  manager.PanelEvent.add(manager, [&](const std::string& name, bool isShow, const UIManager::Panels&) {
    Journal::note(name + (isShow ? " shown" : " hidden"));
  });
  // The panel is hidden from within its own ShowPanel call. Afterwards that call must neither
  // report it as shown nor give it the focus.
  Busy::opening = [&] { manager.HidePanel("Busy", false); };
  manager.ShowPanel("Busy", 0);
  EXPECT_THAT(stack(), IsEmpty());
  EXPECT_THAT(Journal::take(), ElementsAre("Busy hidden"));

  Busy::opening = [&] { manager.ShowPanel("A", 0); };
  manager.ShowPanel("Busy", 0);
  // A opened during the opening of Busy and stays above it. That is why Busy is reported as shown
  // but gets no GainFocus.
  EXPECT_THAT(stack(), ElementsAre("A", "Busy"));
  EXPECT_THAT(Journal::take(), ElementsAre("A shown", "A GainFocus", "Busy shown"));
  // Now the panel is destroyed while it is being shown. It is hidden first so that the next
  // ShowPanel enables it again and so runs the function.
  Busy::opening = [&] { manager.HidePanel("Busy", true); };
  manager.HidePanel("Busy", false);
  manager.ShowPanel("Busy", 0);
  EXPECT_THAT(stack(), ElementsAre("A"));
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(UIManagerTest, HidingACoveredPanelLeavesTheFocusWhereItIs) {
  manager.ShowPanel("A", 0);
  manager.ShowPanel("B", 0);
  Journal::take();
  manager.HidePanel("A", false);
  // A hears LooseFocus although B had already taken the focus, and B, which keeps it, hears
  // nothing.
  EXPECT_THAT(Journal::take(), ElementsAre("A LooseFocus"));
  EXPECT_THAT(stack(), ElementsAre("B"));
}

TEST_F(UIManagerTest, APanelThatIsShownAgainComesToTheTop) {
  manager.ShowPanel("A", 0);
  manager.ShowPanel("B", 10);
  // A comes above B although its z of 0 is less than the 10 of B: the latest call decides. It also
  // becomes the last child of the root, at index 1.
  manager.ShowPanel("A", 0);
  EXPECT_THAT(stack(), ElementsAre("A", "B"));
  EXPECT_EQ(manager.GetPanel("A")->siblingIndex(), 1);
  // Preparing a panel that is already open hides it and takes it off the stack.
  manager.PrefarePanel("A");
  EXPECT_THAT(stack(), ElementsAre("B")) << "the back key must not go to a hidden panel";
}

TEST_F(UIManagerTest, APanelIsMadeOnceAndKeptUntilItIsDestroyed) {
  manager.PrefarePanel("A");
  Ref<Object> first = manager.GetPanel("A");
  EXPECT_FALSE(first->isActive());
  manager.ShowPanel("A", 0);
  manager.HidePanel("A", false);
  manager.ShowPanel("A", 0);
  // Hiding with false keeps the object, so showing gives the same one again. Hiding with true
  // destroys it, and the next showing makes another.
  EXPECT_EQ(manager.GetPanel("A"), first);
  manager.HidePanel("A", true);
  EXPECT_FALSE(manager.GetPanel("A"));
  manager.ShowPanel("A", 0);
  EXPECT_NE(manager.GetPanel("A"), first);
  manager.GetPanel("A")->destroyNow();
  manager.ShowPanel("A", 0);
  EXPECT_TRUE(isShown("A")) << "also when somebody else has destroyed it";
}

TEST_F(UIManagerTest, APreparedPanelIsPaintedBeforeItIsShown) {
  Graphics::start(Display::Hidden);
  keepGraphicsDriver();
  // The sprite gets a function instead of pixels, so the journal tells when the picture is really
  // made.
  auto picture = std::make_shared<Sprite>([] {
    Journal::note("painted");
    return Pages::white();
  });
  Object& placed = Object::create("Pictures", root);
  placed.setActive(false);
  auto& image = placed.add<Image>();
  image.setSprite(picture);
  image.rectangle().setOwnSize({10, 10});
  // No frame runs and nothing is shown between this call and the check, so the painting must
  // happen within the call.
  manager.PrefarePanel("Pictures");
  EXPECT_THAT(Journal::take(), ElementsAre("painted"));
  Graphics::stop();
}

TEST_F(UIManagerTest, APanelOfTheSceneServesWhereThereIsNoTemplate) {
  Object& placed = Object::create("Placed", root);
  placed.setActive(false);
  manager.ShowPanel("Placed", 0);
  EXPECT_TRUE(isShown("Placed"));
  EXPECT_FALSE(placed.isActive()) << "it is only copied";
  // This object has the name of a template but no Listening component, which shows below which of
  // the two was used.
  Object::create("A", root);
  manager.ShowPanel("A", 0);
  EXPECT_TRUE(manager.GetPanel("A")->get<Listening>()) << "the template comes first";
  manager.HidePanel("Placed", true);
  // The copy was destroyed by the line before, so the name now leads to the object in the scene.
  // Hiding it is no error, and nothing is logged.
  manager.HidePanel("Placed", false);
  EXPECT_EQ(manager.GetPanel("Placed"), Ref(placed)) << "now it is kept itself";
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(UIManagerTest, WhatIsNotThereIsReported) {
  std::vector<std::string> heard;
  manager.PanelEvent.add(manager, [&](const std::string& name, bool isShow, const UIManager::Panels& panels) {
    heard.push_back(fmt::format("{} {} {}", name, isShow, panels.size()));
  });
  manager.ShowPanel("A", 0);
  manager.HidePanel("Nobody", false);
  manager.MovePanel("Nobody", 5);
  EXPECT_THAT(logged(), ElementsAre("Can't HidePanel : Nobody Because it not exist!",
                                    "Can't MovePanel : Nobody Because it not exist!"));
  // Hiding an unknown panel logs an error and still raises the event, with the one open panel in
  // the list. Moving an unknown panel only logs.
  EXPECT_THAT(heard, ElementsAre("A true 1", "Nobody false 1"));
}

TEST_F(UIManagerTest, APanelPutAsideRunsOnAndComesBackWhole) {
  manager.ShowPanel("A", 0);
  Journal::take();
  GameHelper::movePanel("A");
  EXPECT_THAT(Journal::take(), IsEmpty());
  EXPECT_THAT(stack(), IsEmpty());
  Ref<Listening> panel = manager.GetPanel("A")->get<Listening>();
  // Moving the panel aside takes it off the stack without a message and without disabling it. Its
  // components run on, so isOnEnable is what tells that it is away.
  EXPECT_TRUE(panel->isRunning());
  EXPECT_FALSE(GameHelper::isOnEnable(*panel));
  manager.ShowPanel("A", 0);
  EXPECT_TRUE(GameHelper::isOnEnable(*panel));
  EXPECT_EQ(panel->object().localPosition().x, 0);
}

TEST_F(UIManagerTest, AScreenOfAnotherShapeStretchesThePanelsOnRequest) {
  // The usual screen is 1280 x 720. At 1280 x 960 the width fits and the height is 960 / 720 = 4/3
  // of the usual, so only y is stretched. At 2560 x 1440 both double, the shape is the same and
  // the scale stays 1.
  struct {
    Vec2 screen;
    Vec3 scale;
  } const cases[] = {
      {{1280, 720}, {1, 1, 1}},
      {{2560, 1440}, {1, 1, 1}},
      {{1280, 960}, {1, 4 / 3.0f, 1}},
      {{2560, 720}, {2, 1, 1}}};
  for (const auto& one : cases) {
    Screen::pixels = one.screen;
    // It is made inactive so that isAutoScale is set before the manager is enabled.
    Object& object = Object::createInactive("Root");
    object.add<Canvas>();
    auto& scaled = object.add<UIManager>();
    scaled.isAutoScale = true;
    object.setActive(true);
    EXPECT_EQ(scaled.GetScale(), one.scale) << one.screen.x << " x " << one.screen.y;
  }
  // The screen size is shared by all tests, so it must be put back.
  Screen::pixels = Screen::kReference;
}

TEST_F(UIManagerTest, APanelThatIsHiddenFadesFromSight) {
  Graphics::start(Display::Hidden);
  keepGraphicsDriver();
  Object& placed = Object::create("Pictures", root);
  placed.add<Image>().rectangle().setOwnSize({10, 10});
  manager.ShowPanel("Pictures", 0);
  manager.HidePanel("Pictures", false);
  // The panel itself is inactive at once. A separate object fades in its place and has removed
  // itself 0.2 seconds later.
  EXPECT_FALSE(isShown("Pictures"));
  EXPECT_TRUE(root.find("FadingPicture"));
  stepFor(0.2f);
  EXPECT_FALSE(root.find("FadingPicture"));

  // With this component the fading picture gets a sorting order above 0, so it covers panels that
  // open meanwhile.
  manager.GetPanel("Pictures")->add<FadesInFront>();
  manager.ShowPanel("Pictures", 0);
  manager.HidePanel("Pictures", false);
  auto order = root.find("FadingPicture")->get<SortingOrder>();
  EXPECT_TRUE(order && order->order() > 0) << "what opened behind the curtain would lie on it";
  Graphics::stop();
}

// --- groups

TEST_F(UIManagerTest, OnlyThePanelsOfTheCurrentGroupAreKept) {
  EXPECT_TRUE(GameHelper::isPoorState(""));
  GameHelper::addPoor("UI", {"A"});
  GameHelper::addPoor("GAME", {"B"});
  GameHelper::initPoor("UI", false);
  EXPECT_TRUE(manager.GetPanel("A"));
  manager.ShowPanel("A", 0);
  // Changing the group removes A although it is open at this moment, and makes B.
  GameHelper::initPoor("GAME", true);
  EXPECT_TRUE(GameHelper::isPoorState("GAME"));
  EXPECT_FALSE(manager.GetPanel("A"));
  EXPECT_TRUE(manager.GetPanel("B"));
  // A is in no list of GAME. Added here, it must outlast the change from UI to GAME that follows.
  GameHelper::addPoorDontClear({"A"});
  GameHelper::initPoor("UI", false);
  GameHelper::initPoor("GAME", false);
  EXPECT_TRUE(manager.GetPanel("A")) << "it belongs to every group now";
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(UIManagerTest, MakesOneInterface) {
  struct Shop : RegisteredInterface {};
  struct Bank : RegisteredInterface {};
  EXPECT_FALSE(UIManager::GetInterface<Shop>());
  EXPECT_EQ(logged().size(), 1);
  UIManager::RegisterInterface<Shop>();
  auto shop = UIManager::GetInterface<Shop>();
  EXPECT_TRUE(shop);
  UIManager::RegisterInterface<Bank>();
  // The first registered interface stays: a second registration does not replace it, and asking
  // for the second type gives nothing.
  EXPECT_EQ(UIManager::GetInterface<Shop>(), shop);
  EXPECT_FALSE(UIManager::GetInterface<Bank>());
}

}  // namespace

/*
 * Runs one-line scripts that tap widgets or ask what is shown, against a canvas built from a
 * template. The widgets are laid out so that they differ in one point each: usable, not
 * interactable, covered, off the screen, without a picture or fully transparent. run returns good
 * or the bare reason of the failure.
 */
#include "engine/play/PlayScript.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

std::string run(const std::string& line) {
  try {
    PlayScript("ui.play", line).run();
    return "good";
  } catch (const std::exception& error) {
    std::string text = error.what();
    // Cuts off the place and the line itself with the colon and blank after it: "ui.play:1: tap
    // Parked: it is not shown" becomes "it is not shown". The message has to contain the line word
    // for word.
    return text.substr(text.find(line) + line.size() + 2);
  }
}

struct WidgetWordsTest : EngineTest {
  WidgetWordsTest() {
    // Later objects lie on top. Note spans x 225 to 375 and so hides Under, from 250 to 350, but
    // leaves Buy free, which ends at 100.
    content.write("Canvas.xml", R"(
      <object name="Canvas"><Canvas/>
        <object name="Shop"><Image/><Rectangle size="800 600"/>
          <object name="Buy" position="0 100 0"><Rectangle size="200 80"/><Image/><Button/>
            <object name="Label"><Text text="确定 1"/></object>
          </object>
          <object name="Gift" position="0 -100 0"><Rectangle size="200 80"/><Image/><Button interactable="false"/></object>
          <object name="Under" position="300 0 0"><Rectangle size="100 80"/><Image/><Button/></object>
        </object>
        <object name="Note" position="300 0 0"><Rectangle size="150 150"/><Image/></object>
        <object name="Parked" position="9999 0 0"><Rectangle size="800 600"/><Image/></object>
        <object name="Tips"><Rectangle size="800 600"/></object>
        <object name="Layers"><object name="Toast"><Rectangle size="200 50"/><Image touchable="false" alpha="0"/></object></object>
      </object>)");
    Resources::load<Template>("Canvas")->copy();
    step();
  }
  ContentFolder content;
};

TEST_F(WidgetWordsTest, TapsOnlyWhatAFingerCouldUse) {
  struct Case {
    const char* line;
    const char* result;
  } cases[] = {
      {"tap Shop/Buy", "good"},
      {"tap Shop/Gift", "it cannot be used now"},
      {"tap Shop/Under", "it is covered by Canvas(Clone)/Note"},
      {"tap Parked", "it is not shown"},
      {"tap Shop/Sell", "it is not shown"},
  };
  int clicks = 0;
  Scene::find("Buy")->get<Button>()->clicked.add(*Scene::find("Buy"), [&] { ++clicks; });
  for (const Case& one : cases) EXPECT_EQ(run(one.line), one.result) << one.line;
  EXPECT_EQ(clicks, 1);
}

TEST_F(WidgetWordsTest, KnowsWhatIsShownAndOnTop) {
  // Note is on top although three objects come after it: Parked is off the screen, Tips has no
  // image and Toast has an alpha of 0. A text has to match as a whole.
  for (const char* line :
       {"expect panel Shop", "expect not panel Parked", "expect not panel Tips", "expect top Note",
        "expect not top Shop", "expect text Shop/Buy \"确定 1\"", "expect not text Shop/Buy 确定"})
    EXPECT_EQ(run(line), "good") << line;
  Scene::find("Note")->setActive(false);
  EXPECT_EQ(run("expect top Shop"), "good");
  Scene::find("Toast")->get<Image>()->setAlpha(1);
  EXPECT_EQ(run("expect top Toast"), "good");
  // Layers has no image of its own and counts as top through its child Toast.
  EXPECT_EQ(run("expect top Layers"), "good");
  EXPECT_EQ(run("expect not top Shop"), "good");

  Object& other = Object::create("Other");
  other.add<Canvas>();
  Object::create("Tutorial", &other).add<Image>().rectangle().setOwnSize({100, 100});
  EXPECT_EQ(run("expect top Tutorial"), "good") << "on a canvas in front";
  EXPECT_EQ(run("expect not top Layers"), "good");
}

}  // namespace

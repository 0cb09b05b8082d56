/*
 * Plays the offer of a prop for watching a video, from the button in the HUD over the panel and
 * the question of the device to the help in the run. PropGame notes what the run receives, and
 * Journal also shows whether the fight goes on, so the tests can compare both and their order.
 * Waits between the steps let the panel open and the next video load.
 */
#include "ui/hud/props/GameRunVideoProps.h"

#include "engine/device/DeviceQuestion.h"
#include "engine/ui/Button.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct PropGame : NotingGame {
  void UseProp(const UIPropInfo& prop) override {
    // Type and amount, so "1 30" is the attack prop with its 30 percent.
    Journal::note(fmt::format("{} {}", int(prop.type), prop.num));
  }
};

struct GameRunVideoPropsTest : HudTest {
  GameRunVideoPropsTest() {
    facade().SetUIInterface(std::make_shared<PropGame>());
    GameRunUI::Show();
    stepFor(1);  // until the device has loaded videos
    hud().ShowPropButtons();
    stepFor(0.4f);
  }
  static void answer(const std::string& choice) {
    tap(path("propButtons/m_buttons/Attack"));
    // Once a video has helped, the button opens no panel, and there is nothing more to answer.
    if (!widget("UIVideoProp")) return;
    stepFor(0.3f);
    tap("UIVideoProp/Plate/m_buttonOK");
    step(3);
    DeviceQuestion::top()->find("Panel/Plate/Choices/" + choice)->get<Button>()->click();
    step(3);
  }
};

TEST_F(GameRunVideoPropsTest, AVideoHelpsOnceInARun) {
  answer("跳过");
  stepFor(3);  // so long nobody can ask for another one
  EXPECT_THAT(Journal::take(), IsEmpty());
  EXPECT_TRUE(widget("UIVideoProp")) << "he may try again";
  EXPECT_EQ(text("UIVideoProp/Plate/Info/m_labelInfo"), "观看视频即可获得攻击+30%效果\n是否观看视频");
  press(kBack);
  EXPECT_THAT(Journal::take(), ElementsAre("resumed"));

  answer("看完");
  // The order counts: the fight goes on first, and then the prop is used in it.
  EXPECT_THAT(Journal::take(), ElementsAre("resumed", "1 30"));
  answer("看完");
  EXPECT_THAT(Journal::take(), IsEmpty());
  EXPECT_FALSE(widget("UIVideoProp"));
}

TEST_F(GameRunVideoPropsTest, AVideoThatEndsAfterItsOfferChangesNothing) {
  for (bool opensAgain : {false, true}) {
    tap(path("propButtons/m_buttons/Attack"));
    stepFor(0.3f);
    tap("UIVideoProp/Plate/m_buttonOK");
    step(3);
    // The panel closes while the video still runs. In the second round it is open again when the
    // answer comes, and this new offer must not take the answer for its own.
    UIManager::instance->HidePanel("UIVideoProp");
    if (opensAgain) UIManager::instance->ShowPanel("UIVideoProp");
    step();
    DeviceQuestion::top()->find("Panel/Plate/Choices/看完")->get<Button>()->click();
    step(3);
    EXPECT_THAT(Journal::take(), IsEmpty()) << "neither help nor a fight that goes on";
    stepFor(3);  // until there is another one
  }
}

TEST_F(GameRunVideoPropsTest, HealingComesOnceTheHeroIsWeak) {
  EXPECT_FALSE(widget(path("propButtons/m_buttons/Heal")));
  hud().SwitchPropButtons();
  // A second call during the change must neither undo it nor start it twice.
  hud().SwitchPropButtons();
  stepFor(1);
  EXPECT_TRUE(widget(path("propButtons/m_buttons/Heal")));
  EXPECT_TRUE(widget(path("propButtons/m_buttons/Attack")));
  EXPECT_FALSE(widget(path("propButtons/m_buttons/Defend")));
  // A new run begins without the buttons, until ShowPropButtons is called again.
  GameRunUI::Show();
  EXPECT_FALSE(widget(path("propButtons")));
}

TEST_F(GameRunVideoPropsTest, HealingComesAlsoWhenAShopOpensMeanwhile) {
  hud().SwitchPropButtons();
  step();
  // Hides the HUD one frame into the change, which cuts its motion short. Afterwards the healing
  // must be there and the row back at its place, not stuck halfway.
  hud().SetActive(false);
  stepFor(1);
  hud().SetActive(true);
  step();
  EXPECT_TRUE(widget(path("propButtons/m_buttons/Heal")));
  EXPECT_EQ(widget(path("propButtons/m_buttons"))->localPosition(), Vec3(0));
}

TEST_F(GameRunVideoPropsTest, NobodySeesThemOnTheFirstLevel) {
  // Level 2 comes first, so level 1 has to take away buttons that are already seen.
  for (int level : {2, 1}) {
    ModelLevelManager::instance->CurLevelID = level;
    hud().ShowPropButtons();
    EXPECT_EQ(bool(widget(path("propButtons/m_buttons/Attack"))), level == 2);
  }
}

TEST_F(GameRunVideoPropsTest, NobodySeesThemWhereTheyCannotBePressed) {
  hud().HideAllUI();
  EXPECT_FALSE(widget(path("propButtons"))) << "an offer fills the screen";
  // The constructor has shown the buttons for a touch screen; with a set-top box the same calls
  // must leave them out.
  IptvManager::Instance->isSetTopBox = true;
  GameRunUI::Show();
  hud().ShowPropButtons();
  EXPECT_FALSE(widget(path("propButtons/m_buttons/Attack"))) << "there is only a remote control";
}

}  // namespace

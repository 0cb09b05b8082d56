/*
 * Checks the settings and the panels reached from there: muting by remote control, the texts of
 * the help and about panels, the rows that open pages of the device, and a list that slides back
 * into its bounds. The fixture puts a MusicManager into the scene before each test.
 */
#include "tests/ui/flow/FlowTest.h"
#include "ui/audio/MusicManager.h"
#include "ui/menu/settings/AchievementList.h"
#include "ui/menu/settings/InformationPanels.h"
#include "ui/menu/settings/UISet.h"

namespace {

struct SettingsTest : FlowTest {
  SettingsTest() { Object::create("MusicManager").add<MusicManager>(); }
};

TEST_F(SettingsTest, TheRemoteControlMakesTheGameSilentForGood) {
  UISet::Show();
  step();
  press(kConfirm);
  EXPECT_TRUE(facade().IsMute());
  press(kBack);
  EXPECT_FALSE(widget("UISet"));
  UISet::Show();
  step();
  EXPECT_TRUE(facade().IsMute()) << "opening the panel changes nothing";
  press(kConfirm);
  EXPECT_FALSE(facade().IsMute());
}

TEST_F(SettingsTest, OnePressBringsTheSoundThatThePhoneHasSwitchedOff) {
  // The sound goes off without the panel's own switch, so the first press must turn it on and not
  // mute it once more.
  MusicManager::TurnOff();
  UISet::Show();
  step();
  press(kConfirm);
  EXPECT_TRUE(MusicManager::IsMusicOn());
}

TEST_F(SettingsTest, TheDeviceBringsTheTexts) {
  UIHelp::Show();
  AboutUI::Show();
  step();
  EXPECT_FALSE(text("UIHelp/Plate/Room/Text").empty());
  EXPECT_FALSE(text("AboutUI/Plate/Room/Text").empty());
}

TEST_F(SettingsTest, EveryPageOfTheDeviceHasAButton) {
  UISet::Show();
  step();
  // Drops the calls made while the panel opened, so that what is found below comes from the rows.
  StandInDevice::takeCalls();
  const Object& rows = *widget("UISet/Plate/Rows");
  for (int i = 0; i < rows.childCount(); ++i) rows.child(i).get<Button>()->click();
  auto calls = StandInDevice::takeCalls();
  for (const char* page :
       {"jumpUserprivacyPage", "jumpUserServerPage", "ShowSDKInfo", "ShowPersionInfo", "AccountLogout"})
    EXPECT_THAT(calls, testing::Contains(testing::HasSubstr(page)));
}

TEST_F(SettingsTest, AListGlidesBackIntoItsRoom) {
  // A list of 1000 may stand between 0 and 140: -20 is drawn up to 0, 200 falls back to 140, and
  // 100 stays. One of 600 fits and returns to 0.
  struct {
    float height, from, to;
  } const kCases[] = {{1000, -20, 0}, {1000, 200, 140}, {1000, 100, 100}, {600, 50, 0}};
  for (auto [height, from, to] : kCases) {
    Object& object = Object::create("List");
    auto& list = object.add<AchievementList>();
    list.maxHeight = height;
    // Position and target start out equal, so any movement is the list's own correction.
    object.setLocalPosition({0, from, 0});
    list.targetPos.y = from;
    list.isRegisterHeight = true;
    stepFor(3);
    EXPECT_NEAR(object.localPosition().y, to, 1) << height << " " << from;
  }
}

}  // namespace

/*
 * Advances a Frenzies by hand and watches whether the fishing rules make shots free. Times are
 * parts of the configured duration, so the checks hold for any value of it.
 */
#include "game/contest/Frenzies.h"

#include "engine/storage/Files.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/gear/ships/ShipConfig.h"
#include "ui/hud/contest/GameRunFishUI.h"

namespace {

struct FrenziesTest : HudTest {
  FrenziesTest() {
    GameDataManager::SetGameMode(GameModel::捕鱼模式);
    GameRunUI::Show();
    fish().Show();
  }
  static GameRunFishUI& fish() { return *hud().m_fishUI; }
  static bool isFree() { return fish().rules().isFree(); }

  Frenzies frenzies;
};

TEST_F(FrenziesTest, TheGoldenOneIsHalfAsLongAndLeavesTheFirstItsTime) {
  float time = fish().game_getBullectCrazyTime();
  frenzies.begin();
  frenzies.advance(0.4f * time);
  frenzies.beginGolden();
  frenzies.advance(0.55f * time);
  // The golden one lasts 0.5 and has had 0.55, while the first stands at 0.95 and ends within the
  // next 0.1.
  EXPECT_FALSE(fish().rules().isGolden);
  EXPECT_TRUE(isFree());
  frenzies.advance(0.1f * time);
  EXPECT_FALSE(isFree());
}

TEST_F(FrenziesTest, AShipWithoutFrenziesShootsForCoinsOnly) {
  Files::write(PathConfig::getFilePath(ConfigType::XML, "ShipAttr"),
               R"(<ArrayOfShipConfig><ShipConfig itemID="1300" index="1" minLevel="1" maxLevel="1"
                  propertyInfo="201,211,221"/></ArrayOfShipConfig>)");
  // The written ship counts only once it is reloaded and the screen is shown again.
  FileUtil::ReloadConfig("ShipAttr");
  fish().Show();
  frenzies.begin();
  EXPECT_FALSE(isFree());
  frenzies.beginGolden();
  EXPECT_FALSE(isFree());
}

}  // namespace

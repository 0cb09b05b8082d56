// The whole game, from a server's answer to what the player pays.
#include <gtest/gtest.h>

#include "core/update/ConfigUpdateManager.h"
#include "engine/Engine.h"
#include "engine/device/DeviceMessages.h"
#include "engine/play/PlayScript.h"
#include "engine/play/ScriptHand.h"
#include "engine/scene/Scene.h"
#include "engine/storage/FreshFolder.h"
#include "engine/storage/Http.h"
#include "services/prices/PayConfigManager.h"
#include "tests/support/HttpServer.h"
#include "tests/support/NoErrors.h"

namespace {

// The id of an entry in the price table, and a price that must differ from the one the game starts
// with, or the test would prove nothing.
constexpr int kPrice = 321, kNewCoins = 5;

// Asks the current instance on every call, so it stays right after the engine has been restarted.
int coins() {
  return PayConfigManager::instance->getPayConfig(kPrice)->priceInCoin;
}

struct NewTablesTest : testing::Test {
  NewTablesTest() { startGame(); }
  ~NewTablesTest() override { Engine::stop(); }

  // Serves the first start and the restart. Both use the same player folder, so files stored by
  // the first run are there for the second.
  void startGame() {
    ScriptHand::begin();
    Engine::start({.display = Display::None, .data = player.path(), .seed = 1});
    // The scene loads over several frames, so frames must pass until it is done.
    for (auto entered = Scene::load(0); !entered->isDone;) ScriptHand::passFrame();
    PlayScript("start", "until panel SelectModelUI 5").run();
  }

  // These members are ready before the constructor's body starts the game, and they outlive
  // Engine::stop in the destructor, so the engine never runs without its folder.
  NoErrors noErrors;
  FreshFolder player;
  HttpServer server;
};

TEST_F(NewTablesTest, NewPricesCountAtOnceAndAfterTheNextStart) {
  constexpr const char* kList = R"(<UpdateInfo><version>7</version><items>
    <UpdateItem><fileName>pay_config</fileName><id>1</id><url>{}/prices</url></UpdateItem>
  </items></UpdateInfo>)";
  constexpr const char* kPrices =
      R"(<ArrayOfPayConfigItem><PayConfigItem id="{}" priceInCoin="{}"/></ArrayOfPayConfigItem>)";
  server.answer("/100100/updateConfig7.xml", fmt::format(kList, server.address()));
  server.answer("/prices", fmt::format(kPrices, kPrice, kNewCoins));
  ASSERT_NE(coins(), kNewCoins);
  ASSERT_TRUE(ConfigUpdateManager::instance) << "it stands in no scene";
  ConfigUpdateManager::instance->configCentre = server.address() + "/";
  // Version 7 in this message leads to updateConfig7.xml, whose list in turn leads to /prices.
  DeviceMessages::send(
      "TavrinManager", "onGotPackageListData", R"({"status": 1, "param": {"configVerV2": 7}})");
  // Some time passes before the first question, since the download may not have begun right after
  // the message.
  do ScriptHand::pass(0.1f);
  while (Http::isBusy());
  ScriptHand::pass(0.1f);
  EXPECT_EQ(coins(), kNewCoins);

  // The test sends no version after this start, so the new price has to come from the player's
  // folder.
  Engine::stop();
  startGame();
  EXPECT_EQ(coins(), kNewCoins);
}

}  // namespace

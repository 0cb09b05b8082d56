#include "core/saved/PlayerUtils.h"

#include "core/saved/MD5Code.h"
#include "engine/Engine.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct PlayerUtilsTest : EngineTest {
  DataFolder player;
  PlayerUtilsTest() { Preferences::open(); }
};

TEST_F(PlayerUtilsTest, ReadsBackWhatWasSaved) {
  PlayerUtils::Save("int", 42);
  PlayerUtils::Save("float", 0.1f);
  PlayerUtils::Save("empty", "");
  EXPECT_EQ(PlayerUtils::GetInt("int", 0), 42);
  EXPECT_EQ(PlayerUtils::GetString("int", ""), "42");
  EXPECT_EQ(PlayerUtils::GetFloat("float", 0), 0.1f);
  EXPECT_EQ(PlayerUtils::GetString("empty", "default"), "");
  EXPECT_EQ(PlayerUtils::GetInt("empty", 7), 7);
  EXPECT_EQ(PlayerUtils::GetFloat("missing", 1.5f), 1.5f);
  EXPECT_EQ(PlayerUtils::GetString("missing", "默认"), "默认");
  EXPECT_FALSE(PlayerUtils::HasKey("missing"));
  EXPECT_FALSE(Preferences::has("int")) << "keys are scrambled";
}

TEST_F(PlayerUtilsTest, EntriesBelongToTheDeviceThatWroteThemFirst) {
  Files::write("device-id", "first");
  PlayerUtils::Save("gold", 5);
  std::string key = PlayerUtils::GetKey("gold");
  EXPECT_EQ(MD5Code::Decode(key), "goldfirst");

  Engine::clear();  // the device gets another name, and the game starts again
  Preferences::open();
  Files::write("device-id", "second");
  EXPECT_EQ(PlayerUtils::GetInt("gold", 0), 5);
  EXPECT_EQ(Preferences::getText("new_imei"), "second");

  Engine::clear();  // the entries are carried to a device of its own name
  Preferences::open();
  Preferences::remove("imei");
  EXPECT_EQ(PlayerUtils::GetInt("gold", 0), 0);
}

}  // namespace

#include "services/server/Tav_Editor.h"

#include <unistd.h>

#include "engine/device/Platform.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "engine/storage/Http.h"
#include "services/facade/TavrinSDK.h"
#include "services/server/ServerData.h"
#include "services/server/UServerTest.h"
#include "tests/support/HttpServer.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;

struct Tav_EditorTest : ServicesTest {
  Tav_EditorTest() {
    platform.isEditor = true;
    Tav_Editor::server = server.address();
  }
  ~Tav_EditorTest() override { Tav_Editor::server = before; }

  // Steps until no request is under way, then twice more so that the replies are handled. The
  // short sleep gives the transfer time to go on.
  static void run() {
    do step(), usleep(200);
    while (Http::isBusy());
    step(2);
  }

  static std::string rename() {
    TavrinManager::instance->tavrinSDK->UpdateNickName(
        "阿灯", "", Answer<bool>([](bool isGood) { Journal::note(isGood ? "yes" : "no"); }, false));
    run();
    return fmt::format("{}", fmt::join(Journal::take(), " "));
  }

  // Members are set up before the constructor's body runs, so this still catches the old address,
  // which the destructor puts back.
  std::string before = Tav_Editor::server;
  HttpServer server;
};

TEST_F(Tav_EditorTest, AsksTheTestServer) {
  server.answer("/fenbrook/getPacksList/", R"({"status": 1, "param": {"lamps": 7}})");
  start();
  run();
  EXPECT_THAT(
      server.requests(), ElementsAre("POST /fenbrook/getPacksList/ app_id=100100&channel_id=&uid=100100"));
  EXPECT_EQ(ServerData::GetIntParam("lamps", 0), 7);

  // Without a UServerTest in the scene a new name is accepted with no request to the server.
  EXPECT_EQ(rename(), "yes") << "nobody is asked";
}

TEST_F(Tav_EditorTest, FetchesThePictureOfTheActivity) {
  start();
  server.answer("/225/img_activity.png", Texture::make(2, 1, {{1, 2, 3, 255}, {4, 5, 6, 255}})->encodePng());
  std::string file;
  Tav_Editor().TestActivityIconPath(Callback<std::string>([&](std::string path) { file = path; }));
  run();
  // The file holds the raw pixels, 2 × 1 with four bytes each, and not the PNG that was sent.
  EXPECT_EQ(Files::read(file), (std::string{1, 2, 3, '\xff', 4, 5, 6, '\xff'}));
}

TEST_F(Tav_EditorTest, AsksForANameWhereASceneWantsIt) {
  start();
  run();
  Object::create("Test").add<UServerTest>();
  // Requests made by start() are left out of the count: the two renames must add exactly two.
  std::size_t before = server.requests().size();
  EXPECT_EQ(rename(), "no") << "the server says nothing";
  server.answer("/fenbrook/user/updateUser", R"({"status": 1})");
  EXPECT_EQ(rename(), "yes");
  ASSERT_EQ(server.requests().size(), before + 2);
  EXPECT_THAT(server.requests().back(), testing::HasSubstr("&version=1&unlock=1&nickname="));
}

}  // namespace

/*
 * Asks for one picture again and again and checks who gets it, how often the server is asked and
 * what stays in ImageCache. ask() leaves a callback that notes its name and the width of the
 * texture, and answers() steps until Http is idle and returns the notes in their order. The
 * picture is 2 pixels wide, so a good answer ends in 2.
 */
#include "ui/shell/sprites/FileLoader.h"

#include "engine/storage/Files.h"
#include "engine/storage/Http.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/DataFolder.h"
#include "tests/support/HttpServer.h"

namespace {

struct FileLoaderTest : CanvasTest {
  DataFolder player;
  HttpServer server;
  // Uses server, which must therefore be declared before it.
  std::string url = server.address() + "/back.png";
  std::string picture = Texture::make(2, 1, {{1, 2, 3, 255}, {4, 5, 6, 255}})->encodePng();

  void ask(const std::string& name) {
    FileLoader::instance().loadAsyncImage(
        url, {canvas, [name](const Asset<Texture>& texture) {
                Journal::note(fmt::format("{} {}", name, texture->width()));
              }});
  }
  static std::vector<std::string> answers() {
    step(3);
    stepUntil([] { return !Http::isBusy(); });
    step(3);
    return Journal::take();
  }
};

TEST_F(FileLoaderTest, OneDownloadServesAllWhoWait) {
  server.answer("/back.png", picture);
  Ref<Image> image = place("image", canvas, {0, 0}, {9, 9}).get<Image>();
  Object& gone = place("gone", canvas, {0, 0}, {9, 9});
  ask("A");
  FileLoader::instance().loadAsyncImage(url, gone.get<Image>());
  FileLoader::instance().loadAsyncImage(url, image);
  ask("B");
  // It goes while the download is still awaited; the others must get their answers all the same.
  gone.destroyNow();
  EXPECT_THAT(answers(), testing::ElementsAre("A 2", "B 2"));
  EXPECT_EQ(image->sprite()->size, Vec2(2, 1));
  ask("C");
  EXPECT_THAT(answers(), testing::ElementsAre("C 2"));
  EXPECT_EQ(server.requests().size(), 1u) << "the device has it now";
}

TEST_F(FileLoaderTest, OnlyPicturesAreKept) {
  server.answer("/back.png", "<html>Log in</html>");
  ask("A");
  // A gets no answer from a page that is no picture, but goes on waiting: the download that B
  // starts answers both.
  EXPECT_THAT(answers(), testing::IsEmpty());
  EXPECT_THAT(Files::list("ImageCache"), testing::IsEmpty());
  server.answer("/back.png", picture);
  ask("B");
  EXPECT_THAT(answers(), testing::ElementsAre("A 2", "B 2"));

  std::string kept = "ImageCache/" + Files::list("ImageCache").at(0);
  // A damaged file in the cache must be fetched and written anew, not shown or taken for a
  // failure.
  Files::write(kept, "half a pic");
  ask("C");
  EXPECT_THAT(answers(), testing::ElementsAre("C 2"));
  EXPECT_NE(Files::read(kept), "half a pic");
}

}  // namespace

// Plays every script in tests/play, each in a game of its own: Panels.play with the content in Panels/ beside it, if
// there is any. `./run --play tests/play/Panels.play --content tests/play/Panels` shows the same in a window.
#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/play/PlayScript.h"
#include "engine/scene/Scene.h"
#include "engine/storage/FreshFolder.h"
#include "engine/storage/Resources.h"

namespace fs = std::filesystem;

namespace {

std::vector<fs::path> scripts() {
  std::vector<fs::path> found;
  for (const auto& entry : fs::directory_iterator(Resources::ownFolder().parent_path() / "tests/play"))
    if (entry.path().extension() == ".play") found.push_back(entry.path());
  return found;
}

}  // namespace

class PlayTest : public testing::TestWithParam<fs::path> {
 protected:
  PlayTest() {
    EngineOptions options{.display = Display::None, .data = m_player.path(), .seed = 1};
    fs::path content = fs::path(GetParam()).replace_extension();
    if (fs::is_directory(content)) options.content = content;
    Engine::start(options);
    Scene::load(0);
  }
  ~PlayTest() override { Engine::stop(); }

 private:
  FreshFolder m_player;
};

TEST_P(PlayTest, GoesAsTheScriptSays) {
  EXPECT_NO_THROW(PlayScript(GetParam()).run());
}

INSTANTIATE_TEST_SUITE_P(Scripts, PlayTest, testing::ValuesIn(scripts()),
                         [](const auto& script) { return script.param.stem().string(); });

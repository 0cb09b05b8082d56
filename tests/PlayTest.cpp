// Plays every script in tests/play, each in a game of its own: Panels.play with the content in Panels/ beside it, if
// there is any. `./run --play tests/play/Panels.play --content tests/play/Panels` shows the same in a window.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>

#include "engine/Engine.h"
#include "engine/play/PlayScript.h"
#include "engine/play/ScriptHand.h"
#include "engine/render/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/storage/FreshFolder.h"
#include "engine/storage/Resources.h"
#include "tests/support/GraphicsDriver.h"
#include "tests/support/NoErrors.h"

namespace {

namespace fs = std::filesystem;

bool takesPictures(const fs::path& script) {
  std::ifstream lines(script);
  for (std::string line; std::getline(lines, line);)
    if (line.starts_with("shot ")) return true;
  return false;
}

constexpr float kSmall = 0.25f;  // only the course counts here, and small pictures are drawn far sooner

enum class Which { All, WithPictures };

std::vector<fs::path> scripts(Which which) {
  std::vector<fs::path> found;
  for (const auto& entry : fs::directory_iterator(Resources::ownFolder().parent_path() / "tests/play"))
    if (entry.path().extension() == ".play" && (which == Which::All || takesPictures(entry.path())))
      found.push_back(entry.path());
  return found;
}

std::string nameOf(const testing::TestParamInfo<fs::path>& script) {
  return script.param.stem().string();
}

class PlayTest : public testing::TestWithParam<fs::path> {
 protected:
  void play(Display display) {
    NoErrors noErrors;
    EngineOptions options{.display = display, .data = m_player.path(), .seed = 1};
    fs::path content = fs::path(GetParam()).replace_extension();
    if (fs::is_directory(content)) options.content = content;
    ScriptHand::begin();
    Screen::pixels = Screen::kReference * kSmall;
    Engine::start(options);
    keepGraphicsDriver();
    for (auto entered = Scene::load(0); !entered->isDone;) ScriptHand::passFrame();
    if (display == Display::Hidden) ScriptHand::setPictures(m_player.path() / "pictures");
    EXPECT_NO_THROW(PlayScript(GetParam()).run());
    ScriptHand::setPictures({});
    Engine::stop();
  }

 private:
  FreshFolder m_player;
};

TEST_P(PlayTest, GoesAsTheScriptSays) {
  play(Display::None);
}

class DrawnPlayTest : public PlayTest {};

TEST_P(DrawnPlayTest, GoesTheSame) {
  play(Display::Hidden);
}

INSTANTIATE_TEST_SUITE_P(Scripts, PlayTest, testing::ValuesIn(scripts(Which::All)), nameOf);
INSTANTIATE_TEST_SUITE_P(Scripts, DrawnPlayTest, testing::ValuesIn(scripts(Which::WithPictures)), nameOf);

}  // namespace

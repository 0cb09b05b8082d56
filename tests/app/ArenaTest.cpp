/*
 * Runs the Arena scene without a display and checks imps and the hero over simulated time. The
 * fixture starts the engine with a fixed seed, steps until the scene is entered and an imp exists,
 * and stops the engine after each test. Time passes only through steps of 0.02 seconds.
 */
#include <gtest/gtest.h>

#include "app/arena/figures/Hero.h"
#include "app/arena/figures/Imp.h"
#include "engine/Engine.h"
#include "engine/animation/Animator.h"
#include "engine/scene/Scene.h"
#include "tests/support/DataFolder.h"

namespace {

class ArenaTest : public testing::Test {
 protected:
  ArenaTest() {
    Engine::start({.display = Display::None, .data = m_player.path(), .seed = 1});
    auto entered = Scene::load("Arena");
    stepUntil([&] { return entered->isDone; });
    hero = Scene::get<Hero>();
    stepUntil([] { return bool(Scene::get<Imp>()); });
  }
  ~ArenaTest() override { Engine::stop(); }

  // The condition is tested before each step, so one that already holds costs no frame. After 500
  // steps, or 10 simulated seconds, the assertion fails. It leaves only this function, so the
  // caller still goes on.
  static void stepUntil(const std::function<bool()>& isOver) {
    for (int frames = 0; !isOver(); ++frames) {
      ASSERT_LT(frames, 500);
      Engine::step(0.02f);
    }
  }
  static float height(const Ref<Imp>& imp) { return imp->object().position().y; }

  Ref<Hero> hero;

 private:
  DataFolder m_player;
};

TEST_F(ArenaTest, BeatenImpsComeBackFromThePool) {
  std::set<Ref<Imp>> seen;
  for (int i = 0; i < 8; ++i) {
    Ref<Imp> imp = Scene::get<Imp>();
    seen.insert(imp);
    imp->take({.damage = 1000}, *hero);
    stepUntil([&] { return !imp->object().isActive(); });
    stepUntil([] { return bool(Scene::get<Imp>()); });
  }
  // Eight beaten imps must share at most four objects, so some came back.
  EXPECT_LT(seen.size(), 5u);
  EXPECT_EQ(Scene::get<Imp>()->health().left(), Scene::get<Imp>()->health().maximum);
}

TEST_F(ArenaTest, WhoIsStruckInTheAirStillComesDown) {
  Ref<Imp> imp = Scene::get<Imp>();
  imp->take({.damage = 1, .lift = 8}, *hero);
  stepUntil([&] { return height(imp) > 0.8f; });
  imp->take({.damage = 1}, *hero);
  stepUntil([&] { return height(imp) == 0; });
}

TEST_F(ArenaTest, APressedStrikeWaitsForItsTurnInTheChain) {
  std::vector<std::string> strikes;
  for (int frame = 0; frame < 60; ++frame) {
    hero->strike();
    Engine::step(0.02f);
    std::string_view state = hero->animator().current().name;
    if (state.starts_with("Strike") && (strikes.empty() || strikes.back() != state))
      strikes.emplace_back(state);
  }
  ASSERT_GE(strikes.size(), 3u);
  // Cuts off whatever followed the third strike. The assertion before it matters, as resize would
  // fill a shorter list with empty names.
  strikes.resize(3);
  EXPECT_EQ(strikes, (std::vector<std::string>{"Strike1", "Strike2", "Strike3"}));
}

}  // namespace

/*
 * Runs a round as a chain of routines. The first frame subscribes to the spawner's count and
 * starts play, which brings the hero in, hands over the controls, waits for his death and shows
 * the result. Meanwhile the back key and the panels' operations pause the fight, resume it or load
 * the scene again.
 */
#include "app/arena/Arena.h"

#include "app/arena/FoeSpawner.h"
#include "app/arena/figures/Hero.h"
#include "app/arena/panels/EndPanel.h"
#include "app/arena/panels/FightPanel.h"
#include "app/arena/panels/HeroControls.h"
#include "app/arena/panels/PausePanel.h"
#include "app/arena/stage/Curtain.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"

const Class Arena::description =
    Class::of<Arena>("Arena")
        .field("hero", &Arena::hero)
        .field("spawner", &Arena::spawner)
        .field("curtain", &Arena::curtain)
        .field("controls", &Arena::controls)
        .field("fightPanel", &Arena::fightPanel)
        .field("pausePanel", &Arena::pausePanel)
        .field("endPanel", &Arena::endPanel)
        .operation("OnPause", &Arena::OnPause)
        .operation("OnGoOn", &Arena::OnGoOn)
        .operation("OnAgain", &Arena::OnAgain);

namespace {

constexpr float kHerosMark = -1.5f;  // where the hero walks to when the curtain has opened
constexpr float kLastBreath = 1.6f;  // seconds between the hero's death and the panel with the result
constexpr float kHealedByVictory = 6;

}  // namespace

void Arena::onFirstFrame() {
  // Enabled controls give the hero a direction in every frame and would overrule the one that
  // walkTo sets.
  controls->setEnabled(false);
  spawner->beaten.add(*this, [this](int beaten) { count(beaten); });
  play();
}

Routine Arena::play() {
  // Not awaited, so the hero's walk does not wait for the curtain.
  curtain->open();
  co_await hero->walkTo(kHerosMark);
  controls->setEnabled(true);
  spawner->begin();
  m_isFighting = true;

  co_await until([this] { return hero->health().isGone(); });
  // Cleared before the delay, so that no pause can begin between the death and the result.
  m_isFighting = false;
  controls->setEnabled(false);
  spawner->celebrate();
  object().send("Sound", std::string("defeat"));
  co_await seconds(kLastBreath);
  endPanel->show(m_beaten);
}

void Arena::count(int beaten) {
  m_beaten = beaten;
  fightPanel->showScore(beaten);
  object().send("Sound", std::string("coin"));
  // A foe can still be counted after the hero's death. Healing him then would lift his health
  // above 0, and isGone would no longer hold.
  if (!hero->health().isGone()) hero->health().change(kHealedByVictory);
}

void Arena::onFrame() {
  if (!Input::wasPressed(kBack)) return;
  pausePanel->isOpen() ? OnGoOn() : OnPause();
}

void Arena::OnPause() {
  if (!m_isFighting || pausePanel->isOpen()) return;
  setPaused(true);
  pausePanel->open();
}

void Arena::OnGoOn() {
  m_leavingPanel.start(*this, &Arena::goOn);
}

Routine Arena::goOn() {
  co_await pausePanel->close();  // so the key that closes the panel does not also strike
  setPaused(false);
}

void Arena::setPaused(bool isPaused) {
  controls->setEnabled(!isPaused);
  spawner->setEnabled(!isPaused);
  // The call is virtual, so an imp stops its behaviour graph as well.
  for (const Ref<Fighter>& fighter : Scene::getAll<Fighter>()) fighter->setPaused(isPaused);
}

void Arena::OnAgain() {
  // A second press while the curtain closes must not start the routine again.
  if (!m_leavingPanel.isRunning()) m_leavingPanel.start(*this, &Arena::playAgain);
}

Routine Arena::playAgain() {
  co_await curtain->close();
  Scene::load(Scene::name());
}

// The HUD of level 4, over a game that notes what it is asked to do.
#pragma once

#include "services/server/ServerData.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/hud/run/GameRunUI.h"

// Writes the calls of the HUD into the Journal instead of acting on them. The three flags set what
// the game answers, so a test can refuse a pause or a skill without a real run behind it.
struct NotingGame : FakeGame {
  void roleMoveToRight() override { Journal::note("right"); }
  void roleMoveToleLeft() override { Journal::note("left"); }
  void roleReleaseAttackSkill() override { Journal::note("attack"); }
  void initCacheSkill(const std::vector<int>& skills) override { cached = skills; }
  bool getRoleDirection() override { return facesRight; }
  bool PauseGame() override { return canPause; }
  bool UseSkill(const std::shared_ptr<SkillConfig>& skill, int button) override {
    // Noted only when the cast succeeds, whereas UseSkillPet() notes each request, even one it
    // refuses.
    if (canCast) Journal::note(fmt::format("skill {} of {}", skill->skillID, button));
    return canCast;
  }
  bool UseSkillPet(const std::shared_ptr<SkillConfig>& skill) override {
    Journal::note(fmt::format("pet's skill {}", skill->skillID));
    return canCast;
  }
  void ResumeGame() override { Journal::note("resumed"); }

  // The skills last handed over by the HUD; a new call replaces them.
  std::vector<int> cached;
  bool facesRight = true, canPause = true, canCast = false;
};

class HudTest : public FlowTest {
 protected:
  HudTest() {
    // The noting game has to be in place before the run starts, so that the HUD talks to it. The
    // Journal and the log are emptied after that, which keeps the notes of the setup out of what a
    // test reads.
    game = noting;
    facade().SetUIInterface(game);
    Journal::take();
    logged();  // there are no services of the device
    // Set before StartGame(), which is given the same level 4.
    ModelLevelManager::instance->CurLevelID = 4;
    GameDataManager::StartGame(0, 0, 4, 1000);
  }

  static GameRunUI& hud() { return *GameRunUI::instance; }
  static std::string path(const std::string& widget) { return "GameRunPanel/" + widget; }
  // Overwrites a value that the server would send. It has to be set before the panel that reads it
  // opens.
  static void server(const std::string& key, const std::string& value) {
    (*ServerData::Dynamicparams)[key] = value;
  }

  std::shared_ptr<NotingGame> noting = std::make_shared<NotingGame>();
};

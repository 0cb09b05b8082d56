/*
 * Starts the game for virtual players and takes them from the menu into a fight and back. Time
 * passes here by frames that are fed by hand, so each wait runs the game itself until a condition
 * holds or a limit is reached. The game must have been started before anything else here is used.
 */
#include "app/players/Fights.h"

#include "core/items/ItemManager.h"
#include "engine/Engine.h"
#include "engine/play/ScriptHand.h"
#include "engine/scene/Scene.h"
#include "engine/storage/FreshFolder.h"
#include "game/run/control/Master.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/levelmode/levels/LevelStart.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/panels/UIManager.h"

namespace {

constexpr float kPatience = 30;  // seconds for a scene to load, or for what is shown before a fight

}  // namespace

void Fights::startGame(Display display, unsigned seed) {
  static std::optional<FreshFolder> player;
  // Destroys the folder of the game before and makes a new one. Being static, it outlives this
  // call, as the engine goes on using its path.
  player.emplace();
  ScriptHand::begin();
  ScriptHand::setFrames(frame, frame);
  Engine::start({.display = display, .data = player->path(), .seed = seed});
  for (auto entered = Scene::load(0); !entered->isDone;) ScriptHand::passFrame();
  passUntil("the start", kPatience, [] { return isShown("SelectModelUI"); });
  UIMain::Show(true, true, 0, true);
}

void Fights::offerLevel(int level) {
  int won = ItemManager::instance->GetItem(ItemID::GameLevel)->Count();
  // Adds the difference, which may be negative: for level 5 with 7 won it adds -3 and leaves 4.
  ItemManager::instance->AddItem(ItemID::GameLevel, level - 1 - won);
}

void Fights::enter() {
  enter(LevelStart::next());
}

void Fights::enter(int level) {
  LevelStart::enter(level);
  // While the scene changes, a fight that was left in its middle still counts as running.
  passUntil("the opening", kPatience, [] {
    if (UISpeak::instance && UISpeak::instance->object().isActive()) UISpeak::instance->OnClickBreak();
    return !WQUIInterface::instance->isChanging() && Master::IsGameRun();
  });
}

void Fights::leave() {
  WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMainMenu);
  awaitMenu();
}

void Fights::awaitMenu() {
  passUntil("the way back", kPatience, [] {
    return !WQUIInterface::instance->isChanging() && isShown(UIMain::Name);
  });
}

bool Fights::isShown(const char* panel) {
  // A panel that does not exist counts as not shown.
  Ref<Object> shown = UIManager::instance->GetPanel(panel);
  return shown && shown->isActive();
}

void Fights::passUntil(const char* what, float seconds, const std::function<bool()>& isOver) {
  // Running out of time becomes an exception, so callers may rely on the condition afterwards.
  if (!ScriptHand::passUntil(isOver, seconds)) throw std::runtime_error(fmt::format("{} does not end", what));
}

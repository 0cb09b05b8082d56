/*
 * Runs the game, or plays a script and ends. An exception from either is printed to stderr and
 * gives the exit code 1.
 */
#include <cstdio>

#include "app/CommandLine.h"
#include "engine/play/PlayScript.h"
#include "engine/play/ScriptHand.h"
#include "engine/scene/Scene.h"
#include "engine/storage/FreshFolder.h"

namespace {

constexpr int kFirstScene = 0;

void play(const CommandLine& line) {
  EngineOptions options = line.engine;
  options.hasLogFile = !line.script;  // whoever tries out a script reads along
  // Declared before the guard that stops the engine, so the folder outlives the engine that uses
  // it.
  std::optional<FreshFolder> nobodysData;
  if (line.script && !options.data) options.data = nobodysData.emplace().path();
  std::optional<PlayScript> script;
  if (line.script) script.emplace(*line.script);

  if (script) ScriptHand::begin(options.speed);
  Engine::start(options);
  // A shared_ptr calls its deleter even for a null pointer, so the engine stops on every way out
  // of this function, exceptions included.
  std::shared_ptr<void> end(nullptr, [](void*) { Engine::stop(); });
  auto entered = Scene::load(kFirstScene);
  if (!script) return Engine::run();
  ScriptHand::setPictures(line.pictures);
  while (!entered->isDone) ScriptHand::passFrame();
  script->run();
}

}  // namespace

int main(int count, char** words) {
  try {
    CommandLine line = CommandLine::read(count, words);
    if (line.wantsHelp)
      std::fputs(CommandLine::help().c_str(), stdout);
    else
      play(line);
    return 0;
  } catch (const std::exception& error) {
    fmt::print(stderr, "{}\n", error.what());
    return 1;
  }
}

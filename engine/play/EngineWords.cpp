// The words of play scripts for any game: time, keys, fingers and scene objects.
#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/device/Platform.h"
#include "engine/input/Input.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/render/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Standstill.h"

namespace {

constexpr float kPatience = 30;  // seconds, for an "until" without a time

int readKey(PlayLine& line) {
  static const std::map<std::string, int> keys = {
      {"left", kKeyLeft}, {"right", kKeyRight},  {"up", kKeyUp},
      {"down", kKeyDown}, {"confirm", kConfirm}, {"back", kBack}};
  std::string name = line.word();
  if (auto found = keys.find(name); found != keys.end()) return found->second;
  throw std::runtime_error("there is no key \"" + name + "\"");
}

Vec2 readPlace(PlayLine& line) {
  // Declarators are evaluated from left to right, so x takes the first word and y the second.
  float x = line.number(), y = line.number();
  return {x, y};
}

Date readDate(PlayLine& line) {
  std::string text = line.word();
  if (auto date = Date::parse(text)) return *date;
  throw std::runtime_error("\"" + text + "\" is no date");
}

void setScreen(Vec2 pixels) {
  // `Camera` divides by both sizes, so neither may be 0.
  if (pixels.x < 1 || pixels.y < 1) throw std::runtime_error("a screen has a width and a height");
  Screen::pixels = pixels;
}

void enterScene(const std::string& name) {
  auto entered = Scene::load(name);
  // The load's error is looked at only after the wait, since it may come up in any of the frames
  // that pass meanwhile.
  ScriptHand::passUntil([&] { return entered->isDone; }, kPatience);
  if (!entered->error.empty()) throw std::runtime_error(entered->error);
}

// Each entry adds itself to the registry of commands when it is constructed. The array only keeps
// them together.
const PlayCommand engineCommands[] = {
    {"scene", [](PlayLine& line) { enterScene(line.word()); }},
    {"wait", [](PlayLine& line) { ScriptHand::pass(line.number()); }},
    {"press", [](PlayLine& line) { ScriptHand::hold(readKey(line), 0); }},
    {"hold",
     [](PlayLine& line) {
       // The key is taken in a statement of its own, since C++ leaves open which argument of a
       // call is evaluated first.
       int key = readKey(line);
       ScriptHand::hold(key, line.number());
     }},
    {"touch", [](PlayLine& line) { ScriptHand::touch(readPlace(line)); }},
    {"drag",
     [](PlayLine& line) {
       // `drag 10 20 300 20 0.5` goes from {10, 20} to {300, 20} in half a second.
       Vec2 from = readPlace(line), to = readPlace(line);
       ScriptHand::drag(from, to, line.number());
     }},
    {"until",
     [](PlayLine& line) {
       // The condition takes its own words first, and a number left over is the patience: in
       // `until distance A B < 2 5` the 2 is compared and the 5 is seconds.
       auto isOver = PlayCondition::read(line);
       float patience = line.isAtEnd() ? kPatience : line.number();
       if (!ScriptHand::passUntil(isOver, patience))
         throw std::runtime_error(fmt::format("not within {} s", patience));
     }},
    {"expect",
     [](PlayLine& line) {
       if (!PlayCondition::read(line)()) throw std::runtime_error("it is not so");
     }},
    {"shot", [](PlayLine& line) { ScriptHand::takePicture(line.word()); }},
    {"add shot", [](PlayLine& line) { ScriptHand::addPicture(line.word()); }},
    {"set date", [](PlayLine& line) { Clock::setWallTicks(readDate(line).ticks()); }},
    {"set network",
     [](PlayLine& line) { platform.isNetworkReachable = [isOn = line.word() == "on"] { return isOn; }; }},
    {"set screen", [](PlayLine& line) { setScreen(readPlace(line)); }},
};

Ref<Object> findObject(const std::string& path) {
  if (Ref<Object> found = Scene::find(path)) return found;
  throw std::runtime_error("there is no object \"" + path + "\"");
}

// `not` reads a whole condition from the rest of the line, so it may stand before another `not`
// too.
const PlayCondition engineConditions[] = {
    {"not", [](PlayLine& line) { return std::not_fn(PlayCondition::read(line)); }},
    {"still",
     [](PlayLine& line) { return [path = line.word()] { return Standstill::holds(*findObject(path)); }; }},
};

const PlayValue distanceValue("distance", [](PlayLine& line) {
  // The names are read once, but the objects are looked up at each test, so that their movement
  // counts. A missing one throws, which ends an `until` at once.
  std::string from = line.word(), to = line.word();
  return [=]() -> double { return distance(findObject(from)->position(), findObject(to)->position()); };
});

}  // namespace

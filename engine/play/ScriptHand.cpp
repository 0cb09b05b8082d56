/*
 * Plays the game from outside, one frame at a time. All waiting ends in `passFrame`, the one place
 * here that calls `Engine::frame`. Keys and touches are fed to `Input` first and a frame follows
 * each change, so that a press and its release never fall into the same frame.
 */
#include "engine/play/ScriptHand.h"

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/base/Random.h"
#include "engine/device/Application.h"
#include "engine/device/Pace.h"
#include "engine/input/Input.h"
#include "engine/render/Graphics.h"
#include "engine/render/PictureFiles.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"

namespace {

Pace pace(0);
float shortestFrame = Clock::kFixedStep, longestFrame = Clock::kFixedStep;
std::filesystem::path pictures;

Vec2 onScreen(Vec2 canvas) {
  // With 0.5 units per pixel, 100 canvas units are 200 pixels.
  return canvas / Screen::unitsPerPixel();
}

std::filesystem::path fileOf(const std::string& picture) {
  if (!Files::isPlainName(picture))
    throw std::invalid_argument("\"" + picture + "\" is no name for a picture");
  return std::filesystem::absolute(pictures) / (picture + ".png");
}

}  // namespace

void ScriptHand::begin(float speed) {
  pace = Pace(speed);
  setFrames(Clock::kFixedStep, Clock::kFixedStep);
  Clock::setWallTicks(Date(2026, 3, 2, 10).ticks());  // a Monday
}
void ScriptHand::setPictures(std::filesystem::path folder) {
  pictures = std::move(folder);
}

void ScriptHand::setFrames(float shortest, float longest) {
  shortestFrame = shortest;
  longestFrame = longest;
}

void ScriptHand::passFrame() {
  // Also breaks off the loops of `passUntil` and `drag`, which would otherwise go on without a
  // game.
  if (Application::isQuitting()) throw std::runtime_error("the game has ended");
  pace.nextFrame();
  bool isSteady = shortestFrame == longestFrame;  // then play takes nothing from chance
  Engine::frame(isSteady ? longestFrame : Random::range(shortestFrame, longestFrame));
}

void ScriptHand::pass(float seconds) {
  passUntil([] { return false; }, seconds);
}

bool ScriptHand::passUntil(const std::function<bool()>& isOver, float seconds) {
  for (double end = Clock::realTime() + seconds; !isOver();) {
    // Less than half a frame left counts as over, so a tiny rest from rounding costs no extra
    // frame. `isOver` is asked before this, so what holds already succeeds even with 0 seconds.
    if (end - Clock::realTime() < longestFrame / 2) return false;
    passFrame();
  }
  return true;
}

void ScriptHand::hold(int key, float seconds) {
  Input::feedKey(key, true);
  passFrame();
  // One frame has passed already. For 0 seconds this is negative, and `pass` returns without
  // another.
  pass(seconds - Clock::kFixedStep);
  Input::feedKey(key, false);
  passFrame();
}

void ScriptHand::drag(Vec2 from, Vec2 to, float seconds) {
  constexpr int kFinger = 0;
  Input::feedTouch(kFinger, Touch::Phase::Began, onScreen(from));
  passFrame();
  // A touch has 0 seconds and so 0 frames: the loop is skipped, and with it the division by
  // `frames`.
  long frames = std::lround(seconds / Clock::kFixedStep);
  for (long i = 1; i <= frames; ++i) {
    // `i` starts at 1 and ends at `frames`, so the last move arrives at `to`.
    Vec2 place = from + (to - from) * (static_cast<float>(i) / static_cast<float>(frames));
    Input::feedTouch(kFinger, Touch::Phase::Moved, onScreen(place));
    passFrame();
  }
  Input::feedTouch(kFinger, Touch::Phase::Ended, onScreen(to));
  passFrame();
}

void ScriptHand::takePicture(const std::string& name) {
  if (pictures.empty()) return;
  if (auto picture = Graphics::picture()) Files::write(fileOf(name), picture->encodePng());
}

void ScriptHand::addPicture(const std::string& name) {
  if (pictures.empty()) return;
  // The file is read, widened and written back under the same name, so further calls go on
  // lengthening the row.
  auto left = Files::read(fileOf(name));
  if (!left) throw std::invalid_argument("there is no picture \"" + name + "\" yet");
  if (auto picture = Graphics::picture())
    Files::write(fileOf(name), PictureFiles::join(*left, picture->encodePng()));
}

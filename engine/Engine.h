// Starts and stops the engine, and steps its frames.
#pragma once

#include <filesystem>
#include <optional>

#include "engine/render/Display.h"

struct EngineOptions {
  Display display = Display::Window;
  std::optional<std::filesystem::path> data;     // the player's folder, if not the usual one
  std::optional<std::filesystem::path> content;  // looked in before the game's own
  std::optional<unsigned> seed;                  // fixes chance
  float speed = 1;                               // times as fast; 0: as fast as it can
  bool hasLogFile = false;                       // the terminal then shows only what goes wrong
};

class Engine {
 public:
  static void start(const EngineOptions& options);
  static void run();  // frames until the application quits
  static void stop();

  static void frame(float seconds);  // so much real time, with a picture at its end
  static void step(float seconds, bool isDrawn = true);
  static bool isDrawn();  // whether the present step ends with a picture

  // Blows, hits and turns begin with a step, so on a slow device a fight would take a quarter longer. As long as this is on,
  // a long frame has several steps.
  static void setShortSteps(bool on);
  static void clear();  // ends everything in the scene, as before a new start
};

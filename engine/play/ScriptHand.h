// The hands and eyes of play scripts: lets game time pass, works keys and fingers, takes pictures.
#pragma once

#include <filesystem>
#include <functional>

#include "engine/math/Math.h"

class ScriptHand {
 public:
  // Before the game starts, so that it finds the same day in every run. Times as fast as real time; 0: as fast as it
  // can.
  static void begin(float speed = 0);
  static void setPictures(std::filesystem::path folder);  // without one no pictures are kept

  static void passFrame();
  static void pass(float seconds);
  static bool passUntil(const std::function<bool()>& isOver, float seconds);  // false when the time was up

  static void hold(int key, float seconds);  // for a frame at least
  // In canvas units from the lower left.
  static void touch(Vec2 place) { drag(place, place, 0); }
  static void drag(Vec2 from, Vec2 to, float seconds);
  static void takePicture(const std::string& name);
};

// What play scripts do to the game: they let its time pass, press keys, move fingers and take pictures.
#pragma once

#include <filesystem>
#include <functional>

#include "engine/math/Math.h"

class ScriptHand {
 public:
  // To be called before the game starts, so that each run has the same date. The speed is 1 for real time and 0 for as
  // fast as possible.
  static void begin(float speed = 0);
  static void setPictures(std::filesystem::path folder);  // without a folder no pictures are kept

  // Frames last so many seconds from now on, each as long as chance will have it. They are those of the fixed step else.
  static void setFrames(float shortest, float longest);
  static void passFrame();
  static void pass(float seconds);
  static bool passUntil(const std::function<bool()>& isOver, float seconds);  // false if the time ran out

  static void hold(int key, float seconds);  // for one frame at least
  // Places are in canvas units from the lower left corner.
  static void touch(Vec2 place) { drag(place, place, 0); }
  static void drag(Vec2 from, Vec2 to, float seconds);
  static void takePicture(const std::string& name);
  static void addPicture(const std::string& name);  // to the right of the one of that name, in the same file
};

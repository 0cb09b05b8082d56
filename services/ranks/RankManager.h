// How the player does in comparison with all others. So far nobody shows it.
#pragma once

#include <string>

class RankManager {
 public:
  static void onGotBeatOver(const std::string& /*info*/) {}
  static void HandlePlayerScoreOnGameOver(int /*score*/) {}
  static void SaveDistance(float /*distance*/) {}
};

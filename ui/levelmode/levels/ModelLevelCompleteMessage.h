// How a level was completed, as one record and as a text: "4,1,3,1200". The items of the player say the same, so nobody makes one.
#pragma once

#include <string>

struct ModelLevelCompleteMessage {
  ModelLevelCompleteMessage() = default;
  explicit ModelLevelCompleteMessage(const std::string& text);

  int LevelID = 0;
  bool CanChallenge = false;
  int StarNum = 0, BestScore = 0;

  std::string ToString() const;
  std::string showMessage() const;  // to read
  int CompareTo(const ModelLevelCompleteMessage& other) const { return LevelID - other.LevelID; }
};

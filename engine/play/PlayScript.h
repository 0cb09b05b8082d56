// A script that plays the real game, for tests and for pictures. Each line is one command; see tests/play/README.md.
// All frames have the same length, so the game goes the same way at any speed, with or without drawing.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

#include "engine/play/PlayLine.h"

class PlayScript {
 public:
  explicit PlayScript(const std::filesystem::path& file);
  PlayScript(std::string name, const std::string& text);  // throws for a line that cannot be read

  void run() const;  // throws at the first line that fails

 private:
  struct Step {
    int line;
    std::string text;
    std::optional<int> repeats;  // of the steps inside, for a "repeat"
    std::vector<Step> inside;
  };
  void parse(const std::string& text);
  void run(const std::vector<Step>& steps) const;
  void run(const Step& step) const;
  std::runtime_error failure(int line, const std::string& text, const std::string& reason) const;

  std::string m_name;
  std::vector<Step> m_steps;
};

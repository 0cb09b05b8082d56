// A script that plays the real game, for tests and for looking at it: one command a line; see
// tests/play/README.md. It steps the frames itself, each of the same length, so it runs the same at any speed
// and with or without drawing.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

#include "engine/play/PlayLine.h"

class PlayScript {
 public:
  explicit PlayScript(const std::filesystem::path& file);
  PlayScript(std::string name, const std::string& text);  // throws, with the line, what cannot be read

  void run() const;  // throws, with its line, the first thing that did not go as the script says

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

/*
 * Turns the text of a script into a tree of steps, then runs them in order. Parsing checks only
 * the structure and the names of commands, so an unknown name fails before the game has moved;
 * arguments are read when a step runs. Each run splits the text of its step afresh, since reading
 * a `PlayLine` uses it up.
 */
#include "engine/play/PlayScript.h"

#include <fstream>
#include <sstream>

#include "engine/base/Numbers.h"
#include "engine/play/PlayWords.h"

namespace {

std::string textOf(const std::filesystem::path& file) {
  std::ifstream stream(file);
  if (!stream) throw std::runtime_error("there is no play script " + file.string());
  return {std::istreambuf_iterator<char>(stream), {}};
}

}  // namespace

PlayScript::PlayScript(const std::filesystem::path& file) : PlayScript(file.string(), textOf(file)) {}

PlayScript::PlayScript(std::string name, const std::string& text) : m_name(std::move(name)) {
  parse(text);
}

void PlayScript::parse(const std::string& text) {
  std::vector<Step> open{{}};  // the script itself, then every "repeat" whose end is still to come
  std::istringstream lines(text);
  int number = 0;
  for (std::string source; std::getline(lines, source);) {
    // Empty lines and comments are counted too, so that the number fits the file.
    Step step{++number, std::string(trimmed(source))};
    try {
      PlayLine line(source);
      if (line.isAtEnd()) continue;
      if (line.peek() == "repeat") {
        line.word();
        step.repeats = line.integer();
        open.push_back(std::move(step));
      } else if (line.peek() == "end") {
        if (open.size() == 1) throw std::runtime_error("there is no \"repeat\" before it");
        Step closed = std::move(open.back());
        open.pop_back();
        // The closed "repeat" becomes one step of whatever encloses it, which is now the last in
        // `open`.
        open.back().inside.push_back(std::move(closed));
      } else {
        // Called only because it throws for an unknown name; the command itself is not run.
        PlayCommand::read(line);
        open.back().inside.push_back(std::move(step));
      }
    } catch (const std::exception& error) {
      throw failure(number, step.text, error.what());
    }
  }
  if (open.size() > 1) throw failure(open.back().line, open.back().text, "it has no \"end\"");
  m_steps = std::move(open.front().inside);
}

void PlayScript::run() const {
  run(m_steps);
}

void PlayScript::run(const std::vector<Step>& steps) const {
  for (const Step& step : steps) {
    // A plain step has no `repeats` and skips this loop. "repeat 3" around "repeat 2" runs the
    // inner steps six times. Their errors pass through unwrapped, so they keep the line of the
    // inner step.
    for (int i = 0; i < step.repeats.value_or(0); ++i) run(step.inside);
    if (!step.repeats) run(step);
  }
}

void PlayScript::run(const Step& step) const {
  try {
    PlayLine line(step.text);
    // The name is taken first, so the command finds the line at its arguments.
    PlayCommand::read(line)(line);
    if (!line.isAtEnd()) throw std::runtime_error("\"" + line.peek() + "\" is one word too many");
  } catch (const std::exception& error) {
    throw failure(step.line, step.text, error.what());
  }
}

std::runtime_error PlayScript::failure(int line, const std::string& text, const std::string& reason) const {
  return std::runtime_error(fmt::format("{}:{}: {}: {}", m_name, line, text, reason));
}

/*
 * Reads the program's words and prints its help from one table. Each row holds an option's name,
 * what to call its value, its help text and a function that writes into the result, so a new row
 * is both understood and listed. An unknown name, a missing value or a number that cannot be read
 * ends in std::invalid_argument.
 */
#include "app/CommandLine.h"

#include "engine/base/Numbers.h"

namespace {

struct Option {
  const char *name, *value, *help;
  // A plain function pointer, so the lambdas in the table must not capture anything.
  void (*apply)(CommandLine&, const std::string& value);
};

float readSpeed(const std::string& value) {
  auto speed = parseFloat(value);
  // The negated comparison also turns away NaN, for which speed < 0 would be false.
  if (!speed || !(*speed >= 0)) throw std::invalid_argument("--speed needs a number, 0 or more");
  return *speed;
}

unsigned readSeed(const std::string& value) {
  auto seed = parseInt(value);
  if (!seed) throw std::invalid_argument("--seed needs a whole number");
  // A negative number wraps round: -1 becomes the largest unsigned.
  return static_cast<unsigned>(*seed);
}

std::string readFolder(const std::string& value) {
  if (!std::filesystem::is_directory(value)) throw std::invalid_argument("there is no folder " + value);
  return value;
}

const Option options[] = {
    {"--play", "FILE", "a script plays; fails with the first line that does not hold",
     [](CommandLine& line, const std::string& value) { line.script = value; }},
    {"--headless", "", "no window opens",
     [](CommandLine& line, const std::string&) { line.engine.display = Display::None; }},
    {"--shots", "DIR", "receives the script's pictures",
     [](CommandLine& line, const std::string& value) { line.pictures = value; }},
    {"--data", "DIR", "the player's folder; a script gets a fresh one without it",
     [](CommandLine& line, const std::string& value) { line.engine.data = value; }},
    {"--content", "DIR", "looked in before content/",
     [](CommandLine& line, const std::string& value) { line.engine.content = readFolder(value); }},
    {"--seed", "N", "fixes chance",
     [](CommandLine& line, const std::string& value) { line.engine.seed = readSeed(value); }},
    {"--speed", "N", "N times as fast, or as fast as it can with 0",
     [](CommandLine& line, const std::string& value) { line.engine.speed = readSpeed(value); }},
    {"--help", "", "this list", [](CommandLine& line, const std::string&) { line.wantsHelp = true; }},
};

const Option& find(const std::string& name) {
  for (const Option& option : options)
    if (option.name == name) return option;
  throw std::invalid_argument("there is no option " + name + "; --help lists them");
}

}  // namespace

CommandLine CommandLine::read(int count, char** words) {
  CommandLine line;
  for (int i = 1; i < count; ++i) {
    const Option& option = find(words[i]);
    // An empty string starts with its closing zero, so an option without a value name takes no
    // further word.
    bool hasValue = *option.value;
    if (hasValue && i + 1 == count)
      throw std::invalid_argument(fmt::format("{} needs {}", option.name, option.value));
    // Stepping i here keeps the value from being looked up as an option. The next word is taken
    // whatever it looks like: "--play --headless" names a script called "--headless".
    option.apply(line, hasValue ? words[++i] : "");
  }
  // Decided after the loop, so that --headless and --shots work in either order.
  bool drawsHidden = line.engine.display == Display::None && !line.pictures.empty();
  if (drawsHidden) line.engine.display = Display::Hidden;
  return line;
}

std::string CommandLine::help() {
  std::string text = "Lantern Road\n\n";
  for (const Option& option : options)
    text += fmt::format("  {:<16} {}\n", fmt::format("{} {}", option.name, option.value), option.help);
  return text;
}

#include "engine/play/PlayWords.h"

namespace {

template <class Meaning>
using Words = std::map<std::string, Meaning>;

// Made at first use: words are added before main begins, in any order of files.
Words<PlayCommand::Run>& commands() {
  static Words<PlayCommand::Run> words;
  return words;
}
Words<PlayCondition::Read>& conditions() {
  static Words<PlayCondition::Read> words;
  return words;
}

template <class Meaning>
void add(Words<Meaning>& words, const char* name, Meaning meaning) {
  if (!words.emplace(name, std::move(meaning)).second)
    throw std::logic_error(fmt::format("two words of play scripts are called \"{}\"", name));
}

// A name has one word or two: "give item".
template <class Meaning>
const Meaning& find(const Words<Meaning>& words, PlayLine& line, const char* kind) {
  std::string name = line.word();
  if (auto found = words.find(name); found != words.end()) return found->second;
  if (auto found = words.find(name + " " + line.peek()); found != words.end())
    return line.word(), found->second;
  throw std::runtime_error(fmt::format("there is no {} \"{}\"", kind, name));
}

PlayCondition::Test readComparison(PlayLine& line, PlayValue::Value value) {
  std::string sign = line.word();
  double other = line.number();
  if (sign == ">") return [=] { return value() > other; };
  if (sign == "<") return [=] { return value() < other; };
  if (sign == ">=") return [=] { return value() >= other; };
  if (sign == "<=") return [=] { return value() <= other; };
  if (sign == "=") return [=] { return value() == other; };
  throw std::runtime_error("\"" + sign + "\" compares nothing");
}

}  // namespace

PlayCommand::PlayCommand(const char* name, Run run) {
  add(commands(), name, std::move(run));
}

const PlayCommand::Run& PlayCommand::read(PlayLine& line) {
  return find(commands(), line, "command");
}

PlayCondition::PlayCondition(const char* name, Read read) {
  add(conditions(), name, std::move(read));
}

PlayCondition::Test PlayCondition::read(PlayLine& line) {
  return find(conditions(), line, "condition")(line);
}

PlayValue::PlayValue(const char* name, std::function<Value(PlayLine&)> read) {
  PlayCondition(name, [read](PlayLine& line) {
    Value value = read(line);
    return readComparison(line, value);
  });
}

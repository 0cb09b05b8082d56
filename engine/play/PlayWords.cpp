/*
 * Keeps the commands and conditions in two registries, which the constructors fill and `read`
 * searches. Looking up a name takes it from the line, and the function found there takes its
 * arguments from the same line. A `PlayValue` has no registry: it becomes a condition that ends in
 * a comparison.
 */
#include "engine/play/PlayWords.h"

#include "engine/base/Registry.h"

namespace {

// They are made at their first use, since the words come before `main` begins, in any order of files.
Registry<PlayCommand::Run>& commands() {
  static Registry<PlayCommand::Run> words("commands of play scripts");
  return words;
}
Registry<PlayCondition::Read>& conditions() {
  static Registry<PlayCondition::Read> words("conditions of play scripts");
  return words;
}

// A name has one word or two: "give item".
template <class Meaning>
const Meaning& find(const Registry<Meaning>& words, PlayLine& line, const char* kind) {
  std::string name = line.word();
  // One word is tried first, so a command "set" would hide "set date".
  if (const Meaning* found = words.find(name)) return *found;
  // The second word is only looked at, and taken once both together are a name.
  if (const Meaning* found = words.find(name + " " + line.peek())) return line.word(), *found;
  throw std::runtime_error(fmt::format("there is no {} \"{}\"", kind, name));
}

PlayCondition::Test readComparison(PlayLine& line, PlayValue::Value value) {
  std::string sign = line.word();
  // The number is read once, but `value` is asked again at each test, so an `until` sees it
  // change.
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
  commands().add(name, std::move(run));
}

const PlayCommand::Run& PlayCommand::read(PlayLine& line) {
  return find(commands(), line, "command");
}

PlayCondition::PlayCondition(const char* name, Read read) {
  conditions().add(name, std::move(read));
}

PlayCondition::Test PlayCondition::read(PlayLine& line) {
  return find(conditions(), line, "condition")(line);
}

PlayValue::PlayValue(const char* name, std::function<Value(PlayLine&)> read) {
  // This object is gone at once; what stays is the reader that its constructor adds to the
  // registry.
  PlayCondition(name, [read](PlayLine& line) {
    Value value = read(line);
    return readComparison(line, value);
  });
}

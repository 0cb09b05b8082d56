/*
 * Builds a controller from an XML file in three passes: parameters first, then states, then the
 * transitions, which refer to both by index. A fault in a transition is reported and costs that
 * transition alone, while a file without a state is refused with an exception. Conditions are
 * short phrases that are split into words and turned into a test, a parameter and a number.
 */
#include "engine/animation/AnimatorController.h"

#include "engine/animation/XmlAttributes.h"
#include "engine/base/Numbers.h"

// The first of several states with the same name is found. The pointer leads into the vector, so
// it holds only until a state is added.
const AnimatorController::State* AnimatorController::find(std::string_view state) const {
  auto found = std::ranges::find(states, state, &State::name);
  return found == states.end() ? nullptr : &*found;
}

namespace {

using Test = AnimatorController::Condition::Test;

// Parts are trimmed and empty ones dropped, so two spaces in a row or an empty text give no
// nameless parameter. The last part is the one after which no separator is found.
std::vector<std::string> split(std::string_view text, std::string_view separator) {
  std::vector<std::string> parts;
  for (std::size_t end = 0; end != std::string_view::npos;) {
    end = text.find(separator);
    if (std::string_view part = trimmed(text.substr(0, end)); !part.empty()) parts.emplace_back(part);
    if (end != std::string_view::npos) text.remove_prefix(end + separator.size());
  }
  return parts;
}

class ControllerReader {
 public:
  ControllerReader(const XmlFile& file, AnimatorController& controller)
      : m_file(file), m_controller(controller) {}

  void read() {
    pugi::xml_node root = m_file.root();
    std::string triggers, ints, floats, bools;
    XmlAttributes(m_file, root)
        .read("clips", m_controller.clips)
        .read("triggers", triggers)
        .read("ints", ints)
        .read("floats", floats)
        .read("bools", bools);
    // The order of these calls fixes the indices of the parameters, by which conditions and the
    // values of an animator refer to them.
    declare(triggers, ParameterKind::Trigger);
    declare(ints, ParameterKind::Int);
    declare(floats, ParameterKind::Float);
    declare(bools, ParameterKind::Bool);

    for (pugi::xml_node child : root.children())
      if (std::string_view kind = child.name(); kind == "state")
        readState(child);
      else if (kind != "any" && child.type() == pugi::node_element)
        m_file.report(child, "an animator has no <" + std::string(kind) + ">");
    std::size_t index = 0;  // only now, since a transition may lead to a state further down in the file
    // The index fits because readState() adds one state for each element, in the same order, even
    // if its clip is missing.
    for (pugi::xml_node state : root.children("state"))
      readTransitions(state, m_controller.states[index++].transitions);
    for (pugi::xml_node any : root.children("any")) readTransitions(any, m_controller.fromAny);
    // An animator enters the first state without asking whether there is one.
    if (m_controller.states.empty()) throw std::runtime_error("it has no state");
  }

 private:
  void declare(const std::string& parameters, ParameterKind kind) {
    // If a name is declared under two kinds, conditions use the first, since parameter() stops
    // there.
    for (std::string& name : split(parameters, " "))
      m_controller.parameters.push_back({std::move(name), kind});
  }

  void readState(pugi::xml_node element) {
    AnimatorController::State state;
    std::string clip;
    XmlAttributes(m_file, element)
        .read("name", state.name)
        .read("tag", state.tag)
        .read("clip", clip)
        .read("speed", state.speed);
    // A state that names no clip plays the one called like itself.
    if (clip.empty()) clip = state.name;
    if (m_controller.clips) state.clip = m_controller.clips->find(clip);
    // The state is kept all the same; it then lasts one second and moves nothing.
    if (!state.clip) m_file.report(element, "there is no clip \"" + clip + "\"");
    m_controller.states.push_back(std::move(state));
  }

  void readTransitions(pugi::xml_node element, std::vector<AnimatorController::Transition>& transitions) {
    for (pugi::xml_node to : element.children("to")) {
      std::string state, when;
      AnimatorController::Transition transition;
      XmlAttributes(m_file, to).read("state", state).read("when", when).read("blend", transition.blend);
      const AnimatorController::State* target = m_controller.find(state);
      if (!target) {
        m_file.report(to, "there is no state \"" + state + "\"");
        continue;
      }
      // The distance from the first state is its index, so the third state gives 2. An index stays
      // right when the states are moved in memory, which a pointer would not.
      transition.to = target - m_controller.states.data();
      // One bad condition drops the whole transition. Without that condition it would open more
      // easily than the file says.
      try {
        // The spaces belong to the separator, so a name that contains "and" is not cut.
        for (const std::string& text : split(when, " and ")) {
          AnimatorController::Condition condition = readCondition(text);
          transition.usesTrigger |= isTrigger(condition);
          transition.conditions.push_back(condition);
        }
        // Animator asks whether all conditions hold, which is true of an empty list, so such a way
        // would be open all the time.
        if (transition.conditions.empty())
          throw std::invalid_argument("a way without \"when\" is never open");
        transitions.push_back(std::move(transition));
      } catch (const std::invalid_argument& error) {
        m_file.report(to, error.what());
      }
    }
  }

  // "end", "IsHurt", "not isFallGround", "hurtId is 1", "hurtId is not 1", "MoveSpeed above 0.5"
  AnimatorController::Condition readCondition(const std::string& text) const {
    // There is at least one word, since split() has dropped empty conditions. "end" is tested
    // before the names of parameters, so a parameter of that name can't stand alone as a
    // condition.
    std::vector<std::string> words = split(text, " ");
    if (words.size() == 1 && words[0] == "end") return {Test::End};
    if (words.size() == 1) return {Test::Set, parameter(words[0])};
    if (words.size() == 2 && words[0] == "not") return {Test::NotSet, parameter(words[1])};

    constexpr std::pair<const char*, Test> kTests[] = {
        {"is", Test::Is}, {"is not", Test::IsNot}, {"above", Test::Above}, {"below", Test::Below}};
    std::optional<double> value = parseDouble(words.back());
    // "hurtId is not 1" has four words, so the middle two are joined to "is not". With any other
    // number of words the test stays empty and fits none in the table.
    std::string test = words.size() == 4 ? words[1] + " " + words[2] : words.size() == 3 ? words[1] : "";
    for (auto [name, kind] : kTests)
      if (value && test == name) return {kind, parameter(words[0]), *value};
    throw std::invalid_argument("\"" + text + "\" is no condition");
  }

  bool isTrigger(const AnimatorController::Condition& condition) const {
    // The test for End has to come first, since the index of such a condition means nothing and
    // there may be no parameters at all.
    return condition.test != Test::End &&
           m_controller.parameters[condition.parameter].kind == ParameterKind::Trigger;
  }

  std::size_t parameter(const std::string& name) const {
    auto found = std::ranges::find(m_controller.parameters, name, &AnimatorController::Parameter::name);
    // The exception ends in readTransitions(), which reports it with the element.
    if (found == m_controller.parameters.end()) throw std::invalid_argument("there is no parameter " + name);
    return found - m_controller.parameters.begin();
  }

  const XmlFile& m_file;
  AnimatorController& m_controller;
};

}  // namespace

std::shared_ptr<AnimatorController> AnimatorController::read(const AssetFile& file) {
  XmlFile xml(file.file.string(), file.text());
  xml.completeFromModel({"triggers", "ints", "floats", "bools"});
  auto controller = std::make_shared<AnimatorController>();
  ControllerReader(xml, *controller).read();
  return controller;
}

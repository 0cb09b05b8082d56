// Actions that the graphs of any game can use; see content/Graphs/README.md.
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/graph/GraphAction.h"

namespace {

// Counts down in game time and then raises `then`. The length is read once at the start, so a
// later change of `seconds` does not touch a wait that runs. With frames of 0.4, a wait of 1 goes
// to 0.6, 0.2 and -0.2 and ends in the third frame. Even a wait of 0 ends only in onFrame(), not
// at the entry.
class Wait : public GraphAction {
 public:
  static const ActionClass description;
  void onEnter() override { m_left = seconds; }
  void onFrame() override {
    m_left -= Clock::delta();
    if (m_left > 0) return;
    raise(then);
    finish();
  }

 private:
  Bound<float> seconds{1};
  GraphEvent then;
  float m_left = 0;
};
const ActionClass Wait::description = ActionClass::of<Wait>("Wait").FIELDS(Wait, seconds, then);

class SetVariable : public GraphAction {
 public:
  static const ActionClass description;
  // Throwing here keeps the action out of the state's list, because BehaviourGraph::prepare() adds
  // it only after this call.
  void onPrepare() override {
    if (!variable.isVariable()) throw std::invalid_argument("only a variable can be set");
  }
  // finish() is reached only when the value was really set.
  void onEnter() override {
    if (!variable.set(value.get()))
      throw std::invalid_argument("the value is of another type than the variable");
    finish();
  }

 private:
  BoundAny variable, value;
};
const ActionClass SetVariable::description =
    ActionClass::of<SetVariable>("SetVariable").FIELDS(SetVariable, variable, value);

// Compares `a` with `b` and raises the event for the result. Values that are not numbers are only equal or different. As
// long as `when` is false, it does nothing.
class Compare : public GraphAction {
 public:
  static const ActionClass description;
  void onEnter() override {
    compare();
    // With `everyFrame` the action does not finish, so its state is left through an event and not
    // through its `next`. Without it, the action finishes even when `when` was false and nothing
    // was compared.
    if (!everyFrame) finish();
  }
  void onFrame() override { compare(); }

 private:
  void compare() {
    if (!when) return;
    // Whole and real numbers meet as double, so 2 equals 2.0. If one side is no number, the values
    // are compared as they are, and then a different type already means different.
    auto left = number(a.get()), right = number(b.get());
    bool areNumbers = left && right;
    bool isEqual = areNumbers ? *left == *right : a.get() == b.get();
    // For 3 and 2.5, `different` is raised first and `greater` after it. The graph handles events
    // in their order, so a transition for `different` goes before one for `greater` or `less`.
    raise(isEqual ? equal : different);
    if (areNumbers && *left < *right) raise(less);
    if (areNumbers && *left > *right) raise(greater);
  }
  // A bool is no number here: only the exact types int and float count.
  static std::optional<double> number(const GraphValue& value) {
    if (auto whole = std::get_if<int>(&value)) return *whole;
    if (auto real = std::get_if<float>(&value)) return *real;
    return std::nullopt;
  }

  BoundAny a, b;
  GraphEvent equal, different, less, greater;
  Bound<bool> when{true};
  bool everyFrame = false;
};
const ActionClass Compare::description = ActionClass::of<Compare>("Compare").FIELDS(
    Compare, a, b, equal, different, less, greater, when, everyFrame);

class SendEvent : public GraphAction {
 public:
  static const ActionClass description;
  // Raised at the entry, so the event does not wait for a frame.
  void onEnter() override {
    raise(event);
    finish();
  }

 private:
  GraphEvent event;
};
const ActionClass SendEvent::description =
    ActionClass::of<SendEvent>("SendEvent").field("event", &SendEvent::event);

// Raises one of several events by chance. An event with twice the weight of another is twice as likely.
class ChooseEvent : public GraphAction {
 public:
  static const ActionClass description;
  void onEnter() override {
    raise(choose());
    finish();
  }

 private:
  struct Choice {
    GraphEvent event;
    Bound<float> weight{1};
    static const Record description;
  };

  // Draws a point between 0 and the sum of the weights and walks along them until it is used up.
  // With weights 1, 2, 1 and a draw of 2.5, the first leaves 1.5 and the second -0.5, so the
  // second is chosen. The test for a positive weight keeps a choice of weight 0 out even when 0 is
  // drawn. An empty list, or one where all weights are 0, gives an empty event.
  GraphEvent choose() const {
    float total = 0;
    for (const Choice& choice : choices) total += choice.weight;
    float drawn = Random::range(0.0f, total);
    for (const Choice& choice : choices)
      if (choice.weight > 0 && (drawn -= choice.weight) <= 0) return choice.event;
    return {};
  }

  std::vector<Choice> choices;
};
const Record ChooseEvent::Choice::description = Record::of<Choice>("choice").FIELDS(Choice, event, weight);
const ActionClass ChooseEvent::description =
    ActionClass::of<ChooseEvent>("ChooseEvent").field("choices", &ChooseEvent::choices);

}  // namespace

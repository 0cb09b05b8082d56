// A callback for a question. It gets exactly one answer, whatever happens to whom was asked.
//
//   void Dialog::ask(const std::string& question, Answer<bool> answer) { m_answer = std::move(answer); ... }
//   void Dialog::OnYes() { m_answer(true); }
//
//   dialog.ask("Buy it?", {*this, [this](bool yes) { if (yes) buy(); }, false});
//   dialog.ask("Leave?", {*this, &PausePanel::leave, false});
//
// The last values, here `false`, are the answer when nobody gives one: when the `Answer` ends, when another one takes
// its place, or when `drop` is called. Like every `LateCallback`, it reaches only the same showing of the panel that asked.
#pragma once

#include <tuple>

#include "core/toolkit/LateCallback.h"

template <class... A>
class Answer {
 public:
  Answer() = default;
  template <std::derived_from<Entity> Asker, class Call>
  Answer(Asker& asker, Call call, std::type_identity_t<A>... whenDropped)
      : Answer(LateCallback<A...>(asker, std::move(call)), std::move(whenDropped)...) {}
  // For a question that comes from no scene object.
  Answer(std::function<void(A...)> call, std::type_identity_t<A>... whenDropped)
      : Answer(LateCallback<A...>(std::move(call)), std::move(whenDropped)...) {}
  Answer(LateCallback<A...> call, std::type_identity_t<A>... whenDropped)
      : m_call(std::move(call)), m_whenDropped(std::move(whenDropped)...) {}

  Answer(Answer&& other) noexcept
      : m_call(std::exchange(other.m_call, {})), m_whenDropped(std::move(other.m_whenDropped)) {}
  Answer& operator=(Answer&& other) noexcept {
    Answer old = std::move(*this);  // gives its answer after the new one has taken its place
    m_call = std::exchange(other.m_call, {});
    m_whenDropped = std::move(other.m_whenDropped);
    return *this;
  }
  ~Answer() { drop(); }

  explicit operator bool() const { return bool(m_call); }  // somebody still waits for it
  void operator()(A... values) { m_call.fire(std::move(values)...); }
  void drop() { std::apply(*this, m_whenDropped); }
  void forget() { m_call = {}; }  // no answer is needed any more

 private:
  LateCallback<A...> m_call;
  std::tuple<A...> m_whenDropped;
};

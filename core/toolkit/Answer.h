// A callback that waits for somebody's answer and gets exactly one.
//
//   void Dialog::ask(const std::string& question, Answer<bool> answer) { m_answer = std::move(answer); ... }
//   void Dialog::OnYes() { m_answer(true); }
//
//   dialog.ask("Buy it?", {*this, [this](bool yes) { if (yes) buy(); }, false});
//   dialog.ask("Leave?", {*this, &PausePanel::leave, false});
//
// Whoever drops it, by asking something else, by ending or with `drop` when he is switched off, answers with the
// values given last. An asker who is gone hears nothing.
#pragma once

#include <tuple>

#include "engine/base/Callback.h"

template <class... A>
class Answer {
 public:
  Answer() = default;
  template <std::derived_from<Entity> Asker, class Call>
  Answer(Asker& asker, Call call, std::type_identity_t<A>... whenDropped)
      : m_call(asker, std::move(call)), m_whenDropped(std::move(whenDropped)...) {}
  // For an asker that belongs to no scene.
  Answer(std::function<void(A...)> call, std::type_identity_t<A>... whenDropped)
      : m_call(std::move(call)), m_whenDropped(std::move(whenDropped)...) {}

  Answer(Answer&& other) noexcept
      : m_call(std::exchange(other.m_call, {})), m_whenDropped(std::move(other.m_whenDropped)) {}
  Answer& operator=(Answer&& other) noexcept {
    Answer old = std::move(*this);  // answers when the new one is in its place
    m_call = std::exchange(other.m_call, {});
    m_whenDropped = std::move(other.m_whenDropped);
    return *this;
  }
  ~Answer() { drop(); }

  explicit operator bool() const { return bool(m_call); }  // still open
  void operator()(A... values) { m_call.fire(std::move(values)...); }
  void drop() { std::apply(*this, m_whenDropped); }
  void forget() { m_call = {}; }  // it ended another way

 private:
  Callback<A...> m_call;
  std::tuple<A...> m_whenDropped;
};

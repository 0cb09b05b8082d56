// Tells others what a widget, a tween or a clip does. Content binds operations to a signal by name, and code adds
// functions.
//
//   .field("clicked", &Button::clicked)                       in the description
//   <button name="Close" clicked="OnClose"/>                  in a layout; see content/README.md
//   button->clicked.add(*this, &PausePanel::OnClose);         in code
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Record.h"
#include "engine/scene/Object.h"

// An operation that content has bound to a signal, with its constant argument if it has one.
struct Call {
  Ref<Object> target;
  std::string operation, argument;

  void run(const Argument& value) const;
  static const Record description;
};

template <class... A>
class Signal {
 public:
  Signal() = default;
  // A copy has the operations that content has bound, but not the functions that code has added.
  Signal(const Signal& other) : m_calls(other.m_calls) {}
  Signal& operator=(const Signal& other) {
    m_calls = other.m_calls;
    return *this;
  }

  // The function is a member of the owner or any other:
  //   clicked.add(*this, &Shop::refresh);
  //   clicked.add(*this, [this] { refresh(); });
  template <class Owner, class Listener>
  void add(Owner& owner, Listener listener) {
    m_listeners.emplace_back(owner, std::move(listener));
  }
  void remove(const Entity& owner) {
    std::erase_if(m_listeners, [&](const auto& listener) { return listener.isOwnedBy(owner); });
  }
  void clear() { m_calls.clear(), m_listeners.clear(); }  // the operations from content, too
  bool isEmpty() const { return m_calls.empty() && m_listeners.empty(); }

  // Calls all who listen at this moment. The calls may add and remove listeners.
  void emit(A... values) const {
    if (isEmpty()) return;
    RecycledList<Call> calls(m_calls.begin(), m_calls.end());  // listeners may change the lists
    RecycledList<Callback<A...>> listeners(m_listeners.begin(), m_listeners.end());
    for (const Call& call : calls) call.run(argument(values...));
    for (const auto& listener : listeners) listener(values...);
  }

 private:
  friend struct TypeOf<Signal<A...>>;

  static Argument argument(const A&... values) {
    if constexpr (sizeof...(A) == 1 && (std::is_constructible_v<Argument, A> && ...))
      return Argument(values...);
    else
      return {};
  }

  std::vector<Call> m_calls;
  std::vector<Callback<A...>> m_listeners;
};

template <class... A>
struct TypeOf<Signal<A...>> {
  using S = Signal<A...>;
  using Calls = TypeOf<std::vector<Call>>;
  static std::size_t count(const void* signal) { return static_cast<const S*>(signal)->m_calls.size(); }
  static void* at(void* signal, std::size_t i) { return &static_cast<S*>(signal)->m_calls[i]; }
  static void resize(void* signal, std::size_t n) { static_cast<S*>(signal)->m_calls.resize(n); }

  static constexpr Type type{
      .kind = Type::Kind::Calls,
      .name = "calls",
      .make = types::make<S>,
      .assign = types::assign<S>,
      .element = &TypeOf<Call>::type,
      .count = count,
      .at = at,
      .resize = resize};
};

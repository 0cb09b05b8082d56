// A function that is kept for later, together with its owner. Once the owner is gone, a call does nothing.
//
//   panel.closed = {*this, &Shop::refresh};
//   panel.closed = {*this, [this] { refresh(); }};
#pragma once

#include <utility>

#include "engine/base/Function.h"
#include "engine/base/Guard.h"
#include "engine/base/Method.h"

template <class... A>
class Callback {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}
  Callback(const Entity& owner, Function<void(A...)> run) : m_owner(&owner), m_run(std::move(run)) {}
  template <class Owner, class Member>
  requires std::is_member_function_pointer_v<Member> Callback(Owner& owner, Member function)
      : Callback(owner, Function<void(A...)>([&owner, function](A... values) {
                   (owner.*function)(std::move(values)...);
                 })) {
    m_method = Method(owner, function);
  }
  // A function without an owner: for code that outlives every scene, and for tests.
  explicit Callback(Function<void(A...)> run) : m_run(std::move(run)) {}

  explicit operator bool() const { return m_run && !isOrphan(); }
  bool isOwnedBy(const Entity& owner) const { return m_owner == Handle(&owner); }
  // The same member function of the same owner, or the same line of code.
  bool isLike(const Callback& other) const {
    if (m_owner != other.m_owner || m_method != other.m_method) return false;
    return m_method != Method() || m_run.isLike(other.m_run);
  }

  void operator()(A... values) const {
    if (!*this) return;
    auto run = m_run;  // the call may replace this callback
    guarded("a callback", m_owner.target(), [&] { run(std::move(values)...); });
  }

  // Calls the function and forgets it. The slot is empty before the call, so the call may fill it anew.
  void fire(A... values) { std::exchange(*this, {})(std::move(values)...); }

 private:
  bool isOrphan() const { return m_owner != Handle() && !m_owner.target(); }

  Handle m_owner;
  Method m_method;  // none for other functions
  Function<void(A...)> m_run;
};

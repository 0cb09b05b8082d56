// Like `std::function`, for code that makes functions all the time: their captures lie in recycled memory, and copies of a
// function share them.
#pragma once

#include <functional>
#include <memory>

#include "engine/base/Recycled.h"

// Holds something callable behind a common base, so that functions of one signature have one type.
// The constructor moves it into a `BodyOf` in recycled memory, and a call goes through the virtual
// `run`. Copies point to the same body, so what one call changes in its captures, the other copies
// see too.
template <class Signature>
class Function;

template <class R, class... A>
class Function<R(A...)> {
 public:
  Function() = default;
  Function(std::nullptr_t) {}
  template <class F>
  requires(!std::is_same_v<F, Function> && std::is_invocable_r_v<R, F&, A...>) Function(F run) {
    // A null pointer or an empty `std::function` makes an empty function, so the test for `bool`
    // tells the truth.
    if (!isNone(run)) m_body = std::allocate_shared<BodyOf<F>>(Recycling<BodyOf<F>>(), std::move(run));
  }

  explicit operator bool() const { return m_body != nullptr; }
  R operator()(A... values) const {
    if (!m_body) throw std::bad_function_call();
    return m_body->run(std::forward<A>(values)...);
  }
  // The same plain function, or one from the same line of code.
  bool isLike(const Function& other) const {
    return m_body && other.m_body ? m_body->isLike(*other.m_body) : m_body == other.m_body;
  }

 private:
  struct Body {
    virtual ~Body() = default;
    virtual R run(A... values) = 0;
    virtual bool isLike(const Body& other) const = 0;
  };
  template <class F>
  struct BodyOf final : Body {
    explicit BodyOf(F&& own) : function(std::move(own)) {}
    R run(A... values) override {
      if constexpr (std::is_void_v<R>)
        std::invoke(function, std::forward<A>(values)...);
      else
        return std::invoke(function, std::forward<A>(values)...);
    }
    bool isLike(const Body& other) const override {
      // The cast below is valid only for equal types. Each lambda expression has its own type, so
      // two from one line are alike even when their captures differ; plain functions of one
      // signature share a type and need the pointers compared.
      if (typeid(other) != typeid(*this)) return false;
      if constexpr (std::is_pointer_v<F>) return function == static_cast<const BodyOf&>(other).function;
      return true;
    }
    F function;
  };

  template <class F>
  static bool isNone(const F& run) {
    // Asks for the member itself, since a lambda without captures also converts to `bool`, through
    // a function pointer.
    if constexpr (std::is_pointer_v<F> || requires { run.operator bool(); })
      return !run;
    else
      return false;
  }

  std::shared_ptr<Body> m_body;
};

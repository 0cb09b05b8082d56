// A member function of an `Entity`, in a form that can be kept and compared. Named through a base class or through a
// derived one, the same function is the same `Method`.
#pragma once

#include <array>
#include <bit>

#include "engine/base/Ref.h"

class Method {
 public:
  Method() = default;
  template <class Owner, class F, class C>
  Method(const Owner&, F C::*function) {
    F Owner::*ofOwner = function;  // the class that has it may be an interface
    m_bits = std::bit_cast<Bits>(static_cast<F Entity::*>(ofOwner));
  }

  // To be called on the owner. `F` is the type of the function: void(int) const
  template <class F>
  F Entity::*as() const {
    return std::bit_cast<F Entity::*>(m_bits);
  }

  bool operator==(const Method&) const = default;

 private:
  using Bits = std::array<std::ptrdiff_t, 2>;
  Bits m_bits{};
};

// A static variable that gets its first value again whenever the engine clears the game. So no test sees what another
// test has left.
//
//   Global<std::map<int, Item>> items;      // at the top of a .cpp file, or as a static member
//   Global<int> level{-1};                  // its first value
//
//   items->clear();
//   *level = 3;
#pragma once

#include <functional>
#include <utility>

class Renewed {
 public:
  Renewed(const Renewed&) = delete;
  Renewed& operator=(const Renewed&) = delete;

  static void renewAll();  // the engine calls this

 protected:
  Renewed() : m_next(std::exchange(s_first, this)) {}
  ~Renewed() = default;

 private:
  virtual void renew() = 0;

  Renewed* m_next;
  static constinit inline Renewed* s_first = nullptr;
};

template <class T>
class Global final : Renewed {
 public:
  Global() : m_value() {}
  explicit Global(const T& initial) : m_value(initial), m_initial([initial] { return initial; }) {}

  T& operator*() { return m_value; }
  T* operator->() { return &m_value; }

 private:
  void renew() override { m_value = m_initial ? m_initial() : T(); }

  T m_value;
  std::function<T()> m_initial;
};

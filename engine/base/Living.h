// A list of scene objects or components that may end at any time. A walk meets those that live and drops the others.
//
//   Living<Enemy> m_enemies;
//
//   m_enemies.add(enemy);                                // once, however often it is added
//   for (Enemy& enemy : m_enemies) enemy.hurt(damage);   // may end, add and remove others
//   auto nearest = std::ranges::min_element(m_enemies, {}, [this](Enemy& enemy) { return distanceTo(enemy); });
//   if (nearest != m_enemies.end()) attack(*nearest);
//
// What is added during a walk is met by the next one. What was destroyed is not met any more, not even in the frame in
// which that happened.
#pragma once

#include <algorithm>
#include <iterator>
#include <memory>
#include <vector>

#include "engine/base/Ref.h"

template <class T>
class Living {
 public:
  class Iterator;

  Living() = default;
  Living(const Living&) = delete;
  Living& operator=(const Living&) = delete;

  void add(T& one) {
    if (contains(one)) return;
    dropGone();
    m_all->emplace_back(one);
  }
  void remove(const T& one) {
    for (Ref<T>& other : *m_all)
      if (other.get() == &one) other = nullptr;
  }
  void clear() { std::ranges::fill(*m_all, nullptr); }

  bool contains(const T& one) const {
    return std::ranges::any_of(*this, [&](const T& other) { return &other == &one; });
  }
  int count() const { return int(std::ranges::distance(begin(), end())); }
  bool isEmpty() const { return begin() == end(); }

  Iterator begin() const {
    dropGone();
    return Iterator(m_all);
  }
  std::default_sentinel_t end() const { return {}; }

 private:
  using All = std::vector<Ref<T>>;

  static T* living(const Ref<T>& one) {
    const Entity* entity = one.handle().target();
    return entity && !entity->isLeaving() ? one.get() : nullptr;
  }

  // A walk goes by index, so nothing is erased while there is one.
  void dropGone() const {
    if (m_all.use_count() == 1) std::erase_if(*m_all, [](const Ref<T>& one) { return !living(one); });
  }

  std::shared_ptr<All> m_all = std::make_shared<All>();  // a walk holds it too, and may outlive this list
};

template <class T>
class Living<T>::Iterator {
 public:
  using value_type = T;
  using difference_type = std::ptrdiff_t;
  using iterator_concept = std::forward_iterator_tag;

  Iterator() = default;
  explicit Iterator(std::shared_ptr<All> all) : m_all(std::move(all)), m_end(m_all->size()) { skipGone(); }

  T& operator*() const { return *m_all->at(m_place); }
  T* operator->() const { return &**this; }
  Iterator& operator++() {
    ++m_place;
    skipGone();
    return *this;
  }
  Iterator operator++(int) {
    Iterator before = *this;
    ++*this;
    return before;
  }
  bool operator==(const Iterator& other) const { return m_place == other.m_place; }
  bool operator==(std::default_sentinel_t) const { return m_place == m_end; }

 private:
  void skipGone() {
    while (m_place < m_end && !living((*m_all)[m_place])) ++m_place;
  }

  std::shared_ptr<All> m_all;
  std::size_t m_place = 0, m_end = 0;
};

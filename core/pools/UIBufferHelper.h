// Keeps copies of scene objects that come and go all the time, such as damage digits and coins, so that they are used again.
//
//   Object& digit = GameHelper::InstantiateObject(m_digit);       // m_digit is the original, a `Ref<Object>`
//   GameHelper::DestroyObject(digit, m_digit, 1.5f);              // gives the copy back after 1.5 seconds
//
// A copy comes back as it was given back, at the same place in the tree. When the original is destroyed, the copies that
// wait here are destroyed, too.
#pragma once

#include <set>

#include "core/pools/ObjectPool.h"
#include "engine/base/Singleton.h"

class UIBufferHelper : public Component {
 public:
  static const Class description;
  static inline Singleton<UIBufferHelper> instance;

  ObjectPool<Ref<Object>>& copiesOf(const Ref<Object>& original);

  void onCreated() override { instance = this; }
  void onFrame() override;

 private:
  ObjectPool<Ref<Object>> m_copies{Reuse::Newest};
  std::set<Ref<Object>> m_originals;
};

namespace GameHelper {

Object& InstantiateObject(const Ref<Object>& obj);  // an active copy
void DestroyObject(const Ref<Object>& obj, const Ref<Object>& key, float duration = 0);

// Makes copies in advance until so many wait, or destroys those that wait.
void initPoor(const Ref<Object>& obj, int number, bool isClear);

}  // namespace GameHelper

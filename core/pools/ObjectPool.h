// Keeps scene objects that are not needed now, so that they can be used again. The key tells which kind of object it
// is: a template, a name, a path.
//
//   ObjectPool<std::string> sparks{Reuse::Newest};
//   Ref<Object> spark = sparks.take("Effects/Spark");
//   if (!spark) spark = Resources::load<Template>("Effects/Spark")->copyInactive();
//   spark->setActive(true);
//   sparks.giveBackAfter("Effects/Spark", *spark, 1.5f);      // or giveBack, at once
//
// An object comes back from the pool as it was left there: switched off, with its last position and colours.
#pragma once

#include <map>

#include "engine/base/Clock.h"
#include "engine/scene/Standstill.h"

enum class Reuse { Newest, Oldest };  // which object is taken first

template <class Key>
class ObjectPool {
 public:
  explicit ObjectPool(Reuse reuse = Reuse::Newest) : m_reuse(reuse) {}

  std::function<void(Object&)> returned;  // runs for each object that is given back

  Ref<Object> take(const Key& key);  // none when there is none
  void giveBack(const Key& key, Object& object);
  void giveBackAfter(const Key& key, Object& object, float seconds);
  void step();  // call this in every frame when you use `giveBackAfter`

  int count(const Key& key);
  void clear(const Key& key);  // destroys the objects

 private:
  struct Leaving {
    Key key;
    Ref<Object> object;
    float rest;
  };

  std::vector<Ref<Object>>& living(const Key& key);

  Reuse m_reuse;
  std::map<Key, std::vector<Ref<Object>>> m_parked;
  std::vector<Leaving> m_leaving;
};

// ---------------------------------------------------------------------------------------------------------

template <class Key>
std::vector<Ref<Object>>& ObjectPool<Key>::living(const Key& key) {
  auto& parked = m_parked[key];
  std::erase_if(parked, [](const Ref<Object>& object) { return !object || object->isLeaving(); });
  return parked;
}

template <class Key>
Ref<Object> ObjectPool<Key>::take(const Key& key) {
  auto& parked = living(key);
  if (parked.empty()) return {};
  auto chosen = m_reuse == Reuse::Newest ? parked.end() - 1 : parked.begin();
  Ref<Object> object = *chosen;
  parked.erase(chosen);
  return object;
}

template <class Key>
void ObjectPool<Key>::giveBack(const Key& key, Object& object) {
  std::erase_if(m_leaving, [&](const Leaving& leaving) { return leaving.object == Ref(object); });
  auto& parked = living(key);
  if (std::find(parked.begin(), parked.end(), Ref(object)) != parked.end()) return;
  parked.push_back(object);
  object.setActive(false);
  if (returned) returned(object);
}

template <class Key>
void ObjectPool<Key>::giveBackAfter(const Key& key, Object& object, float seconds) {
  if (seconds <= 0) return giveBack(key, object);
  std::erase_if(m_leaving, [&](const Leaving& leaving) { return leaving.object == Ref(object); });
  m_leaving.push_back({key, object, seconds});
}

template <class Key>
void ObjectPool<Key>::step() {
  RecycledList<Leaving> due;
  std::erase_if(m_leaving, [&](Leaving& leaving) {
    if (leaving.object && Standstill::holds(*leaving.object)) return false;
    leaving.rest -= Clock::delta();
    if (leaving.rest > 0 && leaving.object) return false;
    due.push_back(leaving);
    return true;
  });
  for (const Leaving& leaving : due)
    if (leaving.object && !leaving.object->isLeaving()) giveBack(leaving.key, *leaving.object);
}

template <class Key>
int ObjectPool<Key>::count(const Key& key) {
  return int(living(key).size());
}

template <class Key>
void ObjectPool<Key>::clear(const Key& key) {
  auto parked = living(key);
  m_parked.erase(key);
  for (Ref<Object>& object : parked) object->destroy();
}

/*
 * Hands out copies of an original object and takes them back into one pool, where the original
 * itself is the key. The component that owns the pool is made on first use. In each frame it moves
 * the delayed returns on and destroys the waiting copies of originals that are gone.
 */
#include "core/pools/UIBufferHelper.h"

#include "engine/scene/Class.h"

const Class UIBufferHelper::description = Class::of<UIBufferHelper>("UIBufferHelper");

namespace {

bool isGone(const Ref<Object>& object) {
  return !object || object->isLeaving();
}

// It outlives every scene, and so do the copies that are made in advance.
UIBufferHelper& holder() {
  if (!UIBufferHelper::instance) {
    Object& object = Object::create("UIBufferHelper");
    object.keepAcrossScenes();
    object.add<UIBufferHelper>();
  }
  return *UIBufferHelper::instance;
}

}  // namespace

ObjectPool<Ref<Object>>& UIBufferHelper::copiesOf(const Ref<Object>& original) {
  // Noted on every way to the pool, so that onFrame can clear the copies later.
  m_originals.insert(original);
  return m_copies;
}

void UIBufferHelper::onFrame() {
  // Goes first, so that a copy due now is parked before the copies of a lost original are cleared.
  m_copies.step();
  std::erase_if(m_originals, [this](const Ref<Object>& original) {
    if (!isGone(original)) return false;
    m_copies.clear(original);
    return true;
  });
}

Object& GameHelper::InstantiateObject(const Ref<Object>& obj) {
  Ref<Object> copy = holder().copiesOf(obj).take(obj);
  if (!copy) copy = obj->copyInactive();
  copy->setActive(true);
  return *copy;
}

void GameHelper::DestroyObject(const Ref<Object>& obj, const Ref<Object>& key, float duration) {
  if (isGone(obj)) return;
  if (isGone(key)) return obj->destroyLater(duration);
  holder().copiesOf(key).giveBackAfter(key, *obj, duration);
}

// Fills up to the number: with 2 waiting and a number of 5, three copies are made.
void GameHelper::initPoor(const Ref<Object>& obj, int number, bool isClear) {
  ObjectPool<Ref<Object>>& copies = holder().copiesOf(obj);
  if (isClear) return copies.clear(obj);
  while (copies.count(obj) < number) copies.giveBack(obj, obj->copyInactive(holder().object()));
}

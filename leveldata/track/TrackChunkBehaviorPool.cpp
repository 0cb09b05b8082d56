/*
 * Lends out chunk objects and takes them back, so that their child objects and meshes can be
 * reused. The pool registers itself when it is created, or is looked up in the scene at the first
 * use.
 */
#include "leveldata/track/TrackChunkBehaviorPool.h"

#include "engine/base/Singleton.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "leveldata/track/TrackChunkBehavior.h"

const Class TrackChunkBehaviorPool::description = Class::of<TrackChunkBehaviorPool>("TrackChunkBehaviorPool");

namespace {

Singleton<TrackChunkBehaviorPool> instance;

}  // namespace

void TrackChunkBehaviorPool::onCreated() {
  if (instance) return;
  instance = this;
  Initialize();
}

Ref<TrackChunkBehaviorPool> TrackChunkBehaviorPool::Instance() {
  if (!instance) {
    instance = Scene::get<TrackChunkBehaviorPool>().get();
    if (instance) instance->Initialize();
  }
  return instance;
}

// New chunk objects become children of the pool, so its own position, rotation and scale would
// otherwise be added to theirs.
void TrackChunkBehaviorPool::Initialize() {
  object().setPosition(Vec3(0));
  object().setRotation(Quat::none());
  object().setLocalScale(Vec3(1));
}

TrackChunkBehavior& TrackChunkBehaviorPool::GetInstance() {
  while (!m_pool.empty()) {
    Ref<TrackChunkBehavior> behavior = m_pool.front();
    m_pool.pop_front();
    if (!behavior) continue;  // destroyed meanwhile
    behavior->object().setActive(true);
    return *behavior;
  }
  return Object::create("", &object()).add<TrackChunkBehavior>();
}

void TrackChunkBehaviorPool::ReturnInstance(TrackChunkBehavior& behavior) {
  // Scenery attached for the old chunk would otherwise appear again with the next one.
  behavior.Clear();
  behavior.object().setActive(false);
  m_pool.push_back(behavior);
}

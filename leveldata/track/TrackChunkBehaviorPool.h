// Keeps objects that showed a chunk, so that they can show another one. A scene with a `TrackGenerator` needs a pool.
#pragma once

#include <deque>

#include "engine/scene/Component.h"

class TrackChunkBehavior;

class TrackChunkBehaviorPool : public Component {
 public:
  static const Class description;
  static Ref<TrackChunkBehaviorPool> Instance();

  TrackChunkBehavior& GetInstance();  // the object returned first, or a new one
  void ReturnInstance(TrackChunkBehavior& behavior);

  void onCreated() override;

 private:
  void Initialize();
  std::deque<Ref<TrackChunkBehavior>> m_pool;
};

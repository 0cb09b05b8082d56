// Chunk objects that wait for their next chunk. A scene that uses `TrackGenerator` holds one.
#pragma once

#include <deque>

#include "engine/scene/Component.h"

class TrackChunkBehavior;

class TrackChunkBehaviorPool : public Component {
 public:
  static const Class description;
  static Ref<TrackChunkBehaviorPool> Instance();

  TrackChunkBehavior& GetInstance();  // the one that waited longest, or a new one
  void ReturnInstance(TrackChunkBehavior& behavior);

  void onCreated() override;

 private:
  void Initialize();
  std::deque<Ref<TrackChunkBehavior>> m_pool;
};

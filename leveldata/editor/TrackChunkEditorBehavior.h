// Shows one chunk of a road, with marks for its waypoints and lines for those between them.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/editor/TrackPreview.h"

class TrackChunkEditorBehavior final : public Component {
 public:
  static const Class description;

  void InitFromChunk(std::shared_ptr<TrackChunk> chunk);  // the chunk must be laid out
  void Clear();

  void onLateFrame() override;

 private:
  void DrawLines() const;

  std::shared_ptr<TrackChunk> m_chunk;
  TrackPreview m_preview;
};

// Marks a waypoint. The smaller box shows where it looks.
class ArrowEditorBehavior final : public Component {
 public:
  static const Class description;
  void onLateFrame() override;
};

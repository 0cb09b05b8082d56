// Draws one chunk of a road for a single frame, with the generators that the game uses.
#pragma once

#include <memory>

struct Mesh;
class TrackChunk;

class TrackPreview {
 public:
  // The chunk must be laid out. Its textures continue those of `lastChunk`, if there is one.
  void DrawTrack(const TrackChunk& chunk, const TrackChunk* lastChunk);

 private:
  std::shared_ptr<Mesh> m_sides, m_road;  // the next frame uses their memory
};

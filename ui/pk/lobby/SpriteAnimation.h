// Shows the portraits of possible opponents in quick succession, until the search for one is over.
#pragma once

#include "engine/base/Routine.h"
#include "ui/shell/effects/ImageFrames.h"

class SpriteAnimation final : public ImageFrames {
 public:
  static const Class description;

  float maxTime = 9;   // a higher value shows the next portrait sooner
  float EndTime = 10;  // a higher value makes the search longer

  void Play();
  void Pause() { IsPlaying = false; }
  void Resume() { IsPlaying = true; }
  void Stop();
  void Rewind();
  void SetSpriteAnimation();
  Routine SpriteScaleAnimation();  // the chosen portrait springs into its place

  void onEnabled() override;
  void onFirstFrame() override { Play(); }

 private:
  float interval() const override { return 1 / (maxTime + 1); }
  void flip() override;
  void end();

  float startTime = 0;
};

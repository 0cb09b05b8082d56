// The sound device. It plays a fixed number of sounds at the same time, one on each channel. Without a device, or when
// all channels are taken, a sound is simply not heard: `AudioSource` keeps time by the clock.
#pragma once

#include "engine/base/Asset.h"

struct Sound;

class Speaker {
 public:
  using Channel = int;
  static constexpr Channel kNone = -1;

  static void open();
  static void close();

  // The channel belongs to the caller until stop() or letGo(). Short sounds are a little different each time. A sound
  // that has started a moment ago does not start again; the answer is then kNone.
  static Channel play(Asset<Sound> sound, bool loop, float volume);
  static void stop(Channel channel);
  static void letGo(Channel channel);  // the sound plays to its end
  static void setVolume(Channel channel, float volume);
  static void setPaused(Channel channel, bool paused);
  static bool isSounding(Channel channel);

  static void setAllPaused(bool paused);  // while the application is out of sight
};

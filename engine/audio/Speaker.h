// The sound device, with a fixed number of channels for sounds at one time. Without a device, or with all of them
// taken, nothing is heard and everything else goes on: what plays, and for how long, is known by the clock.
#pragma once

#include "engine/base/Asset.h"

struct Sound;

class Speaker {
 public:
  using Channel = int;
  static constexpr Channel kNone = -1;

  static void open();
  static void close();

  // The channel belongs to the caller until it is stopped or let go. Short sounds come out a little different each
  // time, and one that has only just begun is not begun again.
  static Channel play(Asset<Sound> sound, bool loop, float volume);
  static void stop(Channel channel);
  static void letGo(Channel channel);  // plays to its end
  static void setVolume(Channel channel, float volume);
  static void setPaused(Channel channel, bool paused);
  static bool isSounding(Channel channel);

  static void setAllPaused(bool paused);  // while the application is out of sight
};

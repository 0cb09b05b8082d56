// Shows in the upper right corner how many frames a second are drawn: green above 30, yellow above 15, otherwise red.
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/debug/Overlay.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"

class FpsDisplayState final : public Component {
 public:
  static const Class description;

  bool ShowFPS = false;
  float updateInterval = 0.1f;  // real seconds

  void onFirstFrame() override { lastInterval = Clock::realTime(); }
  void onFrame() override;
  void onOverlay() override;

 private:
  double lastInterval = 0;
  int frames = 0;
  float fps = 0;
};

const Class FpsDisplayState::description =
    Class::of<FpsDisplayState>("FpsDisplayState").FIELDS(FpsDisplayState, ShowFPS, updateInterval);

namespace {

constexpr Rgba kGreen{0, 1, 0, 1}, kYellow{1, 0.92f, 0.016f, 1}, kRed{1, 0, 0, 1};

}  // namespace

void FpsDisplayState::onFrame() {
  if (!ShowFPS) return;
  // Adds 1 for a frame that is drawn and 0 for one that is not.
  frames += Engine::isDrawn();
  double now = Clock::realTime();
  if (now <= lastInterval + updateInterval) return;
  // Divides by the time that really passed, which is a little longer than the interval: 6 frames
  // in 0.12 seconds give 50.
  fps = float(frames / (now - lastInterval));
  frames = 0;
  lastInterval = now;
}

void FpsDisplayState::onOverlay() {
  if (!ShowFPS) return;
  // The limits themselves belong to the lower colour: exactly 30 is yellow, exactly 15 is red. The
  // unrounded value decides, so 30.4 reads as 30 but is green.
  Rgba colour = fps > 30 ? kGreen : fps > 15 ? kYellow : kRed;
  Overlay::label({Screen::pixels.x - 200, 0, 200, 150}, fmt::format("FPS:{:.0f}", fps), {.colour = colour});
}

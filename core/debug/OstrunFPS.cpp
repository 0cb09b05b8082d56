/*
 * Counts drawn frames and adds up time until half a second is full, then works out the rate. The
 * overlay shows that result until the next one.
 */
#include "core/debug/OstrunFPS.h"

#include "core/log/OstrunLog.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "engine/debug/Overlay.h"
#include "engine/input/Input.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class OstrunFPS::description =
    Class::of<OstrunFPS>("OstrunFPS").FIELDS(OstrunFPS, labRec, fontColor, fontSize);

namespace {
constexpr float kWindow = 0.5f;
constexpr int kKeyP = 112;
}  // namespace

void OstrunFPS::onCreated() {
  object().keepAcrossScenes();
}

void OstrunFPS::onFrame() {
  count += Engine::isDrawn();
  time += Clock::delta();
  if (time >= kWindow) {
    // 30 frames in the window give 30 / 0.5 = 60.
    fpsNum = float(count) / kWindow;
    count = 0;
    // The excess counts towards the next window: 0.52 leaves 0.02.
    time -= kWindow;
  }
  if (Input::isHeld(kKeyP)) OstrunLog::Log("游戏暂停！");
}

void OstrunFPS::onOverlay() {
  Overlay::label(labRec, "FPS: " + toText(rounded(fpsNum)), {.fontSize = fontSize, .colour = fontColor});
}

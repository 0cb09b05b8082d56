/*
 * Chooses a quality level once, on the first frame, and publishes through isLow whether the device
 * is weak. Memory decides when its size is given, and otherwise the width of the screen.
 */
#include "ui/flow/start/QualityManager.h"

#include "core/log/OstrunLog.h"
#include "engine/device/Platform.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"

const Class QualityManager::description = Class::of<QualityManager>("QualityManager");

namespace {

constexpr int kNever = std::numeric_limits<int>::max();  // seconds until the screen goes dark

struct Quality {
  int level;
  bool isLow;
};

Quality qualityOf(int memory) {
  // A memory of 599 gives level 0 and a weak device, 600 gives level 2. Below zero the width
  // counts: 499 gives level 1 and weak, 1000 level 2, 1001 level 3.
  if (memory >= 0) return memory > 599 ? Quality{2, false} : Quality{0, true};
  int width = int(Screen::pixels.x);
  OstrunLog::Log("screenWid:" + std::to_string(width));
  if (width <= 499) return {1, true};
  return {width < 1001 ? 2 : 3, false};
}

}  // namespace

void QualityManager::onFirstFrame() {
  object().keepAcrossScenes();
  platform.setSleepTimeout(kNever);
  OstrunLog::Log("QualitySettings.currentLevel:" + std::to_string(platform.qualityLevel));
  OstrunLog::Log("SystemInfo.systemMemorySize:" + std::to_string(platform.memory));
  Quality quality = qualityOf(platform.memory);
  *isLow = quality.isLow;
  platform.qualityLevel = quality.level;
  OstrunLog::Log(fmt::format("QualitySettings.currentLevel:{}, {}", quality.level, quality.isLow));
}

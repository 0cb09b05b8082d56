// Introduces both fighters while a PK fight loads. It does not exist yet.
#pragma once

struct PKLoadingPanel {
  static constexpr float DelayTimeAll = 0;  // seconds; the load begins after them
  static void Show() {}
  static void LoadFinish() {}  // the scene is there
};

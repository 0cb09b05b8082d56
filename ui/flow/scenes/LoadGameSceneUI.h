// Covers the change of a scene: a bar, and the goal of the level, or a tip on the way to the menu.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

class LoadGameSceneUI final : public Component {
 public:
  static const Class description;
  static inline Singleton<LoadGameSceneUI> instance;
  static constexpr const char* Name = "LoadGameScenePanel";

  static void Show();        // with a tip
  static void LoadFinish();  // the run can be seen: its panels take the place of the menu's

  void init();
  void SetProgress(float p);

  std::vector<std::string> m_stringTips;
  Ref<Slider> progressBar;
  Ref<Text> m_percent;
  std::string m_percentStr;   // "{0}%"
  Ref<Image> m_percentImage;  // filled as far as the bar
  Ref<Text> m_target;
  Ref<Text> m_tip;  // what `m_target` is about

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onFrame() override;
  void onDisabled() override;

 private:
  std::string tipOfLevel() const;

  bool isGameBackUI = false;     // the load has not begun yet
  bool isGameBackUITip = false;  // there is a tip, and no goal
  float uptime = 0;              // moves the bar as long as the load does not
};

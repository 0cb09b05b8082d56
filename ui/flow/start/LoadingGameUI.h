// The first thing that a player sees: a bar that moves by itself while the menu loads behind it. Then the cover takes its place.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Task.h"
#include "engine/scene/Component.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

class LoadingGameUI final : public Component {
 public:
  static const Class description;

  Ref<Slider> slider;
  Ref<Text> m_percent;
  std::string m_percentStr;  // "{0}%"

  void SetProgress(float p);

  void onCreated() override;
  void onFirstFrame() override;
  void onFrame() override;

 private:
  Routine loadScene();
  void OnGameLoaded();

  std::shared_ptr<const Task> async;
  float progress = 0;
};

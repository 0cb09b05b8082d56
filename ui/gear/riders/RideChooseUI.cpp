// Closes the choice of something to ride, which nothing opens so far.
#include "engine/scene/Scene.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvPanel.h"

class RideChooseUI final : public IptvPanel {
 public:
  static constexpr const char* Name = "RideChoosePanel";
  static const Class description;

  void OnClose() override {
    UIManager::instance->HidePanel(Name);
    if (Ref<Object> start = Scene::find("Start")) start->send("cameraBackFromRider");
  }
};
const Class RideChooseUI::description = Class::of<RideChooseUI, IptvPanel>("RideChooseUI");

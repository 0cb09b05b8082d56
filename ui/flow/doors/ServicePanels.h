// Shows the player what the device's services have to say.
#pragma once

#include "engine/scene/Component.h"
#include "services/facade/UIInf.h"

// Passes the services' messages and panel requests on to `UIManager` and `GameHelper`. A web page
// can open only the panels of a fixed list, outside fights and scene changes.
class ServicePanels final : public Component, public UIInf {
 public:
  static const Class description;

  void ShowAlertTip(const std::string& text) override;
  void refuse(const std::string& why) override;
  void ShowPanel(const std::string& panelName, int depth) override;
  Ref<Object> getPanel(const std::string& panelName) override;
  void showNotePanel(NOTE_FROM from, NOTE_REASON reason, const std::string& data) override;
};

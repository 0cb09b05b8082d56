// What the device's services ask of the panels. Whoever manages the panels provides it:
//
//   class ServicePanels : public Component, public UIInf { ... };
//   TavrinManager::instance->RegisterUIInf(panels);
#pragma once

#include <string>

#include "engine/scene/Object.h"

enum class NOTE_FROM { GET_CD_KEY, OPEN_RANK, GET_RANK_DATA, OPEN_GAME_CENTER };
enum class NOTE_REASON { NO_NET };

class UIInf {
 public:
  virtual ~UIInf() = default;
  virtual void ShowAlertTip(const std::string& text) = 0;
  // Why a press does nothing.
  virtual void refuse(const std::string& why) { ShowAlertTip(why); }
  virtual void ShowPanel(const std::string& panelName, int depth) = 0;
  virtual Ref<Object> getPanel(const std::string& panelName) = 0;
  virtual void showNotePanel(NOTE_FROM from, NOTE_REASON reason, const std::string& data) = 0;
};

// Takes its place until there are panels.
class EmptyGameDataInf : public UIInf {
 public:
  void ShowAlertTip(const std::string&) override {}
  void ShowPanel(const std::string&, int) override {}
  Ref<Object> getPanel(const std::string&) override { return {}; }
  void showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) override;
};

// Two panels that explain a kind of run before it begins. So far nothing shows them.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/remote/IptvPanel.h"

template <class Panel>
class Introduction : public IptvPanel {
 public:
  static inline Singleton<Panel> instance;

  static void Show(const Callback<>& callback) {
    GameHelper::ShowPanelPoor(Panel::c_name, 0);
    instance->m_callback = callback;
  }
  void OnClose() override {
    GameHelper::HidePanelPoor(Panel::c_name, false);
    m_callback.fire();
  }
  void onCreated() override { instance = static_cast<Panel*>(this); }

 private:
  Callback<> m_callback;
};

struct GameRunEndlessIntrodution final : Introduction<GameRunEndlessIntrodution> {
  static const Class description;
  static constexpr const char* c_name = "GameRunEndlessIntrodution";
};

struct GameRunShootIntrodution final : Introduction<GameRunShootIntrodution> {
  static const Class description;
  static constexpr const char* c_name = "GameRunShootIntrodution";
};

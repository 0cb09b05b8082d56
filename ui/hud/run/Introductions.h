// Two panels that explain a kind of run when it begins for the first time.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvPanel.h"

// The shared body of both panels: Show opens the one named by Panel::Name and keeps the callback,
// and OnClose hides it and fires that callback.
template <class Panel>
class Introduction : public IptvPanel {
 public:
  static inline Singleton<Panel> instance;

  static void Show(const Callback<>& callback) {
    UIManager::instance->ShowPanel(Panel::Name);
    // Has to follow ShowPanel, since instance is set in onCreated.
    instance->m_callback = callback;
  }
  void OnClose() override {
    UIManager::instance->HidePanel(Panel::Name);
    m_callback.fire();
  }
  // The cast holds because each panel passes itself as Panel.
  void onCreated() override { instance = static_cast<Panel*>(this); }

 private:
  Callback<> m_callback;
};

struct GameRunEndlessIntrodution final : Introduction<GameRunEndlessIntrodution> {
  static const Class description;
  static constexpr const char* Name = "GameRunEndlessIntrodution";
};

struct GameRunShootIntrodution final : Introduction<GameRunShootIntrodution> {
  static const Class description;
  static constexpr const char* Name = "GameRunShootIntrodution";
};

// Shows a new player what to do in a fishing contest, as a picture.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class UIFishGameIntrodution final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIFishGameIntrodution> instance;
  static constexpr const char* Name = "UIFishGameIntrodution";

  static void Show(const Callback<>& callback);  // called when it closes
  void init(const Callback<>& callback) { m_callback = callback; }
  void OnClose() override;

  void onCreated() override { instance = this; }

 private:
  Callback<> m_callback;
};

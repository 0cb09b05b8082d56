// Offers help for the rest of the run, for a video. The run stands still meanwhile; when it cannot, nothing is offered.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

class UIVideoProp final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIVideoProp> instance;
  static constexpr const char* Name = "UIVideoProp";

  static void Show(const std::string& text, const Callback<>& onVideoSuccess);

  Ref<Text> context;

  void Init(const std::string& text, const Callback<>& onVideoSuccess);
  void OnClickVideo();
  void OnClose() override;

  void onCreated() override { instance = this; }

 private:
  void OnVideoSuccess();

  Callback<> m_onVideoSuccess;
};

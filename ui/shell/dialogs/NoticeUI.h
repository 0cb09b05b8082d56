// Says something and may be confirmed or closed. Some notices close by themselves.
//
//   NoticeUI::Show("该功能尚未开启，敬请期待！", {}, 1.5f);
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

class NoticeUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<NoticeUI> instance;
  static constexpr const char* Name = "NoticeUI";

  // The callback hears whether it was confirmed. A notice that is still open gives way without an answer.
  static void Show(const std::string& message, Callback<bool> callback, float timeToClose = -1,
                   int depth = 0);

  Ref<Text> labMessage;

  void OnConfirm() { answer(true); }
  void Close() { answer(false); }
  void OnClose() override { answer(false); }

  void onCreated() override { instance = this; }

 private:
  struct Page {
    std::string message;
    Callback<bool> callback;
    float timeToClose = 0;  // seconds; 0 or less: it stays
  };
  void fill(const Page& page);
  void answer(bool isConfirmed);
  void RefreshPageDelay();
  void Hide();

  Callback<bool> m_callback;
  Page m_waiting;
};

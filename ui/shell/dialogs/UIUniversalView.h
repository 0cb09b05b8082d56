// Asks the player anything.
//
//   UIUniversalView::Show({.tile = "提 示",
//                          .info = "确定放弃吗？",
//                          .ok = "确 定",
//                          .cancel = "取 消",
//                          .callback = {*this, &PauseUI::callback_menu}});
//
//   void PauseUI::callback_menu(int answer) {
//     UIUniversalView::Hide();
//     if (answer == UIUniversalView::kOK) leave();
//   }
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/dialogs/UniversalDialog.h"

class UIUniversalView final : public UniversalDialog {
 public:
  static const Class description;
  static inline Singleton<UIUniversalView> instance;
  static constexpr const char* Name = "UIUniversalView";

  static void Show(const Question& question);
  static void Hide();
  static void TellNoNetwork();  // for what needs one

  static constexpr int kVideo = kSecond;

  Ref<Text> m_labelVideo;
  Ref<Object> m_objectFingerVideo;  // the video button with its hand

  void OnClickVideo() { m_callback(kVideo); }

  void onCreated() override;

 private:
  void showVideoButton(const std::string& caption);
};

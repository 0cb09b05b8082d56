// A debug window with which the level editor asks whether a payment succeeds.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"

class TestPayConfirm : public Component {
 public:
  static const Class description;

  static void Show(const std::string& text, const Callback<bool>& callback);
  void ShowPage(const std::string& text, const Callback<bool>& callback);

  void onOverlay() override;

 private:
  void answer(bool isPaid);

  std::string m_text;
  Callback<bool> m_callback;
};

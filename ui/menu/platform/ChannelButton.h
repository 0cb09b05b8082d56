// A button by which players of one channel log in to it. Others do not see it, nor does who is logged in.
#pragma once

#include "engine/scene/Component.h"

class ChannelButton final : public Component {
 public:
  static const Class description;
  static void RefreshButton();  // all of them
  static bool isLogin();
  static void setLogin(bool isLogin);

  int m_type = 0;  // 0: the channel of Qihoo 360. There is no other one yet

  void OnClickChannel();

  void onCreated() override;
  void onEnabled() override;
  void onDestroyed() override;

 private:
  void refresh();
};

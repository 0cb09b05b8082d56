// Asks a player without a network to switch it on. The first time there is a reward for it.
#pragma once

#include "ui/shell/remote/IptvPanel.h"

class UINetworkLink final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "UINetworkLink";

  static void Show();  // only without a network

  int itemID = 0, itemCount = 0;           // the reward
  std::string m_stringGetF, m_stringGotG;  // {0} is the count, {1} the thing; the second for later times

  void OnClickGet();
  void OnClose() override;

 private:
  void close();
};

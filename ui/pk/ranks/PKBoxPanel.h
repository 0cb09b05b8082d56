// What is in the next box of the ranks. The player opens it here.
#pragma once

#include "engine/ui/Image.h"
#include "ui/shell/remote/IptvPanel.h"

class Button;
class RewardItemUI;
class Text;

class PKBoxPanel final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "PKBoxPanel";

  void OnConfirmClick();
  void OnClose() override;

  // Set by the layout.
  Ref<Image> m_box;
  Ref<Text> m_name, m_desc;
  std::vector<Ref<RewardItemUI>> m_rewards;
  Ref<Button> m_confirm;
  Ref<Text> m_caption;  // of the button

  void onEnabled() override;

 private:
  void ShowNum(int num);
};

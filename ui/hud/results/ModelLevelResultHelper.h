// Up to three prizes beside a result, for red envelopes. Whoever has too few plays the big wheel for the one that he wants.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/events/gifts/CallsManager.h"

// The widgets of one prize.
struct RedPaperItemData {
  static const Record description;
  Ref<Text> m_labelDescription, m_labelName;
  Ref<Image> m_spriteIcon;
  Ref<Object> m_objectItem;
};

class ModelLevelResultHelper final : public Component {
 public:
  static const Class description;

  std::vector<RedPaperItemData> m_listItem;
  Ref<Button> btnRefresh;  // draws others, when there are more

  void onClickRefresh() { refresh(); }
  void onClickWheels0() { choose(0); }
  void onClickWheels1() { choose(1); }
  void onClickWheels2() { choose(2); }

  void onEnabled() override;

 private:
  void refresh();
  void dropOwned();
  void choose(int index);

  CallsManager::Rewards m_listRedPer;
};

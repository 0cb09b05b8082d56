// Names the thing that was used last, and how long it still helps. It is seen while there is time left.
#pragma once

#include <memory>

#include "engine/ui/Text.h"

struct Item;

class GameRunPropTipsUI final : public Component {
 public:
  static const Class description;

  Ref<Text> m_textName, m_textTime;
  std::string m_stringTipsFormat = "{0}倒计时:";

  void Show(const std::shared_ptr<Item>& item);  // without an item it names the last one
  void RefreshTime(float time);
  void RefreshName();
  void Hide();

 private:
  std::shared_ptr<Item> m_item;
};

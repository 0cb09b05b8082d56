// Uses one thing that the player owns, and is dark until it can be used again.
#pragma once

#include <memory>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

struct Item;

class GameRunPropButton final : public Component {
 public:
  static const Class description;

  int m_itemID = 0;
  Ref<Image> m_imageCD;
  Ref<Text> m_textCD;

  std::shared_ptr<Item> m_item() const;
  void init();  // it can be used at once
  void OnClickProp();
  void UseProp(int itemID);  // a press, if it is this thing

  void onFrame() override;

 private:
  void Refresh();

  float m_time = 0;  // seconds until it can be used
};

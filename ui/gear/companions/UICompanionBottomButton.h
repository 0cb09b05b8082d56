// One of the three places for companions who go along.
#pragma once

#include "engine/scene/Component.h"
#include "ui/gear/companions/CompanionConfig.h"

class Image;

class UICompanionBottomButton final : public Component {
 public:
  static const Class description;

  void init(int itemID);  // -1: the place is empty
  void Refresh();

  // Set by the layout.
  Ref<Image> m_spriteItem;
  std::string m_spriteChoose = "item_bg2", m_spriteChooseNot = "item_bg1";  // behind somebody; behind nobody

 private:
  std::shared_ptr<CompanionConfig> m_config;
};

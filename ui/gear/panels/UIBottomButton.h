// Marks on the tab of something to wear: it is worn, or sold at a lower price. They lie beside `PageButton`.
#pragma once

#include "engine/scene/Object.h"

class UIBottomButton final : public Component {
 public:
  static const Class description;

  void init(int itemID);

  Ref<Object> m_objectOff, m_objectEquiped;  // set by the layout
};

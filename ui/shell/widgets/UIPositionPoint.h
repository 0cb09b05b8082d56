// A row of dots that shows on which page the player is.
#pragma once

#include "engine/ui/Image.h"

class UIPositionPoint : public Component {
 public:
  static const Class description;

  std::vector<Ref<Image>> m_listNode;  // the layout has the first one
  float m_nodeInterval = 50;
  Asset<Sprite> m_spriteNodesEmpty, m_spriteNodesFill;

  void init(int index, int count);
};

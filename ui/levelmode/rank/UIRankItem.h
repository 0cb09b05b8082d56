// One row of a rank list.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

struct TavrinUserInfo;

class UIRankItem final : public Component {
 public:
  static const Class description;

  Ref<Image> m_imageRankIcon;
  std::vector<Asset<Sprite>> m_listSprite;  // the badges of the first places
  Ref<Text> m_textID, m_textSore, m_textName;

  void init(const TavrinUserInfo& info);
};

// The end of a boss challenge: a row for each boss, with what he has left or would leave.
#pragma once

#include "core/items/ItemManager.h"
#include "core/tweens/TweenPop.h"
#include "engine/ui/Image.h"
#include "ui/shell/widgets/RewardItemUI.h"

class GameOverShootUI final : public Component {
 public:
  static const Class description;

  using Row = std::vector<Ref<RewardItemUI>>;
  Row m_RewardItem0, m_RewardItem1, m_RewardItem2, m_RewardItem3;  // the layout has the first of each
  float m_FOffsetX = 130;                                          // from thing to thing
  std::vector<Ref<Image>> m_listObjectGet;                         // a mark for each row
  Asset<Sprite> m_spriteGet, m_spriteNotGet;                       // what it shows
  Ref<TweenPop> m_tweenPop;

  void Show();
  void Hide() { object().setActive(false); }
};

// A kind of fish that was caught. A press opens it and closes it again; the rows below make room.
#pragma once

#include <vector>

#include "engine/scene/Object.h"

class Image;
class Text;
class UIFishRewardButtonItem;
struct FishData;

class UIFishRewardButton final : public Component {
 public:
  static const Class description;

  void init(const std::vector<FishData>& fish, const Ref<UIFishRewardButton>& above);
  void OnClickDrop();
  float height() const;  // of the open part, when it has come to rest

  // Set by the layout.
  std::vector<Ref<UIFishRewardButtonItem>> m_listItem;  // the first fish
  float m_fishInterval = 40;                            // from fish to fish
  float m_duration = 0.15f;                             // a measure of the seconds that opening takes
  Ref<Image> m_spriteItem;
  Ref<Text> m_labelName, m_labelCount;
  Ref<Object> m_objectArrow, m_itemScale;

  void onFrame() override;

 private:
  Ref<UIFishRewardButton> m_above;
  int m_count = 0;
  bool m_isOpen = false;
  float m_scale = 0;  // how far it is open
};

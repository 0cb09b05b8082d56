// A kind of fish on the market: its price, how that has changed, and how much of it the player holds.
#pragma once

#include <memory>

#include "engine/scene/Object.h"

class Image;
class Text;
struct FishConfig;

class UIButtonFish final : public Component {
 public:
  static const Class description;

  void init(std::shared_ptr<FishConfig> fc);
  void Refresh();
  void OnClickBuy();
  void OnClickSell();

  // Set by the layout.
  std::vector<Ref<Object>> m_listUp, m_listOff;  // seen when the price has risen, and when it has not
  std::vector<Ref<Text>> m_listSpread;           // by how much
  std::vector<Ref<Image>> m_listQuality;         // the first star
  float m_qualityInterval = 24;                  // from star to star
  Ref<Text> m_labelName, m_labelPrice;
  Ref<Image> m_spriteItem;

 private:
  void showStars(int count);

  std::shared_ptr<FishConfig> m_fish;
};

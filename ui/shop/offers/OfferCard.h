// The numbers of an offered thing as bars, now and after the purchase. Of a weapon it shows the next one of the line, since that is
// what evolving brings.
#pragma once

#include "core/items/IPayData.h"
#include "engine/scene/Component.h"

class SliderProperty;
class Text;

class OfferCard : public Component {
 public:
  static const Class description;

  // Set by the layout. The names are those of the bars; golden armour has those of wings.
  std::vector<std::string> m_weaponName{"战斗力", "攻击"}, m_petName{"攻击", "速度", "技能"};
  std::vector<std::string> m_wingName{"生命", "攻击", "防御"}, m_roleName{"生命", "攻击", "防御"};
  Ref<Text> m_labelName;
  std::vector<Ref<SliderProperty>> m_sliderProper;
  std::vector<Ref<Text>> m_listNext;  // the numbers after the purchase, where they grow

 protected:
  using Thing = std::shared_ptr<IPayData>;
  static Thing shownFor(const Thing& offered);
  void show(const Thing& offered);

 private:
  const std::vector<std::string>& namesFor(const std::string& tag) const;
};

// Shows what a role has of one kind, and leads to where it is sold: his weapon, his wings, or the pet that goes along.
//
//   <copy of="UI/Widgets/MapButton" m_payPosCustom="宠物界面" m_noName="精灵" clicked="OnClickPet"/>
#pragma once

#include "engine/ui/Image.h"
#include "ui/shop/pay/PayPosCustom.h"

class Text;

class MapButton final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  PayPosCustom m_payPosCustom = PayPosCustom::None;
  std::string m_noName;  // said while there is nothing to show
  Ref<Image> m_icon;
  Ref<Object> m_cdIcon;     // while the player lacks it
  Ref<Object> m_objectTip;  // while his coins can make it stronger
  Ref<Text> m_name;

  void Init(int showIndex);  // of the role
};

// Parts of the offers before a run: the card of the offered thing, and the buttons that choose a kind.
#pragma once

#include "engine/scene/Object.h"
#include "ui/shop/offers/OfferCard.h"
#include "ui/shop/pay/PayPosCustom.h"

class Image;

class PayTwiceAttribute final : public OfferCard {
 public:
  static const Class description;

  Ref<Image> m_icon;
  Ref<Text> m_level;
  Ref<Object> m_weaponTip;  // says that the numbers are those of the next weapon

  void Init(const std::shared_ptr<IPayData>& paydata);
};

class PayTwiceBtn final : public Component {
 public:
  static const Class description;

  std::string m_tag;  // "weapon", "pet" or "wing"
  Ref<Object> m_normalStatus, m_pressStatus;

  void Init(PayPosCustom payPosCustom);
};

// One card on the table. It turns when it is tapped, and shows what lies behind it.
#pragma once

#include <memory>

#include "core/toolkit/LateCallback.h"
#include "engine/animation/MotionSequence.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

struct CardItem;

class CardItemUI final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  Ref<Object> rlBack, rlContent;
  Ref<Object> rlFlag2;   // the mark of a VIP's card
  Ref<Object> rlEffect;  // the player has won it
  Ref<Image> spLogo;
  Ref<Text> labNum;
  bool isVipItem = false;  // only a VIP can turn it

  std::shared_ptr<CardItem> bindCard;
  bool isShowContent = false;

  void Reset();  // face down
  void Bind(std::shared_ptr<CardItem> card);
  void Show(const LateCallback<bool>& callback);  // turns; hears false half-way, and true at the end
  void ShowContent(bool isGet);
  void GiveReward(bool showTip);

  void OnClickCard();

 private:
  void askForVIP();

  MotionSequence m_turning;
};

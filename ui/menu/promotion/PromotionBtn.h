// A button that recommends another game of the publisher.
#pragma once

#include "engine/ui/RawImage.h"
#include "ui/menu/promotion/PromotionManager.h"

class PromotionBtn final : public Component {
 public:
  static const Class description;

  Ref<RawImage> img;
  Ref<Object> objFather;  // what else is seen with it
  bool is_ShowFather = false;
  PromotionPos pos = PromotionPos::NONE;
  PromotionType btnType = PromotionType::ICON;
  bool hasDetail = false;  // a tap first shows a larger picture
  bool usePromotionTex = true;

  bool hasPromotion() const { return m_hasPromotion; }
  void OnBtnClick();
  // For a button that also does something else: false when it recommends no game.
  static bool takesClick(const Object& button);

  void take(std::vector<GameShowData> games);  // the publisher's answer

  void onEnabled() override;

 private:
  void refresh();

  Promotion data;
  bool m_hasPromotion = false;
};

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

  void onEnabled() override;

 private:
  void take(std::vector<GameShowData> games);
  void refresh();

  Promotion data;
  bool m_hasPromotion = false;
};

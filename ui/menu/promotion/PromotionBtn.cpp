/*
 * Fetches a recommended game, shows its picture on the button and opens the game or a detail panel
 * on a tap. On iOS, enabling the button asks the publisher's SDK; take() keeps the first game of
 * the answer and has PromotionManager load its pictures. Each picture that arrives leads to
 * refresh().
 */
#include "ui/menu/promotion/PromotionBtn.h"

#include "core/log/Log.h"
#include "engine/base/EnumNames.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/menu/promotion/PromotionDetailUI.h"

// The argument only selects the overload for this enum; its value is not used.
const Names& names(PromotionType) {
  static const Names table = namesOf<PromotionType, 0, 1>();
  return table;
}

const Class PromotionBtn::description =
    Class::of<PromotionBtn>("PromotionBtn")
        .FIELDS(PromotionBtn, img, objFather, is_ShowFather, pos, btnType, hasDetail, usePromotionTex)
        .operation("OnBtnClick", &PromotionBtn::OnBtnClick);

void PromotionBtn::onEnabled() {
  if (platform.system != Platform::System::Ios) return;
  PromotionManager::setShown(ModelLevelCompleteManager::highestLevel() >= 1);
  ZLQSDK::GetGamePromotionData(true, 0, {*this, &PromotionBtn::take});
}

void PromotionBtn::take(std::vector<GameShowData> games) {
  if (games.empty() || !PromotionManager::CheckIsPromotion()) return;
  data = std::make_shared<PromotionDataVO>(games.front());
  Log::d(fmt::format("id:{}", data->game.id));
  Log::d("data:" + data->text());
  PromotionManager::instance().StartDownImg(data, {*this, &PromotionBtn::refresh});
}

void PromotionBtn::refresh() {
  const Asset<Texture>& texture = data->textureFor(btnType);
  bool needsDetail = hasDetail && btnType == PromotionType::ICON;
  // An icon that leads to the detail panel counts as a promotion only once the large picture is
  // there. The icon itself may be visible before that.
  m_hasPromotion = (needsDetail ? data->imgTexture : texture) != nullptr;
  if (texture && usePromotionTex) img->setTexture(texture);
  if (texture) img->object().setActive(true);
  if (is_ShowFather && objFather) objFather->setActive(texture != nullptr);
  ZLQSDK::SendGamePromotionLog(int(pos), data->game.id);
}

bool PromotionBtn::takesClick(const Object& button) {
  auto promotion = button.getBelow<PromotionBtn>();
  if (!promotion || !promotion->hasPromotion() || !PromotionManager::CheckIsPromotion()) return false;
  promotion->OnBtnClick();
  return true;
}

void PromotionBtn::OnBtnClick() {
  // Before an answer has come data is null, and both ways return on null without doing anything.
  if (hasDetail)
    PromotionDetailUI::OpenUI(pos, data);
  else
    PromotionManager::OpenUrl(pos, data);
}

/*
 * Fills one cell of the row of rewards: its place, its picture and its number. The caller works
 * out place and count, and the cell keeps neither.
 */
#include "ui/hud/cards/LevelRewardItemUI.h"

#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Counts.h"

const Class LevelRewardItemUI::description =
    Class::of<LevelRewardItemUI>("LevelRewardItemUI")
        .FIELDS(LevelRewardItemUI, spLogo, labNums, autoFitPicture);

void LevelRewardItemUI::Show(const std::string& spriteName, int nums, Vec3 pos) {
  object().setLocalPosition(pos);
  ImageUtil::SetSprite(*spLogo, spriteName);
  // The size comes from the new picture, so it has to be set first. Without a picture the old size
  // stays.
  if (autoFitPicture && spLogo->sprite()) spLogo->object().get<Rectangle>()->setSize(spLogo->sprite()->size);
  labNums->setText(GameHelper::countText(nums));
}

#include "ui/menu/promotion/PromotionDetailUI.h"

#include "ui/shell/panels/UIManager.h"

const Class PromotionDetailUI::description =
    Class::of<PromotionDetailUI, IptvPanel>("PromotionDetailUI")
        .field("img", &PromotionDetailUI::img)
        .operation("OnClickOpen", &PromotionDetailUI::OnClickOpen);

namespace {

constexpr int kAboveOthersHere = 1000;

}  // namespace

void PromotionDetailUI::OpenUI(PromotionPos pos, const Promotion& data) {
  if (!data) return;
  UIManager& panels = *UIManager::instance;
  panels.ShowPanel(Name, panels.GetTopPanelZ() + kAboveOthersHere);
  instance->pos = pos;
  instance->data = data;
  if (data->imgTexture) instance->img->setTexture(data->imgTexture);
}

void PromotionDetailUI::OnClickOpen() {
  PromotionManager::OpenUrl(pos, data);
  OnClose();
}
void PromotionDetailUI::OnClose() {
  UIManager::instance->HidePanel(Name);
}

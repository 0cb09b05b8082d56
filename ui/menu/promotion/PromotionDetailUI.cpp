/*
 * Shows the large picture of a promotion and opens its game on a tap. The promotion is shared with
 * whoever passed it in, so a picture loaded here is kept for the next opening.
 */
#include "ui/menu/promotion/PromotionDetailUI.h"

#include "core/log/Log.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/FileLoader.h"

const Class PromotionDetailUI::description =
    Class::of<PromotionDetailUI, IptvPanel>("PromotionDetailUI")
        .field("img", &PromotionDetailUI::img)
        .operation("OnClickOpen", &PromotionDetailUI::OnClickOpen);

namespace {

constexpr int kAboveOthersHere = 1000;

}  // namespace

void PromotionDetailUI::OpenUI(PromotionPos pos, const Promotion& data) {
  Log::d("PromotionDetailUI OpenUI");
  if (!data) return;
  UIManager& panels = *UIManager::instance;
  panels.ShowPanel(Name, panels.GetTopPanelZ() + kAboveOthersHere);
  // These follow ShowPanel(), because the panel sets instance when it is created.
  instance->pos = pos;
  instance->data = data;
  instance->showPicture();
}

// Loads the picture if the button that led here has not done so.
void PromotionDetailUI::showPicture() {
  img->setTexture(data->imgTexture);
  img->object().setActive(data->imgTexture != nullptr);
  if (data->imgTexture || data->game.img.empty()) return;
  // The callback holds on to the promotion it was started for. If another one is on show when the
  // picture arrives, it is still stored with its own promotion, but the panel is left alone.
  auto show = [this, wanted = data](const Asset<Texture>& picture) {
    wanted->imgTexture = picture;
    if (data == wanted) showPicture();
  };
  FileLoader::instance().loadAsyncImage(data->game.img, LoadImgCallback(*this, show));
}

void PromotionDetailUI::OnClickOpen() {
  PromotionManager::OpenUrl(pos, data);
  OnClose();
}
void PromotionDetailUI::OnClose() {
  UIManager::instance->HidePanel(Name);
}

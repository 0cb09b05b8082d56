// A large picture of the game that a `PromotionBtn` recommends.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/ui/RawImage.h"
#include "ui/menu/promotion/PromotionManager.h"
#include "ui/shell/remote/IptvPanel.h"

class PromotionDetailUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<PromotionDetailUI> instance;
  static constexpr const char* Name = "PromotionDetailUI";
  static void OpenUI(PromotionPos pos, const Promotion& data);

  Ref<RawImage> img;

  void OnClickOpen();
  void OnClose() override;

  void onCreated() override { instance = this; }

 private:
  // Runs a second time when a picture it had to load arrives for the promotion still on show.
  void showPicture();

  // Handed on to PromotionManager::OpenUrl() with the tap.
  PromotionPos pos = PromotionPos::NONE;
  // Shared, not a copy: a texture stored here is seen by the other holders.
  Promotion data;
};

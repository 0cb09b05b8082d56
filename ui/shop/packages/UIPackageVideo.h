// Offers a few diamonds for a video.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shop/pay/PayPosCustom.h"

class UIPackageVideo final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIPackageVideo> instance;
  static constexpr const char* c_name = "UIPackageVideo";

  static void Show(PayPosCustom payPos);

  // Kept from `Show` until the press, where it goes into the log.
  PayPosCustom m_payPos = PayPosCustom::None;

  void OnClickVideo();
  void OnClose() override;

  // `Show` writes through this pointer, so it must be set as soon as the panel is created.
  void onCreated() override { instance = this; }
};

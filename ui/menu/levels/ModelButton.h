// Offers a weapon or a backpack, drawn anew whenever the player has taken it. A press tells more about it and sells it.
//
//   <copy of="UI/Widgets/IconButton" clicked="OnClickUnlockRebornUpgrade"><ModelButton m_payPos="关卡详情界面"/></copy>
#pragma once

#include "core/events/ItemEvents.h"
#include "core/items/IPayData.h"
#include "engine/scene/Component.h"
#include "ui/shop/pay/PayPosCustom.h"

class Image;
class Text;

class ModelButton final : public Component {
 public:
  static const Class description;

  void init();
  void OnClickUnlockRebornUpgrade();
  const std::shared_ptr<IPayData>& thing() const { return m_data; }

  // Set by the layout. The picture and the texts may be missing.
  Ref<Image> m_imageIcon;
  Ref<Text> m_textName, m_textDescription, m_textButton;
  std::string m_stringUnlock = "获 得", m_stringUpgrade = "升 级", m_stringUpgradeMax = "已满级";
  PayPosCustom m_payPos = PayPosCustom::None;

  void onEnabled() override;

 private:
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt);

  std::shared_ptr<IPayData> m_data;
};

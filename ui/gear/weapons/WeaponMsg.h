// A weapon on the panel of weapons: its figure, what it does now and on the next level, and the buttons that make it stronger.
#pragma once

#include "engine/scene/Object.h"

class GearButton;
class SliderProperty;
class Text;
class UIModelHelper;
struct EquipmentConfig;

class WeaponMsg final : public Component {
 public:
  static const Class description;

  void InitMsg(const std::shared_ptr<EquipmentConfig>& config, int showIndex);  // that of its role
  void OnClickBigBuyCheckEvolution();  // a press beside the buy button; the server says whether it counts

  // Set by the layout.
  Ref<UIModelHelper> m_mode;
  Ref<Object> m_alreadyCarry;  // seen on the one that the role carries
  Ref<Object> m_objectVIP;     // seen on what the next VIP level brings
  Ref<Text> m_weaponName, m_lv;
  Ref<SliderProperty> m_attack, m_fight;
  Ref<GearButton> m_buttonlUpgrade, m_buttonEvolution;

 private:
  std::shared_ptr<EquipmentConfig> m_qument;
};

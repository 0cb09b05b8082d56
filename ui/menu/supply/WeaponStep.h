// One of the three weapons of a role on the energy supply. The one that he carries can get stronger, and better ones can take its
// place at once.
#pragma once

#include "core/items/IPayData.h"
#include "engine/scene/Component.h"

class ButtonPayConfig;
class GearButton;
class Text;
class UIModelHelper;
struct EquipmentConfig;

class WeaponStep final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  DealReason reason = DealReason::Other;  // the way to it, unless it is the first one
  Ref<Text> m_name, m_level, m_attack, m_fight;
  Ref<Object> m_carried;
  Ref<UIModelHelper> m_model;
  Ref<GearButton> m_buttonUpgrade;
  Ref<ButtonPayConfig> m_buttonEvolution;

  void init(const std::shared_ptr<EquipmentConfig>& weapon, int carried, bool isModel);
  void OnClickEvolution();

 private:
  std::shared_ptr<EquipmentConfig> m_weapon;
};

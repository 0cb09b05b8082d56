// Congratulates on a weapon that the player does not own, when one is lent to him on the road.
#pragma once

#include "engine/ui/Text.h"

class GameRunEquipmentUI final : public Component {
 public:
  static const Class description;

  Ref<Object> m_objectEquipmentTips;
  Ref<Text> m_textEquipmentTips;
  std::string m_stringFormat = "恭喜你获得:{0}";
  float m_FTimeTips = 3;  // seconds

  void Show();
  void ShowTips(int id);
  void Hide() { object().setActive(false); }

 private:
  void invoke_hideTips() { m_objectEquipmentTips->setActive(false); }
};

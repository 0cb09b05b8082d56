// Sells stamina: ten points, or as much as the player wants for ever. It is the panel "ModelLevelBuyPhysicalPanel".
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

class ButtonPayConfig;
struct ItemCountChangeEvent;

class UI_ModelLeveBuyPhysicalPanel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UI_ModelLeveBuyPhysicalPanel> _instance;
  static constexpr const char* Name = "ModelLevelBuyPhysicalPanel";

  static void Show();

  Ref<Text> m_textInfo;
  Ref<ButtonPayConfig> m_buttonAdd, m_buttonEndless;
  std::string m_stringAddFormat, m_stringEndless;  // {0}: how many points
  std::string m_stringEndlessPermanent;            // on both once there is nothing to buy

  void OnClickBuyPhysical();
  void OnClickBuyPermanentPhysical();
  void OnClickVIP();
  void OnClose() override;

  void onCreated() override { _instance = this; }
  void onEnabled() override;

 private:
  void Refresh();
  void RefreshButton();
  Routine RefreshInfo();
  void onCountChanged(const ItemCountChangeEvent& event);
  void onPoints(bool isPaid);
  void onEndless(bool isPaid);

  RoutineSlot m_counting;
};

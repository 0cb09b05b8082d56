// Lets the player leave a run before its goal, the panel "GameRetreatPanel": for nothing as often as his privileges allow in
// each level, then at a price. Or he closes it and takes the result. So far no kind of run offers it.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/shell/remote/IptvPanel.h"

class ButtonPayConfig;
class Gauge;
class Image;

class GameRetreatPanel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<GameRetreatPanel> instance;
  static constexpr const char* Name = "GameRetreatPanel";

  static void Show();

  Ref<Image> m_imageIcon;
  Ref<Gauge> m_slider;           // the points of the run, and how many the first star needs
  Ref<Object> m_objectCenter;    // the offer itself
  Ref<Object> m_animatorWihter;  // comes instead while the hero leaves, and calls `DealRetreat1`
  Ref<ButtonPayConfig> m_buttonRetreat;

  void OnClickRetreat();
  void DealRetreat1();
  void OnClickClose();
  void OnClose() override { OnClickClose(); }

  void onCreated() override { instance = this; }
  void onDisabled() override;

 private:
  void init();
  bool isFree() const;
  Routine DealRetreat();

  GameOverMessage m_message;  // the result if he does not leave
  int m_level = 0, m_privilegeFreeCount = 0;
  RoutineSlot m_leaving;
};

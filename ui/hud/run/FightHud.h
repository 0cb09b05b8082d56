// What the screens of all fights have in common: the keys that lead the hero, his strength, and the pools for what flies about.
// `GameRunUI` is that of the levels.
#pragma once

#include <memory>

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class Bubble;
class BuffAdd;
class ComBo;
class GameRunTipsUI;
class GameRunVideoProps;
struct ItemUpgradeEvent;
struct RoleAttr;

class FightHud : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<FightHud> current;

  static bool s_isRunFirst();  // the player has been in a fight

  // --- the role who fights

  std::shared_ptr<RoleAttr> m_roleAttr() const;
  float getCrit() const;
  float getCritMultiple() const;
  float getComboTime();                              // seconds in which the next hit has to come
  virtual void RefreshBloods(int number) = 0;        // his health; the damage, or 0
  virtual void OnPlayerDropBlood(int tcurLife) = 0;  // the same, with what else shows it

  // --- what makes him stronger for a while

  enum class TypeBuff { Attack, Defense };
  void ShowBuff(TypeBuff type, float progress, float add);  // the share of time left, and percents
  void ShowPropButtons();                                   // help for videos
  void SwitchPropButtons();                                 // the hero is weak

  // --- keys

  bool isFight() const override { return true; }
  bool OnPressedLeft() override;
  bool OnPressedRight() override;
  bool OnPressedConfirm() override;  // a skill that is ready, else a blow
  void OnHoldLeft() override { OnPressedLeft(); }
  void OnHoldRight() override { OnPressedRight(); }
  void OnHoldConfirm() override;
  void OnClose() override;  // pauses

  // --- parts

  Ref<GameRunTipsUI> m_tipsUI;  // may be missing
  Ref<ComBo> m_Combo;           // the same
  Ref<Object> m_objectUI, m_objectPause, m_objectMoveRole;
  Ref<Bubble> m_Score;  // the original of all damage; may be missing
  Ref<BuffAdd> m_buffAttack, m_buffDefense;
  Ref<GameRunVideoProps> propButtons;

  void onCreated() override { current = this; }
  void onEnabled() override;

 protected:
  void fillPools() const;
  void hideHelp();    // for a new fight
  void ignoreGear();  // the fight is decided: what becomes stronger now helps in the next one
  virtual bool useSkill() = 0;

 private:
  void onLevel(const ItemUpgradeEvent& evt);
};

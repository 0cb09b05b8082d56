// The anger of the hero in a duel. When there is enough, he can begin his finisher.
#pragma once

#include "ui/hud/skills/GameRunEnergyUI.h"

class Text;

class PKGameRunEnergyUI final : public GameRunEnergyUI {
 public:
  static const Class description;
  Ref<Text> m_textEnergy;

  void SetEnegyPoint(float value);  // of `m_energyMax`
  bool OnIptvEnergy() override { return isFull() && release(); }
  void OnClickEnergy() override;

 private:
  bool release();
};

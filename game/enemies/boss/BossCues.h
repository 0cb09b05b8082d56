// The sounds and effects that belong to moments of the boss's clips.
#pragma once

#include "core/toolkit/CommonTools.h"
#include "game/enemies/boss/NianBossData.h"

class BossCues final : public Component {
 public:
  static const Class description;

  // Set by the template of the boss.
  std::vector<NianBossSoundData> soundData;
  std::vector<NianBossEffectData> effectData;

  void Init();
  void begin(NianBossState state, NianBossAttackType attack);
  void update(float normalizedTime);

 private:
  struct Playing {
    Ref<Object> effect;
    CommonTools::Effects systems;
  };

  void show(const std::string& name);
  void hideAll();

  // Of the present state. What comes next is at their front.
  std::span<const NianBossSoundKeyframe> m_sounds;
  std::span<const NianBossEffectKeyframe> m_effects;
  std::vector<Playing> m_playing;
};

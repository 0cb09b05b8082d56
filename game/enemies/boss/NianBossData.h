// What the boss can do, in the words of its data, and the moments at which its sounds and effects come.
#pragma once

#include "engine/base/Names.h"
#include "engine/base/Record.h"

// The entrance, standing, attacking; weak on an arm, the recovery from that, the scene that ends it; weak on the ground, the
// scene that ends it; dead.
enum class NianBossState {
  出场,
  待机,
  攻击,
  手臂虚弱,
  手臂虚弱恢复,
  手臂虚弱结束QTE,
  倒地虚弱,
  倒地虚弱结束QTE,
  死亡
};
const Names& names(NianBossState);

// Slaps the ground with its left or right hand, makes balls of fire fall, breathes fire.
enum class NianBossAttackType { 左手拍地板, 右手拍地板, 扔火球, 喷火 };
const Names& names(NianBossAttackType);

enum class NianBossWeakType { 手臂虚弱, 倒地虚弱 };
enum class NianBossWeakSuccessType { 手臂虚弱结束QTE, 倒地虚弱结束QTE };

// The ground trembles, a roar, its death, a scene, the end of a scene.
enum class NianBossSoundType { 砸地, 吼叫, 死亡, BossQTE, open9 };
const Names& names(NianBossSoundType);

struct NianBossAttackKeyframeData {
  NianBossAttackType attackType{};
  float keyframe = 0;  // the moment of the clip at which the attack strikes; 1 is its end
  static const Record description;
};

struct NianBossSoundKeyframe {
  float keyframe = 0;
  NianBossSoundType soundType{};
  static const Record description;
};

struct NianBossSoundData {
  NianBossState actionState{};
  NianBossAttackType attackType{};  // counts for attacks alone
  std::vector<NianBossSoundKeyframe> keyframeData;
  static const Record description;
};

struct NianBossEffectKeyframe {
  float keyframe = 0;
  std::vector<std::string> effects;  // names of objects below the boss
  static const Record description;
};

struct NianBossEffectData {
  NianBossState actionState{};
  NianBossAttackType attackType{};
  std::vector<NianBossEffectKeyframe> keyframeData;
  static const Record description;
};

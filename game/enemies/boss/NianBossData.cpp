/*
 * Ties the boss's data to its C++ types. Each names() function pairs the texts of one enum with
 * its values, and each description lists the fields of one record. The sound and effect records
 * nest: one entry names a state and an attack, and holds the list of moments for it.
 */
#include "game/enemies/boss/NianBossData.h"

// The argument has no name because only its type counts: it picks the overload. The table is built
// at the first call and shared by later ones, so a new state needs a line here too.
const Names& names(NianBossState) {
  using enum NianBossState;
  static const Names table{
      {"出场", 出场},
      {"待机", 待机},
      {"攻击", 攻击},
      {"手臂虚弱", 手臂虚弱},
      {"手臂虚弱恢复", 手臂虚弱恢复},
      {"手臂虚弱结束QTE", 手臂虚弱结束QTE},
      {"倒地虚弱", 倒地虚弱},
      {"倒地虚弱结束QTE", 倒地虚弱结束QTE},
      {"死亡", 死亡}};
  return table;
}

const Names& names(NianBossAttackType) {
  using enum NianBossAttackType;
  static const Names table{
      {"左手拍地板", 左手拍地板}, {"右手拍地板", 右手拍地板}, {"扔火球", 扔火球}, {"喷火", 喷火}};
  return table;
}

const Names& names(NianBossSoundType) {
  using enum NianBossSoundType;
  static const Names table{
      {"砸地", 砸地}, {"吼叫", 吼叫}, {"死亡", 死亡}, {"BossQTE", BossQTE}, {"open9", open9}};
  return table;
}

const Record NianBossAttackKeyframeData::description =
    Record::of<NianBossAttackKeyframeData>("NianBossAttackKeyframeData")
        .FIELDS(NianBossAttackKeyframeData, attackType, keyframe);

const Record NianBossSoundKeyframe::description =
    Record::of<NianBossSoundKeyframe>("NianBossSoundKeyframe")
        .FIELDS(NianBossSoundKeyframe, keyframe, soundType);

// keyframeData holds NianBossSoundKeyframe records, described just above.
const Record NianBossSoundData::description =
    Record::of<NianBossSoundData>("NianBossSoundData")
        .FIELDS(NianBossSoundData, actionState, attackType, keyframeData);

const Record NianBossEffectKeyframe::description =
    Record::of<NianBossEffectKeyframe>("NianBossEffectKeyframe")
        .FIELDS(NianBossEffectKeyframe, keyframe, effects);

const Record NianBossEffectData::description =
    Record::of<NianBossEffectData>("NianBossEffectData")
        .FIELDS(NianBossEffectData, actionState, attackType, keyframeData);

/*
 * Gives the text for each value of the obstacle enums, through one overload of names per enum. The
 * parameter has no name because only its type counts: it picks the overload. Each table is a
 * function static, built on the first call and shared by later ones. Tables made with
 * Stored::Numbers put the number of the value into level files, so there the order of the
 * enumerators in the header is part of the format; the last three tables store the text instead.
 */
#include "leveldata/records/ObstacleTypes.h"

const Names& names(ActiveType) {
  // The enumerators count from 0, so 距离激活 is stored as 0, 触发器激活 as 1 and 原点激活 as 6. Add new values
  // at the end of the enum: one put in the middle would shift the meaning of the numbers already
  // stored.
  static const Names table(
      {{"距离激活", ActiveType::距离激活},
       {"触发器激活", ActiveType::触发器激活},
       {"时间激活", ActiveType::时间激活},
       {"怪物死光激活", ActiveType::怪物死光激活},
       {"怪物血量激活", ActiveType::怪物血量激活},
       {"怪物条件激活", ActiveType::怪物条件激活},
       {"原点激活", ActiveType::原点激活}},
      Names::Stored::Numbers);
  // The reference stays valid until the program ends its statics, so callers may keep it.
  return table;
}

const Names& names(BrokenLineActiveType) {
  // This enum is numbered apart from ActiveType although two texts are the same: 时间激活 is 1 here
  // and 2 there.
  static const Names table(
      {{"无", BrokenLineActiveType::无},
       {"时间激活", BrokenLineActiveType::时间激活},
       {"怪物死光激活", BrokenLineActiveType::怪物死光激活}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(MoveSpaceType) {
  static const Names table(
      {{"相对世界位置移动", MoveSpaceType::相对世界位置移动},
       {"相对局部位置移动", MoveSpaceType::相对局部位置移动}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(ResurrectionType) {
  static const Names table(
      {{"原地复活", ResurrectionType::原地复活}, {"自定义点复活", ResurrectionType::自定义点复活}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(AIType) {
  static const Names table(
      {{"忽略", AIType::忽略}, {"普通", AIType::普通}, {"道具", AIType::道具}}, Names::Stored::Numbers);
  return table;
}

const Names& names(ObstacleAnimType) {
  // The longest of the numbered enums, running from 0 for 无 to 12 for 待机循环加原点触发. The order of the
  // rows follows the enum, but the number comes from the enumerator and not from the row.
  static const Names table(
      {{"无", ObstacleAnimType::无},
       {"待机循环", ObstacleAnimType::待机循环},
       {"待机循环加距离触发", ObstacleAnimType::待机循环加距离触发},
       {"播放一次加距离触发", ObstacleAnimType::播放一次加距离触发},
       {"距离触发加待机循环", ObstacleAnimType::距离触发加待机循环},
       {"待机循环加碰撞触发", ObstacleAnimType::待机循环加碰撞触发},
       {"随机动画", ObstacleAnimType::随机动画},
       {"循环抵达目标点触发", ObstacleAnimType::循环抵达目标点触发},
       {"距离触发加循环抵达目标点静止", ObstacleAnimType::距离触发加循环抵达目标点静止},
       {"距离触发加随机动画", ObstacleAnimType::距离触发加随机动画},
       {"距离触发一个动画", ObstacleAnimType::距离触发一个动画},
       {"时间触发连环动画", ObstacleAnimType::时间触发连环动画},
       {"待机循环加原点触发", ObstacleAnimType::待机循环加原点触发}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(ParticleType) {
  static const Names table(
      {{"无", ParticleType::无}, {"距离触发", ParticleType::距离触发}, {"碰撞触发", ParticleType::碰撞触发}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(CameraParamType) {
  static const Names table(
      {{"无", CameraParamType::无}, {"替换相机参数加自动恢复", CameraParamType::替换相机参数加自动恢复}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(ObstacleContainerType) {
  static const Names table(
      {{"两点移动", ObstacleContainerType::两点移动}, {"曲线移动", ObstacleContainerType::曲线移动}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(ObstacleMoveType) {
  // 曲线移动 is also a value of ObstacleContainerType, with the same number 1, but the scoped enums do
  // not convert into each other, so each needs its own table.
  static const Names table(
      {{"直线移动", ObstacleMoveType::直线移动}, {"曲线移动", ObstacleMoveType::曲线移动}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(ObstacleMoveStyle) {
  static const Names table(
      {{"Once", ObstacleMoveStyle::Once},
       {"Loop", ObstacleMoveStyle::Loop},
       {"PingPongOnce", ObstacleMoveStyle::PingPongOnce},
       {"PingPongLoop", ObstacleMoveStyle::PingPongLoop}},
      Names::Stored::Numbers);
  return table;
}

const Names& names(ObstacleMoreState) {
  // Without Stored::Numbers the text itself goes into the files. Here the enumerators may change
  // their order, but the quoted text must stay as it is.
  static const Names table{{"初始化", ObstacleMoreState::初始化}, {"激活", ObstacleMoreState::激活}};
  return table;
}

const Names& names(ObstacleMoreItemType) {
  static const Names table{
      {"显示", ObstacleMoreItemType::显示},
      {"隐藏", ObstacleMoreItemType::隐藏},
      {"移动", ObstacleMoreItemType::移动},
      {"旋转", ObstacleMoreItemType::旋转},
      {"动画", ObstacleMoreItemType::动画}};
  return table;
}

const Names& names(ObstacleDebuffType) {
  // The text NPC or 自己 is what a debuff record holds under debuffType.
  static const Names table{{"NPC", ObstacleDebuffType::NPC}, {"自己", ObstacleDebuffType::自己}};
  return table;
}

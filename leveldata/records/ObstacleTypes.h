// Values for the fields of an obstacle's record.
#pragma once

#include "engine/base/Names.h"

// What makes it start: the hero's distance, its box, time, the end of a wave, an enemy's health, an enemy's state, or the
// hero standing on its origin.
enum class ActiveType { 距离激活, 触发器激活, 时间激活, 怪物死光激活, 怪物血量激活, 怪物条件激活, 原点激活 };
const Names& names(ActiveType);

// At a point of a broken line: it goes on at once, at a time of an enemy field, or when a wave is beaten.
enum class BrokenLineActiveType { 无, 时间激活, 怪物死光激活 };
const Names& names(BrokenLineActiveType);

// Positions of a move are relative to the world, or to the parent.
enum class MoveSpaceType { 相对世界位置移动, 相对局部位置移动 };
const Names& names(MoveSpaceType);

// The hero returns to life where he died, or at a given point.
enum class ResurrectionType { 原地复活, 自定义点复活 };
const Names& names(ResurrectionType);

// How the hero's automatic fighting treats it: it ignores it, fights it, or takes it as a prop.
enum class AIType { 忽略, 普通, 道具 };
const Names& names(AIType);

// No animation, or which clips it plays: in a loop, once, or in a series, and what starts them.
enum class ObstacleAnimType {
  无,
  待机循环,
  待机循环加距离触发,
  播放一次加距离触发,
  距离触发加待机循环,
  待机循环加碰撞触发,
  随机动画,
  循环抵达目标点触发,
  距离触发加循环抵达目标点静止,
  距离触发加随机动画,
  距离触发一个动画,
  时间触发连环动画,
  待机循环加原点触发
};
const Names& names(ObstacleAnimType);

// When its particles appear: never, when the hero is near, when something touches it.
enum class ParticleType { 无, 距离触发, 碰撞触发 };
const Names& names(ParticleType);

// The camera stays as it is, or changes for a time.
enum class CameraParamType { 无, 替换相机参数加自动恢复 };
const Names& names(CameraParamType);

// The container moves between two points, or along a curve.
enum class ObstacleContainerType { 两点移动, 曲线移动 };
const Names& names(ObstacleContainerType);

// It moves in straight lines, or along a curve.
enum class ObstacleMoveType { 直线移动, 曲线移动 };
const Names& names(ObstacleMoveType);

enum class ObstacleMoveStyle { Once, Loop, PingPongOnce, PingPongLoop };
const Names& names(ObstacleMoveStyle);

// When a step happens: when the obstacle is placed, or when it starts. This type and the next two are stored by name.
enum class ObstacleMoreState { 初始化, 激活 };
const Names& names(ObstacleMoreState);

// What a step does: show, hide, move, turn or animate.
enum class ObstacleMoreItemType { 显示, 隐藏, 移动, 旋转, 动画 };
const Names& names(ObstacleMoreItemType);

// Whom the value belongs to: another person, or the hero.
enum class ObstacleDebuffType { NPC, 自己 };
const Names& names(ObstacleDebuffType);

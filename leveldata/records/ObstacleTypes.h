// The choices that an obstacle's record can make.
#pragma once

#include "engine/base/Names.h"

// What sets it off: distance, its box, time, a wave that is gone, an enemy's health, an enemy's condition, or
// the hero standing on its origin.
enum class ActiveType { 距离激活, 触发器激活, 时间激活, 怪物死光激活, 怪物血量激活, 怪物条件激活, 原点激活 };
const Names& names(ActiveType);

// Against the world, or against its parent.
enum class MoveSpaceType { 相对世界位置移动, 相对局部位置移动 };
const Names& names(MoveSpaceType);

// On the spot, or at a point of its own.
enum class ResurrectionType { 原地复活, 自定义点复活 };
const Names& names(ResurrectionType);

// Ignored, ordinary, a prop.
enum class AIType { 忽略, 普通, 道具 };
const Names& names(AIType);

// None; then loops, single plays and chains, by what sets the active clip off.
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

// Never, by distance, on contact.
enum class ParticleType { 无, 距离触发, 碰撞触发 };
const Names& names(ParticleType);

// Left alone, or replaced for a while.
enum class CameraParamType { 无, 替换相机参数加自动恢复 };
const Names& names(CameraParamType);

// Between two points, along a curve.
enum class ObstacleContainerType { 两点移动, 曲线移动 };
const Names& names(ObstacleContainerType);

// Straight, curved.
enum class ObstacleMoveType { 直线移动, 曲线移动 };
const Names& names(ObstacleMoveType);

enum class ObstacleMoveStyle { Once, Loop, PingPongOnce, PingPongLoop };
const Names& names(ObstacleMoveStyle);

// When it is set up, when it is activated. This one and the next two are stored by name.
enum class ObstacleMoreState { 初始化, 激活 };
const Names& names(ObstacleMoreState);

// Show, hide, move, turn, animate.
enum class ObstacleMoreItemType { 显示, 隐藏, 移动, 旋转, 动画 };
const Names& names(ObstacleMoreItemType);

// Another, or the hero himself.
enum class ObstacleDebuffType { NPC, 自己 };
const Names& names(ObstacleDebuffType);

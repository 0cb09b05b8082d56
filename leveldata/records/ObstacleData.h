// Obstacles on the road, and the containers that carry them.
#pragma once

#include "leveldata/records/CameraData.h"
#include "leveldata/records/ObstacleMotionData.h"

// A box. When the hero enters it, an obstacle at another place starts.
struct TriggerTargetData : PlacedData {
  Vec3 center{0}, size{0};

  static const Record description;
};

// One point on the way of an obstacle that moves in straight lines.
struct BrokenLinePointData {
  Vec3 point{0};
  BrokenLineActiveType activeType = BrokenLineActiveType::无;  // what makes the obstacle leave this point
  float speed = 0;                                             // speed on the way to the next point
  int fieldId = 0, enemyContainerID = 0;
  float activeTime = 0;
  int activeEnemyID = 0;
  float enemyHpRate = 0;

  static const Record description;
};

// How the camera moves nearer, away and back while the hero bounces.
struct BounceCameraEffectData {
  float near = 0, far = 0, inSpeed = 0, inAccelerate = 0, outSpeed = 0, outAccelerate = 0;
  float restoreSpeed = 0, restoreAccelerate = 0, upDelay = 0, downDelay = 0;

  static const Record description;
};

// How an obstacle bends.
struct ObstacleComponentCurvedVO {
  bool isOpen = true;
  Vec2 target{0};
  float distance = 100, duration = 2;

  void SetData(const ObstacleComponentCurvedVO& other) { *this = other; }

  static const Record description;
};

// A value that rises while a person is near and falls while he is far away.
struct ObstacleComponentDebuffVO {
  float debuffLifeTime = 2, debuffAddSpeed = 1, debuffRemoveSpeed = 1, debuffMin = 0;
  float debuffMax = 100, debuffCurr = 50;
  ObstacleDebuffType debuffType = ObstacleDebuffType::NPC;
  int debuffOtherId = 1;
  int debuffOtherRemoveDistance = 48;  // distance at which the value falls
  std::vector<int> debuffSeflLiveIdList;

  void SetData(const ObstacleComponentDebuffVO& other) { *this = other; }

  static const Record description;
};

// Stored but not used yet.
struct KeyframeAnimAttributeData {
  int keyframeAnimType = 0, keyframe = 0, totalFrame = 0;
  float time = 0;
  std::string runAnimName, keyframeAnimName;
  float playerSpeed = 0;
  int wayPointIndex = 0;
  float deltaDistance = 0;
  Vec3 position{0};

  static const Record description;
};

// One obstacle on the road.
struct ObstacleComponentFieldInfoData : PlacedData {
  // Its template, and the field, wave and container that it belongs to.
  int obstacleID = 0, containerId = 0, fieldID = 0, enemyContainerID = 0, obstacleContainerID = 0;
  bool isSpawned = false, isHide = false, isRender = true;
  bool random = false;
  float randomRate = 0;  // probability that it exists, when `random` is set
  AIType aiType = AIType::忽略;
  bool skillProtected = false;

  // What makes it start.
  ActiveType activeType = ActiveType::距离激活;
  float activeDistance = 0, activeTime = 0;
  int activeEnemyID = 0;
  float enemyHpRate = 0;
  // `isActiveEnabled`: it is switched off until it starts.
  bool openDistanceMode = false, isActiveEnabled = false;
  std::shared_ptr<TriggerTargetData> triggerTargetInfo;
  float colliderRadius = 1;
  Vec3 colliderCenter{0}, colliderSize{3, 3, 1};

  // How it moves: between two points, along a curve, or in several straight lines.
  MoveSpaceType spaceType = MoveSpaceType::相对世界位置移动;
  float moveSpeed = 0, rotationSmooth = 0;
  Vec3 moveStart{0}, moveEnd{0}, PointB{0};
  bool isLoop = false, isRestart = false, AutoClose = true;
  std::vector<Vec3> splineNodePos;
  std::vector<Quat> splineNodeRot;
  std::vector<BrokenLinePointData> brokenLinePoints;
  bool autoRecycle = false, isSteering = false;
  float speedSteering = 0;

  // What it does to the hero.
  Vec3 bounceTarget{0}, bounceStart{0};
  float upSpeed = 15, flySpeed = 15, gravity = 15, delay = 0, accTime = 0.7f;
  bool isBounceCameraMode = false;
  std::shared_ptr<BounceCameraEffectData> bounceCameraEffectData;
  CameraParamType cameraParamType = CameraParamType::无;
  std::shared_ptr<CameraParameterRecorderData> cameraParameterRecorderData;
  Vec3 openMechanism1{0}, openMechanism2{0}, openMechanism3{0}, openMechanism4{0};
  int mechanismCount = 0;
  bool up = false, down = false, left = false, right = false;
  bool isFall = false, isTriggerOnce = false;
  ResurrectionType resurrectionType = ResurrectionType::原地复活;
  Vec3 resurrectPos{0};
  ObstacleComponentCurvedVO obstacleCurved;
  ObstacleComponentDebuffVO obstacleDebuff;

  // Its animations and effects.
  ObstacleAnimType animType = ObstacleAnimType::无;
  std::shared_ptr<ObstacleAnimClipData> animClip, activeAnimClip;
  std::vector<std::string> idleAnimNames;
  float minRandomTime = 0, maxRandomTime = 0, activeAnimDis = 1;
  bool isFowardPlay = true, isActiveTargetEffect = true, autoRecycleAfterAnim = false;
  int totemsAniID = 1;  // counted from 1
  std::vector<ObstacleMoreData> moreDataList;
  ObstacleMultiAnimData multiAnimDef;
  std::vector<ObstacleMultiAnimData> multiAnimList;
  ObstacleMultiAnimTriggerData multiAnimTriggerData;
  ParticleType particleType = ParticleType::无;
  float activeParticleDis = 0;
  std::shared_ptr<KeyframeAnimAttributeData> keyframeAttribute;

  static const Record description;
};

// A moving container that carries obstacles.
struct ObstacleContainerFieldInfoData : PlacedData {
  int containerId = 0, enemyFieldId = 0, enemyContainerId = 0;
  ObstacleContainerType type = ObstacleContainerType::两点移动;
  bool openDistanceMode = false;
  Vec3 center{0}, size{0};
  ActiveType activeType = ActiveType::距离激活;
  float activeDistance = 0, moveSpeed = 0;
  Vec3 moveStart{0}, moveEnd{0};
  Vec3 PointB{0};  // the way to the second of two points
  float rotationSmooth = 0;
  bool isLoop = false, isRetart = false, AutoClose = false;
  std::vector<Vec3> splineNodePos;
  std::vector<Quat> splineNodeRot;

  static const Record description;
};

// Shows the roads of a level one after the other, each in the place of the one before, and says how far all may go. On a
// train it lays them end to end instead.
//
// It has a child for each level, "Level4", with the list of its roads and the strength of its enemies.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "leveldata/track/MapContent.h"

class EnemyField;
class Ground;
class MapRandom;

class GroundManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<GroundManager> instance;

  // Set by the scene.
  float startOffset = 30, endOffset = 30;      // the ends of a road that nobody may use
  float showDistance = 20, hideDistance = 20;  // on the train: when the next road comes, and the last goes
  float fieldWallOffset = 0;                   // how far the walls of a field stand inside it
  std::vector<std::string> airNames;           // in `Air/`, for each level

  int levelID = 0;
  Ref<MapRandom> mapRandom;     // the roads of the level
  int roadIndex = 0;            // counted from 1
  bool hasFieldActive = false;  // from the moment the hero engages a field until it is cleared
  Ref<EnemyField> curEnemyField;
  Ref<Ground> firstGround;  // every road starts where this one does
  Ref<Ground> curGround;
  bool openTrainMode = false;
  float curLeftLimit = 0, curRightLimit = 0;  // along z
  float screenOffset = 0;                     // half of what the camera sees, along z where the hero is

  void InitLevelModel(int levelID);
  bool Initialize();  // shows the first road; false when the level has none
  void InitScreenOffset();
  void UpdateScreenOffset();  // after the camera has changed during a field

  void ShowNextRoad();
  bool HasNextRoad() const;
  bool IsLastRoad() const;       // neither a road nor a ride follows
  int GetMapTotalCount() const;  // roads of the level
  void TrainModeFinished();      // all fields of the road are cleared
  void OpenTrainMode() { openTrainMode = true; }
  void CloseTrainMode() { openTrainMode = false; }

  // The part of the road that can be used.
  Vec3 StartPoint() const;
  Vec3 EndPoint() const;
  void UpdateFieldLimited(float start, float end);
  void ResetFieldLimited();  // the whole road
  float CameraLeftPoint(float point) const { return point + screenOffset; }
  float CameraRightPoint(float point) const { return point - screenOffset; }

  // The arrow on the HUD that sends the player on.
  void ShowGoAnimation();
  void EndGoAnimation();

  bool IsCurEnemyField(int fieldId, int waveIndex) const;

  void onCreated() override;
  void onFrame() override;
  void onLateFrame() override;

 private:
  std::optional<MapConfig> nextEntry();
  std::optional<MapConfig> nextPiece();
  std::optional<MapConfig> nextRoad();
  void AddNextRoad();
  void showAir();
  void hideRoads();
  Ref<Ground> showRoad(const MapConfig& piece, const Object& anchor);
  void fetchTrain();
  std::vector<MapConfig> passingBelow(const MapConfig& ride);
  void prepareTrain();
  void updateTrain(float heroZ);
  void AddNextTrainRoad();
  void UpdateSwitchRoad(float heroZ);
  void onBlack();
  Routine SetPlayerPosY();
  void measureScreen();
  void followWindow();

  std::optional<MapConfig> mapConfig, nextMapConfig;  // the present road; what follows it
  std::optional<MapConfig> afterTrain;
  std::vector<MapConfig> trainMapConfigs;
  std::size_t trainRoadIndex = 0;
  int nextRoadIndex = 0;
  bool isAllFieldsDestroy = false;  // the road is cleared and waits for the hero at its end
  bool m_showNextMap = true;        // the screen is not fading to the next road yet
  bool showGoAnim = false;
  float m_aspect = 0;  // of the screen, for which `screenOffset` was measured
};

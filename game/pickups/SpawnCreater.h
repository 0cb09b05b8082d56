// Lays the coins of a `PickupSpawnGroup` along a curve, for a designer who moves the points of the curve.
#pragma once

#include "engine/base/Asset.h"
#include "engine/scene/Component.h"
#include "game/pickups/SpawnSplineController.h"

class PickupSpawnGroup;
struct Template;

class SpawnCreater final : public Component {
 public:
  static const Class description;

  int goldNum = 10;
  std::vector<Vec3> splinePointsPos;  // relative to the group

  void CreateSpawnCreater();    // takes the curve and the number of coins from the group
  void ShowSplineController();  // the points become objects
  void HideSplineController();
  void SetupSplineController(std::vector<Ref<Object>> points);
  const std::vector<Ref<Object>>& GetSplinePoints() const { return m_splinePoints; }
  void ClearSplineController();

  bool CreateSpawn();  // false when there is no coin to lay
  std::vector<Ref<Object>> GetGolds() const;
  void ClearSpawns();
  void Clear();

  void onCreated() override;
  void onLateFrame() override;

 private:
  PickupSpawnGroup& group() const;
  Asset<Template> FindGold() const;
  bool HasCurve() const { return m_splineController.HasCurve(); }

  SpawnSplineController m_splineController;
  std::vector<Ref<Object>> m_splinePoints, m_golds;
  int m_normalGoldCount = 0;
  bool m_isHideSpline = false;
};

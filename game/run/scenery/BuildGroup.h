// One scheme of scenery of a road, with its invisible walls and deadly zones. Its pieces come from the pool whenever the
// road is shown, and go back there.
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Routine.h"
#include "engine/scene/Component.h"
#include "leveldata/records/BuildGroupData.h"

class DataSerializableProxyBehavior;
class DeadTrigger;
struct Material;

class BuildGroup final : public Component {
 public:
  static const Class description;

  void CreateBuildGroup(const BuildGroupData& data);  // once, when the road is built
  void Init();
  void ShowBuild();
  void DestroyBuild();  // gives the pieces back and switches the group off

  // Lets a colour pulse over all pieces whose material can show one. Its alpha is the peak, the speed is that of the alpha.
  void ShowShakeColor(Rgba color, float duration, float speed);

  // --- in a scene that is edited; see BuildAuthoring.cpp
  void TransBuildGroup();    // builds the scheme from the record of its object
  void DeserializeBulids();  // shows its scenery
  bool SerializeBuilds();    // all that stands below the object becomes the record, and the scenery vanishes
  void TransBuildGroupData(const Ref<DataSerializableProxyBehavior>& target);
  void CreateDeadZone();
  void CreateCollision();
  bool CheckBuildGroup() const;  // it has deadly zones and nothing else

 private:
  bool CheckBuild(const Object& child) const;  // it is scenery
  std::vector<Ref<Object>> ShownBuilds() const;
  void FindBoxes();
  void ShowSets(const std::vector<BuildInfoData>& all, const std::vector<Ref<Object>>& shown);
  Ref<Object> show(const BuildInfoData& info);
  void collectMaterials(const Object& piece);
  Routine pulse();
  void advancePulse(float seconds);
  void paint(Rgba color);

  std::vector<Ref<DeadTrigger>> deadZone;
  std::vector<Ref<Object>> boxCollider;  // the invisible walls

  std::vector<BuildInfoData> buildList;  // in a scene that is edited: those that no object shows
  std::vector<Ref<Object>> builds;       // one for each entry; none when there is no such piece

  std::vector<Asset<Material>> m_listMaterial;
  bool m_isShaderUp = true;  // the pulse rises
  float m_FhurtDuration = 0, m_FhurtSpeed = 1;
  Rgba m_color, m_shown;
  RoutineSlot m_pulse;
};

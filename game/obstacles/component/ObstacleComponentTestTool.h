// For tuning an obstacle whose parts take turns. It stands in a scene, on an object with an obstacle of its own, and all others
// with the number of that one play as it says:
//
//   <object name="Tuning">
//     <ObstacleComponentTestTool/>
//     <ObstacleComponent><data obstacleID="10"/><multiAnimList> ... </multiAnimList></ObstacleComponent>
//   </object>
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class ObstacleComponent;

class ObstacleComponentTestTool final : public Component {
 public:
  static const Class description;
  static inline Singleton<ObstacleComponentTestTool> instace;

  std::vector<Ref<ObstacleComponent>> copyToList;

  static bool CheckItem(const ObstacleComponent& itemVal);  // it is one of those
  Ref<ObstacleComponent> GetTarget() const;
  void CopyToFunc();  // into the obstacles of the list, whatever their number

  void onCreated() override { instace = this; }
};

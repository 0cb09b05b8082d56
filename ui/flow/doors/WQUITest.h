// Models that a scene offers to panels by their numbers.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Template.h"

class WQUITest final : public Component {
 public:
  static const Class description;
  static inline Singleton<WQUITest> instance;

  std::vector<Asset<Template>> Boats, Pets, Rides;
  Asset<Template> MaxLevelRole;

  Object& GetPetModelByID(int id) const;  // by its number or its item

  void onCreated() override { instance = this; }
};

// The gift button on the map: each press offers one of the packages that the player lacks.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"

class LevelMapPackage final : public Component {
 public:
  static const Class description;

  void ShowRandomPackage();  // finds out which ones he lacks
  void OnClick();

  void onEnabled() override;

 private:
  std::vector<Callback<>> s_list;  // each opens one
};

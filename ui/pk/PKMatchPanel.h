// Searches an opponent for a PK fight. So far it only has what the animation of the search asks for.
#pragma once

#include "engine/base/Random.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"

class PKMatchPanel : public Component {
 public:
  static const Class description;
  static inline Singleton<PKMatchPanel> instance;

  Ref<Text> matchText;  // how far the search is

  void EnemyTextAnimation() {}  // shows the name of the next possible opponent
  int RandomSelectEnemyIndex() const { return Random::range(1, 5); }
  void MatchSuccess() {}

  void onCreated() override { instance = this; }
};

// The search for an opponent: both sides, the other one rolling through the names of possible ones until it stops at somebody.
#pragma once

#include "engine/base/Random.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Image.h"

class RankBadge;
class Text;

class PKMatchPanel final : public Component {
 public:
  static const Class description;
  static inline Singleton<PKMatchPanel> instance;

  // `SpriteAnimation` calls these as the search goes on.
  void EnemyTextAnimation();                                          // the next name
  int RandomSelectEnemyIndex() const { return Random::range(1, 5); }  // a portrait
  void MatchSuccess();

  // Set by the layout.
  Ref<Image> m_icon, enemyIcon;
  Ref<Text> m_name, enemyName;
  Ref<RankBadge> m_rank, enemyRank;
  Ref<Object> unknownEnemyLevel;  // in place of his rank until he is found
  Ref<Text> matchText;            // how far the search is
  Ref<Text> pointText;            // dots behind it

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  Routine showDots();
  Routine startFight();

  int index = 0;
  RoutineSlot m_dots, m_start;
};

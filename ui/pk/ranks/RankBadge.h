// The badge of a rank of duels, with a star for each point above its first one, or with the points themselves on the top rank.
//
//   <copy of="UI/Widgets/RankBadge" name="m_rank"/>
//
//   m_rank->show(ChallengeManager::PlayerPoint);
#pragma once

#include "engine/ui/Image.h"

class Text;

class RankBadge final : public Component {
 public:
  static const Class description;

  void show(int score);

  // Set by the layout.
  Ref<Image> m_icon, m_left, m_right;
  Ref<Image> m_number;  // each metal has two ranks
  std::vector<Ref<Object>> m_stars;
  Ref<Object> m_star;  // what they stand on
  Ref<Text> m_point, m_name;
};

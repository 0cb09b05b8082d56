/*
 * Draws the badge for a score from two answers of RankLogic: the rank that the score reaches, and
 * the points above the start of that rank. On the top rank the ornaments, number and stars give
 * way to a line with the points.
 */
#include "ui/pk/ranks/RankBadge.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class RankBadge::description =
    Class::of<RankBadge>("RankBadge")
        .FIELDS(RankBadge, m_icon, m_left, m_right, m_number, m_stars, m_star, m_point, m_name);

void RankBadge::show(int score) {
  auto rank = RankLogic::GetRankByScore(score);
  // A score that reaches no rank hides the whole badge, and the return below leaves its old
  // contents untouched.
  object().setActive(rank != nullptr);
  if (!rank) return;
  int points = RankLogic::GetWinPointByScore(score);
  bool isTop = rank->isFinalLevel == 1;
  ImageUtil::SetSprite(*m_icon, rank->RankIconName);
  ImageUtil::SetSprite(*m_number, rank->RankID % 2 ? "Lv2" : "Lv1");
  for (const auto& ornament : {m_left, m_right}) {
    ornament->object().setActive(!isTop);
    if (!isTop) ImageUtil::SetSprite(*ornament, rank->RankIconName + "2");
  }
  m_number->object().setActive(!isTop);
  m_star->setActive(!isTop);
  // With 2 points, stars 0 and 1 are on and the rest are off.
  for (int i = 0; i < int(m_stars.size()); ++i) m_stars[i]->setActive(i < points);
  m_point->object().setActive(isTop);
  m_point->setText("胜点:" + toText(points));
  m_name->setText(rank->RankName);
}

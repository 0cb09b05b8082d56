/*
 * Fills one row with a player's rank, score and name, and adds a badge for the first places.
 */
#include "ui/levelmode/rank/UIRankItem.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "services/ranks/CompetitionManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UIRankItem::description =
    Class::of<UIRankItem>("UIRankItem")
        .FIELDS(UIRankItem, m_imageRankIcon, m_listSprite, m_textID, m_textSore, m_textName);

void UIRankItem::init(const TavrinUserInfo& info) {
  // Ranks count from 1, the badges from 0: with three badges, rank 3 takes m_listSprite[2], while
  // ranks 0 and 4 get none.
  bool hasBadge = info.rank >= 1 && info.rank <= int(m_listSprite.size());
  GameHelper::SetSpriteCustom(*m_imageRankIcon, hasBadge ? m_listSprite[info.rank - 1] : nullptr);
  m_textID->setText(toText(info.rank));
  m_textSore->setText(info.score);
  m_textName->setText(info.nickName);
}

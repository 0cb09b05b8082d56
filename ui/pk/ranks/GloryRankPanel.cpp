/*
 * Fills the table of glory whenever the panel is enabled. Roster and player are copied into one
 * list, which is sorted by points and cut to showNum rows. The player's entry carries no UserID of
 * its own, and the 0 found there marks him in the rows and gives his place.
 */
#include "ui/pk/ranks/GloryRankPanel.h"

#include "engine/base/Numbers.h"
#include "engine/ui/Text.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankBadge.h"
#include "ui/pk/ranks/UserInfoManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Cells.h"

const Class GloryRankItem::description =
    Class::of<GloryRankItem>("GloryRankItem")
        .FIELDS(GloryRankItem, m_name, numberText, m_avatar, numberImage, m_rank, diwenGold, m_self);

const Class GloryRankPanel::description =
    Class::of<GloryRankPanel, IptvPanel>("GloryRankPanel")
        .FIELDS(GloryRankPanel, m_avatar, m_name, myNumber, m_rank, rankItems, showNum);

namespace {

constexpr int kMedals = 3;

// Among equals the player comes last.
std::vector<UserInfo> sortedUsers() {
  std::vector<UserInfo> users;
  for (const auto& user : UserInfoManager::instance->GetUserInfoList()) users.push_back(*user);
  // The UserID is left out on purpose of the lookups for 0, so no user of the roster may have that
  // number.
  users.push_back({.UserNickName = ChallengeManager::NickName,
                   .UserScore = ChallengeManager::PlayerPoint,
                   .UserIconName = ChallengeManager::PlayerIconName});
  // A stable sort keeps equals in the order they were added. The player was added last, so he ends
  // up behind them.
  std::ranges::stable_sort(users, std::greater(), &UserInfo::UserScore);
  return users;
}

}  // namespace

void GloryRankItem::RefreshInfo(const UserInfo& user, int place) {
  m_name->setText(user.UserNickName);
  GameHelper::SetSpriteCustom(*m_avatar, user.UserIconName);
  m_rank->show(user.UserScore);
  // Places count from 1. Place 2 gets the sprite ending in 2 and an empty number, place 4 gets no
  // medal and the text 4.
  bool hasMedal = place <= kMedals;
  numberImage->object().setActive(hasMedal);
  if (hasMedal) ImageUtil::SetSprite(*numberImage, "UI_PK_paihang" + toText(place));
  numberText->setText(hasMedal ? "" : toText(place));
  // Switched both ways, since the same row can show somebody else the next time.
  diwenGold->setActive(place == 1);
  m_self->setActive(user.UserID == 0);
}

void GloryRankPanel::onEnabled() {
  IptvPanel::onEnabled();
  std::vector<UserInfo> users = sortedUsers();
  int shown = std::min(showNum, int(users.size()));
  // The player is in the list, so this finds him even when he stands below the rows shown, and the
  // lines further down can use the index.
  int own = int(std::ranges::find(users, 0, &UserInfo::UserID) - users.begin());
  showCells(rankItems, shown);
  for (int i = 0; i < shown; ++i) rankItems[i]->RefreshInfo(users[i], i + 1);
  m_name->setText(users[own].UserNickName);
  GameHelper::SetSpriteCustom(*m_avatar, users[own].UserIconName);
  m_rank->show(users[own].UserScore);
  // With ten rows, index 9 gives the text 10, and index 10 counts as not on the table.
  myNumber->setText(own < shown ? toText(own + 1) : "未上榜");
}

void GloryRankPanel::OnClose() {
  UIManager::instance->HidePanel(Name);
}

/*
 * Plays the search for an opponent and starts the duel. onEnabled shows the player's side and
 * restarts the SpriteAnimation on the enemy icon, which calls EnemyTextAnimation and finally
 * MatchSuccess. MatchSuccess has RandomSelectEnemy choose the opponent, fills the other side from
 * the result, and starts startFight, which waits and then goes to the duel.
 */
#include "ui/pk/lobby/PKMatchPanel.h"

#include "core/data/GameDataManager.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/pk/lobby/OpponentPortrait.h"
#include "ui/pk/lobby/PrepareForMatchPanel.h"
#include "ui/pk/lobby/RandomSelectEnemy.h"
#include "ui/pk/lobby/SpriteAnimation.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankBadge.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/pk/ranks/UserInfoManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class PKMatchPanel::description =
    Class::of<PKMatchPanel>("PKMatchPanel")
        .FIELDS(PKMatchPanel, m_icon, enemyIcon, m_name, enemyName, m_rank, enemyRank, unknownEnemyLevel,
                matchText, pointText);

namespace {

constexpr int kLevelOfDuels = 1;
constexpr float kLookAtOpponent = 2, kDot = 0.5f;  // seconds

}  // namespace

void PKMatchPanel::onEnabled() {
  if (auto own = RoleManager::instance->getRolesbyShowIndex(ChallengeManager::SelectRoleIndex))
    ImageUtil::SetSprite(*m_icon, own->smallLogo);
  m_name->setText(ChallengeManager::NickName);
  m_rank->show(ChallengeManager::PlayerPoint);
  unknownEnemyLevel->setActive(true);
  enemyRank->object().setActive(false);
  m_dots.start(*this, &PKMatchPanel::showDots);
  matchText->setText("匹配中");
  EnemyTextAnimation();
  SpriteAnimation& search = *enemyIcon->object().get<SpriteAnimation>();
  search.Stop();
  search.Play();
}

Routine PKMatchPanel::showDots() {
  // Runs through "", ".", ".." and "..." and has no end of its own; MatchSuccess stops it.
  for (int dots = 0;; dots = (dots + 1) % 4) {
    pointText->setText(std::string(dots, '.'));
    co_await seconds(kDot);
  }
}

void PKMatchPanel::EnemyTextAnimation() {
  const auto& users = UserInfoManager::instance->GetUserInfoList();
  if (users.empty()) return;
  // Advances before use: from 0, three users come as 1, 2, 0. The index outlives a search, and the
  // modulo keeps it within a list that has shrunk.
  index = (index + 1) % int(users.size());
  enemyName->setText(users[index]->UserNickName);
}

void PKMatchPanel::MatchSuccess() {
  // Stopped before the text is cleared, or the next step would write dots again.
  m_dots.stop();
  pointText->setText("");
  // Has to come before the lines below, which read the role, name, rank and points of the
  // opponent.
  RandomSelectEnemy::instance->findOpponent();
  if (auto role = RandomSelectEnemy::instance->enemyRoleAttr)
    ImageUtil::SetSprite(*enemyIcon, OpponentPortrait::like(role->smallLogo));
  enemyName->setText(ChallengeManager::EnemyNickName);
  unknownEnemyLevel->setActive(false);
  auto rank = *ChallengeManager::EnemyRank;
  // A NeedScore of 10 and an EnemyPoint of 2 show as 12; without a rank it is 0.
  enemyRank->show(rank ? rank->NeedScore + ChallengeManager::EnemyPoint : 0);
  m_start.start(*this, &PKMatchPanel::startFight);
}

Routine PKMatchPanel::startFight() {
  co_await seconds(kLookAtOpponent);
  PrepareForMatchPanel::Close();
  // The level is set in both places before the duel is entered, so that it does not start with an
  // earlier one.
  ModelLevelManager::instance->CurLevelID = kLevelOfDuels;
  GameDataManager::setVal(G_DataType::Game_Level, kLevelOfDuels);
  WQUIInterface::instance->GoToPKGame();
}

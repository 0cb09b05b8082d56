/*
 * Draws the opponent of the next duel in two stages: first a user of the roster near the player's
 * points, then the role, levels and gear he fights with. findOpponent puts the user into
 * ChallengeManager and goes on to RandomSelectEnemyRank, which can also run alone and then keeps
 * the rank. The role he appears as and the role that gives his strength are drawn apart. Role,
 * skin, wing and weapon add up in m_loadout, which RecordAIBlood scales by the player's recent
 * results and stores; the pet's attack is stored on its own.
 */
#include "ui/pk/lobby/RandomSelectEnemy.h"

#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Random.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankGroupManager.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/pk/ranks/UserInfoManager.h"

namespace {

constexpr int kBeginner = 2;      // duels that are easier
constexpr int kFirstStrong = 3;   // the first role of the higher ranks, by its number from 0 on
constexpr int kEnoughStrong = 3;  // with fewer of them one would meet the same two in turn
constexpr int kLastWeakRank = 9;  // the points of a rank with the weaker roles
constexpr int kNoLimit = std::numeric_limits<int>::max();

bool isBeginner() {
  // The count holds duels that have ended, so this is true for the first two: at 0 and at 1.
  return ChallengeManager::PKGameTimes < kBeginner;
}

int drawn(int lowest, int highest) {
  return Random::range(lowest, highest + 1);
}

void set(GameData_Type cell, int value) {
  DataSaveManger::instance->SetVal(cell, value);
}

// One of those whose points lie there, or whoever comes next to them.
std::shared_ptr<UserInfo> drawUser(int lowest, int highest) {
  std::vector<std::shared_ptr<UserInfo>> nearest;
  int distance = kNoLimit;
  for (const auto& user : UserInfoManager::instance->GetUserInfoList()) {
    // How far the score lies outside the span, and 0 within it. For 8 to 11, a score of 6 is 2
    // away, and so is 13.
    int away = std::max({lowest - user->UserScore, user->UserScore - highest, 0});
    if (away > distance) continue;
    // Somebody nearer makes those collected so far worthless. Users at the same distance stay
    // together, and the lot decides among them.
    if (away < distance) nearest.clear();
    distance = away;
    nearest.push_back(user);
  }
  return nearest.empty() ? nullptr : Lots::oneOf(nearest);
}

// Nobody meets the same role twice in a row.
int otherThanLast(int role, int first, int last) {
  // A repeated role moves to a neighbour and wraps round at the ends: with roles 3 to 6 and a
  // repeated 6, a step up gives 3 and a step down gives 5.
  if (role != ChallengeManager::LastEnemy) return role;
  role += Random::range(0, 10) < 5 ? -1 : 1;
  return role > last ? first : role < first ? last : role;
}

}  // namespace

void RandomSelectEnemy::findOpponent() {
  auto user = chooseUser();
  *ChallengeManager::EnemyRank = RankLogic::GetRankByScore(user->UserScore);
  ChallengeManager::EnemyPoint = RankLogic::GetWinPointByScore(user->UserScore);
  ChallengeManager::EnemyNickName = user->UserNickName;
  ChallengeManager::EnemyIconName = user->UserIconName;
  RandomSelectEnemyRank();
}

std::shared_ptr<UserInfo> RandomSelectEnemy::chooseUser() {
  constexpr int kWidth = 4;  // the points of a rank
  auto rank = ChallengeManager::UserRank();
  int lowest = rank ? rank->NeedScore : 0;
  bool isTop = rank && rank->isFinalLevel;
  // Beginners draw from 0 to 3 points. A player whose rank starts below 8 draws from 0 to 7, so
  // the lowest ranks share their opponents. From there on he stays within his own rank: one that
  // starts at 8 gives 8 to 11, and the final rank has no upper end.
  auto user =
      isBeginner() ? drawUser(0, kWidth - 1)
      : lowest < 2 * kWidth
          ? drawUser(0, 2 * kWidth - 1)
          : drawUser(lowest, isTop ? kNoLimit : lowest + kWidth - 1);
  // Nobody is drawn only when the roster is empty. The made-up opponent has the player's own
  // points, and findOpponent can rely on getting a user.
  if (user) return user;
  return std::make_shared<UserInfo>(UserInfo{
      .UserNickName = "神秘对手", .UserScore = ChallengeManager::PlayerPoint, .UserIconName = "game_head1"});
}

void RandomSelectEnemy::RandomSelectEnemyRank() {
  // Before the first search there is no enemy rank yet, so the player's own one is taken. If that
  // is missing too, the points count as 0 and group 1 is asked for below.
  auto rank = *ChallengeManager::EnemyRank ? *ChallengeManager::EnemyRank : ChallengeManager::UserRank();
  int needScore = rank ? rank->NeedScore : 0;
  const RoleManager& roles = *RoleManager::instance;
  enemyRoleAttr = roles.getRoleAttr(chooseRole(needScore));
  if (!enemyRoleAttr) enemyRoleAttr = roles.GetRoleAttrs().front();  // an update has taken the other one away
  // Taken back from the role itself, because the fallback above may have put another one in place
  // of the number drawn.
  int role = RoleManager::getOldRoleID(enemyRoleAttr->itemID);
  set(GameData_Type::PK_AIID, role);
  enemyStrength = roles.getRoleAttr(chooseStrength(role, needScore));
  if (!enemyStrength) enemyStrength = enemyRoleAttr;

  RankGroupManager& groups = *RankGroupManager::instance;
  auto group =
      isBeginner() ? groups.GetRankGroupFirstTwoTimes() : groups.GetRankGroupByID(rank ? rank->RankID : 1);
  // The draws below take the group by reference, so an empty one stands in for a missing one.
  if (!group) group = std::make_shared<RankGroup>();
  OstrunLog::Log("rankGroup: ", group->ID);

  // The next four draws add to the loadout, so what an earlier opponent left there would count
  // again. RecordAIBlood must come after them, when the sums are complete.
  m_loadout = {};
  RandomEnemyLevel(*group);
  RandomSelectEnemySkin(*group);
  RandomSelectEnemyWing(*group);
  RandomSelectEnemyWeapon(*group);
  RandomSelectPet(*group);
  RecordAIBlood();
}

int RandomSelectEnemy::chooseRole(int needScore) {
  // Returns before LastEnemy is written, so these duels do not affect which role counts as a
  // repetition later.
  if (isBeginner()) return 2;
  // With seven roles, up to 9 points give roles 0 to 2 and more points give 3 to 6. With five
  // roles only 3 and 4 are strong, fewer than kEnoughStrong, so above 9 points all of 0 to 4 stay
  // in the draw.
  int first = 0, last = RoleManager::instance->getRoleCount() - 1;
  if (needScore <= kLastWeakRank)
    last = std::min(last, kFirstStrong - 1);
  else if (last - kFirstStrong + 1 >= kEnoughStrong)
    first = kFirstStrong;
  int role = otherThanLast(drawn(first, last), first, last);
  ChallengeManager::LastEnemy = role;
  return role;
}

// A role of the lower ranks is no easy prey on a higher one.
int RandomSelectEnemy::chooseStrength(int role, int needScore) {
  int last = RoleManager::instance->getRoleCount() - 1;
  bool isTooWeak = needScore > kLastWeakRank && role < kFirstStrong && last >= kFirstStrong;
  // With five roles and 12 points, a drawn role 1 keeps his looks but takes his values from role 3
  // or 4.
  return isTooWeak && !isBeginner() ? drawn(kFirstStrong, last) : role;
}

void RandomSelectEnemy::RandomEnemyLevel(const RankGroup& group) {
  int level = Random::range(group.RoleMinLevel, group.RoleMaxLevel);
  ChallengeManager::AILevel = level;
  m_loadout.add(*enemyStrength, level);
}

void RandomSelectEnemy::RandomSelectEnemySkin(const RankGroup& group) {
  int level = drawn(group.SkinMinLevel, group.SkinMaxLevel);
  set(GameData_Type::PK_Skin, level ? 1 : 0);
  // Level 0 stands for no skin. AISkinLevel then keeps the value of an earlier opponent, so
  // PK_Skin has to be asked first.
  if (!level) return;
  ChallengeManager::AISkinLevel = level;
  if (auto armour = GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(enemyStrength->showIndex))
    m_loadout.add(*armour, level);
}

void RandomSelectEnemy::RandomSelectEnemyWing(const RankGroup& group) {
  int level = drawn(group.WingMinLevel, group.WingMaxLevel);
  set(GameData_Type::PK_Wing, level ? 1 : 0);
  // As with the skin, AIWingLevel stays as it was when there is no wing.
  if (!level) return;
  ChallengeManager::AIWingLevel = level;
  if (auto wing = WingManger::instance->getWingAttrsByItemID(enemyStrength->wingID))
    m_loadout.add(*wing, level);
}

// Before the last evolution he strikes as hard as its highest level allows.
void RandomSelectEnemy::RandomSelectEnemyWeapon(const RankGroup& group) {
  constexpr int kLastEvolution = 2;
  int evolution = drawn(group.WeaponMinEvolution, group.WeaponMaxEvolution);
  int level = drawn(group.WeaponMinLevel, group.WeaponMaxLevel);
  set(GameData_Type::PK_WeaponID, evolution);
  // The evolutions of a weapon are consecutive items from weaponID on. The weapon recorded here
  // belongs to the role he appears as, while the attack below comes from the weapon of
  // enemyStrength.
  ChallengeManager::AIWeaponID = enemyRoleAttr->weaponID + evolution;
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(enemyStrength->weaponID + evolution);
  // The drawn level counts from 1 within its evolution: with a minLevel of 21, a drawn 5 becomes
  // 25.
  if (weapon) level += weapon->minLevel - 1;
  ChallengeManager::AIWeaponLevel = level;
  if (weapon)
    m_loadout.attack +=
        std::max(0, weapon->getAttackDataByLevel(evolution < kLastEvolution ? weapon->maxLevel : level));
}

void RandomSelectEnemy::RandomSelectPet(const RankGroup& group) {
  auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(drawn(group.PetMinID, group.PetMaxID));
  set(GameData_Type::PK_PetID, pet ? pet->showIndex - 1 : -1);
  // PK_PetID is now -1, while level, skin and attack of an earlier pet stay stored. They count
  // only when PK_PetID names a pet.
  if (!pet) return;
  ChallengeManager::AIPetLevel = drawn(group.PetMinLevel, group.PetMaxLevel);
  set(GameData_Type::PK_Pet_Skin, drawn(group.PetMinSkinLevel, group.PetMaxSkinLevel));
  set(GameData_Type::PK_Pet_Attack, pet->getAttackDataByLevel(ChallengeManager::AIPetLevel));
}

// Beginners, and players who have just lost twice, meet weaker ones; whoever wins again and again meets stronger ones.
void RandomSelectEnemy::RecordAIBlood() const {
  // Copies are scaled, and the loadout keeps its sums. An attack of 101 becomes 50 for a beginner
  // or after two losses and 121 after two wins, as fractions are cut off. A beginner's opponent
  // keeps his full health, and defence is not scaled for anybody.
  int attack = m_loadout.attack, health = m_loadout.health;
  if (isBeginner()) {
    attack /= 2;
  } else if (ChallengeManager::PKContinueLoseTimes >= 2) {
    attack /= 2;
    health /= 2;
  } else if (ChallengeManager::PKContinueWinTimes >= 2) {
    attack = int(float(attack) * 1.2f);
    health = int(float(health) * 1.2f);
  }
  set(GameData_Type::PK_AIAttack, attack);
  set(GameData_Type::PK_AIBlood, health);
  set(GameData_Type::PK_AIMaxBlood, health);
  set(GameData_Type::PK_AIDefend, m_loadout.defence);
  // The critical values follow the level drawn by RandomEnemyLevel and are not scaled.
  int level = ChallengeManager::AILevel;
  DataSaveManger& saved = *DataSaveManger::instance;
  saved.SetValf(GameData_Type::PK_AICritRate, enemyStrength->getCritDataByLevel(level));
  saved.SetValf(GameData_Type::PK_AICritMultiple, enemyStrength->getCritMutipleByLevel(level));
}

/*
 * Checks the rules behind the panels: how points turn into ranks, stars and boxes, how the other
 * players' scores move from day to day, which opponent is drawn and how strong he is, and how a
 * trial gives the role back. The constructor writes small tables of its own and initialises the
 * managers from them, so the expected numbers can be worked out from this text. Tests then set the
 * player's points, duels and streaks in ChallengeManager, call rankOfOpponent(), and read the
 * opponent from the saved cells. Draws are random, so they are repeated and compared with ranges
 * or sets.
 */
#include "engine/base/Clock.h"
#include "tests/support/StoreTest.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/OnTrialManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/pk/lobby/RandomSelectEnemy.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankGroupManager.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/pk/ranks/UserInfoManager.h"

namespace {

struct OpponentTest : StoreTest {
  // The tables have to be written before the managers are initialised from them. The number of
  // roles is a parameter so that a test can begin with too few.
  explicit OpponentTest(int roles = 5) : StoreTest({1, 2}) {
    std::string ranks;
    // Eleven ranks, four points apart: rank 1 needs 0 points, rank 2 needs 4, and the last, rank
    // 11, needs 40.
    for (int i = 0; i < 11; ++i)
      ranks += fmt::format("<RankLevel RankID='{}' NeedScore='{}' GetBoxIndex='{}' isFinalLevel='{}'/>",
                           i + 1, 4 * i, 4 * i, int(i == 10));
    content.write("data/PKRankConfig.xml", "<ArrayOfRankLevel>" + ranks + "</ArrayOfRankLevel>");
    content.write("data/equipmentattrs.xml", R"(<ArrayOfEquipmentConfig>
      <EquipmentConfig equipmentID="850" minLevel="1" maxLevel="5" attackValues="1,2,3,4,5,6,7,8,9,10,11,12,13,14,15"/>
      <EquipmentConfig equipmentID="851" minLevel="6" maxLevel="10" attackValues="6,7,8,9,10,11,12,13,14,15"/>
      <EquipmentConfig equipmentID="852" minLevel="11" maxLevel="15" attackValues="11,12,13,14,15"/></ArrayOfEquipmentConfig>)");
    content.write("data/wingAttrs.xml", R"(<ArrayOfWingConfig>
      <WingConfig itemID="4000" showIndex="1" attackValues="10,20" defenseValues="3,4" bloodValue="200,210"/></ArrayOfWingConfig>)");
    std::string armours;
    for (int i = 1; i <= 5; ++i)
      armours += fmt::format(
          "<GoldenSkinConfig itemID='{}' showIndex='{}' attackValues='100,200' defenseValues='7,8' "
          "bloodValue='500,600'/>",
          899 + i, i);
    content.write("data/goldSkin.xml", "<ArrayOfGoldenSkinConfig>" + armours + "</ArrayOfGoldenSkinConfig>");
    content.write("data/petConfig.xml", R"(<ArrayOfPetAnimalConfigs>
      <PetAnimalConfigs itemID="31" showIndex="1" attackValues="5"/>
      <PetAnimalConfigs itemID="32" showIndex="2" attackValues="20,30,40"/></ArrayOfPetAnimalConfigs>)");
    writeRoles(roles);
    EquipmentManage::instance->Initialize();
    WingManger::instance->Initialize();
    GoldenSkinManger::instance->Initialize();
    PetManger::instance->Initialize();
    writeGear("");
    logged();
  }

  static constexpr int kWeak = 1000, kStrong = 2000;  // the health of roles
  // Writes roles 100, 101 and so on, the first three with weak health and the others with strong.
  // It also initialises the RoleManager again, so a test may change the number of roles in the
  // middle.
  void writeRoles(int count) {
    std::string roles;
    for (int i = 0; i < count; ++i)
      roles += fmt::format(
          "<RoleAttr itemID='{}' showIndex='{}' weaponID='850' wingID='4000' attackValues='50,60' "
          "defenseValues='40,45' "
          "bloodValue='{}' critValue='0.1,0.2' critMultipleValue='1.5,1.6'/>",
          100 + i, i + 1, i < 3 ? kWeak : kStrong);
    content.write("data/roleAttrs.xml", "<ArrayOfRoleAttr>" + roles + "</ArrayOfRoleAttr>");
    RoleManager::instance->Initialize();
  }
  // All ranks alike.
  void writeGear(const std::string& columns) {
    std::string rows;
    for (int i = 1; i <= 13; ++i) rows += fmt::format("<RankGroup ID='{}' {}/>", i, columns);
    content.write("data/RankGroupConfig.xml", "<ArrayOfRankGroup>" + rows + "</ArrayOfRankGroup>");
  }
  void writePlayers(const std::vector<int>& scores) {
    std::string rows;
    for (int i = 0; i < int(scores.size()); ++i)
      rows += fmt::format("<UserInfo UserID='{}' UserNickName='n' UserScore='{}'/>", i + 1, scores[i]);
    content.write("data/userInfoConfig.xml", "<ArrayOfUserInfo>" + rows + "</ArrayOfUserInfo>");
  }

  static int saved(GameData_Type cell) { return DataSaveManger::instance->GetVal(cell); }
  // Draws a new opponent and returns his rank. The draw also fills the saved cells, so tests call
  // it for that effect alone before they read them.
  static int rankOfOpponent() {
    RandomSelectEnemy::instance->findOpponent();
    return (*ChallengeManager::EnemyRank)->RankID;
  }
};

TEST_F(OpponentTest, PointsGiveARankWithStars) {
  constexpr struct {
    int points, rank, stars;
  } kCases[] = {{0, 1, 0}, {3, 1, 3}, {4, 2, 0}, {39, 10, 3}, {40, 11, 0}, {57, 11, 17}};
  for (const auto& [points, rank, stars] : kCases) {
    EXPECT_EQ(RankLogic::GetRankByScore(points)->RankID, rank) << points;
    EXPECT_EQ(RankLogic::GetWinPointByScore(points), stars) << points;
  }
  // Below the first rank there is none, and the result is empty.
  EXPECT_FALSE(RankLogic::GetRankByScore(-1));
}

TEST_F(OpponentTest, BoxesStayOpenWhenTheRankIsLost) {
  // 9 points are rank 3 and open two boxes. With 7 points the rank falls to 2, and the count for
  // the present rank falls to 1, but the highest count reached stays at 2.
  ChallengeManager::PlayerPoint = 9;
  RankLogic::RetGetBoxNum();
  ChallengeManager::PlayerPoint = 7;
  RankLogic::RetGetBoxNum();
  EXPECT_EQ(ChallengeManager::CanGetBoxNum, 1);
  EXPECT_EQ(ChallengeManager::MaxBoxNum, 2);
}

TEST_F(OpponentTest, ThePlayersOfDuelsMoveOnceADay) {
  // Three kinds of players, two of each: those at 0, those at 30, and those at 31, from where the
  // rules change.
  writePlayers({0, 0, 30, 30, 31, 31});
  auto scores = [] {
    std::vector<int> found;
    // A new manager for each call plays a new start of the game, which must not move the scores a
    // second time on the same day.
    UserInfoManager users;
    for (const auto& user : users.GetUserInfoList()) found.push_back(user->UserScore);
    return found;
  };
  // The clock is set by hand, so that the days change only where the loop says so.
  Clock::setWallTicks(Date(2024, 3, 7, 12).ticks());
  for (int day = 1; day <= 3; ++day) {
    std::vector<int> today = scores();
    EXPECT_EQ(scores(), today) << "the game was started again on the same day";
    for (int i = 0; i < 2; ++i) EXPECT_THAT(today[i], testing::AllOf(testing::Ge(0), testing::Le(4)));
    for (int i = 2; i < 4; ++i) EXPECT_THAT(today[i], testing::AllOf(testing::Ge(0), testing::Le(34)));
    // From 31 points on, a player never falls below his score in the table, and his room to rise
    // grows with the days: below 61, 91 and 131. For the others the bounds stay the same on all
    // three days, so their moves must not add up.
    for (int i = 4; i < 6; ++i)
      EXPECT_THAT(
          today[i], testing::AllOf(testing::Ge(31), testing::Lt(31 + std::array{30, 60, 100}[day - 1])));
    Clock::setWallTicks(Date::now().plusDays(1).ticks());
  }
  // scores() ran twice a day, yet each day is counted once.
  EXPECT_EQ(ChallengeManager::LoginGameTimes, 3);
}

TEST_F(OpponentTest, TheOpponentHasThePlayersRankOrTheNearestOne) {
  std::vector<int> scores;
  for (int i = 0; i < 36; ++i) scores.push_back(i);
  writePlayers(scores);
  // Undoes the move of the day, so that the players have exactly 0 to 35 points and their ranks
  // are known.
  for (const auto& user : UserInfoManager::instance->GetUserInfoList()) user->UserScore = user->UserID - 1;
  constexpr struct {
    int duels, points, lowest, highest;
  } kCases[] = {{0, 20, 1, 1}, {1, 20, 1, 1}, {2, 5, 1, 2}, {2, 13, 4, 4}, {2, 38, 9, 9}, {2, 70, 9, 9}};
  for (const auto& [duels, points, lowest, highest] : kCases) {
    ChallengeManager::PKGameTimes = duels;
    ChallengeManager::PlayerPoint = points;
    // Repeated because the choice is random and a single draw could hit the range by luck.
    for (int i = 0; i < 20; ++i)
      EXPECT_THAT(rankOfOpponent(), testing::AllOf(testing::Ge(lowest), testing::Le(highest))) << points;
  }
}

TEST_F(OpponentTest, WithoutAnyTablesThereIsStillAnOpponent) {
  ChallengeManager::PKGameTimes = 5;
  // 17 points are rank 5, which starts at 16. The opponent must get this rank, a name and the
  // health of a strong role although the gear table is empty and no players were written.
  ChallengeManager::PlayerPoint = 17;
  content.write("data/RankGroupConfig.xml", "<ArrayOfRankGroup/>");
  EXPECT_EQ(rankOfOpponent(), 5);
  EXPECT_NE(ChallengeManager::EnemyNickName.get(), "");
  EXPECT_EQ(saved(GameData_Type::PK_AIMaxBlood), kStrong);
  logged();
}

// The third role, whom beginners meet, is missing.
struct FewRolesTest : OpponentTest {
  FewRolesTest() : OpponentTest(2) {}
};

TEST_F(FewRolesTest, SomebodyElseComes) {
  rankOfOpponent();
  // No duel has been fought yet, so the role at index 2 would be due. With two roles it does not
  // exist, and the one at index 0 takes its place.
  EXPECT_EQ(RandomSelectEnemy::instance->enemyRoleAttr, RoleManager::instance->getRoleAttr(0));
  EXPECT_EQ(saved(GameData_Type::PK_AIID), 0);
  logged();
}

TEST_F(OpponentTest, AllThatHeHasMakesHimStronger) {
  writeGear(
      R"(RoleMinLevel='2' RoleMaxLevel='3' SkinMinLevel='1' SkinMaxLevel='1' WingMinLevel='2' WingMaxLevel='2'
    WeaponMinEvolution='1' WeaponMaxEvolution='1' WeaponMinLevel='2' WeaponMaxLevel='2'
    PetMinID='2' PetMaxID='2' PetMinLevel='3' PetMaxLevel='3' PetMinSkinLevel='1' PetMaxSkinLevel='1')");
  ChallengeManager::PKGameTimes = 2;
  rankOfOpponent();
  // Attack takes the role's second value 60, the armour's first 100 and the wing's second 20,
  // among others. Health is 1000 + 500 + 210 = 1710.
  constexpr int kAttack = 60 + 100 + 20 + 10, kHealth = kWeak + 500 + 210;
  // One evolution stands for five levels, so level 2 after one evolution is 5 + 2 = 7.
  EXPECT_EQ(ChallengeManager::AIWeaponLevel, 7);
  EXPECT_EQ(saved(GameData_Type::PK_WeaponID), 1);
  EXPECT_EQ(saved(GameData_Type::PK_AIAttack), kAttack);
  EXPECT_EQ(saved(GameData_Type::PK_AIBlood), kHealth);
  EXPECT_EQ(saved(GameData_Type::PK_AIDefend), 45 + 7 + 4);
  EXPECT_FLOAT_EQ(DataSaveManger::instance->GetValf(GameData_Type::PK_AICritRate), 0.2f);
  // The table's pet 2 is stored as 1, counted from 0. Its third level gives 40, which is kept
  // apart from the opponent's own attack.
  EXPECT_EQ(saved(GameData_Type::PK_PetID), 1);
  EXPECT_EQ(saved(GameData_Type::PK_Pet_Attack), 40);
  EXPECT_EQ(saved(GameData_Type::PK_Pet_Skin), 1);

  // Two victories in a row make him stronger by a fifth: 190 becomes 228.
  ChallengeManager::PKContinueWinTimes = 2;
  rankOfOpponent();
  EXPECT_EQ(saved(GameData_Type::PK_AIAttack), int(kAttack * 1.2f));
  // The victories are still set, so this also shows that the defeats go first. Attack falls to 95
  // and health to 855.
  ChallengeManager::PKContinueLoseTimes = 2;
  rankOfOpponent();
  EXPECT_EQ(saved(GameData_Type::PK_AIAttack), kAttack / 2);
  EXPECT_EQ(saved(GameData_Type::PK_AIBlood), kHealth / 2);
  // In the player's second duel the role is fixed to index 2. His attack is halved, but the health
  // is back at the full 1710 in spite of the two defeats.
  ChallengeManager::PKGameTimes = 1;
  rankOfOpponent();
  EXPECT_EQ(saved(GameData_Type::PK_AIID), 2);
  EXPECT_EQ(saved(GameData_Type::PK_AIAttack), kAttack / 2);
  EXPECT_EQ(saved(GameData_Type::PK_AIBlood), kHealth) << "only his blows are weaker";
}

TEST_F(OpponentTest, EachRankMeetsItsRolesAndItsStrengthAndNobodyTheSameTwiceInARow) {
  ChallengeManager::PKGameTimes = 2;
  constexpr struct {
    int roles, points, first, last;
  } kCases[] = {{5, 0, 0, 2}, {5, 20, 0, 4}, {6, 0, 0, 2}, {6, 20, 3, 5}};
  for (const auto& [roles, points, first, last] : kCases) {
    writeRoles(roles);
    ChallengeManager::PlayerPoint = points;
    std::set<int> met;
    int before = -1;
    for (int i = 0; i < 60; ++i) {
      rankOfOpponent();
      int role = saved(GameData_Type::PK_AIID);
      // Compares with the role before and stores the new one in the same step. The -1 at the start
      // matches no role, so the first draw passes.
      EXPECT_NE(role, std::exchange(before, role));
      met.insert(role);
      // The health follows the rank and not the role: with five roles and 20 points even role 0,
      // weak in the table, must have 2000.
      EXPECT_EQ(saved(GameData_Type::PK_AIMaxBlood), points ? kStrong : kWeak) << "whatever his role";
    }
    std::set<int> all;
    for (int role = first; role <= last; ++role) all.insert(role);
    // Equality works both ways: no role from outside the range, and none of the range left out in
    // 60 draws.
    EXPECT_EQ(met, all) << roles << " roles, " << points << " points";
  }
}

TEST_F(OpponentTest, ATrialGivesThePlayersOwnRoleBack) {
  content.write("data/OnTrialConfig.xml",
                "<ArrayOfOnTrialData><OnTrialData onTrialIds='101'/><OnTrialData onTrialIds='100,102'/>"
                "</ArrayOfOnTrialData>");
  OnTrialManager& trials = *OnTrialManager::instance;
  trials.Initialize();
  EXPECT_TRUE(trials.CheckIsOnTrial(OnTrialManager::kRole, 102));
  EXPECT_FALSE(trials.CheckIsOnTrial(OnTrialManager::kRole, 101)) << "the later row counts";
  EXPECT_FALSE(trials.CheckIsOnTrial(2, 102));

  RoleManager::instance->setCurRoleItemID(101);
  ChallengeManager::SelectRoleIndex = 4;  // the player has looked at another role
  // Kind 2 is not a role, so this must not begin a trial.
  trials.SetOnTrial(2, 3);
  EXPECT_FALSE(ChallengeManager::Is_OnTrial());
  // Two trials follow each other without a return in between. The role kept for the way back must
  // remain 101 and must not become the one tried first.
  for (int tried : {5, 3}) trials.SetOnTrial(OnTrialManager::kRole, tried);
  EXPECT_EQ(RoleManager::instance->curRoleID(), 102);
  EXPECT_EQ(ChallengeManager::SelectRoleIndex, 3);
  OnTrialManager().Initialize();  // the game was closed in the middle of the duel
  EXPECT_EQ(RoleManager::instance->curRoleID(), 101);
  // The page goes back to the player's own role, 101 on page 2, and not to page 4 where he was
  // only looking.
  EXPECT_EQ(ChallengeManager::SelectRoleIndex, 2);
  EXPECT_FALSE(ChallengeManager::Is_OnTrial());

  ChallengeManager::RoleIndexBackup = 2;  // an earlier version has left it there
  OnTrialManager().Initialize();
  EXPECT_EQ(RoleManager::instance->curRoleID(), 101);
}

}  // namespace

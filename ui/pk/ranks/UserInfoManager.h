// The players whom one can meet in duels and on the table of glory. All of them are played by the game; their points move once a
// day.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// A row of the table "userInfoConfig".
struct UserInfo {
  static const Record description;

  int UserID = 0;  // 0 is the player himself
  std::string UserNickName;
  int UserScore = 0;  // his points; the table has those of the first day
  std::string UserIconName;
};

class UserInfoManager {
 public:
  static inline Lazy<UserInfoManager> instance;
  UserInfoManager();

  const ConfigTable<UserInfo>::Rows& GetUserInfoList() const { return m_users.rows(); }
  std::shared_ptr<UserInfo> GetUserInfoByID(int id) const;  // by his place, from 0 on

 private:
  void moveScores() const;

  ConfigTable<UserInfo> m_users{"userInfoConfig", &UserInfo::UserID};
};

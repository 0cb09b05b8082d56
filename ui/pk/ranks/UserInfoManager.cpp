/*
 * Gives each listed player a score for the day. Loading the table triggers moveScores, which
 * either draws new scores and saves them, or brings back those saved earlier the same day. The
 * width of the draw depends on the count of days played, kept by ChallengeManager.
 */
#include "ui/pk/ranks/UserInfoManager.h"

#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "ui/pk/ranks/ChallengeManager.h"

const Record UserInfo::description =
    Record::of<UserInfo>("UserInfo").FIELDS(UserInfo, UserID, UserNickName, UserScore, UserIconName);

namespace {

// The key joins name and ID, so changing either in the table starts a new saved entry.
Saved<int> todaysScore(const UserInfo& user) {
  return {user.UserNickName + toText(user.UserID), Store::Plain};
}

// The top fills within three days.
int widthOfTop() {
  int day = ChallengeManager::LoginGameTimes;
  return day == 1 ? 30 : day == 2 ? 60 : 100;
}

int movedScore(int score) {
  // On the first day, 20 draws from 0 up to 25 and 500 draws from 500 up to 530. Low scores can
  // fall, high ones cannot.
  return score < 31 ? Random::range(0, score + 5) : Random::range(score, score + widthOfTop());
}

}  // namespace

UserInfoManager::UserInfoManager() {
  // Must be set before load(), or the scores would stay those of the table.
  m_users.loaded = [this] { moveScores(); };
  m_users.load();
}

void UserInfoManager::moveScores() const {
  int today = Date::now().dayOfYear();
  bool isNewDay = ChallengeManager::LoginTime != today;
  if (isNewDay) {
    ChallengeManager::LoginTime = today;
    // Counted before the loop, because widthOfTop reads it for the new draws.
    ChallengeManager::LoginGameTimes = ChallengeManager::LoginGameTimes + 1;
  }
  for (const auto& user : m_users.rows()) {
    Saved<int> score = todaysScore(*user);
    // The draw starts from the score in the row, not from yesterday's saved one, so daily moves do
    // not add up.
    if (isNewDay) score = movedScore(user->UserScore);
    user->UserScore = score;
  }
}

std::shared_ptr<UserInfo> UserInfoManager::GetUserInfoByID(int id) const {
  return id >= 0 && id < int(m_users.rows().size()) ? m_users.rows()[id] : nullptr;
}

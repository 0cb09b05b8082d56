/*
 * Converts a record to and from four comma-separated numbers in a fixed order, so that the text of
 * ToString can be read back.
 */
#include "ui/levelmode/levels/ModelLevelCompleteMessage.h"

#include "core/tables/LevelValues.h"

ModelLevelCompleteMessage::ModelLevelCompleteMessage(const std::string& text) {
  LevelValues<int> numbers(text, ',', 0);
  LevelID = numbers.exact(1);
  // Only 1 reads as true, the number that ToString writes for it.
  CanChallenge = numbers.exact(2) == 1;
  StarNum = numbers.exact(3);
  BestScore = numbers.exact(4);
}

std::string ModelLevelCompleteMessage::ToString() const {
  return fmt::format("{},{},{},{}", LevelID, int(CanChallenge), StarNum, BestScore);
}

std::string ModelLevelCompleteMessage::showMessage() const {
  return fmt::format("关卡ID：{}\t是否开启：{}\t已获得星星数：{}\t最好成绩：{}", LevelID,
                     CanChallenge ? "True" : "False", StarNum, BestScore);
}

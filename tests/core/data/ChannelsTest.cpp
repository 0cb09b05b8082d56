/*
 * Sets a channel and a channel id and checks how three questions about them are answered.
 */
#include "core/data/Channels.h"

#include "core/data/GameDataManager.h"
#include "tests/support/EngineTest.h"

namespace {

struct ChannelsTest : EngineTest {};

TEST_F(ChannelsTest, TellCarriersAndMakersApart) {
  const struct {
    GameChannel channel;
    const char* id;
    bool isOperator, isSpecial, isMobile;
  } kCases[] = {
      {GameChannel::NORMAL, "", false, false, false},
      {GameChannel::CM, "1000000", true, false, true},
      {GameChannel::CU, "2000000", true, true, true},
      {GameChannel::NORMAL, "0001142", false, true, false},
      {GameChannel::NORMAL, "0002427", false, true, false}};
  // Both values are written for each row, so nothing carries over from the last one. The NORMAL
  // rows share their channel, so only the id can make two of them special.
  for (const auto& one : kCases) {
    GameDataManager::setCurrentChannel(one.channel);
    GameDataManager::setVal(G_DataType::Channel_ID, one.id);
    EXPECT_EQ(GameHelper::isOperator(), one.isOperator) << one.id;
    EXPECT_EQ(GameHelper::isSpecialChannel(), one.isSpecial) << one.id;
    EXPECT_EQ(GameHelper::isChannelMobile(), one.isMobile) << one.id;
  }
}

}  // namespace

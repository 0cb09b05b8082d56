/*
 * Answers from the platform on a device, and from blackboard cells in the editor and for sales
 * channels. Nothing is cached, so answers follow later writes to those cells.
 */
#include "core/data/Channels.h"

#include <algorithm>
#include <array>

#include "core/data/GameDataManager.h"
#include "engine/device/Platform.h"

namespace {

template <class Value, std::size_t n>
bool isOneOf(const Value& value, const std::array<Value, n>& all) {
  return std::ranges::find(all, value) != all.end();
}

std::string_view channelId() {
  // The view points into the cell's own text, so it must not be kept across a write to that cell.
  return GameDataManager::getValstr(G_DataType::Channel_ID);
}

bool isEditorOfIos() {
  // Any other text counts as Android, so in the editor exactly one of the two systems is true.
  return GameDataManager::getValstr(G_DataType::Channel_ScriptDefineSymbol) == "ios";
}

}  // namespace

bool GameHelper::IsIOS() {
  return platform.isEditor ? isEditorOfIos() : platform.system == Platform::System::Ios;
}

bool GameHelper::IsANDROID() {
  return platform.isEditor ? !isEditorOfIos() : platform.system == Platform::System::Android;
}

bool GameHelper::isChannelMobile() {
  // Ids are compared as texts, so leading zeros count.
  constexpr std::array<std::string_view, 5> kCarriers{"1000000", "2000000", "3000000", "0002160", "0001582"};
  return isOneOf(channelId(), kCarriers);
}

bool GameHelper::isOPPO() {
  return channelId() == "0001142";
}

bool GameHelper::isVIVO() {
  return channelId() == "0002427";
}

bool GameHelper::isOperator() {
  return isOneOf(GameDataManager::getCurrentChannel(),
                 std::array{GameChannel::CU, GameChannel::CMMM, GameChannel::CX, GameChannel::CM});
}

bool GameHelper::isSpecialChannel() {
  return (isOperator() && GameDataManager::getCurrentChannel() != GameChannel::CM) || isVIVO() || isOPPO();
}

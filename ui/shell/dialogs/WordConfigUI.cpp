/*
 * Parses an award text into items, then announces and grants only those that the small table below
 * knows, so the message and the grant always agree.
 */
#include "ui/shell/dialogs/WordConfigUI.h"

#include "core/items/ItemManager.h"

namespace {

constexpr std::pair<int, const char*> kMessages[] = {
    {ItemID::Coin, "恭喜您获得金币x"}, {ItemID::Diamond, "恭喜您获得钻石x"}};

}  // namespace

std::string WordConfigUI::GiveAward(const std::string& awardStr) {
  std::string lines;
  for (const auto& award : ItemManager::instance->CloneItems(awardStr)) {
    auto message = std::ranges::find(kMessages, award->itemId, &std::pair<int, const char*>::first);
    if (message == std::end(kMessages)) continue;
    // The break goes before every line but the first, so the text never ends with one.
    lines += fmt::format("{}{}{}", lines.empty() ? "" : "\n", message->second, award->Count());
    ItemManager::instance->AddItem(award->itemId, award->Count());
  }
  return lines;
}

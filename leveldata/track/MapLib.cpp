/*
 * Cuts the text of a library into items at the commas and an item into numbers at the underscores,
 * anew on each call. `item` and `packageNumber` throw on bad text, while ParseData logs it and
 * still gives a full list.
 */
#include "leveldata/track/MapLib.h"

#include <algorithm>

#include "engine/base/Console.h"
#include "engine/base/Numbers.h"

const Record MapLib::description = Record::of<MapLib>("MapLib").FIELDS(MapLib, maps, info);

namespace {

// Answers none when the text has fewer parts.
std::optional<std::string_view> part(std::string_view text, char separator, int index) {
  // Drops one part per step. For "3_1_2" index 1 leaves "1_2" and answers "1". An empty part is an
  // empty text, not none.
  for (; index > 0; --index) {
    std::size_t end = text.find(separator);
    if (end == std::string_view::npos) return {};
    text.remove_prefix(end + 1);
  }
  return text.substr(0, text.find(separator));
}

std::string_view itemText(const MapLib& library, int index) {
  std::optional<std::string_view> text;
  // A negative index would skip the loop in `part` and answer the first item.
  if (index >= 0) text = part(library.maps, ',', index);
  if (!text) throw std::out_of_range(fmt::format("'{}' has no item {}", library.maps, index + 1));
  return *text;
}

int number(std::string_view text) {
  if (std::optional<int> value = parseInt(text)) return *value;
  throw std::invalid_argument(fmt::format("'{}' is no number", text));
}

}  // namespace

MapItem MapItem::ParseConfig(std::string_view text) {
  auto numberAt = [&](int place) { return number(part(text, '_', place).value_or("")); };
  auto numberOr = [&](int place, int otherwise) {
    return part(text, '_', place) ? numberAt(place) : otherwise;
  };
  // The first two numbers are required, the others may be absent: "3_4" becomes 3, 4, 0, 1. A part
  // that is there but is no number throws even where it has a default.
  return {numberAt(0), numberAt(1), numberOr(2, 0), numberOr(3, 1)};
}

int MapLib::Count() const {
  // An empty text counts as one item, which then fails to parse.
  return 1 + int(std::ranges::count(maps, ','));
}

MapItem MapLib::item(int index) const {
  return MapItem::ParseConfig(itemText(*this, index));
}

int MapLib::packageNumber(int index) const {
  return number(itemText(*this, index));
}

std::vector<MapItem> MapLib::ParseData() const {
  // The full size is set first, so indexes stay valid even when reading stops early.
  std::vector<MapItem> items(Count());
  try {
    for (int i = 0; i < Count(); ++i) items[i] = item(i);
  } catch (const std::exception& error) {
    Console::error("{}", error.what());
  }
  return items;
}

std::vector<MapContent> MapLib::GetMapContentArray() const {
  std::vector<MapContent> contents;
  for (const MapItem& item : ParseData())
    contents.push_back({MapType::指定, item.GroundID, item.ObstaclesID, item.DecorationID});
  return contents;
}

/*
 * Reads and writes an item's count and level as encoded text, under keys that end in its id: item
 * 7 uses itemNum7 and itemLevel7. Init and Save go through PlayerUtils, InitOld through
 * Preferences, so a Save after InitOld carries the old values to where Init looks.
 */
#include "core/items/Item.h"

#include "core/log/Log.h"
#include "core/saved/MD5Code.h"
#include "core/saved/PlayerUtils.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Preferences.h"

const Record Item::description =
    Record::of<Item>("Item")
        .FIELDS(Item, itemId, name, spriteName, price)
        .field("description", &Item::descriptionText)
        .FIELDS(Item, commond, tag, quality);

int Item::Count() const {
  if (!m_count) Log::e(fmt::format("item of : {}_and id is_{} cout str is null", name, itemId));
  return m_count.value_or(0);
}

void Item::Init() {
  auto saved = [&](const char* key, int otherwise) {
    // Text that is no number falls back to 0 for the count and 1 for the level.
    return toInt(MD5Code::Decode(PlayerUtils::GetString(key + toText(itemId), "")), otherwise);
  };
  m_count = saved(KEY_COUNT, 0);
  m_level = saved(KEY_LEVEL, 1);
}

void Item::InitOld() {
  auto saved = [&](const char* key, int otherwise) {
    return toInt(MD5Code::Decode(Preferences::getText(key + toText(itemId))), otherwise);
  };
  m_count = saved(KEY_COUNT, 0);
  m_level = saved(KEY_LEVEL, 1);
}

void Item::Save() const {
  auto save = [&](const char* key, int value) {
    PlayerUtils::Save(key + toText(itemId), MD5Code::Encode(toText(value)));
  };
  // Without a count, Count() logs and 0 is written.
  save(KEY_COUNT, Count());
  save(KEY_LEVEL, m_level);
}

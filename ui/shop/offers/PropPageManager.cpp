/*
 * Reads offers from a table and draws one for a level. Each row turns its message into items when
 * it is parsed, which hasOwned needs later. poolOf judges a row by its type and by what the player
 * owns, and getRandomPropConfig sorts the rows into four pools and draws from the first that is
 * not empty.
 */
#include "ui/shop/offers/PropPageManager.h"

#include "core/toolkit/Lots.h"
#include "ui/gear/riders/RiderManager.h"
#include "ui/gear/roles/RoleManager.h"

const Record PropPageConfig::description =
    Record::of<PropPageConfig>("PropPageConfig")
        .FIELDS(PropPageConfig, id, levelId, isPush, message, type, desc, payConfigItem, useConfigPrice);

namespace {

bool hasOwned(const PropPageConfig& offer, std::initializer_list<std::string_view> tags) {
  return std::ranges::any_of(offer.items, [&](const auto& item) {
    bool isOfThem = std::ranges::find(tags, item->tag) != tags.end();
    // The items of an offer are clones, so the player's own count is asked from ItemManager by id.
    return isOfThem && ItemManager::instance->GetItem(item->itemId)->Count() > 0;
  });
}

// 0 comes before 1; -1: it is not offered.
int poolOf(const PropPageConfig& offer) {
  switch (PropConfigType(offer.type)) {
    case PropConfigType::Normal:
    case PropConfigType::PropGift:
      return 1;
    case PropConfigType::Model:
      return hasOwned(offer, {"role", "pet", "rider", "skin"}) ? -1 : 0;
    case PropConfigType::RoleGift:
      return RoleManager::instance->isAllRoleGot() ? -1 : 0;
    case PropConfigType::RiderGift:
      return RiderManager::instance->isAllRiderGot() ? -1 : 0;
    default:
      return -1;
  }
}

}  // namespace

void PropPageConfig::Init() {
  items = ItemManager::instance->CloneItems(message);
}

bool PropPageConfig::isValidate() const {
  return type == int(PropConfigType::Normal) || !hasOwned(*this, {"role", "pet", "rider"});
}

PropPageManager::Offer PropPageManager::getRandomPropConfig(int levelId) const {
  // Asked for level 3, a Normal offer of level 3 lands in pool 1 and one of level 5 in pool 1 + 2
  // = 3.
  constexpr int kOfOtherLevels = 2;
  std::vector<Offer> pools[4];
  for (const Offer& offer : configs.rows())
    if (int pool = poolOf(*offer); pool >= 0)
      pools[offer->levelId == levelId ? pool : pool + kOfOtherLevels].push_back(offer);
  for (const auto& pool : pools)
    if (!pool.empty()) return Lots::oneOf(pool);
  return nullptr;
}

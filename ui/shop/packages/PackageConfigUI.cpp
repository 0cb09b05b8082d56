/*
 * Tells whether a gift package is owned and hands out its content. Its three lists run in
 * parallel: one position gives a gift's id, count and level. A payment goes through dealSuccess
 * and a recovery through restore; both let giveAll add the gifts before use chooses among them,
 * and the text that giveAll builds becomes the message to the player.
 */
#include "ui/shop/packages/PackageConfigUI.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Random.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shell/panels/UIManager.h"

const Record PackageConfigUI::description =
    Record::of<PackageConfigUI>("PackageConfigUI")
        .FIELDS(PackageConfigUI, itemID, GiftItemID, GiftItemCount, GiftLevel, unlockPayID);

namespace {

constexpr int kLastOfPetPackage = 5;  // these are no pets

// For these packages isGet looks only at the package's own count, not at the gifts.
bool isBoughtOnce(int package) {
  return package == int(TypePackage::超值优惠礼包) || package == int(TypePackage::dime礼包) ||
         package == int(TypePackage::cent礼包);
}

bool isUsedUp(const Item& item) {
  return item.itemId == ItemID::Diamond || item.itemId == ItemID::Coin || item.tag == TagString::Fragment;
}

// A better weapon than the one in the role's hand takes its place.
void carry(const std::shared_ptr<RoleAttr>& role, int weapon) {
  // The item id serves as rank: a higher or equal one is taken, a lower one leaves the hand as it
  // is.
  if (role && weapon >= role->getCurWeaponItemID()) role->setCurWeaponItemID(weapon);
}

}  // namespace

bool PackageConfigUI::s_isShowSpecialText() {
  return ServerSwitches::UseValidateUI();
}
bool PackageConfigUI::s_isBigButton() {
  return ServerSwitches::IsGeneralControl() && ServerData::GetIntParam("PackageBigButton", 0) == 1;
}
bool PackageConfigUI::s_isShowDoubleWindow() {
  return ServerData::GetIntParam("packagePayConfigPopWindow", 0) != 0;
}

void PackageConfigUI::check() const {
  for (const auto* list : {&GiftItemID, &GiftItemCount, &GiftLevel})
    if (!list->problem().empty())
      throw std::invalid_argument("package " + toText(itemID) + ": " + list->problem());
  // isGet and giveAll read the three lists with one index, so three gifts with only two counts
  // must not get through.
  if (GiftItemID.count() != GiftItemCount.count() || GiftItemID.count() != GiftLevel.count())
    throw std::invalid_argument("package " + toText(itemID) + " has lists of different length");
}

std::shared_ptr<Item> PackageConfigUI::Iitem() const {
  return ItemManager::instance->GetItem(itemID);
}

bool PackageConfigUI::isGet() const {
  bool isOfValue = false;  // something in it stays with the player
  for (int i = 0; i < GiftItemID.count() && !isBoughtOnce(itemID); ++i) {
    auto gift = ItemManager::instance->GetItem(getGiftItemID()[i]);
    if (isUsedUp(*gift)) continue;
    // One lasting gift that is missing or below its level is enough: a pet held at level 2 but
    // given at 3 keeps the package unowned.
    if (gift->Count() < 1 || gift->Level() < getGiftItemLevel()[i]) return false;
    isOfValue = true;
  }
  // With nothing lasting in the package, its own count decides.
  return isOfValue || Iitem()->Count() > 0;
}

void PackageConfigUI::dealSuccess(DealReason reason, int /*toLevel*/) {
  // A package can only be unlocked; any other reason is logged and gives nothing.
  if (reason != DealReason::Unlock) return OstrunLog::Error("packageconfig 支付出现异常");
  std::string message = "恭喜您" + giveAll("获得 ");
  use();
  if (UIManager::instance) UIManager::instance->showAlertTip(message);
  // A charge has brought it already, before its gifts. Whoever shows the package has to hear of it again.
  ItemManager::instance->AddItem(itemID, Iitem()->Count() < 1 ? 1 : 0);
}

void PackageConfigUI::restore() const {
  std::string message = "恭喜您" + giveAll("恢复 ");
  use();
  UIManager::instance->showAlertTip(message);
}

std::string PackageConfigUI::giveAll(std::string_view word) const {
  std::string message;
  ItemManager& items = *ItemManager::instance;
  for (int i = 0; i < GiftItemID.count(); ++i) {
    int id = getGiftItemID()[i], count = getGiftItemCount()[i];
    items.AddItem(id, count);
    auto gift = items.GetItem(id);
    // Never lowers a level: a gift of level 3 leaves an item at 5 on 5.
    items.UpgradeItemTo(id, std::max(gift->Level(), getGiftItemLevel()[i]));
    if (gift->tag != TagString::Skill) message += std::string(word) + gift->name + "X" + toText(count) + "\n";
  }
  return message;
}

// The player goes on with what is new.
void PackageConfigUI::use() const {
  const std::vector<int>& gifts = getGiftItemID();
  RoleManager& roles = *RoleManager::instance;
  if (gifts.empty()) return;
  if (itemID == int(TypePackage::宠物礼包)) {
    // With 8 gifts the first 8 - 5 = 3 are pets; with 5 or fewer the current pet stays.
    int pets = int(gifts.size()) - kLastOfPetPackage;
    if (pets > 0) PetManger::instance->setCurPetID(gifts[Random::range(0, pets)]);
  } else if (itemID == int(TypePackage::套装礼包) && gifts.size() >= 3) {
    // The order in the list matters here: pet, role, then his weapon.
    if (PetManger::instance->getPetAttrsByItemID(gifts[0])) PetManger::instance->setCurPetID(gifts[0]);
    auto role = roles.getRoleAttrsByItemID(gifts[1]);
    if (role) roles.setCurRoleItemID(gifts[1]);
    carry(role, gifts[2]);
  } else if (itemID == int(TypePackage::超值优惠礼包) || itemID == int(TypePackage::dime礼包)) {
    // Only the first gift is looked at. If it is a weapon, its index finds the role, who need not
    // be the current one.
    if (auto weapon = EquipmentManage::instance->getEquipmentByItemID(gifts[0]))
      carry(roles.getRoleAttrsByItemIDByIndex(weapon->index), gifts[0]);
  }
}

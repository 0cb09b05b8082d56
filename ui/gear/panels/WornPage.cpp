/*
 * Shows wearable things page by page and adds a last page for the gift while its package is
 * lacking. Whether wornOn finds a record decides the kind of page: with one, Refresh fills in
 * grade and bonuses; without one, it sets up the gift, and buy leads through an animation to the
 * package panel. Refresh and OnClickCarry both end in refreshCarry, which brings the carry button
 * and the marks on the tabs in line with manager(). A change of item counts redraws the page, or
 * starts again at page 1 if the list of pages has changed.
 */
#include "ui/gear/panels/WornPage.h"

#include "core/items/ItemManager.h"
#include "ui/figures/UIModelShow.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/panels/PageButton.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/panels/UIBottomButton.h"
#include "ui/gear/records/Progression.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/UILevelStar.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"

const Class WornPage::description =
    Class::of<WornPage, GearPage>("WornPage")
        .FIELDS(WornPage, m_labelName, m_labelUnlockInformation, m_spriteGrade, m_objectInfo,
                m_listLabelUpgradeName, m_listLabelUpgradeInformation, m_listLevelStar, m_buttonUnlock,
                m_objectCarry)
        .operation("OnClickCarry", &WornPage::OnClickCarry);

namespace {

constexpr int kBonuses = 2;

std::shared_ptr<PackageConfigUI> gift() {
  return PackageManager::instance->getPackage(UIPackageRole::kPackage);
}

std::string partOf(const std::vector<std::string>& parts, int part) {
  // A description may have fewer parts than the panel has labels; a missing part leaves its label
  // empty. Part numbers must not be negative.
  return part < int(parts.size()) ? parts[part] : "";
}

}  // namespace

bool WornPage::hasGift() {
  return PackageManager::instance->isLacking(UIPackageRole::kPackage);
}

std::vector<int> WornPage::pages() const {
  std::vector<int> pages = wornPages();
  if (!hasGift()) return pages;
  // The gift's number must not find a record, or the page would show that thing instead. With
  // pages 1 to 3 and a record still at 4, the gift gets 5.
  int gift = pages.empty() ? 1 : pages.back() + 1;
  while (wornOn(gift)) ++gift;  // what an update has taken away keeps its number
  pages.push_back(gift);
  return pages;
}

GearPanel::Thing WornPage::thingOn(int page) const {
  if (auto worn = wornOn(page)) return worn;
  return gift();
}

void WornPage::Refresh(bool isModel) {
  if (!thing()) return;
  GearPage::Refresh(isModel);
  // Asked again, since the refresh of the base class has run in between.
  if (!thing()) return;
  auto worn = wornOn(page());
  auto item = thing()->Iitem();
  m_labelName->setText(item->name);
  m_labelUnlockInformation->setText(item->descriptionText);
  m_spriteGrade->object().setActive(worn != nullptr);
  m_objectInfo->setActive(worn != nullptr);
  if (worn) {
    GameHelper::SetSpriteCustom(*m_spriteGrade, worn->gradeSprite);
    showBonuses(*worn);
  } else {
    m_buttonUnlock->init(
        -1, [] { return true; }, "免费开启", "");
  }
  refreshCarry();
}

void WornPage::showBonuses(const WornRecord& worn) {
  int level = GameHelper::getLevel(worn);
  bool hasNext = worn.isGet() && !GameHelper::isMaxLevel(worn);
  for (int i = 0; i < kBonuses; ++i) {
    auto bonusAt = [&](int at) {
      return AdditionManager::instance->GetAddition(worn.getPropertyDataByLevel(at, i))->descList();
    };
    auto now = bonusAt(level);
    m_listLabelUpgradeName.at(i)->setText(partOf(now, 0) + ":");
    m_listLabelUpgradeInformation.at(i)->setText(partOf(now, 1));
    // The labels for the next level follow those for the present one: with two bonuses, bonus 1
    // has its present value at index 1 and its next at 2 + 1 = 3.
    Text& next = *m_listLabelUpgradeInformation.at(kBonuses + i);
    next.object().setActive(hasNext);
    if (hasNext) next.setText(partOf(bonusAt(level + 1), 1));
  }
  for (int i = 0; i < int(m_listLevelStar.size()); ++i) {
    // The first star row stands for the present level and needs just an owned thing; the later one
    // also needs a level to come.
    m_listLevelStar[i]->object().setActive(worn.isGet() && (i == 0 || hasNext));
    m_listLevelStar[i]->init(level + i);
  }
}

void WornPage::refreshCarry() {
  auto worn = wornOn(page());
  m_objectCarry->setActive(worn && worn->isGet() && manager().ICurrentID() != worn->itemID);
  const Pager& pager = *object().get<Pager>();
  // A tab's position is not its page number, so the number is taken from pages() at the same
  // index.
  for (int i = 0; i < pager.count(); ++i)
    pager.m_listPage[i]->object().get<UIBottomButton>()->init(thingOn(pager.pages()[i])->Iitem()->itemId);
}

void WornPage::OnClickCarry() {
  auto worn = wornOn(page());
  if (!worn || !worn->isGet()) return;
  // The choice is stored before refreshCarry reads it back; the other way round the button would
  // stay and the marks would lag behind.
  manager().setICurrentID(worn->itemID);
  UIManager::instance->showAlertTip("装备成功");
  refreshCarry();
}

// --- the gift

void WornPage::buy(const Thing& thing, DealReason reason) {
  if (!isGift()) return GearPage::buy(thing, reason);
  // The package is offered in a callback, once the box has been shown opening.
  UIModelShow::instance->PlayTreasureAnimation({*this, &WornPage::offerPackage});
}

void WornPage::offerPackage() {
  // The animation takes time, in which the panel may have closed, the page changed or the package
  // been bought, so all three are tested anew.
  if (GameHelper::isOnEnable(*this) && isGift() && hasGift()) UIPackageRole::Show(m_payPos);
}

// --- what the player gets meanwhile

void WornPage::openFirst() {
  object().get<Pager>()->init(1, pages());
  Refresh(true);
}

void WornPage::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  if (!GameHelper::isOnEnable(*this)) return;
  if (GameHelper::getDataByItemID(manager(), evt.itemId)) {
    // The item is one of this manager's own, so its page is redrawn and the player stays where he
    // is.
    Refresh(true);
  } else if (object().get<Pager>()->pages() != pages()) {
    // The pager still holds the old list, such as 1 to 4 with the gift, while pages() now gives 1
    // to 3. The shown page may be the one that went, hence the return to page 1.
    openFirst();
  }
}

/*
 * Registers the panels of the single packages for their layouts and holds the few things in which
 * they differ from the common one. An override of `Refresh` lets the base fill the panel first and
 * then sets its own labels, while the wing panel changes its caption before the base writes it.
 * `showPackage` goes from an item to the `Show` of its panel, and `packagesToOffer` lists four of
 * the packages for callers that offer them in turn.
 */
#include "ui/shop/packages/PackagePanels.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemID.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/Screen.h"
#include "engine/ui/Text.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/Cards.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/packages/PackageManager.h"

const Class UIPackageRole::description =
    Class::of<UIPackageRole, UIPackageBasic>("UIPackageRole").field("effects", &UIPackageRole::effects);
const Class UIPackageWing::description = Class::of<UIPackageWing, UIPackageBasic>("UIPackageWing");
const Class UIPackagePet::description = Class::of<UIPackagePet, UIPackageBasic>("UIPackagePet");
const Class UIPackageCompanion::description =
    Class::of<UIPackageCompanion, UIPackageBasic>("UIPackageCompanion");
const Class UIPackageMerrow::description = Class::of<UIPackageMerrow, UIPackageBasic>("UIPackageMerrow");
const Class UIPackageDime::description =
    Class::of<UIPackageDime, UIPackageBasic>("UIPackageDime")
        .FIELDS(UIPackageDime, m_gold, m_diamond, objSendText);
const Class UIPackageCent::description =
    Class::of<UIPackageCent, UIPackageBasic>("UIPackageCent").field("yuanObj", &UIPackageCent::yuanObj);
const Class UIPackageLucky::description =
    Class::of<UIPackageLucky, UIPackageBasic>("UIPackageLucky").FIELDS(UIPackageLucky, m_gold, m_diamond);

namespace {

constexpr float kShapeOfScreen = 854.0f / 480;  // for which the particles were made

// The table may have them in any order.
void tell(Text& label, const char* words, int itemID, const PackageConfigUI& package) {
  // The lists of items and counts run in parallel, so the place found in one is the index into the
  // other. With items {5, 7} and counts {100, 20}, item 7 is at place 1 and the label ends in 20.
  // For an item that is not there the place equals the length of the list, so it must not be used
  // as an index, and the label is emptied.
  auto gift = std::ranges::find(package.getGiftItemID(), itemID);
  auto place = gift - package.getGiftItemID().begin();
  bool isThere = gift != package.getGiftItemID().end();
  label.setText(isThere ? words + toText(package.getGiftItemCount()[place]) : "");
}

}  // namespace

void UIPackageRole::onCreated() {
  PackagePanel::onCreated();
  float wider = Screen::pixels.x / Screen::pixels.y / kShapeOfScreen;
  // The sizes are multiplied in place, so a second run over the same systems would scale them
  // again.
  for (const Ref<Object>& effect : effects)
    for (const Ref<ParticleSystem>& system : effect->getAllBelow<ParticleSystem>())
      system->startSize *= wider;
}

void UIPackageWing::RefreshButton() {
  // The caption must be chosen before the base call, which writes it to the button. This replaces
  // whatever the layout has set for it, at each refresh.
  m_stringGet = GameHelper::IsSpecialUsers() ? "立即购买" : "超级觉醒";
  UIPackageBasic::RefreshButton();
}

// Hides the `isSold` of the template; `Show` asks it by way of the panel's own type and returns
// before it opens anything when the answer is false.
bool UIPackageMerrow::isSold() {
  return GameDataManager::getCurrentChannel() != GameChannel(12);
}

void UIPackageDime::Refresh() {
  UIPackageBasic::Refresh();
  // The base returns early without a package but cannot stop this method, so the test is needed
  // again before the package is read.
  if (!package()) return;
  tell(*m_gold, "金币X", ItemID::Coin, *package());
  tell(*m_diamond, "钻石X", ItemID::Diamond, *package());
  objSendText->setActive(!TavrinSDK::isOperators());
}

void UIPackageCent::Refresh() {
  UIPackageBasic::Refresh();
  // Without a price manager the sign is shown.
  yuanObj->setActive(!PriceManager::Instance || !PriceManager::Instance->IsChinesePrice);
}

void UIPackageLucky::Refresh() {
  UIPackageBasic::Refresh();
  if (!package()) return;
  tell(*m_gold, "金币X", ItemID::Coin, *package());
  tell(*m_diamond, "钻石X", ItemID::Diamond, *package());
}

bool showPackage(int itemID, PayPosCustom payPos, UIPackageBasic::CallBack_Void_B callback) {
  constexpr std::pair<int, void (*)(PayPosCustom, UIPackageBasic::CallBack_Void_B)> kPanels[] = {
      {UIPackageRole::kPackage, UIPackageRole::Show},
      {UIPackageWing::kPackage, UIPackageWing::Show},
      {UIPackagePet::kPackage, UIPackagePet::Show},
      {UIPackageCompanion::kPackage, UIPackageCompanion::Show},
      {UIPackageMerrow::kPackage, UIPackageMerrow::Show},
      {UIPackageLucky::kPackage, UIPackageLucky::Show},
      {UIPackageDime::kPackage, UIPackageDime::Show},
      {UIPackageCent::kPackage, UIPackageCent::Show},
  };
  // True means that the item has a line in the table; whether the panel appears is still up to
  // `isSold`. The callback can be moved inside the loop because the function returns right after.
  for (auto [package, show] : kPanels)
    if (package == itemID) {
      show(payPos, std::move(callback));
      return true;
    }
  return false;
}

std::vector<int> packagesToOffer(bool isWithOwned) {
  std::vector<int> offers;
  // The order here is the order of the offers. If only 121 is owned, the result is 120, 122, 123.
  // With `isWithOwned` the manager is not asked at all, so a package without a row is listed too.
  for (int package : {UIPackageRole::kPackage, UIPackageWing::kPackage, UIPackagePet::kPackage,
                      UIPackageCompanion::kPackage})
    if (isWithOwned || PackageManager::instance->isLacking(package)) offers.push_back(package);
  return offers;
}

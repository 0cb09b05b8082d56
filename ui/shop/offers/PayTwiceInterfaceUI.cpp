/*
 * Runs the page that offers one kind of thing at a time. Show leaves the wanted kind in s_wanted,
 * choose takes it over when the page is enabled and may draw another, and from then on
 * m_showCustom and m_role decide which pages and things Showcase supplies. Turning to another kind
 * sets m_showCustom, starts the pager anew and ends in Refresh, which updates captions, card,
 * buttons and preview. An upgraded weapon or a bought package leads back to Refresh as well.
 */
#include "ui/shop/offers/PayTwiceInterfaceUI.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/items/TagString.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/CommonTools.h"
#include "engine/base/Random.h"
#include "services/logs/LogSender.h"
#include "ui/figures/UIModelShow.h"
#include "ui/flow/DataController.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/TransitionsPanel.h"
#include "ui/gear/wings/WarWingUI.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/map/UIMapManager.h"
#include "ui/menu/UIMain.h"
#include "ui/menu/promotion/PromotionBtn.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/UIHelper.h"
#include "ui/shop/offers/PayTwiceAttribute.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/NextStep.h"

const Class PayTwiceInterfaceUI::description =
    Class::of<PayTwiceInterfaceUI, GearPage>("PayTwiceInterfaceUI")
        .FIELDS(PayTwiceInterfaceUI, m_payTwiceAttribute, m_payTwiceBtn, m_moveModelShowPos, m_delay,
                m_paricletWeapon, m_paricletWeaponPos, m_objectVideo, m_objectPackage, m_objectDiamondeTips,
                m_redPoints, m_listAnimator)
        .OPERATIONS(PayTwiceInterfaceUI, OnClickStartGame, OnClickVideo, OncClickPackage, OnClickPet,
                    OnClckWeapon, OnClckWarWing, RefreshAnimation, RandomRedPoint, RefreshDiamiondTips);

namespace {

using enum PayPosCustom;

// The diamond tip needs a highest level above this: 2 still hides it, 3 lets it show.
constexpr int kLevelsBeforeTips = 2;

const char* remarkOf(DealReason reason) {
  switch (reason) {
    case DealReason::Evolution:
      return "一键进化";
    case DealReason::SuperEvolution:
      return "超级进化";
    case DealReason::QuickUpgrade:
      return "一键满级";
    default:
      return "";
  }
}

void swapPlaces(Object& one, Object& other) {
  Vec3 place = one.localPosition();
  one.setLocalPosition(other.localPosition());
  other.setLocalPosition(place);
}

// A missing package counts as owned, because then there is nothing to sell and Refresh hides the
// button.
bool hasSuit() {
  auto suit = PackageManager::instance->getPackage(int(TypePackage::套装礼包));
  return !suit || suit->isGet();
}

}  // namespace

// --- opening and closing

void PayTwiceInterfaceUI::Show(PayPosCustom payPosCustom) {
  *s_wanted = payPosCustom;
  UIManager::instance->ShowPanel(Name);
  // Asks for the kind that choose settled on, not for payPosCustom: a wish for a weapon can have
  // become wings or a pet.
  if (instance->m_showCustom != 武器界面) return;
  TransitionsPanel::Show();
  instance->RefreshModel();  // he waits until the weapon has shown itself
}

void PayTwiceInterfaceUI::onCreated() {
  GearPage::onCreated();
  instance = this;
  bool hasVideo = ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::备战界面));
  m_objectVideo->setActive(hasVideo);
  if (hasVideo) swapPlaces(*m_objectVideo, *m_objectPackage);  // a present stands first
}

void PayTwiceInterfaceUI::onEnabled() {
  // Comes before the base class starts, because pages, firstPage and roleShown answer from the
  // kind and role set here.
  choose();
  GearPage::onEnabled();
  UIModelShow::instance->stepAside(m_moveModelShowPos, m_delay);
}

void PayTwiceInterfaceUI::onDisabled() {
  if (UIModelShow::instance) UIModelShow::instance->stepAside(0, m_delay);
  GearPage::onDisabled();
}

void PayTwiceInterfaceUI::choose() {
  // Reading the wish also resets it to weapons, so an opening that does not go through Show starts
  // from that kind.
  m_showCustom = std::exchange(*s_wanted, 武器界面);
  m_role = Showcase::currentRole();
  auto role = RoleManager::instance->getRolesbyShowIndex(m_role);
  // From weapon step 2 on the draw replaces even the wish: a page asked for with pets can open on
  // wings.
  if (role && role->getCurWeaponStep() > 1) m_showCustom = Showcase::draw({武器界面, 翅膀界面, 宠物界面});
}

void PayTwiceInterfaceUI::OnClose() {
  UIManager::instance->HidePanel(Name);
  UIMain::Show(true, true, m_role, false);
}

void PayTwiceInterfaceUI::OnClickStartGame() {
  GameDataManager::SetGameMode(GameModel::冒险模式);
  UIManager::instance->HidePanel(Name);
  DataController::SaveGameData(false);
  UIModelShow::Hide();
  UIMapManager::instance->ShowMap();
  GameHelper::sendLogButton("备战界面", "开始冒险按钮", "");
}

// --- what is offered

std::vector<int> PayTwiceInterfaceUI::pages() const {
  return Showcase::pagesOf(m_showCustom);
}

GearPanel::Thing PayTwiceInterfaceUI::thingOn(int page) const {
  return Showcase::thingOf(m_showCustom, page);
}

int PayTwiceInterfaceUI::firstPage() const {
  // Other kinds are paged by role, so the first page is the role's showIndex. Pets have pages of
  // their own and start at the current pet, or at the one Showcase picks when there is none.
  if (m_showCustom != 宠物界面) return m_role;
  auto current = PetManger::instance->current();
  return current ? current->showIndex : Showcase::petToOffer();
}

void PayTwiceInterfaceUI::turnToKind(PayPosCustom kind, const char* log) {
  OstrunLog::Log(log);
  // The kind changes first, since firstPage and pages answer for m_showCustom.
  m_showCustom = kind;
  object().get<Pager>()->init(firstPage(), pages());
  Refresh(true);
}

void PayTwiceInterfaceUI::OnClickPet() {
  turnToKind(宠物界面, "OnClickPet");
}
void PayTwiceInterfaceUI::OnClckWeapon() {
  turnToKind(武器界面, "OnClickEquipment");
}
void PayTwiceInterfaceUI::OnClckWarWing() {
  turnToKind(翅膀界面, "OnClckWarWing");
}

// --- what is seen

void PayTwiceInterfaceUI::Refresh(bool isModel) {
  Thing offered = thing();
  if (!offered) return;
  // Captions go to the buttons before GearPage refreshes, so a button that is drawn there already
  // has the words of this kind.
  showCaptions();
  // Stays off until PlayParticleWeapon turns it on again, or the effect of the former page would
  // remain over the new one.
  m_paricletWeapon->setActive(false);
  if (isModel) RefreshSmallVideo();
  GearPage::Refresh(isModel);
  m_payTwiceAttribute->Init(offered);
  for (const auto& tab : m_payTwiceBtn) tab->Init(m_showCustom);
  m_objectPackage->setActive(!hasSuit());
  RefreshDiamiondTips();
  auto buttons = object().getAllBelow<GearButton>();
  for (const auto& button : buttons) ServerSwitches::HidePushButtons(button->object(), {}, {}, {});
}

void PayTwiceInterfaceUI::showCaptions() {
  for (const auto& button : object().getAllBelow<GearButton>())
    button->m_stringUnlock = Showcase::unlockCaption(m_showCustom);
}

void PayTwiceInterfaceUI::showModel(const std::shared_ptr<Item>& item) {
  // A pet on offer stands alone on the stage; beside any other figure goes the current pet, if
  // there is one.
  auto pet = item->tag == TagString::Pet ? nullptr : PetManger::instance->current();
  UIModelShow::instance->init(Showcase::figureOf(*thing()), pet ? pet->Iitem() : nullptr, true);
}

// The figure on the stage starts it, once he has shown himself.
void PayTwiceInterfaceUI::RefreshSmallVideo() const {
  WQUIInterface& game = *WQUIInterface::instance;
  if (m_showCustom == 翅膀界面) return WarWingUI::PlaySmallVideo(page());
  if (m_showCustom == 宠物界面) {
    auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(page());
    return game.PreviewScenes_initPet(page() - 1, pet->skillID);
  }
  auto role = RoleManager::instance->getRolesbyShowIndex(page());
  if (!role) return;
  // The last argument is true only for 换肤界面, which comes through here just like a weapon.
  game.PreviewScenes_initWeapon(page() - 1, role->getCurWeaponStep(), true, m_showCustom == 换肤界面);
  game.PreviewScenes_SetLoop(true);
}

void PayTwiceInterfaceUI::PlayParticleWeapon() {
  if (!isRunning()) return;
  m_paricletWeapon->setActive(true);
  // Page 1 uses entry 0. A page beyond the list leaves the effect where it last stood, and it
  // still plays.
  if (int place = page() - 1; place < int(m_paricletWeaponPos.size())) {
    m_paricletWeaponPos[place].applyTo(*m_paricletWeapon);
    OstrunLog::Log("localScale", m_paricletWeaponPos[place].size, page());
  }
  CommonTools::PlayEffect(*m_paricletWeapon);
}

void PayTwiceInterfaceUI::RefreshAnimation() {
  for (const auto& helper : m_listAnimator) helper->ExecuteEvent();
}

void PayTwiceInterfaceUI::RandomRedPoint() {
  int chosen = Random::range(0, int(m_redPoints.size()));
  // Sets each point on or off, so the one lit by an earlier call goes out.
  for (int i = 0; i < int(m_redPoints.size()); ++i) m_redPoints[i]->setActive(i == chosen);
}

void PayTwiceInterfaceUI::RefreshDiamiondTips() {
  auto offered = thing();
  m_objectDiamondeTips->setActive(offered && !NextStep(*offered, DealReason::Intelligent).isLast() &&
                                  ModelLevelCompleteManager::highestLevel() > kLevelsBeforeTips);
}

// --- buying

void PayTwiceInterfaceUI::buy(const Thing& thing, DealReason reason) {
  // Refuses only what is both owned and without a further step; a thing not yet owned goes on to
  // the base class even if NextStep calls it last.
  if (thing->isGet() && NextStep(*thing, reason).isLast())
    GameHelper::refuse(thing->Iitem()->name + "已满级!");
  else
    GearPage::buy(thing, reason);
}

void PayTwiceInterfaceUI::logPress(ButtonID button, const IPayData& thing, DealReason reason) {
  constexpr std::pair<PayPosCustom, const char*> kKinds[] = {
      {武器界面, "武器界面"}, {宠物界面, "宠物界面"}, {翅膀界面, "翅膀界面"}, {换肤界面, "换肤界面"}};
  // A kind missing from the table is logged as its number.
  auto kind = std::ranges::find(kKinds, m_showCustom, &std::pair<PayPosCustom, const char*>::first);
  std::string shown = kind == std::end(kKinds) ? toText(int(m_showCustom)) : kind->second;
  // The remark follows the reason that NextStep holds, not directly the one passed in.
  GameHelper::sendLogButton(
      nameOf(m_pageID), nameOf(button) + shown, remarkOf(NextStep(thing, reason).reason));
}

void PayTwiceInterfaceUI::OncClickPackage() {
  if (Thing offered = thing()) logPress(ButtonID::换武器界面_超强铠甲按钮, *offered, DealReason::Unlock);
  UIPackageCompanion::Show(m_payPos, {*this, &PayTwiceInterfaceUI::onPackage, false});
}

// It brings a role, who fights from now on.
void PayTwiceInterfaceUI::onPackage(bool isBought) {
  if (!isBought) return;
  m_role = Showcase::currentRole();
  // Role pages start again at the new role; the pages of pets do not depend on him, so the pager
  // stays where it is.
  if (m_showCustom != 宠物界面) object().get<Pager>()->init(m_role, pages());
  Refresh(true);
}

void PayTwiceInterfaceUI::OnClickVideo() {
  if (PromotionBtn::takesClick(*m_objectVideo)) return;
  Videos::earn(DomobVideoPosType::备战界面, Videos::giveDiamonds);
}

// A new weapon comes with the upgrade of the one before it.
void PayTwiceInterfaceUI::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  // Other kinds are left to the base class. For weapons any upgrade redraws the page, whichever
  // item the event names.
  if (m_showCustom != 武器界面) return GearPage::OnItemUpgradeEvent(evt);
  if (!GameHelper::isOnEnable(*this)) return;
  Refresh(true);
  celebrate();
}

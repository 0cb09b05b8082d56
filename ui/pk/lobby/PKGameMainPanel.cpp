/*
 * Fills the lobby and leads on from it. Show stores the wanted role in s_opening, the page starts
 * from firstPage, and Refresh copies the page now shown into ChallengeManager::SelectRoleIndex,
 * from which the match panel takes the player's portrait. The fight button has RoleChecks::take
 * choose between prepare and showOwnedRole, while the trial goes through a video and tryOut to the
 * same prepare. The box button and its finger depend on PKBoxManager and ChallengeManager and are
 * set at opening and by showOpenBox.
 */
#include "ui/pk/lobby/PKGameMainPanel.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "ui/figures/UIModelShow.h"
#include "ui/flow/DataController.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/OnTrialManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/menu/RoleChecks.h"
#include "ui/menu/UIMain.h"
#include "ui/menu/promotion/PromotionBtn.h"
#include "ui/pk/lobby/PrepareForMatchPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/GloryRankPanel.h"
#include "ui/pk/ranks/PKBoxManager.h"
#include "ui/pk/ranks/PKBoxPanel.h"
#include "ui/pk/ranks/RankBadge.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/push/PackagePushManage.h"

const Class PKGameMainPanel::description =
    Class::of<PKGameMainPanel, GearPage>("PKGameMainPanel")
        .FIELDS(PKGameMainPanel, m_avatar, m_nickName, m_roleName, m_fightValue, m_rank, m_boxButton,
                m_boxImage, finger, objIosVideoBtn, objIosOnTrialBtn)
        .OPERATIONS(PKGameMainPanel, OnClickFight, OnClickVideoGiftBtn, OnClickIosOnTrialBtn, OnRuleOpenClick,
                    OnGloryRankClick, OnBoxClick);

namespace {

constexpr const char* kPage = "PK赛主界面";  // in the logs

// The rules stand in its layout.
class PKRulePanel final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "PKRulePanel";
  void OnClose() override { UIManager::instance->HidePanel(Name); }
};
const Class PKRulePanel::description = Class::of<PKRulePanel, IptvPanel>("PKRulePanel");

bool hasVideo() {
  return ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::Pk赛主界面));
}

}  // namespace

// --- opening and closing

void PKGameMainPanel::Show(bool isShow, int showIndex) {
  *s_opening = {isShow, showIndex};
  // s_opening has to be filled before this call, as onEnabled uses it and then resets it.
  UIManager::instance->ShowPanel(Name);
}

void PKGameMainPanel::onCreated() {
  GearPage::onCreated();
  s_instance = this;
  GameHelper::ShowDomobVideo(DomobVideoPosType::Pk赛主界面X);
}

void PKGameMainPanel::onEnabled() {
  GameDataManager::SetGameMode(GameModel::PK赛模式);
  // The base class comes before the reset below, since firstPage needs the stored opening. After
  // it the defaults are back, so an opening that does not come through Show starts with isShow
  // true and index 0.
  GearPage::onEnabled();
  *s_opening = {};
  ImageUtil::SetSprite(*m_avatar, ChallengeManager::PlayerIconName);
  m_nickName->setText(ChallengeManager::NickName);
  m_rank->show(ChallengeManager::PlayerPoint);
  RefreshBoxes();
  ShowFinger();
  PackagePushManage::Show(TypePos::PK赛主界面);
}

void PKGameMainPanel::OnClose() {
  // Read before the panel is hidden, so that the menu opens with the same role.
  int shown = page();
  UIManager::instance->HidePanel(Name);
  UIMain::Show(true, true, shown, true);
}

// --- the role

int PKGameMainPanel::firstPage() const {
  // Index 0 stands for no choice: Show(true, 3) starts at page 3, Show(true, 0) at whatever
  // RoleChecks::first(true) gives.
  return s_opening->showIndex ? s_opening->showIndex : RoleChecks::first(s_opening->isShow);
}

std::vector<int> PKGameMainPanel::pages() const {
  return RoleManager::instance->pages();
}

GearPanel::Thing PKGameMainPanel::thingOn(int page) const {
  return RoleManager::instance->getRoleAttrsByItemIDByIndex(page);
}

std::string PKGameMainPanel::iconOf(int page) const {
  return RoleManager::instance->getRoleAttrsByItemIDByIndex(page)->smallLogo;
}

std::shared_ptr<RoleAttr> PKGameMainPanel::role() const {
  return RoleManager::instance->getRoleAttrsByItemIDByIndex(page());
}

GearPanel::Thing PKGameMainPanel::thing() const {
  auto shown = role();
  // Armour takes the role's place when the role is owned, at its highest level and
  // s_isShowGoldSkin agrees; without a skin for this page the role stays.
  bool isAtTop = shown && shown->isGet() && GameHelper::isMaxLevel(*shown);
  auto armour =
      isAtTop && GoldenSkinManger::s_isShowGoldSkin()
          ? GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(page())
          : nullptr;
  if (armour) return armour;
  return shown;
}

void PKGameMainPanel::Refresh(bool isModel) {
  GearPage::Refresh(isModel);
  auto shown = role();
  ChallengeManager::SelectRoleIndex = page();
  m_roleName->setText(shown->Iitem()->name);
  m_fightValue->setText(toText(shown->getFightingValueDataByLevel(GameHelper::getLevel(*shown))));
  objIosVideoBtn->setActive(hasVideo());
  objIosOnTrialBtn->setActive(hasVideo() && !shown->isGet() && GameHelper::HasAdType(PushType::Video) &&
                              OnTrialManager::instance->CheckIsOnTrial(OnTrialManager::kRole, shown->itemID));
}

// The item passed in is ignored: it may be armour, while the figure is built from the role.
// Without a current pet the second argument is null.
void PKGameMainPanel::showModel(const std::shared_ptr<Item>&) {
  auto pet = GameHelper::getDataCurrent(*PetManger::instance);
  UIModelShow::instance->init(role()->Iitem(), pet ? pet->Iitem() : nullptr, false);
}

// His last upgrade brings his armour into view.
void PKGameMainPanel::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  // The role's own ID is compared as well, because thing() may already be the armour after the
  // last upgrade.
  if (!GameHelper::isOnEnable(*this) || !(isAbout(evt.itemId) || evt.itemId == role()->itemID)) return;
  Refresh(false);
  celebrate();
}

void PKGameMainPanel::showOwnedRole() {
  object().get<Pager>()->init(RoleChecks::anyOwned(), pages());
  Refresh(true);
}

// --- to the fight

void PKGameMainPanel::OnClickFight() {
  GameHelper::sendLogButton(kPage, "准备按钮", "");
  RoleChecks::take(
      *this, role(), m_payPos, {*this, &PKGameMainPanel::prepare}, {*this, &PKGameMainPanel::showOwnedRole});
}

void PKGameMainPanel::prepare() {
  UIManager::instance->HidePanel(Name);
  PrepareForMatchPanel::Show();
}

void PKGameMainPanel::OnClickIosOnTrialBtn() {
  GameHelper::sendLogButton(kPage, "试用按钮", "");
  // The page is captured at the click; reading it in the callback could give another role after
  // the pager was turned.
  GameHelper::ShowDomobVideo(DomobVideoPosType::Pk赛主界面, {*this, [this, role = page()] { tryOut(role); }});
}

void PKGameMainPanel::tryOut(int role) {
  OnTrialManager::instance->SetOnTrial(OnTrialManager::kRole, role);
  DataController::SaveGameData(false);
  prepare();
}

void PKGameMainPanel::OnClickVideoGiftBtn() {
  if (PromotionBtn::takesClick(*objIosVideoBtn)) return;
  Videos::earn(DomobVideoPosType::Pk赛主界面, Videos::giveDiamonds);
}

// --- what the ranks bring

void PKGameMainPanel::OnRuleOpenClick() {
  UIManager::instance->ShowPanel(PKRulePanel::Name);
}

void PKGameMainPanel::OnGloryRankClick() {
  UIManager::instance->ShowPanel(GloryRankPanel::Name);
}

void PKGameMainPanel::RefreshBoxes() {
  const PKBoxManager& boxes = *PKBoxManager::instance;
  // Undoes the lock that OnBoxClick or showOpenBox left. Once everything is claimed the button
  // turns grey yet still takes one click, which sets BoxEnough and locks it.
  m_boxButton->setInteractable(true);
  m_boxButton->setGrey(boxes.isAllClaimed());
  auto box = boxes.shown();
  if (box)
    ImageUtil::SetSprite(*m_boxImage, boxes.isAllClaimed() ? box->BoxOpenIconName : box->BoxCloseIconName);
}

void PKGameMainPanel::ShowFinger() {
  auto rank = ChallengeManager::UserRank();
  // With CurrentBoxNum 1, a NeedScore of 4 shows the finger and 3 hides it, as do a missing rank
  // and another box number.
  finger->setActive(ChallengeManager::CurrentBoxNum == 1 && rank && rank->NeedScore >= 4);
}

void PKGameMainPanel::OnBoxClick() {
  if (PKBoxManager::instance->isAllClaimed()) {
    ChallengeManager::BoxEnough = true;
    m_boxButton->setInteractable(false);
    return;
  }
  GameHelper::sendLogButton(kPage, "宝箱按钮", "");
  UIManager::instance->ShowPanel(PKBoxPanel::Name);
}

void PKGameMainPanel::showOpenBox(const PKBox& box) {
  ImageUtil::SetSprite(*m_boxImage, box.BoxOpenIconName);
  m_boxButton->setInteractable(false);
  ShowFinger();
}

/*
 * Runs the menu where the player chooses a role, improves it and goes to a fight. Show() leaves a
 * request that init() consumes; init() turns the pager to a page, and Refresh() redraws everything
 * that depends on it, from the card and skills to the bottom buttons. After the last role there
 * can be one more page for the package of roles, on which role() is null. Ways into the adventure
 * and the activities pass through checkRoleAvailable(), which settles whether the shown role can
 * go. A small guide for beginners shares its progress with FirstSteps.
 */
#include "ui/menu/UIMain.h"

#include "core/data/GameDataManager.h"
#include "core/guide/GuidManager.h"
#include "core/items/ItemManager.h"
#include "core/items/TagString.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/animation/MotionSequence.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "services/prices/PayConfigManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/activity/UIActivity.h"
#include "ui/events/gifts/SevenDayRewardUI.h"
#include "ui/figures/UIModelShow.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/panels/PropertyInterface.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/OnTrialManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillButtonMsg.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/skills/SkillUI.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/map/UIMapManager.h"
#include "ui/menu/FirstSteps.h"
#include "ui/menu/RoleChecks.h"
#include "ui/menu/SelectModelUI.h"
#include "ui/menu/UIMainBottomButton.h"
#include "ui/menu/UIMaskHide.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/pk/lobby/LoginPlayerInfoPanel.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Cells.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/gifts/GiftUI.h"
#include "ui/shop/offers/PayTwiceInterfaceUI.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/NextStep.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/push/PackagePushManage.h"
#include "ui/shop/vip/VIPManager.h"

const Class UIMain::description =
    Class::of<UIMain, GearPanel>("UIMain")
        .FIELDS(UIMain, m_card, m_fightValue, m_setInvisibleList, m_listBottom, m_SkillButtonList, m_arrowTip,
                m_skillUpPos, m_uiMask, m_redPoints, m_objectVideo, m_objectGift, m_objectSkin,
                m_objectUpgradeTip, m_objectDiamondeTips, m_objectVIP, m_advance, startButton, m_guid)
        .OPERATIONS(UIMain, OnClickStartGame, OnClickStartPK, OnClicSkinUnlock, OnClickVideo, OnClickPet,
                    OnClickSkill, OnClckWeapon, OnClckWarWing, OnClickHat, OnClickBackpack, OnClickShip,
                    OnClickTobble, OnClickActivity, OnClickCommpanioMain);

namespace {

constexpr const char* kPage = "选人界面";  // in the logs
constexpr int kPackage = int(TypePackage::人物礼包);

bool hasVideo() {
  return ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::选人界面));
}

// Greys the start button and refuses the click, so that look and behaviour agree.
bool canDuel() {
  return ChallengeManager::NormalGameTimes > 0;
}

}  // namespace

// --- opening and closing

void UIMain::Show(bool isVideoFirst, bool isShowUnlock, int showIndex, bool isShowModel) {
  if (isShowModel) UIModelShow::Show();
  *s_opening = {isVideoFirst, isShowUnlock, showIndex};
  // Enabling the panel runs init(), which takes the request and sets isDone. A panel that is
  // already open is not enabled again, so isDone is still false afterwards and the same work is
  // done by hand below.
  UIManager::instance->ShowPanel(Name);
  if (!s_opening->isDone) {  // it was open already
    instance->init();
    instance->Refresh(true);
  }
  // A call that does not put the video first counts as a return from the gear screens. The daily
  // reward is left out then, and also while the guide is pointing at something.
  bool isFromGear = !isVideoFirst, isGuiding = instance->m_guid && instance->m_guid->isGuiding();
  if (!isFromGear && !isGuiding) SevenDayRewardUI::Show();
}

int UIMain::ShowIndex() {
  // Falls back to the current role if the menu does not exist yet or shows the gift box, whose
  // page number stands for no role.
  return instance && instance->role() ? instance->page() : Showcase::currentRole();
}

void UIMain::onCreated() {
  instance = this;
  object().get<Pager>()->turned = {*this, &UIMain::turned};
  if (m_guid) m_guid->init();
  OstrunLog::Log(int(DomobVideoPosType::选人界面), " hasPos : ", hasVideo());
  GameHelper::ShowDomobVideo(DomobVideoPosType::选人界面X);
}

void UIMain::onEnabled() {
  // The stage has to be there first, because showing a figure goes through UIModelShow::instance.
  Ref<Object> stage = UIManager::instance->GetPanel(UIModelShow::Name);
  if (!stage || !stage->isActive()) UIModelShow::Show();
  init();
  GearPanel::onEnabled();
  // Comes last, because it reads the upgrade tip that showRole() switches.
  StartGuid();
}

void UIMain::onDisabled() {
  GearPanel::onDisabled();
  if (m_guid) m_guid->Hide();
  defaultButtonIndex = 0;  // a guide that was left half way had moved it
}

void UIMain::init() {
  // Taking the request also resets it, so an enabling without Show() works with the defaults and
  // not with an old wish. isDone is set only after that, or the reset would wipe it out.
  Opening opening = std::exchange(*s_opening, {});
  s_opening->isDone = true;
  GameDataManager::SetGameMode(GameModel::None);
  OnTrialManager::instance->OnTrialEnd(OnTrialManager::kRole);
  // A showIndex of 0 means that the caller has no wish.
  turnTo(opening.showIndex != 0 ? opening.showIndex : RoleChecks::first(opening.isShowUnlock));
  showRedPoint(opening.isVideoFirst);
}

void UIMain::close(const Callback<>& callback) {
  UIManager::instance->HidePanel(Name);
  UIModelShow::Hide();
  // The next screen opens after both the menu and its stage are hidden.
  callback();
}

void UIMain::OnClose() {
  close({*this, [] { SelectModelUI::Show(); }});
}

// --- the page

int UIMain::page() const {
  return object().get<Pager>()->page();
}

std::vector<int> UIMain::pages() const {
  std::vector<int> pages = RoleManager::instance->pages();
  // The gift box gets the number after the last role: roles 1, 2 and 5 put it on page 6. The list
  // of roles must not be empty, and its last entry has to be the highest, as isPackagePage()
  // compares with it.
  if (PackageManager::instance->isLacking(kPackage)) pages.push_back(pages.back() + 1);
  return pages;
}

bool UIMain::isPackagePage() const {
  return page() > RoleManager::instance->pages().back();
}

// Null on the page of the gift box, which callers have to expect.
std::shared_ptr<RoleAttr> UIMain::role() const {
  // The page of the gift box can have the number of a role whom an update has taken away.
  return isPackagePage() ? nullptr : RoleManager::instance->getRoleAttrsByItemIDByIndex(page());
}

GearPanel::Thing UIMain::thing() const {
  if (isPackagePage()) return PackageManager::instance->getPackage(kPackage);
  return role();
}

void UIMain::turnTo(int page) {
  object().get<Pager>()->init(page, pages());
}

void UIMain::turned() {
  OstrunLog::Log("m_roleIndex: ", page());
  Refresh(true);
}

void UIMain::Refresh(bool isModel) {
  // The operator |= evaluates its right side even if isModel is true already. With || the pager
  // would not be renewed in that case.
  isModel |= object().get<Pager>()->renew(pages());  // the gift box can be gone, or a role be new
  // Through ShowIndex() the duel gets a real role even while the gift box is on view.
  ChallengeManager::SelectRoleIndex = ShowIndex();
  GearPanel::Refresh(isModel);
  // The first entry belongs to the gift box and the others to the roles. On the box's page entry 0
  // is active and entry 1 is not; on a role's page it is the other way round.
  for (std::size_t i = 0; i < m_setInvisibleList.size(); ++i)
    m_setInvisibleList[i]->setActive(isPackagePage() == (i == 0));
  if (auto shown = role()) showRole(*shown);
  if (isModel && m_uiMask->isRunning()) m_uiMask->init(true);
  m_objectVideo->setActive(hasVideo());
  m_objectGift->setActive(GiftUI::isForSale(GiftType::QBGift));
  startButton->get<Button>()->setGrey(!canDuel());
  m_advance->setActive(GoldenSkinManger::s_isShowGoldSkin());
  RefreshBottomButton();
  RefreshButtonTips();
  RefreshDiamiondTips();
}

void UIMain::showRole(const RoleAttr& shown) {
  int level = GameHelper::getLevel(shown);
  m_card->InitProPerMsg(shown, NextStep(shown, DealReason::Upgrade).level);
  m_fightValue->setText(toText(shown.getFightingValueDataByLevel(level)));
  OstrunLog::Log("总数值>>>>>>>>>>", shown.getBloodDataByLevel(level) + shown.getAttackDataByLevel(level) +
                                         shown.getDefenseDataByLevel(level));
  m_objectUpgradeTip->setActive(UIMainBottomButton::isReady(shown));
  // Marks a role that the player lacks and that VIP would give him.
  m_objectVIP->setActive(!shown.isGet() && VIPManager::instance->willBring(shown));

  auto own = GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(shown.showIndex);
  OstrunLog::Log("skin", own && own->isGet());
  auto armour = Showcase::armourOffer(shown);
  // Without an offer the button is hidden and left as it was, since there would be no price to
  // fill in.
  m_objectSkin->setActive(armour != nullptr);
  if (armour)
    m_objectSkin->get<ButtonPayConfig>()->init(
        *armour, armour->getPayConfigIDUnlock(), [] { return true; }, "黄金铠甲", "", TypeButtonPay::Unlock);
  showSkills(shown);
}

void UIMain::showSkills(const RoleAttr& shown) {
  m_arrowTip->setParent(object(), Pose::KeepLocal);  // further icons are copies of the first one
  // Brings the list to one icon for each skill, so the index below fits both lists.
  showCells(m_SkillButtonList, int(shown.skillInfoIds.size()));
  std::vector<Ref<SkillButtonMsg>> improvable;
  for (std::size_t i = 0; i < shown.skillInfoIds.size(); ++i) {
    auto skill = SkillManager::instance->getSkillAttrsBySkillID(shown.skillInfoIds[i]);
    if (!skill) {
      OstrunLog::Error("@error 技能信息配置出错");
      continue;
    }
    m_SkillButtonList[i]->InitSkillInfor(shown, *skill);
    // The arrow is for skills the player owns and can still improve. Of one at the top level, one
    // below it and one not owned, only the second is a candidate.
    if (skill->isGet() && !GameHelper::isMaxLevel(*skill)) improvable.push_back(m_SkillButtonList[i]);
  }
  m_arrowTip->setActive(!improvable.empty());
  if (improvable.empty()) return;
  // The arrow moves under the chosen icon before it is placed, since m_skillUpPos is relative to
  // that icon.
  m_arrowTip->setParent(Lots::oneOf(improvable)->object(), Pose::KeepLocal);
  m_arrowTip->setLocalPosition(m_skillUpPos);
}

void UIMain::showModel(const std::shared_ptr<Item>& item) {
  // The pet stands beside a role only; the gift box is shown alone.
  auto pet = PetManger::instance->current();
  UIModelShow::instance->init(item, pet && !isPackagePage() ? pet->Iitem() : nullptr, false);
}

void UIMain::celebrate() {
  UIModelShow::instance->PlayRoleUpgradeEffect();
  UIModelShow::instance->playUpgradeAnimation();
}

void UIMain::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  if (!isPackagePage()) GearPanel::OnItemUpgradeEvent(evt);
}

void UIMain::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  // Events can arrive while the menu is not enabled, and then there is nothing to redraw.
  if (!GameHelper::isOnEnable(*this)) return;
  if (evt.itemId == kPackage) {
    // With the package bought its page disappears, so the menu turns to one of the roles by
    // chance.
    turnTo(Lots::oneOf(RoleManager::instance->pages()));
    return Refresh(true);
  }
  // The item is used without a test, so the event must carry an id that ItemManager knows.
  // Packages, skins and whatever concerns the shown thing can alter the figure and redraw it.
  // Coins and diamonds only change what the player can afford, so the figure is left alone.
  std::string tag = ItemManager::instance->GetItem(evt.itemId)->tag;
  if (tag == TagString::Package || tag == TagString::Skin || isAbout(evt.itemId))
    Refresh(true);
  else if (evt.itemId == ItemID::Coin || evt.itemId == ItemID::Diamond)
    Refresh(false);
}

// --- to a fight

void UIMain::checkRoleAvailable(const Callback<>& callback) {
  auto shown = role();
  if (!shown) {  // beside the gift box stands nobody: the one who fights goes on
    OstrunLog::Log("人物大礼包");
    return callback();
  }
  // If the player ends up without the role, showOwnedRole() turns the menu to one he has.
  RoleChecks::take(*this, shown, m_payPos, callback, {*this, &UIMain::showOwnedRole});
}

// The screen of ships asks for a role, too. Then its ship stands on the stage.
void UIMain::showOwnedRole() {
  turnTo(RoleChecks::anyOwned());
  if (isRunning()) Refresh(true);
}

void UIMain::OnClickStartGame() {
  checkRoleAvailable({*this, &UIMain::StartGame});
}

void UIMain::StartGame() {
  MusicManager::StopUIAudio();
  GameHelper::sendLogButton(kPage, "开始冒险按钮", "");
  OstrunLog::Log("close");
  close();
  OstrunLog::Log("StartGame");
  // init() sets the mode to None at each opening of the menu, so the mode of the fight is chosen
  // on the way out, before the map or the offer opens.
  GameDataManager::SetGameMode(GameModel::冒险模式);
  if (ServerSwitches::IsShowPrepareOffer())
    PayTwiceInterfaceUI::Show(PayPosCustom::武器界面);
  else
    UIMapManager::instance->ShowMap();
  PackagePushManage::Show(TypePos::选人到备战);
}

void UIMain::OnClickStartPK() {
  endGuide(1);
  if (!canDuel()) {
    GameHelper::refuse("请先开始一场战斗!");
    MusicManager::PlayPKButtonError();
    refuse();
    return;
  }
  GameHelper::sendLogButton(kPage, "荣耀王者按钮", toText(ModelLevelCompleteManager::highestLevel()));
  // Read while the menu is still open, because the page decides it.
  int fighter = ShowIndex();
  GameDataManager::SetGameMode(GameModel::PK赛模式);
  close();
  ChallengeManager::IsRegistered ? PKGameMainPanel::Show(true, fighter) : LoginPlayerInfoPanel::Show();
}

// No routine, since the menu may close meanwhile: the button would keep the size that it has then.
void UIMain::refuse() {
  MotionSequence pulse;
  // Three steps of 0.05 seconds: larger, smaller, and back to the normal size after 0.15 seconds
  // in all.
  for (float size : {1.2f, 0.8f, 1.f}) pulse.then(Motion::scale(*startButton, Vec3(size), 0.05f));
}

// --- buying

void UIMain::buy(const Thing& thing, DealReason reason) {
  // The hand goes away before the purchase starts, since the button it points at may be the one
  // just pressed.
  endGuide(1);
  GearPanel::buy(thing, reason);
}

void UIMain::OnClicSkinUnlock() {
  Sdk::DebugLog::SendButtonLog(m_pageID, ButtonID::选人界面_超级进化购买按钮, "");
  // Skins are found by the same number as the role they belong to, so the page serves for both.
  buy(GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(page()), DealReason::Unlock);
}

// One of the buttons has a red point, at first that of the video.
void UIMain::showRedPoint(bool isVideoFirst) {
  bool hasVideos = GameHelper::HasAdType(PushType::Video);
  // Entry 0 is the video's point. Without videos both the draw and the loop begin at 1, and entry
  // 0 is not touched. With nothing left to choose from, -1 matches no index and no point lights
  // up.
  int first = hasVideos ? 0 : 1, count = int(m_redPoints.size());
  int chosen = isVideoFirst && hasVideos ? 0 : first < count ? Random::range(first, count) : -1;
  for (int i = first; i < count; ++i) m_redPoints[i]->setActive(i == chosen);
}

void UIMain::OnClickVideo() {
  // After the reward the point is drawn anew without preference for the video.
  Videos::earn(DomobVideoPosType::选人界面, Videos::giveDiamonds, {*this, [this] { showRedPoint(false); }});
}

// --- to what the role owns

void UIMain::open(const char* panel, const char* log) {
  // The menu is not closed: the other panel opens while it stays where it is.
  OstrunLog::Log(log);
  UIManager::instance->ShowPanel(panel);
}

void UIMain::OnClickPet() {
  open("PetUI", "OnClickPet");
  PackagePushManage::Show(TypePos::选人到宠物);
}

void UIMain::OnClickSkill() {
  Sdk::DebugLog::SendButtonLog(m_pageID, ButtonID::选人界面_技能按钮, "");
  endGuide(1);
  OstrunLog::Log("OnClickSkill");
  // The callback renews numbers and buttons after a change in the skills but keeps the figure.
  SkillUI::Show(0, {*this, [this] { Refresh(false); }}, -1, PayPosCustom::选人界面);
}

void UIMain::OnClckWeapon() {
  open("WeaponUI", "OnClickEquipment");
  PackagePushManage::Show(TypePos::选人到武器);
}

void UIMain::OnClckWarWing() {
  // Wings are the second hint, so this click ends that one and leaves the first alone.
  endGuide(2);
  open("WarWingUI", "OnClickEquipment");
  PackagePushManage::Show(TypePos::选人到战翅);
}

void UIMain::OnClickHat() {
  open("UIHat", "OnClickHat");
}

void UIMain::OnClickBackpack() {
  GameHelper::sendLogButton(kPage, "背包按钮", "");
  open("UIBackpack", "OnClickBackpack");
}

void UIMain::OnClickShip() {
  open("UIShip", "OnClickShip");
}

void UIMain::OnClickTobble() {
  Sdk::DebugLog::SendButtonLog(m_pageID, ButtonID::选人界面_换肤按钮, "");
  open("GoldenSkinUI", "OnClickTobble");
}

void UIMain::OnClickActivity() {
  GameHelper::sendLogButton(kPage, "多人游戏按钮", "");
  // UIActivity is handed to close() and so opens only after the menu and the stage are gone.
  checkRoleAvailable({*this, [this] { close(Callback<>(UIActivity::Show)); }});
}

void UIMain::OnClickCommpanioMain() {
  GameHelper::sendLogButton(kPage, "伙伴按钮", "");
  open("UICompanionMain", "OnClickCommpanioMain");
}

void UIMain::RefreshBottomButton() {
  // Goes by ShowIndex() and not by role(), so on the gift box's page the buttons serve the current
  // role.
  auto shown = RoleManager::instance->getRoleAttrsByItemIDByIndex(ShowIndex());
  for (const auto& button : m_listBottom)
    if (shown && button->object().isActive()) button->Refresh(*shown);
}

// One of those that coins can make stronger beckons.
void UIMain::RefreshButtonTips() {
  // Refresh() calls this after RefreshBottomButton(), so the buttons are judged by what they offer
  // for the role now shown. Hidden ones do not take part in the draw.
  std::vector<Ref<UIMainBottomButton>> ready;
  for (const auto& button : m_listBottom)
    if (button->object().isActive() && button->getData().type == UIMainBottomButtonType::Upgrade)
      ready.push_back(button);
  if (!ready.empty()) Lots::oneOf(ready)->setFlags(DealReason::Upgrade);
}

// Whoever has come some way learns what diamonds are for.
void UIMain::RefreshDiamiondTips() {
  auto shown = role();
  if (!shown) return;
  NextStep whole(*shown, DealReason::QuickUpgrade);
  auto price = PayConfigManager::instance->getPayConfig(whole.payID);
  // Needs a third level won, a role that can still be improved, a known price and enough diamonds
  // for it.
  m_objectDiamondeTips->setActive(ModelLevelCompleteManager::highestLevel() > 2 && !whole.isLast() && price &&
                                  GameHelper::isEnoughDiamond(*price));
}

// --- what a beginner does with his first coins

void UIMain::StartGuid() {
  using namespace FirstSteps;
  OstrunLog::Log("challenge_firstCustom_pass", int(step));
  if (!m_guid || ServerSwitches::UseValidateUI()) return;
  int won = ModelLevelCompleteManager::highestLevel();
  // With one or two victories the hint still fits; later it is skipped. FirstSteps moves from
  // FirstWon to UpgradeShown here, and the second hint waits until the step has become SecondWon
  // elsewhere.
  if (step == FirstWon && (won == 1 || won == 2)) {
    if (!m_objectUpgradeTip->isActive()) return;  // he lacks the coins: perhaps after the next victory
    // The step is stored before the hand appears, so the hint is not repeated if the player leaves
    // half way.
    step = UpgradeShown;
    guide(0, *m_objectUpgradeTip->parent());
  } else if (step == SecondWon && (won == 2 || won == 3)) {
    // Searches the bottom buttons by their kind; a layout without one for wings ends the attempt
    // without a change of step.
    auto wings =
        std::ranges::find(m_listBottom, TagString::Wing, [](const auto& button) { return button->kind; });
    if (wings == m_listBottom.end() || !(*wings)->isPayable()) return;  // the same
    step = WingsShown;
    guide(1, (*wings)->object());
  }
}

// The remote control stands where the hand points to.
void UIMain::guide(int step, const Object& button) {
  m_guid->ShowStep(step);
  focusOn(button);
}

void UIMain::endGuide(int nextStep) {
  // The number is one higher than that of the step shown: guide(0) is ended by 1, guide(1) by 2.
  // Any other number leaves the guide running, so handlers can call this without asking first.
  if (!m_guid || !m_guid->isGuiding() || !m_guid->isCurStep(nextStep)) return;
  m_guid->Hide();
  focusOn(buttonList.front()->object());
}

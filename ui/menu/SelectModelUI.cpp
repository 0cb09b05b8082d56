/*
 * Runs the cover screen, from which the player enters the menu once he has ticked the terms.
 * Creation reads the stored consent, the first frame sets up the buttons that depend on the
 * system, and each enabling resets the game mode and sees to the music. OnClickStart either starts
 * the game or leads the player to the tick, and OnClickPolicyChange flips and stores the consent
 * that it looks at. Most of the other buttons just open a panel or a page. Purchases that the
 * store reports again are turned into packages here.
 */
#include "ui/menu/SelectModelUI.h"

#include "core/data/Channels.h"
#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "services/facade/TavrinSDK.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentSDK.h"
#include "services/publisher/WCommonAPI.h"
#include "services/server/SDKManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/wheel/UIBigWheelMainPanel.h"
#include "ui/events/wheel/UIBigWheelManager.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/menu/UIMain.h"
#include "ui/menu/platform/UIInputCode.h"
#include "ui/menu/settings/InformationPanels.h"
#include "ui/menu/settings/UISet.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/tips/UIAlertItem.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/MissionOrderCensor.h"
#include "ui/shop/push/PackagePushManage.h"
#include "ui/shop/vip/UIVIP.h"

const Class SelectModelUI::description =
    Class::of<SelectModelUI, IptvPanel>("SelectModelUI")
        .FIELDS(SelectModelUI, legalObj, legalTutArrow, labPlayerID, ButtonComplaints, m_objectMoreGame,
                m_obejctEffect, closeButton, IOSRestoreButton, exchangeButton, activityButton)
        .OPERATIONS(SelectModelUI, StarExcting, StartNormal, OnSetupButtonClick, ShowHelp, ShowAbout,
                    OnClickAge, OnClickPolicyDetail, OnClicklegalProvisions, OpenKefu, ShowMoreGame,
                    onClickWheels, OnVIP, OnTask, GetGiftReward, GetNewActivity, OnClickEmail,
                    OnClickInputCode, InitAd, OnClickStart, OnClickPolicyChange, LooseFocus);

namespace {

constexpr const char* kAgreeFirst = "请阅读并勾选同意下方的游戏许可服务协议和隐私保护指引，即可进入游戏";
constexpr float kAboveConsent = 170;     // where the tip stands, so that it covers no button
constexpr float kToRead = 4;             // seconds for its two lines
constexpr float kUntilStartPage = 0.5f;  // seconds

// As the store calls the packages.
struct Product {
  std::string_view name;
  TypePackage package;
};
// RestoreCallback looks names up by exact comparison, so an entry has to match the store's
// identifier letter for letter.
constexpr Product kProducts[] = {
    {"com.tavr.GlaivernAct.strongestArmor", TypePackage::套装礼包},
    {"com.tavr.GlaivernAct.allPets", TypePackage::宠物礼包},
    {"com.tavr.GlaivernAct.superAwake", TypePackage::翅膀礼包},
    {"com.tavr.GlaivernAct.allRoles", TypePackage::人物礼包},
};

Saved<int> FirstLoading{"FirstLoading", Store::Plain};  // 1 once the player has agreed

}  // namespace

void SelectModelUI::Show() {
  UIManager::instance->ShowPanel(Name);
}

void SelectModelUI::ShowEffect(bool isShow) {
  // Does nothing before the cover exists or while it is not enabled.
  if (s_instance && GameHelper::isOnEnable(*s_instance)) s_instance->m_obejctEffect->setActive(isShow);
}

void SelectModelUI::onCreated() {
  s_instance = this;
  TavrinSDK::GetNeverReadMailNum();
  // The flag has to be read before the two lines that follow, as both show it. A stored 0 gives an
  // empty tick with the arrow, a 1 gives the tick without the arrow.
  AgreePrivetePolicy = FirstLoading != 0;
  legalTutArrow->setActive(!AgreePrivetePolicy);
  RefreshLegalToogle();
}

void SelectModelUI::onFirstFrame() {
  OstrunLog::Log("封面X : has", ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::封面X)));
  GameHelper::ShowDomobVideo(DomobVideoPosType::封面X);
  if (!GameHelper::IsIOS()) MissionOrderCensor::instance->ProcessMissionOrder();
  ButtonComplaints->setActive(!TavrinSDK::isOperators() && PaymentSDK::isHaveInternet());
  showButtonsOfSystem();
  // InitAd is called by its name, which is also registered in the description: renaming it means
  // changing all of these places.
  callLater("InitAd", kUntilStartPage);
}

void SelectModelUI::InitAd() {
  TavrinSDK::showInitAd();
}

void SelectModelUI::showButtonsOfSystem() {
  bool isIos = GameHelper::IsIOS();
  m_objectMoreGame->setActive(isIos ? ServerSwitches::ShowIOSMoreGame() : PaymentSDK::haveMoreGame());
  // These buttons are optional in the layout, hence the tests for null.
  if (closeButton) closeButton->setActive(!isIos);
  if (IOSRestoreButton) IOSRestoreButton->setActive(isIos);
  if (!isIos || !exchangeButton || !activityButton) return;
  exchangeButton->setActive(ServerSwitches::ShowExchangeButton());
  // One of the two is visible at a time. The exchange button takes over the place of the activity
  // button, so no gap is left when they swap.
  activityButton->setActive(!exchangeButton->isActiveSelf());
  exchangeButton->setLocalPosition(activityButton->localPosition());
}

void SelectModelUI::onEnabled() {
  IptvPanel::onEnabled();
  GameDataManager::SetGameMode(GameModel::None);
  labPlayerID->setText("ID:" + TavrinSDK::getUid());
  // Music that already belongs to the cover plays on, so coming back does not start it from the
  // beginning.
  if (!MusicManager::isLoginBGM()) {
    MusicManager::PauseBGM();
    MusicManager::PlayLoginBGM();
  }
  // Muting comes last, so that it also covers the music started just above.
  if (!WQUIInterface::instance->IsMute()) return;
  MusicManager::TurnOff();
  MusicManager::TurnVolumeOff();
}

void SelectModelUI::OnSetupButtonClick() {
  UISet::Show();
}

void SelectModelUI::ShowHelp() {
  UIHelp::Show();
}

void SelectModelUI::ShowAbout() {
  AboutUI::Show();
}

void SelectModelUI::OnClickAge() {
  AgeUI::Show();
}

void SelectModelUI::OnClickPolicyDetail() {
  UserJumpAPI::jumpUserprivacyPage();
}

void SelectModelUI::OnClicklegalProvisions() {
  UserJumpAPI::jumpUserServerPage();
}

void SelectModelUI::OpenKefu() {
  TavrinSDK::openKefu();
}

void SelectModelUI::ShowMoreGame() {
  // Asked again here, because on iOS a server switch shows the button whatever the SDK has to
  // offer.
  if (PaymentSDK::haveMoreGame()) PaymentSDK::startMoreGame();
}

void SelectModelUI::ShowWheels() {
  constexpr int kOfCover = 2;  // the version of its wheels
  // A web page can ask for a wheel while one is open.
  bool isOpen = UIBigWheelMainPanel::instance && UIBigWheelMainPanel::instance->object().isActive();
  // An open panel keeps its wheels, since init is skipped for it; a panel that was never created
  // counts as closed.
  if (!isOpen) UIBigWheelManager::instance->init(kOfCover, 1, false);
  UIBigWheelMainPanel::Show();
}

void SelectModelUI::OnVIP() {
  GameHelper::sendLogButton("封面", "VIP按钮", "");
  UIVIP::Show(PayPosCustom::主界面);
}

void SelectModelUI::OnTask() {
  TavrinSDK::openOldRank("", "normal");
}
void SelectModelUI::GetGiftReward() {
  TavrinSDK::openOldRank("giftReward", "normal");
}

void SelectModelUI::GetNewActivity() {
  if (!TavrinSDK::showActivityPage(false)) GameHelper::refuse("数据异常，检查你的网络是否正常！");
}

void SelectModelUI::OnClickEmail() {
  if (!GameHelper::IsIOS()) TavrinSDK::showMailDialogT("normal");
}

void SelectModelUI::OnClickInputCode() {
  UIInputCode::Show();
}

void SelectModelUI::OnClickPolicyChange() {
  // The arrow has done its work after the first press and stays away even if the consent is
  // withdrawn.
  legalTutArrow->setActive(false);
  AgreePrivetePolicy = !AgreePrivetePolicy;
  FirstLoading = AgreePrivetePolicy;
  if (AgreePrivetePolicy) UIManager::instance->HideAlertTips();  // they ask for it
  // An index other than 0 means that the focus was moved, as OnClickStart does. It goes back to
  // the first button, ready for the next press.
  if (defaultButtonIndex != 0) focusOn(buttonList.front()->object());
  RefreshLegalToogle();
}

void SelectModelUI::RefreshLegalToogle() {
  legalObj->setActive(AgreePrivetePolicy);
}

// With a remote control, the next press agrees then, and the one after it starts.
void SelectModelUI::OnClickStart() {
  if (AgreePrivetePolicy) return StartGame();
  focusOn(*legalObj->parent());
  UIManager& manager = *UIManager::instance;
  // The height of the tick is converted into the coordinates of the tip's panel, while x stays 0.
  // A tick at y = -200 there puts the tip at -30. The same place is passed three times, so the tip
  // does not travel.
  Vec3 place{0, manager.AlertTipPanel->toLocal(legalObj->position()).y + kAboveConsent, 0};
  // Without a turn of its own: whoever presses often sees it once.
  manager.ShowAlertTip(kAgreeFirst, UIAlertItem::kStands, 2 * kToRead, place, place, place);
}

// The tip that asks for consent goes with this panel: it would lie over the next one.
void SelectModelUI::LooseFocus() {
  if (!AgreePrivetePolicy) UIManager::instance->HideAlertTips();
}

void SelectModelUI::StartGame() {
  UIManager::instance->HidePanel(Name);
  // An index of 0 expresses no wish, and the menu picks the role itself.
  UIMain::Show(true, true, 0, true);
  PackagePushManage::Show(TypePos::封面到选人);
  if (!MusicManager::isMenuBGM()) {
    MusicManager::PauseBGM();
    MusicManager::PlayMenuBGM();
  }
  GameHelper::sendLogButton("主界面", "开始冒险按钮", "");
}

void SelectModelUI::OnClose() {
  SDKManager::instance->sdkInstance->ExitGame();
}

void SelectModelUI::RestoreCallback(bool result, int /*chargeId*/, const std::string& productIdentifier) {
  // A name that is not in the table ends the search at std::end and is ignored like a failed
  // result. A package the player already has is not restored a second time.
  auto product = std::ranges::find(kProducts, productIdentifier, &Product::name);
  if (!result || product == std::end(kProducts)) return;
  auto package = PackageManager::instance->getPackage(int(product->package));
  if (package && !package->isGet()) package->restore();
}

/*
 * Sells two gifts by a question: all roles, and a refill of props during a run. Both dialogs write
 * the price when they are enabled, log the intent on a press, and start the payment by tag. A
 * result of true closes the dialog; otherwise it stays open and the player can try again.
 */
#include "ui/shop/gifts/GiftDialogs.h"

#include "services/logs/LogSender.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/gifts/GiftPrice.h"
#include "ui/shop/pay/PayPosCustom.h"

const Class UIBuyAllStar::description =
    Class::of<UIBuyAllStar, IptvPanel>("UIBuyAllStar")
        .field("m_labelInfo", &UIBuyAllStar::m_labelInfo)
        .operation("onClickBuy", &UIBuyAllStar::onClickBuy);
const Class GifUI::description = Class::of<GifUI, IptvPanel>("GifUI").operation("OnBuyGif", &GifUI::OnBuyGif);
const Class NoticeBuyBulletUI::description =
    Class::of<NoticeBuyBulletUI, IptvPanel>("NoticeBuyBulletUI")
        .FIELDS(NoticeBuyBulletUI, m_labelInfo, rlFinger)
        .operation("OnConfirm", &NoticeBuyBulletUI::OnConfirm);

namespace {

// Each tag serves both the price in the text and the payment, so the two speak of the same gift.
// The logs know the gifts by the numbers below instead.
constexpr const char *kRoles = "AllStartGift", *kProps = "propgift";
constexpr int kRolesInLogs = -103, kPropsInLogs = -805;
constexpr int kAboveRun = 500;

}  // namespace

// --- all roles

void UIBuyAllStar::Show() {
  UIManager::instance->ShowPanel(c_name);
}

void UIBuyAllStar::onEnabled() {
  IptvPanel::onEnabled();
  // Without a price above 0 GiftPrice::of is empty, and the second line stays blank.
  m_labelInfo->setText("所有人物，一次带走\n" + GiftPrice::of(kRoles));
}

void UIBuyAllStar::onClickBuy() {
  LogSender::SaveIntentPayInfo(PayReason::Buy, kRolesInLogs, 1, -1, PayPosCustom::选人界面, "");
  PaymentManager::instance->StartPayByTag(-1, kRoles, 1, {*this, &UIBuyAllStar::OnBuyResult});
}

void UIBuyAllStar::OnBuyResult(bool result, int, int) {
  if (result) OnClose();
}

void UIBuyAllStar::OnClose() {
  UIManager::instance->HidePanel(c_name);
}

void GifUI::OnClose() {
  UIManager::instance->HidePanel(PanelNames::GifPanel);
}

// --- props

void NoticeBuyBulletUI::Show(int depth) {
  // Any negative depth means in front: with the top panel at 200 it opens at 700.
  UIManager::instance->ShowPanel(Name, depth < 0 ? UIManager::instance->GetTopPanelZ() + kAboveRun : depth);
}

void NoticeBuyBulletUI::onEnabled() {
  IptvPanel::onEnabled();
  m_labelInfo->setText("道具用完了，要补充一些吗？\n" + GiftPrice::of(kProps));
  rlFinger->setActive(ServerSwitches::isShowFinger());
}

void NoticeBuyBulletUI::OnConfirm() {
  LogSender::SaveIntentPayInfo(PayReason::Buy, kPropsInLogs, -1, -1, PayPos::运行界面, "");
  PaymentManager::instance->StartPayByTag(-1, kProps, 1, {*this, &NoticeBuyBulletUI::OnPayResult});
}

void NoticeBuyBulletUI::OnPayResult(bool result, int, int) {
  if (result) OnClose();
}

void NoticeBuyBulletUI::OnClose() {
  // A paid purchase and a plain close both end here, so the run goes on in either case. Hiding the
  // panel by its name elsewhere would skip this.
  WQUIInterface::instance->ResumeGame();
  UIManager::instance->HidePanel(Name);
}

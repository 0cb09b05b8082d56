/*
 * The timer gets the whole wait and the time already spent, and calls `onSecond`, which sets the
 * label, the glow and the mark. A press leads either through a video to `claim` or to the view of
 * the gifts. Both ways hand on `init` as a callback, to set the countdown up again.
 */
#include "ui/events/gifts/UIOnline.h"

#include "core/data/Channels.h"
#include "engine/scene/Class.h"
#include "services/logs/ButtonLog.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/gifts/OnlineManger.h"
#include "ui/levelmode/gifts/OnlineViewUI.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/UITimer.h"
#include "ui/shop/pay/PayPosCustom.h"

const Class UIOnline::description =
    Class::of<UIOnline>("UIOnline")
        .FIELDS(UIOnline, m_timer, m_strLab, m_strCountDown, m_splash, m_redPoint)
        .operation("OnClick", &UIOnline::OnClick);

namespace {

constexpr const char* kNotReady = "宝箱冷却中，请耐心等候";
constexpr auto kVideo = DomobVideoPosType::选关界面倒计时;

// Two videos may have been asked for before the first one is answered.
void claim() {
  OnlineManger& gifts = *OnlineManger::instance;
  if (!gifts.isReady()) return GameHelper::refuse(kNotReady);
  gifts.current()->dealGift();
  gifts.restart();
}

}  // namespace

bool UIOnline::s_isShowSpecialPackage() {
  return ServerSwitches::IsMapCollectionOpen();
}

void UIOnline::onCreated() {
  if (!ZLQSDK::checkCanDisplayVideoEnter(int(kVideo))) object().setActive(false);
}

void UIOnline::init() {
  OnlineManger& gifts = *OnlineManger::instance;
  m_timer->init(
      {*this, &UIOnline::onSecond}, gifts.wait(), gifts.getCurOnlineTime(), TypeTimer::Minuts_Seconds);
}

void UIOnline::onSecond(int left) {
  // The words are put behind whatever the timer shows, so that must be the bare time at each call,
  // or they would pile up.
  m_timer->RefreshTime(left > 0 ? m_timer->m_textTime->text() + m_strCountDown : m_strLab);
  m_splash->setActive(left == 0);
  m_redPoint->setActive(left == 0);
}

void UIOnline::OnClick() {
  // Both conditions must hold for the video way, which always returns here; the press is logged on
  // the other way alone.
  if (GameHelper::HasAdType(PushType::Video) && GameHelper::IsANDROID()) {
    if (OnlineManger::instance->isReady()) return Videos::earn(kVideo, claim, {*this, &UIOnline::init});
    return GameHelper::refuse(kNotReady);
  }
  Sdk::DebugLog::SendButtonLog(PageID::大地图界面, ButtonID::大地图界面_在线奖励按钮, "");
  OnlineViewUI::Show({*this, &UIOnline::init});
  // The package is asked for after the gifts, as it belongs in front of them.
  if (s_isShowSpecialPackage())
    (*ModelLevelUIController::ModelLevelImpl)->ShowRoleCompaionPet(PayPosCustom::在线奖励界面);
}

/*
 * Shows one chain of timed rewards, chosen by m_version, and hands out its reward.
 * RewardTimeManager holds the state; the button reads it again whenever `changed` fires, when it
 * is enabled and when init picks another chain. Refresh restarts the timer, whose onSecond then
 * moves the slider and shows the objects that wait for the end. The other clicks open packages,
 * with m_payPos as the place they were opened from.
 */
#include "ui/events/gifts/RewardTimeItemButton.h"

#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/ui/Slider.h"
#include "ui/events/gifts/RewardTimeManager.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shell/widgets/UITimer.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"

const Class RewardTimeItemButton::description =
    Class::of<RewardTimeItemButton>("RewardTimeItemButton")
        .FIELDS(RewardTimeItemButton, m_timer, m_slider, m_version, m_listReward, m_rewardButton,
                m_listNotShow, m_tweenAnimation, m_payPos)
        .OPERATIONS(RewardTimeItemButton, OnClickGetReward, OnClickPackageCompanion, OnClickPackageRole,
                    OnClickPackagePet, OnClickActivity);

namespace {

constexpr Rgba kGrey{0.5f, 0.5f, 0.5f, 1};

const RewardTimeManager& chains() {
  return *RewardTimeManager::instance;
}

// A package that is not found does not count as lacking, so it is not preferred in
// OnClickActivity.
bool lacks(TypePackage package) {
  auto offer = PackageManager::instance->getPackage(int(package));
  return offer && !offer->isGet();
}

}  // namespace

void RewardTimeItemButton::onEnabled() {
  RewardTimeManager::instance->changed.add(*this, &RewardTimeItemButton::Refresh);
  // Catches up with what changed while the button was disabled and not listening.
  Refresh();
}

void RewardTimeItemButton::onDisabled() {
  RewardTimeManager::instance->changed.remove(*this);
}

void RewardTimeItemButton::init(const RewardTimeItem& reward) {
  m_version = reward.version;
  Refresh();
}

void RewardTimeItemButton::Refresh() {
  if (m_tweenAnimation) m_tweenAnimation->restart();
  RefreshTime();
  RefreshRewardButton();
  RefreshReward();
}

// Hides the waiting objects and sets the slider's range before the timer starts, since onSecond
// changes both.
void RewardTimeItemButton::RefreshTime() {
  int wait = chains().getRewardTimeItemByVersion(m_version).time;
  RefreshNotShow(false);
  m_slider->setMaximum(float(wait));
  m_timer->init({*this, &RewardTimeItemButton::onSecond}, chains().getCountdownByVersion(m_version), wait,
                TypeTimer::Minuts_Seconds);
}

void RewardTimeItemButton::onSecond(int left) {
  // The slider fills as time passes: with a wait of 300 and 120 left it stands at 180. At the end
  // the time gives way to the objects in m_listNotShow.
  m_slider->setValue(float(chains().getRewardTimeItemByVersion(m_version).time - left));
  if (left < 1) m_timer->RefreshTime("");
  RefreshNotShow(left < 1);
}

void RewardTimeItemButton::RefreshNotShow(bool show) {
  for (const auto& object : m_listNotShow) object->setActive(show);
}

void RewardTimeItemButton::RefreshRewardButton() {
  if (!m_rewardButton) return;
  // Colours every graphic below the button, but only as a sign: OnClickGetReward tests isReady for
  // itself.
  for (const auto& graphic : m_rewardButton->getAllBelow<Graphic>())
    graphic->setColour(chains().isReady(m_version) ? Rgba{1} : kGrey);
}

void RewardTimeItemButton::RefreshReward() {
  if (!m_listReward.empty())
    RewardItemUI::showRow(
        m_listReward, chains().getRewardTimeItemByVersion(m_version).rewardItems(), GameHelper::kCountFormat);
}

void RewardTimeItemButton::OnClickGetReward() {
  if (!chains().isReady(m_version)) return GameHelper::refuse("时间未到,暂时无法领取!");
  // Read before AddRewardTimeItemByVersion, after which the same version may stand for another
  // reward.
  auto rewards = chains().getRewardTimeItemByVersion(m_version).rewardItems();
  RewardTimeManager::instance->AddRewardTimeItemByVersion(m_version);
  GameHelper::giveRewards(rewards);
}

void RewardTimeItemButton::OnClickPackageCompanion() {
  UIPackageCompanion::Show(PayPosCustom(m_payPos));
}
void RewardTimeItemButton::OnClickPackageRole() {
  UIPackageRole::Show(PayPosCustom(m_payPos));
}
void RewardTimeItemButton::OnClickPackagePet() {
  UIPackagePet::Show(PayPosCustom(m_payPos));
}

void RewardTimeItemButton::OnClickActivity() {
  bool lacksSuit = lacks(TypePackage::套装礼包), lacksPets = lacks(TypePackage::宠物礼包);
  // If the player lacks both or neither, chance decides evenly. Otherwise the one he lacks is
  // shown: with the suit owned and the pets not, lacksSuit is false and the pets open.
  bool isSuit = lacksSuit == lacksPets ? Random::range(0, 2) == 0 : lacksSuit;
  isSuit ? OnClickPackageCompanion() : OnClickPackagePet();
}

/*
 * Shows the running contest with its title, countdown, leaders and the player's own row. ask()
 * fetches the contest, and getData() stores it in globals that outlive a showing, then refreshes
 * the panel if it is running. Enabling the panel redraws it from the same globals, so it may
 * appear empty first and fill when the answer comes. The player's name is saved apart from the
 * contest, and setNickName() changes it even without a panel.
 */
#include "ui/levelmode/rank/UIRank.h"

#include "core/saved/Saved.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/device/Platform.h"
#include "services/payment/PaymentSDK.h"
#include "ui/levelmode/rank/UIChangeName.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/FileLoader.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Cells.h"

const Class UIRank::description = Class::of<UIRank, IptvPanel>("UIRank").FIELDS(
    UIRank, m_listRankItem, m_rankItemMy, m_textTitle, m_textTime, m_objectEmpty, testData);

namespace {

Saved<std::string> nickName{"ui_rank_nickName", Store::Plain, "--"};

}  // namespace

void UIRank::Show() {
  if (!PaymentSDK::isHaveInternet()) return UIUniversalView::TellNoNetwork();
  // Without a contest, or past its end, the data is asked for again before the check below. On the
  // first opening there is no instance yet, and onCreated() asks instead.
  bool isOver = !*s_data || Clock::realTime() >= *s_end;
  if (instance && isOver) instance->initData();  // another may have begun since, or the network come back
  if (instance && !*s_data) return GameHelper::refuse("当前活动已关闭!");
  UIManager::instance->ShowPanel(Name);
  if (UIChangeName::s_isFirstTime()) UIChangeName::Show();
}

void UIRank::Hide() {
  if (instance) instance->OnClose();
}

void UIRank::OnClose() {
  UIManager::instance->HidePanel(Name);
}

void UIRank::onCreated() {
  instance = this;
  initData();
}

void UIRank::onEnabled() {
  IptvPanel::onEnabled();
  Refresh();
}

void UIRank::setNickName(const std::string& name) {
  nickName = name;
  if (instance && instance->isRunning()) instance->RefreshMyRank();
}

std::string UIRank::s_id() {
  return *s_data ? (*s_data)->id : "";
}

void UIRank::initData() {
  platform.isEditor ? getData(CompetitionData::parse(testData, false)) : ask();
}

// The answer belongs to no showing of the panel: other panels use it, too.
void UIRank::ask() {
  CompetitionManager::Instance().getCompetitionData({std::function<void(Contest)>(getData), nullptr});
}

void UIRank::getData(const Contest& data) {
  // A picture of another banner is dropped at once, so that getBackground() loads the new one; an
  // unchanged address keeps the picture.
  bool isSameBanner = data && *s_data && data->bannerURL == (*s_data)->bannerURL;
  if (!isSameBanner) *m_spriteBackground = nullptr;
  *s_data = data;
  if (data) {
    *s_end = Clock::realTime() + data->overTime;
    if (data->mRankInfo && data->mRankInfo->nickName != TavrinUserInfo().nickName)
      nickName = data->mRankInfo->nickName;  // not every answer repeats it
    // By now s_data is set, so this call only starts loading the picture and does not ask the
    // server again.
    getBackground();
  }
  if (instance && instance->isRunning()) instance->Refresh();
}

const Asset<Sprite>& UIRank::getBackground() {
  if (!*s_data) ask();
  if (!*m_spriteBackground && *s_data && !(*s_data)->bannerURL.empty())
    FileLoader::instance().loadAsyncImage(
        (*s_data)->bannerURL, LoadImgCallback([contest = *s_data](const Asset<Texture>& picture) {
          // The contest may have changed while the picture was loading; a picture of an earlier
          // banner is discarded.
          bool isStillOn = *s_data && (*s_data)->bannerURL == contest->bannerURL;
          if (picture && isStillOn) *m_spriteBackground = std::make_shared<Sprite>(picture);
        }));
  return *m_spriteBackground;
}

void UIRank::Refresh() {
  RefreshRank();
  RefreshMyRank();
  m_counting.start(*this, &UIRank::RefreshTime);
  if (*s_data) m_textTitle->setText((*s_data)->title);
}

void UIRank::RefreshRank() {
  static const std::vector<TavrinUserInfo> nobody;
  const auto& ranks = *s_data ? (*s_data)->otherRankInfos : nobody;
  showCells(m_listRankItem, int(ranks.size()));
  for (int i = 0; i < int(ranks.size()); ++i) m_listRankItem[i]->init(ranks[i]);
  m_objectEmpty->setActive(ranks.empty());
}

void UIRank::RefreshMyRank() {
  std::optional<TavrinUserInfo> own = *s_data ? (*s_data)->mRankInfo : std::nullopt;
  m_rankItemMy->object().setActive(own.has_value());
  if (!own) return;
  // This is a copy, so the saved name replaces the server's in the row and the contest data stays
  // as it was.
  own->nickName = nickName;
  m_rankItemMy->init(*own);
}

// The last second has begun when the answer comes.
Routine UIRank::RefreshTime() {
  constexpr int kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;
  Object& label = *m_textTime->object().parent();
  label.setActive(true);
  while (*s_data) {
    // Rounds to the nearest second and takes one off: with 90061.2 seconds left this gives 90060,
    // shown as 1 day, 1 hour, 1 minute and 0 seconds. With 1.4 left it gives 0, and the label is
    // hidden.
    int left = int(*s_end - Clock::realTime() + 0.5) - 1;
    if (left <= 0) break;
    m_textTime->setText(fillIn("{0:D2}天{1:D2}时{2:D2}分{3:D2}秒", left / kDay, left % kDay / kHour,
                               left % kHour / kMinute, left % kMinute));
    co_await realSeconds(1);
  }
  label.setActive(false);
}

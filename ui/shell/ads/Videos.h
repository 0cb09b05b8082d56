// Advertisements, and videos that the player watches for a reward.
//
//   GameHelper::ShowDomobVideo(DomobVideoPosType::死亡复活, {*this, &GameOverUI::revive});
#pragma once

#include "core/toolkit/LateCallback.h"
#include "engine/base/Global.h"
#include "services/ads/ZLQSDK.h"

// The place in the game that asks. Below 0 it is a video with a reward.
enum class DomobVideoPosType {
  封面X = 1,
  暂停界面X = 2,
  选人界面X = 3,
  Pk赛主界面X = 4,
  技能界面X = 5,
  武器界面X = 6,
  宠物界面X = 7,
  战翅界面X = 8,
  死亡复活 = -1,
  商城 = -2,
  选人界面 = -3,
  钻石金币不足 = -4,
  备战界面 = -5,
  选关界面倒计时 = -6,
  游戏道具 = -7,
  视频礼包 = -8,
  胜利结算界面 = -9,
  技能界面 = -10,
  Pk结算界面_失败 = -11,
  Pk赛主界面 = -12,
};

namespace GameHelper {

// The music is silent while a video plays. These are installed while the game starts.
inline Global<Callback<>> s_callbackPauseMuisc, s_callbackUnPauseMusic;

// `successCallback` gives the reward. It runs only when this very video was watched to its end; otherwise a tip says why there
// is none. What the player keeps is given by `Videos::earn`.
void ShowDomobVideo(DomobVideoPosType posType, const LateCallback<>& successCallback = {});
bool HasAdType(PushType pushType);

}  // namespace GameHelper

namespace Videos {

// For a gift that is the player's wherever he is by the time that the phone says he has watched the video. `then` only reaches the
// panel that asked.
void earn(DomobVideoPosType place, const Function<void()>& gift, const LateCallback<>& then = {});
void giveDiamonds();  // what most of them bring, with a tip

}  // namespace Videos

/*
 * Logs each message with its value and does nothing else, so it changes nothing in the game; of a
 * server answer only the text is logged, not the rewards.
 */
#include "services/publisher/SDKCallback.h"

#include "core/log/Log.h"
#include "engine/base/Numbers.h"

void DefaultSDKCallback::OnMailCountChanged(int count) {
  Log::d("OnMailCountChanged:" + toText(count));
}
void DefaultSDKCallback::UseUIMode(int modeId) {
  Log::d("UseUIMode:" + toText(modeId));
}
void DefaultSDKCallback::OnGotServerData(const std::string& data, const std::vector<GRewardItem>&) {
  Log::d("OnGotServerData:" + data);
}
void DefaultSDKCallback::JumpPage(const std::string& data) {
  Log::d("JumpPage:" + data);
}
void DefaultSDKCallback::ShowTips(const std::string& tip) {
  Log::d("ShowTips:" + tip);
}

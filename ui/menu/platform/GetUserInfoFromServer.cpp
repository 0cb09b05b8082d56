/*
 * Fetches the present contest each time its panel is enabled and keeps it in the shared s_data,
 * from which the static getters read. In the editor the answer is parsed from testData instead.
 */
#include "ui/menu/platform/GetUserInfoFromServer.h"

#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/tips/Refusal.h"

const Class GetUserInfoFromServer::description =
    Class::of<GetUserInfoFromServer>("GetUserInfoFromServer")
        .field("testData", &GetUserInfoFromServer::testData);

void GetUserInfoFromServer::UpdateNickName(const std::string& name) {
  TavrinManager::instance->tavrinSDK->UpdateNickName(name, "", {});
}

void GetUserInfoFromServer::onEnabled() {
  if (platform.isEditor) return onData(CompetitionData::parse(testData, false));
  // Without a network s_data is not touched, so an earlier answer stays readable.
  if (!TavrinSDK::IsHaveInternet()) return UIUniversalView::TellNoNetwork();
  CompetitionManager::Instance().getCompetitionData({*this, &GetUserInfoFromServer::onData, nullptr});
}

void GetUserInfoFromServer::onData(std::shared_ptr<const CompetitionData> data) {
  *s_data = std::move(data);
  // A null answer has already replaced the earlier one here, so the getters return empty strings.
  if (!*s_data) GameHelper::refuse("当前活动已关闭!");
}

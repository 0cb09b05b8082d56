/*
 * Receives the device's messages about rewards, mail, ranks, orders and storage permission.
 * Rewards go on to `SDKCallbackInf` and are dropped when it does not exist. Orders from
 * `MissionOrders` and a refused permission may come before the game listens, so they are kept
 * until `hearMissionOrders` or `hearRefusedStorage` sets a listener, and go straight to it from
 * then on.
 */
#include "services/publisher/SDKLinkUI.h"

#include "core/log/Log.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/ads/ZLQSDK.h"
#include "services/publisher/SDKCallbackInf.h"
#include "services/publisher/ZLQControl.h"

const Class SDKLinkUI::description =
    Class::of<SDKLinkUI>("SDKLinkUI")
        .deviceOperation("giveUserReward", &SDKLinkUI::giveUserReward)
        .deviceOperation("reduceUserItems", &SDKLinkUI::reduceUserItems)
        .deviceOperation("AddItem", &SDKLinkUI::AddItem)
        .deviceOperation("getNeverReadMailNum", &SDKLinkUI::getNeverReadMailNum)
        .deviceOperation("OnUploadRankScoreResultReceiver", &SDKLinkUI::OnUploadRankScoreResultReceiver)
        .deviceOperation("OnGetRankDataResultReceiver", &SDKLinkUI::OnGetRankDataResultReceiver)
        .deviceOperation("ZLQMissionOrders", &SDKLinkUI::ZLQMissionOrders)
        .deviceOperation("MissionOrders", &SDKLinkUI::MissionOrders)
        .deviceOperation("RefuseStoragePermission", &SDKLinkUI::RefuseStoragePermission);

void SDKLinkUI::CheckEnv() {
  if (!Instance) Object::create("SDKLinkUI").add<SDKLinkUI>();
}

void SDKLinkUI::onCreated() {
  // The first component stays the instance; a later one changes neither that nor its own object.
  if (Instance) return;
  Instance = this;
  object().setName("SDKLinkUI");
  object().keepAcrossScenes();
}

void SDKLinkUI::hearMissionOrders(const Callback<std::string>& deliver) {
  _onIOSMissOrderEvent = deliver;
  // The listener is already set, so an order that arrives during the delivery goes straight to it.
  // The exchange empties the list first, so a later listener does not get the same orders again.
  for (const std::string& orders : std::exchange(iosMissOrdersBeforeEventReg, {})) deliver(orders);
}
void SDKLinkUI::hearRefusedStorage(const Callback<>& hear) {
  _onRefuseStoragePermissionEvent = hear;
  // Resets the flag, so that a refusal from before is told only once.
  if (std::exchange(isAlreadyRefuseStoragePermission, false)) hear();
}

void SDKLinkUI::giveUserReward(std::string text) {
  if (SDKCallbackInf::instance) SDKCallbackInf::instance->giveUserReward(std::move(text));
}
void SDKLinkUI::reduceUserItems(std::string text) {
  if (SDKCallbackInf::instance) SDKCallbackInf::instance->reduceUserItems(std::move(text));
}
void SDKLinkUI::getNeverReadMailNum(std::string) {
  // The count comes from the user service; the device's text is ignored.
  if (*ZLQSDK::mInf) (*ZLQSDK::mInf)->OnMailCountChanged(ZLQControl::getUserImpl().getNeverReadMailNum());
}

void SDKLinkUI::ZLQMissionOrders(std::string text) {
  Log::d("ZLQMissionOrders>>>>" + text);
  if (!text.empty()) missOrdersBeforeEventReg.push_back(std::move(text));
}

void SDKLinkUI::MissionOrders(std::string text) {
  Log::d("MissionOrders>>>>" + text);
  if (text.empty()) return;
  if (_onIOSMissOrderEvent)
    _onIOSMissOrderEvent(text);
  else
    iosMissOrdersBeforeEventReg.push_back(std::move(text));
}

void SDKLinkUI::RefuseStoragePermission(std::string) {
  Log::d("RefuseStoragePermission>>>>");
  if (_onRefuseStoragePermissionEvent)
    _onRefuseStoragePermissionEvent();
  else
    isAlreadyRefuseStoragePermission = true;
}

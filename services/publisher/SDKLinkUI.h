// Hears what the publisher's payment and rank services tell. The device knows its object by the name "SDKLinkUI".
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class SDKLinkUI : public Component {
 public:
  static const Class description;
  static inline Singleton<SDKLinkUI> Instance;
  static void CheckEnv();  // makes it when there is none

  // Paid orders that the game has not delivered. Whoever asks for them gets those that came before, too.
  void hearMissionOrders(const Callback<std::string>& deliver);
  void hearRefusedStorage(const Callback<>& hear);

  Callback<std::string> uploadRankCB, getRanksDataCB;

  void onCreated() override;

 private:
  void giveUserReward(std::string text);
  void reduceUserItems(std::string text);
  void AddItem(std::string) {}
  void getNeverReadMailNum(std::string);
  void OnUploadRankScoreResultReceiver(std::string text) { uploadRankCB(text); }
  void OnGetRankDataResultReceiver(std::string text) { getRanksDataCB(text); }
  void ZLQMissionOrders(std::string text);
  void MissionOrders(std::string text);
  void RefuseStoragePermission(std::string);

  Callback<std::string> _onIOSMissOrderEvent;
  Callback<> _onRefuseStoragePermissionEvent;
  std::vector<std::string> iosMissOrdersBeforeEventReg, missOrdersBeforeEventReg;
  bool isAlreadyRefuseStoragePermission = false;
};

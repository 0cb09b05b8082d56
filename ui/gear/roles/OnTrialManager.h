// Lets the player fight one duel with a role that he does not own. His own role comes back on every way to the menu, and at the next
// start when the game was closed meanwhile.
//
//   OnTrialManager::instance->SetOnTrial(OnTrialManager::kRole, role->showIndex);
#pragma once

#include <map>

#include "core/tables/NumberList.h"
#include "engine/base/Lazy.h"
#include "engine/base/Record.h"

// A row of the table "OnTrialConfig".
struct OnTrialData {
  static const Record description;
  int onTrialType = 1;
  NumberList onTrialIds;  // items
};

class OnTrialManager {
 public:
  static inline Lazy<OnTrialManager> instance;
  static constexpr const char* ONTRIALCONFIGNAME = "OnTrialConfig";
  static constexpr int kRole = 1;  // the only type of trial

  void Initialize();
  bool CheckIsOnTrial(int type, int id) const;  // whether that item may be tried out
  void SetOnTrial(int type, int id);            // by the `showIndex` of the role
  void OnTrialEnd(int type);
  static void CreateXml();  // writes a table to begin with

 private:
  void load();

  std::map<int, NumberList> m_trials;  // by their type
};

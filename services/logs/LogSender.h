// Tells the maker how the game is played: runs, purchases, rewards and pages. Panels say which page or button it was:
//
//   GameHelper::sendLogButton("封面", "VIP按钮", "");
//
// Before a purchase they say what the player wants, since coins, diamonds and money are spent elsewhere:
//
//   LogSender::SaveIntentPayInfo(PayReason::Buy, ItemID::Resurrect, -1, 8, PayPos::死亡复活界面, "");
#pragma once

#include "core/events/ItemEvents.h"
#include "engine/base/Global.h"
#include "engine/scene/Component.h"
#include "services/logs/PayLogInfo.h"

struct Item;

class LogSender : public Component {
 public:
  static const Class description;

  void Initialize();  // from now on it tells what is spent and paid

  static void SendStartGameLog() { sendPlayLog(-100); }
  static void sendPlayLog(int code);  // 1: won, 0: lost, or the end of an endless run
  static void sendPlayLog(bool isSuccess) { sendPlayLog(int(isSuccess)); }

  // An item below 1 stands for what the player wanted last.
  static void sendConsumeLog(int cost, int costItemId, int itemId);
  static void sendPaymentLog(int chargeId);

  using Items = std::vector<std::shared_ptr<Item>>;
  static void SendCollectInfo(const Items& items, int type);
  static void SendCollectInfo(const std::shared_ptr<Item>& item, int type) {
    SendCollectInfo(Items{item}, type);
  }

  static void SendPageLog(bool isPage, const std::string& from, const std::string& to,
                          const std::string& mark);
  static void OnPageChangeEvent(const std::string& from, const std::string& to, const std::string& mark) {
    SendPageLog(true, from, to, mark);
  }

  template <class Position>  // PayPos, PayPosCustom or a number
  static void SaveIntentPayInfo(PayReason reason, int itemId, int itemLevel, int param2, Position path,
                                const std::string& extra) {
    saveIntent({int(reason), itemId, itemLevel, param2, extra, 0, int(path)});
  }
  static const PayLogInfo& LastPayInfo() { return *curPayLog; }
  static std::string getExtraData();  // the same as a text

  static int CurLevel();  // -9999 outside of runs
  static int MaxLevel();  // the highest one that the player can enter

 private:
  static void saveIntent(PayLogInfo intent);
  void OnItemCountListener(const ItemCountChangeEvent& event);
  void OnPayResult(int requestCode, int resultCode, int chargeId, bool alreadyAddToUserData);

  static inline Global<PayLogInfo> curPayLog;
};

namespace GameHelper {

inline void sendLogPage(const std::string& oldPage, const std::string& newPage, const std::string& other) {
  LogSender::SendPageLog(true, oldPage, newPage, other);
}
inline void sendLogButton(const std::string& page, const std::string& button, const std::string& other) {
  LogSender::SendPageLog(false, page, button, other);
}

}  // namespace GameHelper

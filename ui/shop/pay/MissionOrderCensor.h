// Gives the player what he has paid for when the device says so late: at the next start of the game, or minutes after it had said
// no. It names an order only by its charge point.
//
// An order is stored until its goods are. They come at once, but never in a fight. What cannot be given is kept, and tried again
// whenever the cover starts.
#pragma once

#include "core/saved/Saved.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class MissionOrderCensor final : public Component {
 public:
  static const Class description;
  static inline Singleton<MissionOrderCensor> instance;

  // What the latest payments of each kind were for, see `OrderRecord`.
  static inline Saved<std::string> RecordForCharge1{"RecordForCharge1", Store::Plain};    // an evolution
  static inline Saved<std::string> RecordForCharge2{"RecordForCharge2", Store::Plain};    // a super evolution
  static inline Saved<int> RecordForCharge3{"RecordForCharge3", Store::Plain};            // a role's skills
  static inline Saved<std::string> RecordForCharge10{"RecordForCharge10", Store::Plain};  // the highest level
  static inline Saved<int> RecordForCharge11{"RecordForCharge11", Store::Plain};          // wings

  static inline Saved<std::string> orderSave{
      "orderSave", Store::Scrambled};  // the orders that wait, as charges

  void MissionOrders(std::string value);  // {"12": 1, "4": 1}: the charge points are the names
  void ProcessMissionOrder();

  // Each gives what such a charge sells; false when there is no such thing.
  bool MakeUpWithChargeId(int chargeId);
  bool MakeUpPackage(int packageType);
  bool MakeUpPet(int petIndex);
  bool MakeUpPlayer(int index);
  bool MakeUpMoney(int index);  // a pack of the store

  // For authors.
  std::string mission = R"({"1":1,"2":2,"3":1,"4":3,"5":1})";
  void TestProcessMissionOrder() { MissionOrders(mission); }
  void TestMakeUpMoney1() { MakeUpMoney(1); }
  void TestMakeUpMoney2() { MakeUpMoney(2); }
  void TestMakeUpMoney3() { MakeUpMoney(3); }

  void onCreated() override;

 private:
  Routine deliver();

  RoutineSlot m_delivery;
};

// Notes what money is about to be paid for, in `MissionOrderCensor`. Whoever asks for the money takes it back when nothing was
// paid. `latestOf` reads it again.
#pragma once

#include <functional>

#include "core/items/IPayData.h"

class OrderRecord {
 public:
  OrderRecord(const IPayData& thing, DealReason reason) { write(thing, reason); }
  void takeBack() const;

  struct Purchase {
    std::shared_ptr<IPayData> thing;  // none when nothing is noted that exists
    DealReason reason = DealReason::Other;
  };
  static Purchase latestOf(int chargeId);

 private:
  void write(const IPayData& thing, DealReason reason);
  template <class Record, class Value>
  void note(Record& record, const Value& value);

  // Puts the record of the payment before back; none for things that need no record.
  std::function<void()> m_before;
};

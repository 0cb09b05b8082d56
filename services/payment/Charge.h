// What a payment in real money brings. It is stored from the question to the device until the answer, so a "paid" that comes
// late, or after the next start of the game, still delivers it.
#pragma once

#include <functional>

#include "core/items/IPayData.h"
#include "engine/base/Global.h"
#include "engine/base/Record.h"

// A thing that is sold for money, such as a role, with the record that applies the purchase.
struct PaidThing {
  std::shared_ptr<IPayData> record;  // none: the player gets what the charge table says
  DealReason reason = DealReason::Upgrade;
  int toLevel = 0;
  // Both run when the player has agreed, before the device is asked.
  std::function<bool()> isWanted;  // false when it came in another way meanwhile, or needs no money any more
  std::function<void()> begins;
  std::string gifts;  // that come with it: "2_70,1_2"
};

struct Charge {
  static const Record description;

  int chargeId = 0;
  std::string goods, gifts;          // items and how many of each: "2_10000,1_70"
  std::string offer;                 // what a page of the maker promises for it: "1_2_500,2_100_1"
  bool isGivenByAsker = false;       // as long as somebody waits for the answer
  int thing = 0;                     // an item whose record applies the purchase, such as a role; 0 for none
  int reason = 0, toLevel = 0;       // for it: a `DealReason`
  int monthGift = -1;                // the monthly gift, at the price of this number; -1 for none
  std::shared_ptr<IPayData> record;  // is looked up when it is missing

  bool isKnown() const;  // there is something to give
  bool deliver() const;  // false when there was nothing

  // Give so many of an item, or levels of it, as its own purchase would: a fighter knows the skills of his level, and a package brings
  // what is in it.
  static void give(int itemId, int count);
  static void raise(int itemId, int levels);

  // Finds the record of an item; installed by whoever sells them.
  static inline Global<std::function<std::shared_ptr<IPayData>(int itemId)>> findRecord;

  // Those that the device has not answered, the newest last.
  static std::vector<Charge> stored();
  static void store(const std::vector<Charge>& charges);

  // A list as a text that can be stored. One that cannot be read is logged, and empty.
  static std::string textOf(const std::vector<Charge>& charges);
  static std::vector<Charge> listIn(const std::string& text);

 private:
  void apply(IPayData* seller) const;
};

// The part of `TavrinSDK` that gives the player what the maker's pages and gift codes promise, and sells what they offer.
#pragma once

#include "services/facade/SDKPages.h"

class SDKRewards : public SDKPages {
 public:
  static const Class description;

  // Redeems a gift code. The callback gets the server's answer, or an empty text.
  void getCDKeyData(const std::string& cdKey, Answer<std::string> callback = {});

  // Buys what a page offers at a special price: {"chargeId": 12, "data": "1_2_500"}.
  void CallDiscount(const std::string& text, Answer<bool> callback);

  static void ParseReward(const std::string& text);  // "1_2_500,2_100_1"

 private:
  void onGotCDKeyData(std::string text);
  void AddItem(std::string text);
  void addUserItem(std::string text) { AddItem(std::move(text)); }
  void reduceUserItems(std::string text);
  void discount(std::string text);
  void discountForLottery(std::string text);
  void JumpIntoGameType(std::string text);

  int m_redeeming = 0;  // codes without an answer
  Answer<std::string> m_redeemed;
};

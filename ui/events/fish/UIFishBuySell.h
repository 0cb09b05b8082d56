// Buys or sells fish of one kind, by weight.
#pragma once

#include <memory>

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class Button;
class Text;
struct FishConfig;

enum class TypeFishBuySell { Buy, Sell };

class UIFishBuySell final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIFishBuySell> instance;
  static constexpr const char* Name = "UIFishBuySell";

  static void Show(int itemID, TypeFishBuySell type);

  void buySell(float count, TypeFishBuySell type);
  void OnClickBuySell1() { buySell(m_listCount.at(0), m_type); }
  void OnClickBuySell5() { buySell(m_listCount.at(1), m_type); }
  void OnClickBuySell10() { buySell(m_listCount.at(2), m_type); }
  void OnClickSellAll();
  void OnClose() override;

  // Set by the layout. {0} stands for a weight. The title has the name of the fish, the weight that the player holds and the price.
  std::vector<Ref<Button>> m_listButton;
  Ref<Button> m_buttonAll;
  std::vector<float> m_listCount;  // one for each button
  std::string m_stringLabelBuy, m_stringLabelSell, m_stringLabelBuyAll;
  std::string m_stringSpriteBuy, m_stringSpriteSell;
  int m_payItemID = 2;   // with what fish is paid
  int m_payLess = 1000;  // how much of it money brings to a player who lacks it
  std::string m_stringTipSell;
  Ref<Text> m_labelName;
  std::string m_stringLabelName;

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onDisabled() override;

 private:
  void Refresh();
  bool buy(const FishConfig& fish, float count) const;
  void sell(const FishConfig& fish, float count) const;

  std::shared_ptr<FishConfig> m_fish;
  TypeFishBuySell m_type = TypeFishBuySell::Buy;
};

// The face of a buy button: an icon with an amount, a price in money, or only a caption.
//
//   buy->init(role->getPayConfigIDUnlock(), [role] { return !role->isGet(); }, "购买", "已拥有", TypeButtonPay::Unlock);
//
// The press itself belongs to the panel. It counts only when the player has seen what it buys; see `Button`.
#pragma once

#include <functional>

#include "core/items/PayConfigItem.h"
#include "engine/scene/Component.h"

class Image;
class Text;
struct IPayData;

enum class TypeButtonPay { None, Unlock, Upgrade, Reborn, QuickUpgrade, QuickReborn, SuperReborn };

class ButtonPayConfig : public Component {
 public:
  static const Class description;

  using HasPrice = std::function<bool()>;  // asked at each refresh

  // Without a price it is grey, since there is nothing left to buy. An empty caption hides the button. The level stands on a
  // badge; 0 hides that.
  void init(int payID, HasPrice callbackPrice, std::string stringPrice, std::string stringPriceNot,
            TypeButtonPay type = TypeButtonPay::None, int Level = 0);
  void init(std::shared_ptr<PayConfigItem> payItem, HasPrice callbackPrice, std::string stringPrice,
            std::string stringPriceNot, TypeButtonPay type = TypeButtonPay::None, int Level = 0);
  // For a thing whose level is raised, or that gives way to another one.
  void init(const IPayData& thing, int payID, HasPrice callbackPrice, std::string stringPrice,
            std::string stringPriceNot, TypeButtonPay type = TypeButtonPay::None, int Level = 0);
  void init(const ButtonPayConfig& button);
  void Refresh();
  bool isBuy() const;  // a press costs something

  // An amount of money as cheques have it: "拾贰元" for 12. Those without such words keep their digits.
  static std::string GetChinesePrice(const std::string& numPrice);

  // What the server makes of buttons.
  static int s_typeShowSpecialText();  // the words for "buy": 0 as they are, 1 "claim", 2 "unlock"
  static bool s_isRMBSmall();          // prices in money are written small
  static bool s_isBuyQuickUpgrade();   // "buy" stands before a quick upgrade
  static bool s_isBuyWing();           // and before the awakening of wings
  static bool s_isCardCUBuy();         // one carrier's players see that they buy

  void onCreated() override;

  Ref<Text> m_labelButton, m_labelRMB, m_labelPay, m_labelNumber;
  Ref<Object> m_objectRMB, m_objectPay, m_objectNumber, m_objectFragment;
  Ref<Image> m_spritePay;

 private:
  struct Face {
    std::string caption, icon, amount, money;
  };
  Face face() const;
  std::string freeCaption() const;
  std::string offer(const Face& face) const;
  void show(const Face& face);

  std::shared_ptr<PayConfigItem> m_payConfig;
  HasPrice m_callback;
  std::string m_stringPrice, m_stringPriceNot;
  TypeButtonPay m_type = TypeButtonPay::None;
  int m_Level = 0;
  int m_thing = 0;     // its item, if it has one
  int m_IFontRMB = 0;  // the size of the price in money, as the layout has it
};

namespace GameHelper {

bool IsShowBuyText();  // prices in money say that they buy

// Servers and carriers have their own words for "buy".
std::string buttonCaption(std::string caption);

}  // namespace GameHelper

// Sells a package: shows what is in it and what it costs, and tells its opener whether it was bought. Each package has a panel of
// this kind; see PackagePanels.h, where a new one begins.
//
//   UIPackageLucky::Show(PayPosCustom::背包界面, {*this, &BackpackPage::offered, false});
//   void BackpackPage::offered(bool isBought);
#pragma once

#include "core/toolkit/Answer.h"
#include "engine/base/Routine.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/RewardItemUI.h"
#include "ui/shop/packages/LoadPackageModel.h"
#include "ui/shop/packages/PackageConfigUI.h"
#include "ui/shop/pay/PayPosCustom.h"

struct ItemCountChangeEvent;
struct PayConfigItem;

class UIPackageBasic : public IptvPanel {
 public:
  static const Class description;

  using CallBack_Void_B = Answer<bool>;  // bought; it hears that once, when the panel is closed

  virtual void init(PayPosCustom payPos, int itemID, const std::string& name, CallBack_Void_B callback,
                    bool isAutoClose);
  virtual void Refresh();
  virtual void RefreshButton();
  void OnClose() override;
  virtual void sendLogBuy() {}
  virtual void OnClickBuy();
  void OnClickBuyCheck();  // a press beside the button

  // Set by the layout; all may be missing.
  Ref<Text> m_textButton, m_textPayfig;                      // the caption of the buy button, and the price
  std::vector<Ref<Object>> m_objectIsGet, m_objectIsNotGet;  // seen with a bought package, and before
  Ref<Object> objImageCloseBtn, objTextCloseBtn;             // one of them is seen
  Ref<Object> m_closeObj;                                    // where there are not both
  Ref<LoadPackageModel> m_roles;                             // shows the roles that are in it,
  std::vector<Ref<UIModelHelper>> m_listFigure;              // these all else that has a figure,
  std::vector<Ref<RewardItemUI>> m_listReward;               // and copies of this the rest
  bool m_hasFigures = false;                                 // the layout has all figures already
  std::string m_stringGet = "立即购买", m_stringGetNot = "已购买";
  std::string m_stringFormat = "花费{0}即可获得";
  std::string m_stringFormatDiomand = "花费{0}钻石即可获得", m_stringFormatCoin = "花费{0}金币即可获得";

  void onEnabled() override;

 protected:
  const std::shared_ptr<PackageConfigUI>& package() const { return m_config; }

 private:
  std::string price() const;
  void showContent();
  void showCloseButton();
  Routine delayClosing(Ref<Object> button);
  void bought(bool isPaid);
  void onCountChanged(const ItemCountChangeEvent& event);

  std::shared_ptr<PackageConfigUI> m_config;
  std::shared_ptr<PayConfigItem> m_payConfigItem;
  bool m_wasOwned = false;  // when the panel was opened
  CallBack_Void_B m_callback;
  std::string m_name;
  PayPosCustom m_payPos = PayPosCustom::None;
  bool m_isAutoClose = true;
  int m_IFontRMB = 0;  // the size of the price, as the layout has it
  RoutineSlot m_closing;
};

// Offers a dead hero to go on, the panel "PushPanel", and beside that something that would make him stronger.
//
// `Revival` decides what it costs to go on, `GearOffer` what else is offered, and `FirstUpgrade` leads beginners.
#pragma once

#include "core/items/IPayData.h"
#include "engine/base/Callback.h"
#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/hud/offers/FirstUpgrade.h"
#include "ui/hud/offers/PushManager.h"
#include "ui/shell/remote/IptvPanel.h"

class ButtonPayConfig;
class UIModelHelper;
enum class DealReason;
struct ItemCountChangeEvent;
struct ItemUpgradeEvent;

class PushUI : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<PushUI> instance;
  static inline Global<bool> canPlayVideo{true};  // it may offer a video, once in a run
  static constexpr const char* Name = "PushPanel";
  using PushType = PushManager::PushType;
  using Buttons = std::vector<Ref<ButtonPayConfig>>;

  static void Show(const Callback<>& callBack);  // runs when the player does not go on
  static void Hide(bool destroy);

  void init(const Callback<>& callBack);
  PushType getType() const { return m_type; }  // of the last offer

  void OnClickContinue();
  void OnClickVideo();
  void OnClickBuy();
  void OnClickVIP();
  void OnClose() override;

  // To go on.
  Buttons m_buttonContinue;  // a panel without them offers only gear
  Ref<Object> tv;            // it costs nothing
  Ref<Object> videoButton;   // takes the place of the buttons
  std::string m_stringContinueFree, m_stringContinueVIP, m_stringContinue;

  // The offer.
  Ref<UIModelHelper> m_model;
  Ref<Text> m_labelMessage, m_labName;  // may be missing
  Buttons m_buttonBuy;
  Ref<Object> objBuyButton;  // carries them
  Ref<ButtonPayConfig> m_buttonPackage;
  Ref<Object> m_objectGift;                    // is seen with a package,
  std::vector<Ref<Object>> m_listObjectRight;  // and these with all else
  std::string m_stringBuy, m_stringUpgrade, m_stringQuickUpgrade, m_stringUpgradeMax, m_stringEvolution,
      m_stringEvolutionSuper, m_stringBuyPackage, m_stringBuyPackageNot;

  Ref<GuidManager> m_guid;  // shows a beginner how to become stronger; may be missing

  void onCreated() override { instance = this; }
  void onEnabled() override;

 protected:
  using Offer = std::shared_ptr<IPayData>;
  virtual Offer chooseOffer() const;

 private:
  void initPayData(Offer thing);
  void takeFocus();
  void Refresh();
  void RefreshButtonContinue();
  void RefreshButtonBuy();
  void showNextStep(ButtonPayConfig& button) const;
  void RefreshModel();

  bool isGuidedUpgrade() const;
  std::string captionOf(DealReason reason) const;
  void buy(DealReason reason);
  void onBought(bool isPaid);
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt);
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt);
  bool isAbout(int itemId) const;

  FirstUpgrade m_firstUpgrade;
  Offer m_payData;
  PushType m_type = PushType::Random;
  Callback<> m_callBack;
  bool canShowVideo = false;
};

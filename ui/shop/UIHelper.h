// Opens the screens of the shop, and some others, from buttons that need no code of their own:
//
//   <button text="VIP" clicked="OnClickVIP"><UIHelper m_payPos="主界面"/></button>
#pragma once

#include "engine/scene/Signal.h"
#include "ui/shop/pay/PayPosCustom.h"

class UIHelper final : public Component {
 public:
  static const Class description;

  // What the layout binds. The first also runs when the store is closed.
  Signal<> onEvent, onEvent1, onEvent2;
  PayPosCustom m_payPos = PayPosCustom::VIP界面;

  void ExecuteEvent() { onEvent.emit(); }
  void ExecuteEvent1() { onEvent1.emit(); }
  void ExecuteEvent2() { onEvent2.emit(); }

  void OnClickStore();
  void OnClickVIP();
  void onClickGift();
  void OnClickPackageRole();
  void OnClickPackageWing();
  void OnClickPackagePet();
  void OnClickPackageCompanion();
  void OnClickRandomRoleCompaionPackage();  // one of these four that the player lacks
  void OnClickAcitivityDiamond();           // a suit, or pets
  void OnClickPageagePos(int pos);          // what the server offers there, by its `TypePos`

  void OnClickUpgrade();      // of the role who fights
  void OnClickUpgradeShip();  // of the first ship
  void OnClickRank();
  void OnClickWeb();
  void OnClickActivity();
  void OnClickActivityInter();  // the page of the present contest
  void onClickNothing();        // tells that there is nothing yet
  void onClickExitingEvents() {}
};

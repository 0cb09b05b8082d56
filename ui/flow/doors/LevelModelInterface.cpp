/*
 * Connects the level mode with the rest of the game: sounds, scenes, results, offers and the
 * chest. Scene changes and questions about the run go through WQUIInterface::instance, while
 * panels are opened directly. A run can end by several ways that each call payRun, which compares
 * the scene's number with the last one paid and so adds the finds only once. The offers share one
 * pattern: collect what the player lacks, fall back to something weaker if there is nothing, then
 * hand one choice to a panel.
 */
#include "ui/flow/doors/LevelModelInterface.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Random.h"
#include "engine/storage/Preferences.h"
#include "services/logs/LogSender.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/wheel/UIBigWheelManager.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/gear/stronger/UpgradeInGame.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/RunEarnings.h"
#include "ui/hud/results/UIGameResultFailure.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/menu/UIMain.h"
#include "ui/menu/levels/ModelButton.h"
#include "ui/menu/levels/ModelLevelMapShowPanel.h"
#include "ui/menu/supply/CustomPassUI.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/offers/UIGameEndBuy.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/push/PackagePushManage.h"
#include "ui/shop/vip/UIVIP.h"

namespace {

constexpr int kTreasure = int(TypePackage::人物礼包);  // its model is a chest

// What the role who fights has of a kind.
void push(PayPosCustom kind, PayPosCustom payPosFrom) {
  // The kind decides both which panel opens and which thing of the current role it shows, so the
  // two always match.
  CustomPassUI::Show(kind, Showcase::thingOf(kind, Showcase::currentRole()), payPosFrom, {}, nullptr);
}

}  // namespace

void LevelModelInterface::PlayWinMusic() {
  MusicManager::PlayWin();
}

void LevelModelInterface::PlayFailMusic() {
  MusicManager::PlayDefalt();
}

void LevelModelInterface::PlayMusic(PlayMusicID type) {
  // There is no default: a value without a case plays nothing.
  switch (type) {
    case PlayMusicID::获得奖励:
      return MusicManager::PlayGetReward();
    case PlayMusicID::切换界面:
      return MusicManager::PlayChangePage();
    case PlayMusicID::按钮点击:
      return MusicManager::PlayButtonClick();
    case PlayMusicID::返回按钮:
      return MusicManager::PlayBackButtonClick();
  }
}

void LevelModelInterface::EnterModelLevel() {
  OstrunLog::Log("EnterModelLevel");
  WQUIInterface::instance->GoToLevelModelScene();
}

void LevelModelInterface::EndEndless() {
  // Leads into the scene of an endless run.
  WQUIInterface::instance->GotoGameScene();
}

void LevelModelInterface::ShowFishGame() {
  ShipManager::instance->initFishCoin(PayPosCustom::船界面);
}

void LevelModelInterface::clearFishData() {
  FishManager::instance->clearFishData();
}

void LevelModelInterface::ShowMapPanel(Vec3 from, int level, const Callback<>& started) {
  ModelLevelMapShowPanel::Show(from.x, from.y, from.z, level, started);
}

void LevelModelInterface::OnGameOver(int destination) {
  WQUIInterface& facade = *WQUIInterface::instance;
  if (facade.isChanging()) return;  // a second press would pay the run again
  ShipManager::instance->UseLastCoins();
  // Must come before the scene changes, since payRun recognizes the run by the current scene's
  // number.
  payRun();
  facade.mInf->HidePlayer();
  PushUI::Hide(false);
  // The destination is one of the facade's constants: 0 for the main menu, 1 for the map, 2 for
  // the activities.
  facade.GotoMenuScene(destination);
}

void LevelModelInterface::payRun() {
  WQUIInterface& facade = *WQUIInterface::instance;
  // Compares and marks in one step. In scene 7 the first call finds another number, stores 7 and
  // pays; the second finds 7 and returns. The mark is set before the items are added.
  if (std::exchange(m_paidRun, facade.sceneNumber()) == facade.sceneNumber()) return;
  for (const auto& item : RunEarnings::finds()) ItemManager::instance->AddItem(item->itemId, item->Count());
}

void LevelModelInterface::HideGameRun() {
  GameRunUI::Hide();
}

void LevelModelInterface::SendGameOverLog(bool result) {
  // The run stands still before its finds are counted.
  WQUIInterface::instance->SaveGameStateAndPause();
  // Has to precede the commit, so that the finds are among what is written. When OnGameOver
  // follows in the same scene, its own call pays nothing.
  payRun();
  Preferences::commit();  // whoever has seen the result may switch the device off
  LogSender::sendPlayLog(result);
}

void LevelModelInterface::ShowGameResultFailure(bool isSuccess, const GameOverMessage& message) {
  UIGameResultFailure::Show(isSuccess, message);
}

void LevelModelInterface::clearAllStar() {
  UIBigWheelManager::instance->clearAllStars();
}

bool LevelModelInterface::IsBackMap() {
  return ServerSwitches::IsBackMap();
}

void LevelModelInterface::BackToMenu() {
  UIMain::Show(true, true, 0, true);
  PackagePushManage::Show(TypePos::大地图到主菜单);
}

bool LevelModelInterface::startSpeak(int speakId, const Callback<>& c) {
  // The dialogue reports a bool that callers here have no use for; the callback runs whichever it
  // is.
  return UISpeak::Show(speakId, Callback<bool>([c](bool) { c(); }));
}

void LevelModelInterface::PushWeaponPanel(PayPosCustom payPosFrom) {
  push(PayPosCustom::武器界面, payPosFrom);
}

void LevelModelInterface::PushWingPanel(PayPosCustom payPosFrom) {
  push(PayPosCustom::翅膀界面, payPosFrom);
}

void LevelModelInterface::PushRolePanel(PayPosCustom payPosFrom) {
  push(PayPosCustom::选人界面, payPosFrom);
}

void LevelModelInterface::PushPetPanelNoneCallBack(int petID, PayPosCustom payPosFrom) {
  auto pet = PetManger::instance->current();
  // The given id counts only while the player has no current pet. If it leads to no pet either,
  // the showcase picks one.
  std::shared_ptr<IPayData> shown = pet ? pet : PetManger::instance->getPetAttrsByItemID(petID);
  CustomPassUI::Show(PayPosCustom::宠物界面, shown ? shown : Showcase::petToShow(), payPosFrom, {}, nullptr);
}

bool LevelModelInterface::IsMapCollectionOpen() {
  return ServerSwitches::IsMapCollectionOpen();
}

void LevelModelInterface::ShowRoleCompaionPet(PayPosCustom payPos) {
  std::vector<int> offers = packagesToOffer(false);
  // The second, different selection is asked for only when the first is empty.
  if (offers.empty()) offers = packagesToOffer(true);
  ::showPackage(Lots::oneOf(offers), payPos);
}

void LevelModelInterface::RefreshResultButton(
    ButtonPayConfig& b1, ButtonPayConfig& b2, Vec3 b1Start, Vec3 b1One, const std::string& b2S) {
  auto role = RoleManager::instance->fighting();
  // With a maximum of 10 and a level of 7, 3 levels are missing: the first button keeps its usual
  // place and the second offers the upgrade. At 0 the first moves to the place it has when alone.
  int missing = role->getMaxLevel() - GameHelper::getLevel(*role);
  b1.object().setLocalPosition(missing > 0 ? b1Start : b1One);
  // The condition holds a copy of the number, so it does not follow a later upgrade; this method
  // has to be called again for that.
  b2.init(
      nullptr, [missing] { return missing > 0; }, b2S, "", TypeButtonPay::Upgrade, missing);
}

void LevelModelInterface::UpdatePlayer(bool isFirstTime) {
  UpgradeInGame::Show(RoleManager::instance->current(), isFirstTime);
}

// A backpack, or with another index than 0 also the second role.
void LevelModelInterface::ShowResultUnlockUpgrade(int index) {
  constexpr int kSecondRole = 101;
  // With index 0 the role stays null and drops out of both lists below.
  auto role = index ? RoleManager::instance->getRoleAttr(kSecondRole) : nullptr;
  GameHelper::Things offers = GameHelper::getListAvailableUnlock(*BackpackManager::instance);
  if (role && !role->isGet()) offers.push_back(role);
  // Upgrades are considered only when nothing is left to unlock, so the two kinds never compete in
  // one draw.
  if (offers.empty()) {
    offers = GameHelper::getListAvailableUpgrade(*BackpackManager::instance);
    if (role && !GameHelper::isMaxLevel(*role)) offers.push_back(role);
  }
  std::shared_ptr<IPayData> offer;
  // With nothing to unlock or upgrade, index 0 falls back to the first weapon. With another index
  // the offer stays null, and the panel is shown with that.
  if (!offers.empty())
    offer = Lots::oneOf(offers);
  else if (!index)
    offer = EquipmentManage::instance->getEquipmentByIndex(0);
  UIStrenthen::Show(PayPosCustom::关卡结算界面, offer, {}, {}, false);
}

void LevelModelInterface::RefreshModelButton(Object& mb) {
  mb.get<ModelButton>()->init();
}

void LevelModelInterface::ShowVIP(PayPosCustom from) {
  UIVIP::Show(from);
}

void LevelModelInterface::showPackage(Object& obj, float chance) {
  bool isLacking = !GameHelper::getListAvailableUnlock(*PackageManager::instance).empty();
  obj.setActive(false);  // its motions begin anew
  // Two conditions: a package must still be available to unlock, and the draw must not exceed the
  // chance. With 0.25 the object appears in about a quarter of the calls.
  obj.setActive(isLacking && chance >= Random::range(0.f, 1.f));
}

bool LevelModelInterface::isShowStrenth() {
  // False as well when no display of a run exists; the check protects the call after it.
  return GameRunUI::instance && GameRunUI::instance->m_isPushItem();
}

void LevelModelInterface::ShowStrenth(const Callback<bool>& callback) {
  auto tried = Catalogue::find(*GameRunUI::s_pushItemID);
  // If the pushed item is not in the catalogue, the callback hears false at once and no panel
  // opens. Otherwise it hears from the panel whether the item was bought.
  if (!tried) return callback(false);
  UIGameEndBuy::Show(tried, {[callback](bool isBought) { callback(isBought); }, false});
}

void LevelModelInterface::tresureInit(Object& obj) {
  // The object must carry a UIModelHelper, which is used unchecked.
  obj.get<UIModelHelper>()->init(kTreasure, false);
}

void LevelModelInterface::treasureOpen(Object& obj, const Callback<>& opened, bool isStop, bool isParticle) {
  // The chest is set up anew for each opening, so callers need not call tresureInit first.
  tresureInit(obj);
  obj.get<UIModelHelper>()->PlayTreasureAnimation(opened, isStop, isParticle);
}

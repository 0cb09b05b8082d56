/*
 * Runs a coin box with a limited number of presses, which are saved. Each press takes one, gives
 * coins, plays an effect and may offer a package; the last one starts the countdown that fills the
 * box again. init shows the state after each change, and the timer comes back through showTime and
 * AddInit when the time is over.
 */
#include "ui/levelmode/map/UIBoxView.h"

#include "core/items/ItemManager.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Class.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/UITimer.h"

const Class UIBoxView::description =
    Class::of<UIBoxView>("UIBoxView")
        .FIELDS(UIBoxView, m_minCoin, m_maxCoin, m_probablity, c_energyMax, c_minuteMax, m_stringGet, m_timer,
                m_objectGet, m_Obj, m_listParticle)
        .operation("OnClickCollection", &UIBoxView::OnClickCollection);

// The third value is the start for a player with nothing saved, so a new box is full. The key is
// fixed, so boxes of this kind share one store of presses.
Saved<int> UIBoxView::m_energy() const {
  return {"MapCollection_energy1", Store::Scrambled, c_energyMax};
}

void UIBoxView::onEnabled() {
  m_particleIndex = 0;
  init();
}

void UIBoxView::init() {
  bool isEmpty = m_energy() < 1;
  m_Obj->setActive(!isEmpty);
  // An empty box hands over to the timer, and its mark is left to showTime.
  if (isEmpty)
    return m_timer->init({*this, &UIBoxView::showTime}, m_filling, fillingTime(), TypeTimer::Minuts_Seconds);
  // The timer may still be set for filling, so it is stopped before its text is used for the
  // presses left.
  m_timer->StopTime();
  m_timer->RefreshTime(fillIn(m_stringGet, int(m_energy())));
  m_objectGet->setActive(true);
}

// Leads back into init, which now finds the box full. This needs c_energyMax to be at least 1;
// otherwise the box would count as empty again and restart the timer.
void UIBoxView::AddInit() {
  m_energy() = c_energyMax;
  init();
}

void UIBoxView::showTime(int seconds) {
  seconds > 0 ? m_objectGet->setActive(false) : AddInit();
}

void UIBoxView::OnClickCollection() {
  int energy = m_energy();
  // A press on an empty box gives no coins, but it offers the package without a draw.
  if (energy < 1) {
    GameHelper::refuse("宝箱冷却中，请稍后");
    return ShowRandomPackage();
  }
  m_energy() = energy - 1;
  // The upper bound of a whole-number range is left out, hence the + 1: for 2 to 6 coins the call
  // is range(2, 7).
  int coins = Random::range(m_minCoin, m_maxCoin + 1);
  GameHelper::giveRewards({ItemManager::instance->CloneItem(ItemID::Coin, coins)}, "恭喜您获得:", "{0}x{1}");
  celebrate();
  if (m_probablity >= Random::range(0.f, 1.f)) ShowRandomPackage();
  // energy is the count before this press, so 1 means the box has just become empty. The countdown
  // must restart before init, which sets the timer to it.
  if (energy == 1) m_filling.restart(fillingTime());
  init();
}

void UIBoxView::celebrate() {
  if (m_listParticle.empty()) return;
  Object& effect = m_listParticle[m_particleIndex]->object();
  // Goes round the list: with 3 effects the presses play 0, 1, 2 and then 0 again.
  m_particleIndex = (m_particleIndex + 1) % int(m_listParticle.size());
  for (const Ref<ParticleSystem>& part : effect.getAllBelow<ParticleSystem>()) {
    // Clearing first lets an effect that is still running start afresh.
    part->clear();
    part->play();
  }
}

void UIBoxView::ShowRandomPackage() {
  ModelLevelInterface& levelMode = **ModelLevelUIController::ModelLevelImpl;
  if (levelMode.IsMapCollectionOpen()) levelMode.ShowRoleCompaionPet(PayPosCustom::关卡详情界面);
}

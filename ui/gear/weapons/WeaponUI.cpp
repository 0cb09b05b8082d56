/*
 * Lays out the weapons of one role as cards, found by counting up from the role's first weapon id.
 * m_newIndex names the role, and all lookups go through it, so it has to be settled before the
 * cards are filled. Item events are traced back to a card by the same counting, and then play an
 * effect on its figure. Refresh() must come before focusOnCarried(), which relies on the marks
 * that the cards set.
 */
#include "ui/gear/weapons/WeaponUI.h"

#include "core/data/GameDataManager.h"
#include "core/items/Item.h"
#include "ui/audio/MusicManager.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/figures/UIModelShow.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/weapons/WeaponMsg.h"
#include "ui/menu/UIMain.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"

const Class WeaponUI::description =
    Class::of<WeaponUI, GearPanel>("WeaponUI").FIELDS(WeaponUI, m_weaponList, m_listButton);

namespace {

constexpr const char* kDuel = "PrepareForMatchPanel";

}  // namespace

void WeaponUI::Show() {
  UIManager::instance->ShowPanel(Name);
}

void WeaponUI::onCreated() {
  GearPanel::onCreated();
  s_instance = this;
  GameHelper::ShowDomobVideo(DomobVideoPosType::武器界面X);
}

void WeaponUI::onEnabled() {
  for (const char* behind : {UIMain::Name, UIModelShow::Name})
    if (Ref<Object> panel = UIManager::instance->GetPanel(behind); panel && panel->isActive())
      UIManager::instance->HidePanel(behind);
  // The role chosen for duels may be missing from the table; the first page then stands in. This
  // precedes the base class call because thing() depends on it.
  m_newIndex = ChallengeManager::SelectRoleIndex;
  if (!RoleManager::instance->getRolesbyShowIndex(m_newIndex))
    m_newIndex = RoleManager::instance->pages().front();
  GearPanel::onEnabled();
  focusOnCarried();
  MusicManager::PlayEquipmentSelect(EquipmentManage::soundOfLine(firstWeapon()));
}

int WeaponUI::firstWeapon() const {
  auto role = RoleManager::instance->getRolesbyShowIndex(m_newIndex);
  return role ? role->weaponID : -1;
}

std::shared_ptr<EquipmentConfig> WeaponUI::weapon(int place) const {
  // Weapons of a role have consecutive ids: with a first weapon of 4, the places 0, 1 and 2 are
  // the items 4, 5 and 6.
  return EquipmentManage::instance->getEquipmentByItemID(firstWeapon() + place);
}

GearPanel::Thing WeaponUI::thing() const {
  return weapon(0);
}

void WeaponUI::Refresh(bool isModel) {
  for (const auto& button : m_listButton)
    if (auto first = thing()) button->init(first);
  for (int i = 0; i < int(m_weaponList.size()); ++i) {
    auto shown = weapon(i);
    // A card without a weapon is hidden, and shown again once a later role has one for its place.
    m_weaponList[i]->object().setActive(shown != nullptr);
    if (!shown) continue;
    m_weaponList[i]->InitMsg(shown, m_newIndex);
    // Events pass false here, so the figures stay and can play their upgrade effect undisturbed.
    if (isModel) m_weaponList[i]->m_mode->init(shown->Iitem(), false, false);
  }
}

Ref<UIModelHelper> WeaponUI::figureOf(int itemId) const {
  // With a first weapon of 4, item 6 gives place 2, while 3 gives -1 and 7 gives 3, both outside
  // three cards.
  int place = itemId - firstWeapon();
  return place >= 0 && place < int(m_weaponList.size()) ? m_weaponList[place]->m_mode : nullptr;
}

void WeaponUI::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  if (!GameHelper::isOnEnable(*this)) return;
  Refresh(false);
  if (auto figure = figureOf(evt.itemId)) figure->PlayRoleUpgradeEffect();
}

void WeaponUI::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  auto figure = GameHelper::isOnEnable(*this) ? figureOf(evt.itemId) : nullptr;
  // Counts change for all kinds of items; those without a card here end at this line.
  if (!figure) return;
  figure->playUpgradeAnimation();
  Refresh(false);
  focusOnCarried();
}

// The weapons before it cannot get better any more.
void WeaponUI::focusOnCarried() {
  // Reads the marks as the last Refresh() left them, so a changed weapon needs a refresh first.
  for (const auto& card : m_weaponList)
    if (card->m_alreadyCarry->isActive()) focusOn(card->m_buttonlUpgrade->object());
}

void WeaponUI::OnClose() {
  GearPanel::OnClose();
  bool isDuel = GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式;
  // In duel mode the player returns to the preparation for the match, if that panel exists;
  // otherwise the menu opens on the role seen here.
  if (isDuel && UIManager::instance->hasPanel(kDuel))
    UIManager::instance->ShowPanel(kDuel);
  else
    UIMain::Show(false, true, m_newIndex, true);
}

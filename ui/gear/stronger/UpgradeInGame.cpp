/*
 * Compares a thing's present level with the one an upgrade would bring, and starts the payment for
 * it. Show stores the thing before the panel opens, and onEnabled falls back to the current role.
 * Refresh works out both levels and passes them to the stars and to RefreshProperty, while
 * RefreshButton sets prices and captions. Both press handlers go through pay. m_payData has to be
 * set before Refresh, since its steps read it unchecked.
 */
#include "ui/gear/stronger/UpgradeInGame.h"

#include "core/guide/GuidManager.h"
#include "core/items/Item.h"
#include "core/items/TagString.h"
#include "engine/ui/Text.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/UILevelStar.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"

const Class UpgradeInGame::description =
    Class::of<UpgradeInGame, GearPanel>("UpgradeInGame")
        .FIELDS(UpgradeInGame, m_listTextProperty2, m_listTextProperty4, m_objectProperty2, m_objectProperty4,
                m_listLevelStar, m_listObjectUpgradeNext, m_buttonUpgrade, m_buttonQuickUpgrade,
                m_stringUpgrade, m_stringUpgradeMax, m_stringQuickUpgrade, m_stringQuickUpgradeMax,
                m_vec3OneUpgrade, m_vec3TwoUpgrade, m_vec3One, m_vec3Two, m_obejectFinger, m_guid)
        .OPERATIONS(UpgradeInGame, OnClickUpgradeReborn, OnClickQuickUpgrade);

namespace {

constexpr int kAboveTheRun = 3000;

std::string bonusOf(const IPayData& thing, int level, int slot) {
  // The thing must also be an IPropertyData, or the cast to a reference throws std::bad_cast.
  int id = dynamic_cast<const IPropertyData&>(thing).getPropertyDataByLevel(level, slot);
  return AdditionManager::instance->GetAddition(id)->desc;
}

}  // namespace

void UpgradeInGame::Show(const Thing& payData, bool isGuid, bool isAsked) {
  UIManager::instance->PrefarePanel(Name);
  auto panel = UIManager::instance->GetPanel(Name)->get<UpgradeInGame>();
  panel->m_payData = payData;
  // The default is the first button if the player asked, else the last one: with three buttons,
  // index 2.
  panel->defaultButtonIndex = isAsked ? 0 : int(panel->buttonList.size()) - 1;
  UIManager::instance->ShowPanel(Name, kAboveTheRun);
  if (isGuid) instance->m_guid->ShowNextStep();
}

void UpgradeInGame::onCreated() {
  GearPanel::onCreated();
  instance = this;
}

void UpgradeInGame::onEnabled() {
  if (!m_payData) m_payData = RoleManager::instance->current();
  GearPanel::onEnabled();
}

void UpgradeInGame::init(const Thing& payData, bool isGuid) {
  m_payData = payData;
  if (isGuid) m_guid->ShowNextStep();
  Refresh(true);
}

bool UpgradeInGame::is(const char* tag) const {
  return m_payData->Iitem()->tag == tag;
}

void UpgradeInGame::Refresh(bool isModel) {
  GearPanel::Refresh(isModel);
  bool isMax = GameHelper::isMaxLevel(*m_payData);
  int level = GameHelper::getLevel(*m_payData);
  // From level 2 of 5 a role or backpack is compared with 3, a weapon straight with 5. On the
  // highest level next equals level, so no bonus beyond it is looked up.
  int next = isMax ? level : is(TagString::Equipment) ? m_payData->getMaxLevel() : level + 1;
  for (const auto& part : m_listObjectUpgradeNext) part->setActive(!isMax);
  m_obejectFinger->setActive(isMax);
  for (int i = 0; i < int(m_listLevelStar.size()); ++i) m_listLevelStar[i]->init(i % 2 ? next : level);
  RefreshProperty(level, next);
  RefreshButton();
}

void UpgradeInGame::RefreshProperty(int level, int next) {
  bool isWeapon = is(TagString::Equipment);
  m_objectProperty2->setActive(!isWeapon);
  m_objectProperty4->setActive(isWeapon);
  const auto& texts = isWeapon ? m_listTextProperty4 : m_listTextProperty2;
  // Eight texts make four slots: 0 to 3 take the bonuses of level, 4 to 7 those of next. The list
  // needs an even number of texts, or the last one is left out.
  int slots = int(texts.size()) / 2;
  for (int i = 0; i < slots; ++i) {
    texts[i]->setText(bonusOf(*m_payData, level, i));
    texts[slots + i]->setText(bonusOf(*m_payData, next, i));
  }
}

// Weapons rise at once, backpacks level by level, and a role as the player likes.
void UpgradeInGame::RefreshButton() {
  bool isOwned = m_payData->isGet(), isWeapon = is(TagString::Equipment),
       isBackpack = is(TagString::Backpack);
  auto offer = [&](ButtonPayConfig& button, DealReason reason, bool isShown, const std::string& caption,
                   const std::string& captionMax, TypeButtonPay type) {
    // The price check holds its own copy of m_payData and asks for the level when it is called, so
    // it still answers for the thing it was set up with after m_payData has changed.
    button.init(
        *m_payData, GameHelper::termsOf(*m_payData, reason).payID,
        [thing = m_payData] { return !GameHelper::isMaxLevel(*thing); }, isShown ? caption : "",
        isShown ? captionMax : "", type);
  };
  offer(*m_buttonUpgrade, DealReason::Upgrade, isOwned && !isWeapon, m_stringUpgrade, m_stringUpgradeMax,
        TypeButtonPay::Upgrade);
  offer(*m_buttonQuickUpgrade, DealReason::QuickUpgrade, isOwned && !isBackpack, m_stringQuickUpgrade,
        m_stringQuickUpgradeMax, TypeButtonPay::None);
  // A backpack has captions just on the upgrade button and a weapon just on the quick one, so
  // these take the places meant for one alone; a role uses both.
  m_buttonUpgrade->object().setLocalPosition(isBackpack ? m_vec3OneUpgrade : m_vec3TwoUpgrade);
  m_buttonQuickUpgrade->object().setLocalPosition(isWeapon ? m_vec3One : m_vec3Two);
}

void UpgradeInGame::pay(DealReason reason) {
  // Checked again at the press: a thing that is not owned, or is on its highest level, starts no
  // payment.
  if (m_payData->isGet() && !GameHelper::isMaxLevel(*m_payData))
    GameHelper::dealPay(m_payData, reason, m_payPos, {});
}

void UpgradeInGame::OnClickUpgradeReborn() {
  pay(DealReason::Upgrade);
}

void UpgradeInGame::OnClickQuickUpgrade() {
  pay(DealReason::QuickUpgrade);
}

void UpgradeInGame::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  // The guide acts before the base class gets the event, and just while it is on step 1 and the
  // event is about this thing. The base class gets the event in either case.
  if (isAbout(evt.itemId) && m_guid->isGuiding() && m_guid->isCurStep(1)) m_guid->ShowStep(1);
  GearPanel::OnItemUpgradeEvent(evt);
}

// Whoever leaves before his first upgrade is led to it again.
void UpgradeInGame::OnClose() {
  m_guid->SetEnd();
  if (m_guid->isCurStep(1)) m_guid->init();
  GearPanel::OnClose();
}

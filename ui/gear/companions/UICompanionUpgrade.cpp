/*
 * Shows the details of one thing and what its next level brings. Show prepares the panel, hands
 * the data to init and only then makes it visible. Refresh draws the common parts through
 * GearPanel, then the stars and skill if the thing is a companion, and the bonuses if it has any.
 * Closing reports to the caller whether the thing is owned.
 */
#include "ui/gear/companions/UICompanionUpgrade.h"

#include "core/items/Item.h"
#include "engine/ui/Text.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/companions/CompanionConfig.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/skills/SkillConfigManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/UILevelStar.h"

const Class UICompanionUpgrade::description =
    Class::of<UICompanionUpgrade, GearPanel>("UICompanionUpgrade")
        .FIELDS(UICompanionUpgrade, m_bloodCurrecent, m_bloodNext, m_listPropertyUpgrade, m_textSkill,
                m_textSkillName, m_imageSkillItem, m_buttonUnlock, m_stringUnlock, m_stringeUnlockSpecial,
                m_listUpgrade, m_listUpgradeMax, m_objectSpecail, m_objectSpecailNot);

void UICompanionUpgrade::Show(const Thing& payData, bool close, const Closed& callback, bool isSpecial) {
  UIManager::instance->PrefarePanel(Name);
  UIManager::instance->GetPanel(Name)->get<UICompanionUpgrade>()->init(payData, close, callback, isSpecial);
  UIManager::instance->ShowPanel(Name);
}

void UICompanionUpgrade::init(const Thing& payData, bool close, const Closed& callback, bool isSpecial) {
  m_payData = payData;
  m_autoClose = close;
  m_closed = callback;
  m_isSpecial = isSpecial;
  m_buttonUnlock->m_stringUnlock = isSpecial ? m_stringeUnlockSpecial : m_stringUnlock;
  // A panel that is not running yet only stores the data; one already open is redrawn at once for
  // the new thing.
  if (isRunning()) Refresh(true);
}

void UICompanionUpgrade::Refresh(bool isModel) {
  if (!m_payData) return;
  GearPanel::Refresh(isModel);
  // A thing not yet owned counts as unable to improve, so it shows the parts of m_listUpgradeMax
  // as well.
  bool canImprove = m_payData->isGet() && !GameHelper::isMaxLevel(*m_payData);
  for (const auto& part : m_listUpgrade) part->setActive(canImprove);
  for (const auto& part : m_listUpgradeMax) part->setActive(!canImprove);
  if (m_objectSpecail) m_objectSpecail->setActive(m_isSpecial);
  if (m_objectSpecailNot) m_objectSpecailNot->setActive(!m_isSpecial);
  RefreshCompanion();
  RefreshProperty();
}

void UICompanionUpgrade::RefreshCompanion() {
  auto* companion = dynamic_cast<const CompanionConfig*>(m_payData.get());
  // For a thing of another kind, the stars and the skill are left as they are.
  if (!companion) return;
  int level = GameHelper::getLevel(*companion);
  bool hasNext = level < companion->getMaxLevel();
  m_bloodCurrecent->init(companion->getStarNumberByLevel(level));
  m_bloodNext->object().setActive(hasNext);
  if (hasNext) m_bloodNext->init(companion->getStarNumberByLevel(level + 1));

  auto skill = SkillConfigManager::getSkill(companion->skillID);
  // A special offer hides only the picture of the skill; its name and description are still
  // written.
  GameHelper::SetSpriteCustom(*m_imageSkillItem, skill && !m_isSpecial ? skill->Iitem()->spriteName : "");
  m_textSkillName->setText(skill ? skill->config->skillName : "");
  m_textSkill->setText(skill ? skill->Iitem()->descriptionText : "");
}

void UICompanionUpgrade::RefreshProperty() {
  auto* bonuses = dynamic_cast<const IPropertyData*>(m_payData.get());
  bool hasNext = bonuses && !GameHelper::isMaxLevel(*m_payData);
  int next = GameHelper::getLevel(*m_payData) + 1;
  for (int i = 0; i < int(m_listPropertyUpgrade.size()); ++i) {
    m_listPropertyUpgrade[i]->object().setActive(hasNext);
    if (!hasNext) continue;
    auto texts =
        AdditionManager::instance->GetAddition(bonuses->getPropertyDataByLevel(next, i / 2))->descList();
    texts.resize(2);
    m_listPropertyUpgrade[i]->setText(texts[i % 2]);
  }
}

void UICompanionUpgrade::OnClose() {
  GearPanel::OnClose();
  // The callback is taken out before it fires, so a second close does not repeat it, and a new one
  // stored by a Show from inside it is not lost.
  std::exchange(m_closed, {}).fire(m_payData && m_payData->isGet());
}

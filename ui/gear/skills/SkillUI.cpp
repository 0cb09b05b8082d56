/*
 * Shows the skills of one role, sells them and lends a skill for a video during a run. Show()
 * leaves its arguments in s_opening, and init() takes them when the panel is enabled, builds the
 * skill list and sets up the pager. From then on a slot is an index into that list and the page is
 * the slot plus 1. Turning a page, item events and video clicks all end in Refresh(), which
 * redraws from the current slot.
 */
#include "ui/gear/skills/SkillUI.h"

#include "core/items/Item.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/ui/Text.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/panels/PageButton.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/panels/SliderProperty.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillButton.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/NextStep.h"

const Class SkillUI::description =
    Class::of<SkillUI, GearPanel>("SkillUI")
        .FIELDS(SkillUI, m_skillName, m_skillLv, m_desc, m_skillCD, m_skillPower, m_buttonAllUnlock,
                m_objectVideo, m_objectUnlock)
        .OPERATIONS(SkillUI, OnClickAllUnlock, OnClickVideo);

namespace {

constexpr int kInFront = 800;

// The -1 stands for no slot and so for no mark.
int anyOf(const std::vector<int>& slots) {
  return slots.empty() ? -1 : Lots::oneOf(slots);
}

}  // namespace

// --- opening

void SkillUI::Show(int roleId, const Callback<>& callback, int skillID, PayPosCustom payPosFrom) {
  *s_opening = {roleId, skillID, payPosFrom, callback};
  UIManager::instance->ShowPanel(Name, kInFront);
}

void SkillUI::onCreated() {
  GearPanel::onCreated();
  GameHelper::ShowDomobVideo(DomobVideoPosType::技能界面X);
}

void SkillUI::onEnabled() {
  // Runs before the base class, so the role, the list and the pages are there when the rest of the
  // panel wakes up.
  init();
  GearPanel::onEnabled();
}

void SkillUI::init() {
  // Taking the arguments resets them to the defaults, so a later opening without Show() does not
  // inherit an old callback or skill.
  Opening opening = std::exchange(*s_opening, {});
  m_payPos = opening.payPos;
  m_isVideoAsked = false;
  m_callBack = opening.callback;
  m_role = RoleManager::instance->getRoleAttrsByItemID(opening.roleId);
  if (!m_role) m_role = RoleManager::instance->getRolesbyShowIndex(UIMain::ShowIndex());
  m_skillList.clear();
  // Ids without a row in the table are skipped, so the slots have no gaps.
  for (int id : m_role ? m_role->skillInfoIds : std::vector<int>())  // an update can have taken him away
    if (auto skill = SkillManager::instance->getSkillAttrsBySkillID(id)) m_skillList.push_back(skill);
  // slotCount() is virtual, so fewer slots than skills may be shown; a negative count becomes 0.
  int count = std::max(slotCount(), 0);
  auto wanted = std::ranges::find(m_skillList, opening.skillID, &SkillConfig::skillID);
  // With four skills, one found at index 2 opens page 3. One that is not found gives index 4 and
  // page 5, beyond the last. The lower bound of 1 keeps the random range from being empty.
  int first = opening.skillID < 0 ? Random::range(0, std::max(count, 1)) : int(wanted - m_skillList.begin());
  Pager& pager = *object().get<Pager>();
  pager.turned = {*this, &SkillUI::RefreshModel};
  pager.init(first + 1, count);  // a skill that he lacks leads to his first one
  for (int i = 0; i < count; ++i)
    pager.m_listPage[i]->init(m_skillList[i]->highSkillName, m_skillList[i]->skillName);
  chooseMarks();
}

// Draws at most one slot to improve and one to buy. This happens once for each opening, so the
// marks do not jump about at every refresh.
void SkillUI::chooseMarks() {
  std::vector<int> weak, lacking;
  for (int i = 0; i < slotCount(); ++i)
    if (!m_skillList[i]->isGet())
      lacking.push_back(i);
    else if (!GameHelper::isMaxLevel(*m_skillList[i]))
      weak.push_back(i);
  m_arrow = anyOf(weak);
  m_redPoint = anyOf(lacking);
}

// --- what it shows

int SkillUI::slotCount() const {
  return int(m_skillList.size());
}

int SkillUI::slot() const {
  return object().get<Pager>()->page() - 1;
}

GearPanel::Thing SkillUI::thing() const {
  // Page 0 gives slot -1 and so nothing to show; at() throws for a slot beyond the list.
  return slot() < 0 ? nullptr : m_skillList.at(slot());
}

void SkillUI::Refresh(bool isModel) {
  // Has to come first, since the list is indexed below without a check.
  if (!thing()) return;
  GearPanel::Refresh(isModel);
  const auto& shown = m_skillList[slot()];
  showSlots();
  showNumbers(*shown);
  bool isVideo = isVideoOffered(shown);
  m_objectVideo->setActive(isVideo);
  m_objectUnlock->setActive(!isVideo);
  // The condition keeps its own hold on the role, so it stays valid even if the panel is opened
  // for another one.
  m_buttonAllUnlock->init(
      m_role->unlockSkillPayConfigId, [role = m_role] { return !role->isGetAllSkill(); }, "学会全部", "",
      TypeButtonPay::Unlock, 0);
  // Item events refresh with false and so do not restart the preview.
  if (isModel) PlaySmallVideo();
}

void SkillUI::showSlots() {
  // A mark goes away once its slot is at the highest level or bought; no other slot takes it over
  // until the next opening.
  if (m_arrow >= 0 && GameHelper::isMaxLevel(*m_skillList[m_arrow])) m_arrow = -1;
  if (m_redPoint >= 0 && m_skillList[m_redPoint]->isGet()) m_redPoint = -1;
  const auto& pages = object().get<Pager>()->m_listPage;
  for (int i = 0; i < slotCount(); ++i)
    pages[i]->object().get<SkillButton>()->init(*m_skillList[i], i == m_arrow, i == m_redPoint);
}

void SkillUI::showNumbers(const SkillConfig& shown) {
  int level = GameHelper::getLevel(shown), next = NextStep(shown, DealReason::Upgrade).level;
  m_skillName->setText(shown.skillName);
  m_skillLv->setText(toText(level) + "/" + toText(shown.maxLevel));
  m_desc->setText(shown.desc);
  m_skillCD->setText(fmt::format("{:.1f}秒", shown.getCDTimeDataByLevel(level)));
  m_skillPower->Init(
      true, "威力", float(shown.getAttackUIDataByLevel(level)), float(shown.getAttackUIDataByLevel(next)),
      float(shown.getAttackUIDataByLevel(shown.maxLevel)));
}

void SkillUI::PlaySmallVideo() const {
  // The armour is looked up by the role's index as it is, while the stage counts from 0: role 1 is
  // passed as 0.
  auto armour = GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(m_role->showIndex);
  WQUIInterface::instance->PreviewScenes_initRoleSkill(
      m_role->showIndex - 1, m_role->getCurWeaponStep(), true, m_skillList[slot()]->skillID,
      armour && armour->isGet());
  WQUIInterface::instance->PreviewScenes_SetLoop(false);
}

void SkillUI::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  if (GameHelper::isOnEnable(*this) && SkillManager::instance->isItemIDExistSKillManger(evt.itemId))
    Refresh(false);
}

void SkillUI::OnItemCountChangeEvent(const ItemCountChangeEvent&) {
  // Any item counts here, unlike in the upgrade event, which must concern a skill.
  if (GameHelper::isOnEnable(*this)) Refresh(false);
}

void SkillUI::buy(const Thing& thing, DealReason reason) {
  if (reason == DealReason::QuickUpgrade) OstrunLog::Log("itemID", thing->Iitem()->itemId);
  GearPanel::buy(thing, reason);
}

// --- all at once, and one for a video

void SkillUI::OnClickAllUnlock() {
  if (m_role && !m_role->isGetAllSkill())
    GameHelper::dealPay(m_role, DealReason::UnlockAll, m_payPos, m_role->unlockSkillPayConfigId, 1, {});
}

bool SkillUI::isVideoOffered(const std::shared_ptr<SkillConfig>& shown) const {
  // Offered only during a run, once per opening, for a skill he lacks. With skillID at 5, binary
  // 101, slots 0 and 2 are used up and slot 1 is still free. The advertising and the run must both
  // agree as well.
  return m_payPos == PayPosCustom::游戏中界面 && !m_isVideoAsked && !shown->isGet() &&
         !(*skillID >> slot() & 1) && ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::技能界面)) &&
         WQUIInterface::instance->mInf->CanUseSkill(shown, slot());
}

void SkillUI::OnClickVideo() {
  m_isVideoAsked = true;  // if it does not play, he can still pay
  // The slot is fixed at the click, since the video ends later.
  GameHelper::ShowDomobVideo(
      DomobVideoPosType::技能界面, {*this, [this, asked = slot()] { OnVideoPlaySuccess(asked); }});
  // Puts the unlock button back in place of the video button.
  Refresh(false);
}

// He may look at another skill by now.
void SkillUI::OnVideoPlaySuccess(int slot) {
  auto asked = m_skillList[slot];
  // The panel closes before the skill is used in the run. Slot 2 then turns a skillID of 1 into 5.
  OnClose();
  *skillID |= 1 << slot;
  if (!WQUIInterface::instance->mInf->UseSkill(asked, slot)) GameHelper::refuse("无法释放该技能");
}

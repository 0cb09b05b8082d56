/*
 * Shows one level with its reward, and beside it a weapon, wings or a role drawn by Showcase, and
 * starts the level. Show() leaves the level and the opening data in shared places; onEnabled()
 * picks them up, draws the kind of offer and sets the pager. From then on the page index decides
 * which role and which thing the other methods work with. Refresh() redraws the offer, the
 * shortcuts lead to the supply views, and the start button checks first the role and then the
 * level before it closes the panel and enters the fight.
 */
#include "ui/menu/levels/ModelLevelMapShowPanel.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/items/TagString.h"
#include "core/log/OstrunLog.h"
#include "engine/animation/Motion.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/flow/DataController.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillUI.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/levelmode/levels/LevelStart.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/rewards/ModelLevelRewardButton.h"
#include "ui/menu/RoleChecks.h"
#include "ui/menu/levels/MapButton.h"
#include "ui/menu/supply/CustomPassUI.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"

// Layouts refer to these fields and operations by name, odd spellings included, so a rename here
// has to reach the layouts too.
const Class ModelLevelMapShowPanel::description =
    Class::of<ModelLevelMapShowPanel, GearPanel>("ModelLevelMapShowPanel")
        .FIELDS(ModelLevelMapShowPanel, m_Panel, m_title, m_durition, m_tileLevel, m_textLab, m_modelName,
                m_modelLevel, m_stringLevelFormat, m_modelPet, m_buttonUnlock, m_buttonUpgrade,
                m_buttonSkinUnlock, m_mapBuuton, m_reward, m_textReward)
        .OPERATIONS(ModelLevelMapShowPanel, OnClickStartGame, OnClickWeapon, OnClickWarWing, OnClickPet,
                    OnClickSkill);

namespace {

using enum PayPosCustom;

// Level 499 still needs level 498 to be done, while level 500 is open at once and is shown without
// m_title.
constexpr int kLastOnMap = 499;  // those behind it are open to everybody

}  // namespace

// --- opening and closing

void ModelLevelMapShowPanel::Show(float v_x, float v_y, float v_z, int level, const Callback<>& callBack) {
  // The level and the opening must be stored before ShowPanel(), since onEnabled() reads both and
  // gets nothing by argument.
  ModelLevelManager::instance->CurLevelID = level;
  *s_opening = {{v_x, v_y, v_z}, callBack};
  UIManager::instance->ShowPanel(Name);
}

void ModelLevelMapShowPanel::onEnabled() {
  // Taking the opening out leaves an empty one behind, so a callback serves a single Show().
  // Enabled again without Show(), the panel would start from the origin and have no callback.
  Opening opening = std::exchange(*s_opening, {});
  m_callBack = opening.callBack;
  m_level = ModelLevelManager::instance->CurLevelID;
  // The kind has to be drawn first: the caption and the pages below both depend on it.
  m_ShowCustom = Showcase::draw({武器界面, 翅膀界面, 选人界面});
  m_buttonUnlock->m_stringUnlock = Showcase::unlockCaption(m_ShowCustom);
  Pager& pager = *object().get<Pager>();
  pager.turned = {*this, &ModelLevelMapShowPanel::RefreshModel};
  pager.init(Showcase::currentRole(), Showcase::pagesOf(m_ShowCustom));
  showLevel();
  GearPanel::onEnabled();
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &ModelLevelMapShowPanel::RefreshShortcuts);
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &ModelLevelMapShowPanel::RefreshShortcuts);

  // Starts at a hundredth of its size in the given place, then moves to the origin and grows to
  // full size in the same time.
  m_Panel->setLocalPosition(opening.from);
  m_Panel->setLocalScale(Vec3(0.01f));
  Motion::move(*m_Panel, Vec3(0), m_durition);
  Motion::scale(*m_Panel, Vec3(1), m_durition);
}

void ModelLevelMapShowPanel::OnClose() {
  UIManager::instance->HidePanel(Name);
}

// --- what is shown

int ModelLevelMapShowPanel::showIndex() const {
  return object().get<Pager>()->page();
}

GearPanel::Thing ModelLevelMapShowPanel::thing() const {
  return Showcase::thingOf(m_ShowCustom, showIndex());
}

std::shared_ptr<RoleAttr> ModelLevelMapShowPanel::role() const {
  return RoleManager::instance->getRoleAttrsByItemIDByIndex(showIndex());
}

std::string ModelLevelMapShowPanel::nameOf(int level) const {
  return fmt::format(fmt::runtime(m_stringLevelFormat), level);
}

void ModelLevelMapShowPanel::showLevel() {
  m_title->setActive(m_level <= kLastOnMap);
  m_tileLevel->setText(nameOf(m_level));
  m_textLab->setText(isEnableClick() ? "开始战斗" : "暂未开启");
  m_textLab->object().getAbove<Button>()->setGrey(!isEnableClick());
}

// Whoever looks at a level that is still closed has only come as far as the last open one.
void ModelLevelMapShowPanel::showReward() {
  auto reward = ModelLevelRewardManage::instance->getRewardByLevel(m_level);
  m_reward->object().setActive(reward != nullptr);
  if (!reward) return;
  m_textReward->setText(nameOf(reward->LevelID) + "奖励");
  // With level 7 as the highest one done, a look at level 20 passes 8 to the button, while a look
  // at level 5 passes 5.
  m_reward->init(reward, std::min(m_level, ModelLevelCompleteManager::highestLevel() + 1));
}

void ModelLevelMapShowPanel::Refresh(bool isModel) {
  showReward();
  // The result of renew() is or-ed in, so that a change it reports redraws the model even when the
  // caller passed false.
  isModel |= object().get<Pager>()->renew(Showcase::pagesOf(m_ShowCustom));
  // Without a thing on this page only the reward has been brought up to date; texts, buttons and
  // shortcuts stay as they were.
  if (!thing()) return;
  GearPanel::Refresh(isModel);
  auto armour = m_ShowCustom == 选人界面 ? Showcase::armourOffer(*role()) : nullptr;
  m_buttonSkinUnlock->object().setActive(armour != nullptr);
  // Armour on offer takes the place of the upgrade button. This has to follow
  // GearPanel::Refresh(), or that call could turn the upgrade button on again.
  if (armour) {
    m_buttonUpgrade->object().setActive(false);
    m_buttonSkinUnlock->init(armour);
  }
  showTexts();
  RefreshShortcuts();
  ServerSwitches::HidePushButtons(
      m_buttonUnlock->object(), m_buttonSkinUnlock->object(), m_buttonUpgrade->object(), nullptr);
}

// A weapon stands there as what it can become.
void ModelLevelMapShowPanel::showTexts() {
  Thing shown = thing();
  if (auto weapon = std::dynamic_pointer_cast<EquipmentConfig>(shown))
    shown = EquipmentManage::instance->getNextEquipmentItemID(weapon);
  // A thing the player does not own yet has its minimum level shown instead of a level reached.
  int level = shown->isGet() ? GameHelper::getLevel(*shown) : shown->getMinLevel();
  m_modelName->setText(shown->Iitem()->name);
  m_modelLevel->setText("等级:" + toText(level));
}

void ModelLevelMapShowPanel::showModel(const std::shared_ptr<Item>& item) {
  bool isWeapon = m_ShowCustom == 武器界面;
  // A weapon is presented by the model its role names in weaponModelID, not by the weapon item, so
  // this branch needs a role on the current page.
  m_model->init(isWeapon ? ItemManager::instance->GetItem(role()->weaponModelID) : item, false, isWeapon);
  m_model->RefreshAnimation(true);
  auto pet = PetManger::instance->current();
  m_modelPet->init(pet ? pet->Iitem() : nullptr, false, false);
  m_modelPet->RefreshAnimation(true);
}

void ModelLevelMapShowPanel::RefreshShortcuts() {
  for (const auto& button : m_mapBuuton) button->Init(showIndex());
}

void ModelLevelMapShowPanel::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  bool isArmour = ItemManager::instance->GetItem(evt.itemId)->tag == TagString::Skin;
  // While the panel is enabled, it handles armour upgrades itself, and every upgrade when weapons
  // are on offer. The rest goes to the base class. With wings on show, an upgraded skill goes
  // there; with weapons on show, the same skill redraws the model and celebrates.
  if (!GameHelper::isOnEnable(*this) || (m_ShowCustom != 武器界面 && !isArmour))
    return GearPanel::OnItemUpgradeEvent(evt);
  Refresh(true);
  celebrate();
}

// --- to what makes him stronger

void ModelLevelMapShowPanel::openSupply(PayPosCustom view, const Thing& thing, ButtonID button) {
  Sdk::DebugLog::SendButtonLog(m_pageID, button, "");
  Motion::stopAll(*m_Panel);  // it may still be growing, and comes back to where it is now
  m_Panel->setLocalPosition(Vec3(0));
  m_Panel->setLocalScale(Vec3(1));
  CustomPassUI::Show(view, thing, m_payPos, {*this, &ModelLevelMapShowPanel::RefreshModel}, m_Panel);
}

void ModelLevelMapShowPanel::OnClickWeapon() {
  openSupply(武器界面, Showcase::thingOf(武器界面, showIndex()), ButtonID::关卡详情界面_武器按钮);
}

void ModelLevelMapShowPanel::OnClickWarWing() {
  openSupply(翅膀界面, Showcase::thingOf(翅膀界面, showIndex()), ButtonID::关卡详情界面_战翅按钮);
}

void ModelLevelMapShowPanel::OnClickPet() {
  openSupply(宠物界面, Showcase::petToShow(), ButtonID::关卡详情界面_精灵按钮);
}

void ModelLevelMapShowPanel::OnClickSkill() {
  Sdk::DebugLog::SendButtonLog(m_pageID, ButtonID::关卡详情界面_技能按钮, "");
  if (auto shown = role()) SkillUI::Show(shown->itemID, {}, -1, m_payPos);
}

// --- to the fight

bool ModelLevelMapShowPanel::isEnableClick() const {
  return m_level > kLastOnMap || ModelLevelCompleteManager::highestLevel() >= m_level - 1;
}

void ModelLevelMapShowPanel::OnClickStartGame() {
  OstrunLog::Log("ModelLevelMapShowPanel0");
  // The role comes before the level, so a role not yet owned is offered even when the level is
  // still closed.
  if (checkRoleAvailable()) startGame();
  OstrunLog::Log("ModelLevelMapShowPanel10");
}

void ModelLevelMapShowPanel::startGame() {
  if (!isEnableClick()) return GameHelper::refuse("该关卡尚未开启!");
  OstrunLog::Log("ModelLevelMapShowPanel1");
  // Copied before OnClose(), so that the call after LevelStart::enter() does not depend on what
  // closing does to the panel.
  Callback<> started = m_callBack;
  OnClose();
  OstrunLog::Log("ModelLevelMapShowPanel2");
  LevelStart::enter(m_level);
  OstrunLog::Log("ModelLevelMapShowPanel3");
  started.fire();
  OstrunLog::Log("ModelLevelMapShowPanel4");
  LogSender::SendPageLog(false, "关卡详情界面", "开始冒险按钮", "");
}

// Whoever is shown as a role goes to the fight, once the player has him.
bool ModelLevelMapShowPanel::checkRoleAvailable() {
  auto shown = role();
  if (m_ShowCustom != 选人界面 || !shown) return true;  // an update can have taken him away
  if (!shown->isGet()) {
    // Turns the pager to a role the player owns. As the pager's index is what role() and thing()
    // read, this changes the role on show as well.
    auto showOwned = [this] { object().get<Pager>()->turnTo(RoleChecks::anyOwned()); };
    RoleChecks::offer(*this, shown, "您当前角色", 关前推送界面, {*this, showOwned});
    return false;
  }
  if (!RoleChecks::hasCome(*shown)) return false;
  // A role becomes the current one only when owned and passed by hasCome(), and is saved before
  // the fight starts. With a weapon or wings on offer the current role is left alone.
  RoleManager::instance->setICurrentID(shown->itemID);
  DataController::SaveGameData(false);
  return true;
}

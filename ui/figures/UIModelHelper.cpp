#include "ui/figures/UIModelHelper.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "core/toolkit/CommonTools.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Random.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Class.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/companions/UICompanionCard.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/weapons/TransitionsPanel.h"
#include "ui/gear/weapons/WeaponAnimationControl.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/shell/panels/UIManager.h"

const Class UIModelHelper::description =
    Class::of<UIModelHelper>("UIModelHelper")
        .FIELDS(
            UIModelHelper, m_type, isHero, m_isMusicUpgrade, m_isMusicModel, m_modelParent, m_effectParent,
            itemID_test, rolePos, pkRolePos, equipmentPos, payEquipmentPos, pkEquipmentPos, pkPayEquipmentPos,
            weaponPos, wingPos, payWingPos, wingModelPos, petPos, payPetPos, skinPos, paySkinPos, shipPos,
            packagePos, hatPos, roleUpgradeEffect, roleUpgradePosInfo, wingUpgradePosInfo, petUpgradePosInfo,
            skinUpgradePosInfo, weaponUpgradePosInfo, m_labelName, m_labelDescription, m_spriteItem,
            m_spriteGrade, m_textureBackground, m_companionCard, m_backgroundRole, m_backgroundEquipment,
            m_backgroundHat, m_backgroundBackpack, m_backgroundPet, m_backgoundCompanion, PKBackGround,
            m_vec3Role, m_vec3Equipment, m_vec3Hat, m_vec3Backpck, m_vec3Pet, m_vec3Companion)
        .OPERATIONS(
            UIModelHelper, test_modelByItemID, playUpgradeAnimation, PlayRoleUpgradeEffect, getPackage);

namespace {

// How a figure shows itself, by `m_type`. The first and the last two speak to models of earlier times.
enum View { OldRole, WhenTold, AtOnce, OldPet, OldPetStill };

constexpr int kFirstRole = ItemID::Role1;
constexpr float kRepeatsAfter = 6;
constexpr float kLongestClip = 8;  // nobody waits longer for one
constexpr float kBlend = 0.2f;     // until a movement that was asked for plays

using Jingle = void (*)(int number);

template <class Manager>
const IManager& all() {
  return *Manager::instance;
}

bool isOwned(int itemID) {
  return ItemManager::instance->GetItem(itemID)->Count() > 0;
}

bool hasGoldenArmour(const RoleAttr& role) {
  auto armour = GoldenSkinManger::instance->getSkinbyShowIndex(role.showIndex);
  return GoldenSkinManger::s_isShowGoldSkin() && armour && armour->isGet();
}

// On some pages a role shows the armour as soon as he cannot get any better.
bool looksGolden(const RoleAttr& role) {
  constexpr const char* kPlainPages[] = {"PrepareForMatchPanel", "PKGameMainPanel", "UIMain"};
  if (hasGoldenArmour(role)) return true;
  return GoldenSkinManger::s_isShowGoldSkin() && GameHelper::isMaxLevel(role) &&
         std::ranges::none_of(kPlainPages, [](const char* name) {
           Ref<Object> panel = UIManager::instance->GetPanel(name);
           return panel && panel->isActive();
         });
}

int carriedWeapon(const RoleAttr& role) {
  return std::clamp(role.getCurWeaponItemID() - role.weaponID + 1, 1, 3);
}

// A new weapon shows itself in front of the offers before a run.
bool isBehindWeapon() {
  return DataController::DistinguishPayUI() && TransitionsPanel::instance &&
         TransitionsPanel::instance->isRunning();
}

int petDress(int itemID) {
  auto pet = PetManger::instance->getPetAttrsByItemID(itemID);
  return pet && pet->isGet() ? std::min(pet->getPetEvolutionStep(), 2) : 0;
}

// Weapons sound like the one that their role carries.
void playWeaponSound(int number) {
  auto role = RoleManager::instance->getRoleAttrsByWeaponModelID(int(ItemIDCustom::Weapon_Start) + number);
  if (DataController::DistinguishPayUI())
    MusicManager::PlayEquipmentOnly();
  else if (role)
    MusicManager::PlayEquipmentSelect(role->getCurWeaponItemID() - int(ItemIDCustom::Equip_Start));
}

}  // namespace

// All that depends on the kind of an item.
struct UIModelHelper::Kind {
  using Place = PosInfo UIModelHelper::*;
  using Act = void (UIModelHelper::*)();

  const char* tag = "";
  ItemIDCustom maker = ItemIDCustom::None;  // of its models; sounds count from its first item, too
  const IManager& (*records)() = nullptr;
  const char* wornOn = nullptr;    // the part of a role that wears it
  const char* takesOff = nullptr;  // the part for which there is no room then

  Place place = nullptr, inOffers = nullptr, inDuels = nullptr, inOffersOfDuels = nullptr;
  Place effect = &UIModelHelper::roleUpgradePosInfo;
  Jingle selected = nullptr, unlocked = nullptr, upgraded = nullptr;
  Act present = nullptr, levelUp = nullptr;
  void (WQUIInterface::*demonstrate)() = nullptr;  // on the preview stage, when it has shown itself

  std::string UIModelHelper::*background = nullptr;
  Vec3 UIModelHelper::*backgroundPlace = nullptr;
};

const UIModelHelper::Kind UIModelHelper::kKinds[] = {
    {.tag = TagString::Role,
     .maker = ItemIDCustom::Role1,
     .records = all<RoleManager>,
     .place = &UIModelHelper::rolePos,
     .inDuels = &UIModelHelper::pkRolePos,
     .selected = MusicManager::PlayerRoleSelect,
     .unlocked = MusicManager::PlayRoleUnlock,
     .upgraded = MusicManager::PlayUpgradeRole,
     .present = &UIModelHelper::presentRole,
     .levelUp = &UIModelHelper::levelUpRole,
     .background = &UIModelHelper::m_backgroundRole,
     .backgroundPlace = &UIModelHelper::m_vec3Role},
    {.tag = TagString::Pet,
     .maker = ItemIDCustom::Pet,
     .records = all<PetManger>,
     .place = &UIModelHelper::petPos,
     .inOffers = &UIModelHelper::payPetPos,
     .effect = &UIModelHelper::petUpgradePosInfo,
     .selected = MusicManager::PlaySelectPet,
     .unlocked = MusicManager::PlayPetUnlock,
     .upgraded = MusicManager::PlayUpgradePet,
     .present = &UIModelHelper::presentPet,
     .levelUp = &UIModelHelper::levelUpPet,
     .demonstrate = &WQUIInterface::PreviewScenes_playPetSkill,
     .background = &UIModelHelper::m_backgroundPet,
     .backgroundPlace = &UIModelHelper::m_vec3Pet},
    {.tag = TagString::Wing,
     .maker = ItemIDCustom::Wing_Start,
     .records = all<WingManger>,
     .place = &UIModelHelper::wingPos,
     .inOffers = &UIModelHelper::payWingPos,
     .effect = &UIModelHelper::wingUpgradePosInfo,
     .selected = MusicManager::PlaySelectWing,
     .unlocked = MusicManager::PlayWingUnlock,
     .upgraded = MusicManager::PlayWingUpgrade,
     .present = &UIModelHelper::presentWing,
     .levelUp = &UIModelHelper::levelUpWing,
     .demonstrate = &WQUIInterface::PreviewScenes_playSkill},
    {.tag = TagString::WingModel,
     .maker = ItemIDCustom::WingModel_Start,
     .place = &UIModelHelper::wingModelPos},
    // A role with his weapon.
    {.tag = TagString::Weapon,
     .maker = ItemIDCustom::Weapon_Start,
     .place = &UIModelHelper::equipmentPos,
     .inOffers = &UIModelHelper::payEquipmentPos,
     .inDuels = &UIModelHelper::pkEquipmentPos,
     .inOffersOfDuels = &UIModelHelper::pkPayEquipmentPos,
     .effect = &UIModelHelper::weaponUpgradePosInfo,
     .selected = playWeaponSound,
     .unlocked = MusicManager::PlayEquipmentUnlock,
     .upgraded = MusicManager::PlayEquipmentUpgrade,
     .present = &UIModelHelper::presentWeapon,
     .levelUp = &UIModelHelper::levelUpWeapon,
     .demonstrate = &WQUIInterface::PreviewScenes_playWeapon,
     .background = &UIModelHelper::m_backgroundEquipment,
     .backgroundPlace = &UIModelHelper::m_vec3Equipment},
    // The weapon alone.
    {.tag = TagString::Equipment,
     .maker = ItemIDCustom::Equip_Start,
     .records = all<EquipmentManage>,
     .place = &UIModelHelper::weaponPos,
     .effect = &UIModelHelper::weaponUpgradePosInfo,
     .unlocked = MusicManager::PlayEquipmentUnlock,
     .upgraded = MusicManager::PlayEquipmentUpgrade,
     .present = &UIModelHelper::presentEquipment,
     .levelUp = &UIModelHelper::levelUpEquipment},
    {.tag = TagString::Skin,
     .maker = ItemIDCustom::Skin_Start,
     .records = all<GoldenSkinManger>,
     .place = &UIModelHelper::skinPos,
     .inOffers = &UIModelHelper::paySkinPos,
     .effect = &UIModelHelper::skinUpgradePosInfo,
     .selected = MusicManager::PlayerRoleSelect,
     .unlocked = MusicManager::PlayRoleUnlock,
     .upgraded = MusicManager::PlayUpgradeRole,
     .present = &UIModelHelper::presentArmour,
     .levelUp = &UIModelHelper::levelUpArmour,
     .demonstrate = &WQUIInterface::PreviewScenes_playWeapon},
    {.tag = TagString::Hat,
     .maker = ItemIDCustom::Hat_Start,
     .records = all<HatManager>,
     .wornOn = "Head",
     .place = &UIModelHelper::rolePos,
     .inDuels = &UIModelHelper::pkRolePos,
     .present = &UIModelHelper::presentWorn,
     .background = &UIModelHelper::m_backgroundHat,
     .backgroundPlace = &UIModelHelper::m_vec3Hat},
    {.tag = TagString::Backpack,
     .maker = ItemIDCustom::Backpack_Start,
     .records = all<BackpackManager>,
     .wornOn = "Back",
     .takesOff = "Scarf",
     .place = &UIModelHelper::rolePos,
     .inDuels = &UIModelHelper::pkRolePos,
     .selected = MusicManager::PlayBackpackSelect,
     .unlocked = MusicManager::PlayBackpackUnlock,
     .upgraded = MusicManager::PlayBackpackUpgrade,
     .present = &UIModelHelper::presentWorn,
     .background = &UIModelHelper::m_backgroundBackpack,
     .backgroundPlace = &UIModelHelper::m_vec3Backpck},
    {.tag = TagString::Companion,
     .maker = ItemIDCustom::Companion_Start,
     .records = all<CompanionManager>,
     .place = &UIModelHelper::rolePos,
     .selected = MusicManager::PlayCompanionSelect,
     .unlocked = MusicManager::PlayCompanionUnlock,
     .upgraded = MusicManager::PlayCompanionUpgrade,
     .background = &UIModelHelper::m_backgoundCompanion,
     .backgroundPlace = &UIModelHelper::m_vec3Companion},
    {.tag = TagString::Ship,
     .maker = ItemIDCustom::Ship_Start,
     .records = all<ShipManager>,
     .place = &UIModelHelper::shipPos},
    {.tag = TagString::Package,
     .place = &UIModelHelper::packagePos,
     .background = &UIModelHelper::m_backgroundRole,
     .backgroundPlace = &UIModelHelper::m_vec3Role},
};

const UIModelHelper::Kind& UIModelHelper::kindOf(const Item& item) {
  static const Kind kOther;
  auto kind = std::ranges::find(kKinds, item.tag, &Kind::tag);
  return kind == std::end(kKinds) ? kOther : *kind;
}

// --- what is shown

void UIModelHelper::onEnabled() {
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &UIModelHelper::onUpgraded);
  if (isHero) init(RoleManager::instance->current()->itemID, false);
  if (itemID_test > 0) test_modelByItemID();
}

void UIModelHelper::onDisabled() {
  cancelCalls("getPackage");
  clear();
}

void UIModelHelper::init(int itemID, bool isTouch) {
  init(ItemManager::instance->GetItem(itemID), isTouch, false);
}

void UIModelHelper::init(const std::shared_ptr<Item>& item, bool isTouch, bool isHightWeapon) {
  m_itemOld = std::exchange(m_item, item);
  m_isTouch = isTouch;
  m_isHightWeapon = isHightWeapon;
  Refresh();
}

void UIModelHelper::Refresh() {
  if (!m_item) return clear();
  bool isChanged = m_item != m_itemOld;
  if (isChanged || !m_model) {
    build();
    playSelectSound();
  } else if (m_item->tag == TagString::Pet) {
    place();
  }
  if (m_type == AtOnce)
    present();
  else if (m_type != WhenTold)
    RefreshAnimation(m_isTouch);
  if (isChanged) showTexts();
}

void UIModelHelper::clear() {
  m_goingOn.stop();
  if (m_model) m_model->destroy();
  m_model = m_worn = m_takenOff = nullptr;
  m_maker = m_modelID = 0;
  if (m_effectParent && m_effectParent != Ref<Object>(object()))
    for (int i = m_effectParent->childCount(); i-- > 0;) m_effectParent->child(i).destroy();
}

bool UIModelHelper::isWornBySomebody() const {
  return kindOf(*m_item).wornOn || (m_item->tag == TagString::Equipment && m_type != AtOnce);
}

int UIModelHelper::wearer() const {
  if (m_item->tag == TagString::Equipment)
    if (auto owner = role()) return owner->itemID;
  if (m_type == WhenTold) return m_lastRoleItemID;
  return m_type == OldRole ? RoleManager::instance->getCurRoleItemID() : kFirstRole;
}

// The same role can go on to the next hat.
void UIModelHelper::build() {
  if (m_item->tag == TagString::Fish) return;
  if (m_companionCard) {
    bool isCompanion = m_item->tag == TagString::Companion;
    m_companionCard->object().setActive(isCompanion);
    if (isCompanion) return clear(), m_companionCard->initByItemID(m_item->itemId, true);
  }
  bool isPackage = m_item->tag == TagString::Package, isWorn = isWornBySomebody();
  int maker = isWorn ? kFirstRole : int(kindOf(*m_item).maker), id = isWorn ? wearer() : m_item->itemId;
  if (m_item->tag == TagString::Role) m_lastRoleItemID = id;
  if (m_model && !isPackage && maker == m_maker && id == m_modelID) {
    place();
    return wear();
  }

  clear();
  auto models = GameModelHelper::getGameModelHelperByItemIDStart(maker);
  if (isPackage)
    m_model = GameModelHelper::loadModelGift();
  else if (models)
    m_model = models->loadModle(id).modelObj;
  if (!m_model) return;
  m_maker = maker;
  m_modelID = id;
  m_model->setParent(m_modelParent ? *m_modelParent : object(), Pose::KeepLocal);
  place();
  m_model->send("init");
  if (m_item->tag == TagString::Role) presentWorn();
  wear();
  m_model->setLayerOfAll(object().layer());
  if (m_item->tag == TagString::Equipment || isPackage) WeaponAnimationControl::AdaptEffectScale(m_model);
  if (isPackage) {
    showBoxClosed();
    if (m_isMusicModel) MusicManager::PlayTreasureBoxEffect();
  }
}

void UIModelHelper::place() {
  const Kind& kind = kindOf(*m_item);
  bool isOffer = DataController::DistinguishPayUI();
  bool isDuel = GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式;
  Kind::Place found = kind.place;
  for (Kind::Place special : {isDuel && isOffer ? kind.inOffersOfDuels : nullptr,
                              isDuel ? kind.inDuels : nullptr, isOffer ? kind.inOffers : nullptr})
    if (special && (this->*special).size > 0) {
      found = special;
      break;
    }
  PosInfo info = this->*found;
  if (m_item->tag == TagString::Backpack) info.rotate.y += 180;
  info.applyTo(*m_model);
}

void UIModelHelper::wear() {
  if (m_worn) m_worn->destroy();
  if (m_takenOff) m_takenOff->setActive(true);
  m_worn = m_takenOff = nullptr;
  const Kind& kind = kindOf(*m_item);
  if (!kind.wornOn) return;
  auto models = GameModelHelper::getGameModelHelperByItemIDStart(int(kind.maker));
  Ref<Object> part = m_model->findBelow(kind.wornOn);
  if (!models || !part) return;
  m_worn = models->loadModle(m_item->itemId).modelObj;
  if (!m_worn) return;
  m_worn->setParent(*part, Pose::KeepLocal);
  m_worn->setLayerOfAll(object().layer());
  if (m_item->tag == TagString::Hat) hatPos.applyTo(*m_worn);
  if (!kind.takesOff) return;
  m_takenOff = m_model->findBelow(kind.takesOff);
  if (m_takenOff && !m_takenOff->isActiveSelf()) m_takenOff = nullptr;
  if (m_takenOff) m_takenOff->setActive(false);
}

void UIModelHelper::showTexts() {
  const Kind& kind = kindOf(*m_item);
  showBackground();
  if (m_labelName) m_labelName->setText(m_item->name);
  if (m_labelDescription) m_labelDescription->setText(m_item->descriptionText);
  if (m_spriteItem) {
    m_spriteItem->object().setActive(!m_model && !m_item->spriteName.empty());
    if (!m_model) m_spriteItem->setSprite(Sprites::find(m_item->spriteName));
  }
  if (!m_spriteGrade || m_item->tag == TagString::Pet) return;
  std::string grade;
  if (m_item->tag == TagString::Weapon) {
    auto owner = role();
    auto weapon =
        owner ? EquipmentManage::instance->getEquipmentByItemID(owner->getCurWeaponItemID()) : nullptr;
    if (weapon) grade = weapon->gradeSprite;
  } else if (kind.records) {
    auto record = GameHelper::getDataByItemID(kind.records(), m_item->itemId);
    if (auto worn = std::dynamic_pointer_cast<WornRecord>(record)) grade = worn->gradeSprite;
    if (auto role = std::dynamic_pointer_cast<RoleAttr>(record)) grade = role->gradeSpriteName;
  }
  m_spriteGrade->object().setActive(!grade.empty());
  if (!grade.empty()) m_spriteGrade->setSprite(Sprites::find(grade));
}

void UIModelHelper::showBackground() {
  const Kind& kind = kindOf(*m_item);
  if (!m_textureBackground || !kind.background) return;
  bool isDuel = GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式;
  const std::string& sprite =
      isDuel && m_item->tag == TagString::Role ? PKBackGround : this->*kind.background;
  m_textureBackground->setSprite(Sprites::find(sprite));
  m_textureBackground->object().setLocalPosition(this->*kind.backgroundPlace);
}

void UIModelHelper::playSelectSound() const {
  if (!m_isMusicModel) return;
  const Kind& kind = kindOf(*m_item);
  if (kind.selected)
    kind.selected(m_item->itemId - int(kind.maker));
  else
    OstrunLog::Log("UIModelHelper: " + m_item->tag + " 无音效!");
}

void UIModelHelper::onUpgraded(const ItemUpgradeEvent& event) {
  if (!m_isMusicUpgrade || !m_item || event.itemId != m_item->itemId) return;
  const Kind& kind = kindOf(*m_item);
  auto record = kind.records ? GameHelper::getDataByItemID(kind.records(), event.itemId) : nullptr;
  if (!record) return;
  Jingle sound = m_item->Level() == record->getMinLevel() ? kind.unlocked : kind.upgraded;
  if (sound) sound(event.itemId - int(kind.maker));
}

// --- how it shows itself

std::shared_ptr<RoleAttr> UIModelHelper::role() const {
  const RoleManager& roles = *RoleManager::instance;
  if (m_item->tag == TagString::Role) return roles.getRoleAttrsByItemID(m_item->itemId);
  if (m_item->tag == TagString::Weapon) return roles.getRoleAttrsByWeaponModelID(m_item->itemId);
  const Kind& kind = kindOf(*m_item);
  if (kind.wornOn) return roles.getRoleAttrsByItemID(wearer());
  auto record = kind.records ? GameHelper::getDataByItemID(kind.records(), m_item->itemId) : nullptr;
  auto gear = std::dynamic_pointer_cast<ICommonPay>(record);
  return gear ? roles.getRoleAttrsByItemIDByIndex(gear->getShowIndex()) : nullptr;
}

int UIModelHelper::shownWeapon(const RoleAttr& role) const {
  return std::min(carriedWeapon(role) + (m_isHightWeapon ? 1 : 0), 3);
}

void UIModelHelper::RefreshAnimation(bool isTouch) {
  m_isTouch = isTouch;
  m_goingOn.stop();
  if (!m_model || !m_item) return;
  if (m_type == WhenTold)
    present();
  else if (m_type != AtOnce)
    presentForOldModels();
}

void UIModelHelper::present() {
  if (!m_model) return;
  Kind::Act act = kindOf(*m_item).present;
  if (!act) return OstrunLog::Log("UIModelHelper: " + m_item->tag + " 无动画!");
  (this->*act)();
  // The offers before a run show a new weapon in front of all else first.
  bool isHidden = m_item->tag == TagString::Weapon && isBehindWeapon();
  if (!isHidden) m_goingOn.start(*this, &UIModelHelper::UpdateAnimation);
}

Routine UIModelHelper::UpdateAnimation() {
  while (m_item->tag == TagString::Role) {
    co_await seconds(kRepeatsAfter);
    if (!m_model) co_return;
    presentRole();
  }
  auto demonstrate = kindOf(*m_item).demonstrate;
  if (!demonstrate || !WQUIInterface::instance) co_return;
  co_await seconds(kBlend);
  co_await seconds(std::min(WQUIInterface::instance->mInf->getIdleTimePlaying(m_model), kLongestClip));
  ((*WQUIInterface::instance).*demonstrate)();
}

void UIModelHelper::dress(const RoleAttr& role, bool isGolden, bool hasWings) const {
  m_model->send("ShowGoldDress", isGolden);
  m_model->send("SetPlayerId", role.showIndex - 1);
  m_model->send("ShowWing", hasWings);
}

void UIModelHelper::presentRole() {
  auto shown = role();
  if (!shown) return;
  dress(*shown, looksGolden(*shown), isOwned(shown->wingID));
  m_model->send("playSelectRoleAni", carriedWeapon(*shown));
}

void UIModelHelper::presentWing() {
  auto shown = role();
  if (!shown) return;
  dress(*shown, hasGoldenArmour(*shown), true);
  m_model->send("playWakeUp", carriedWeapon(*shown));
  m_model->send("PutOnWeapon", carriedWeapon(*shown));
}

void UIModelHelper::presentPet() {
  m_model->send("playSelectAni", petDress(m_item->itemId));
}

void UIModelHelper::presentWeapon() {
  auto shown = role();
  if (!shown) return;
  dress(*shown, hasGoldenArmour(*shown), isOwned(shown->wingID));
  int weapon = shownWeapon(*shown);
  if (!isBehindWeapon()) return m_model->send("playSelectRoleAni", weapon);
  TransitionsPanel::instance->callBack = {
      *this, [this, weapon] {
        if (!m_model) return;
        m_model->send("playSelectRoleAni", weapon);
        m_goingOn.start(*this, &UIModelHelper::UpdateAnimation);
      }};
}

void UIModelHelper::presentArmour() {
  auto shown = role();
  if (!shown) return;
  dress(*shown, true, isOwned(shown->wingID));
  m_model->send("playGoldDressRoleAni", carriedWeapon(*shown));
}

void UIModelHelper::presentEquipment() {
  if (isWornBySomebody()) return presentWorn();
  constexpr int kStages = 3;
  m_model->send("PlayWeaponAnimator", DataController::DistinguishPayUI() || m_item->itemId % kStages == 0);
}

// He stands there with what he has. Wings would hide a backpack.
void UIModelHelper::presentWorn() {
  auto shown = role();
  if (!shown) return;
  dress(*shown, hasGoldenArmour(*shown), m_item->tag != TagString::Backpack && isOwned(shown->wingID));
  bool isWeapon = m_item->tag == TagString::Equipment;
  m_model->send("PutOnWeapon", isWeapon ? m_item->itemId - shown->weaponID + 1 : carriedWeapon(*shown));
}

// Each number is -1 where it doesn't matter.
void UIModelHelper::presentForOldModels() {
  const std::string& tag = m_item->tag;
  if (tag == TagString::Pet) {
    m_model->send("stopAllParticle");
    if (m_isTouch)
      m_model->send("playTouch");
    else
      m_model->send("playIdleAni", m_type == OldRole ? Random::range(1, 4) : 1);
    if (m_type == OldPet) m_model->send("UpdateSkin", 1);
    return;
  }
  int number = m_item->itemId - int(kindOf(*m_item).maker);
  int role = wearer() - kFirstRole, weapon = -1, backpack = -1, kind = 1;
  if (tag == TagString::Role) {
    role = number;
  } else if (tag == TagString::Weapon) {
    weapon = m_item->itemId - int(ItemIDCustom::Equip_Start);
    kind = 2;
  } else if (tag == TagString::Backpack) {
    backpack = number;
    kind = 3;
  } else {
    return OstrunLog::Log("UIModelHelper:" + tag + " 无动画!");
  }
  if (m_isTouch)
    m_model->send("playTouch", fmt::format("{}_{}", weapon, backpack));
  else
    m_model->send("playSelectRoleAni", fmt::format("{}_{}_{}_{}", role, weapon, backpack, kind));
  if (auto record = weapon >= 0 ? EquipmentManage::instance->getEquipmentByItemID(m_item->itemId) : nullptr)
    m_model->send("initWeaponByLevel", GameHelper::getRebornCount(*record));
  m_model->send("hideWaterParticle");
}

void UIModelHelper::playUIStand() {
  if (m_model) m_model->send("PlayUIStand", 1);
}

// --- after an upgrade

void UIModelHelper::playUpgradeAnimation() {
  if (!m_item || !m_model) return;
  if (Kind::Act act = kindOf(*m_item).levelUp) (this->*act)();
}

void UIModelHelper::levelUpRole() {
  if (auto shown = role()) m_model->send("ShowGoldDress", looksGolden(*shown));
}
void UIModelHelper::levelUpWing() {
  if (auto shown = role()) m_model->send("playWingLevelUp", carriedWeapon(*shown));
}
void UIModelHelper::levelUpPet() {
  m_model->send("playLevelUp");
  m_model->send("ChangeSkin", petDress(m_item->itemId));
}
void UIModelHelper::levelUpWeapon() {
  auto shown = role();
  if (!shown) return;
  bool isNext = m_isHightWeapon || DataController::DistinguishPayUI();
  m_model->send("playSwingWeapon", std::min(carriedWeapon(*shown) + (isNext ? 1 : 0), 3));
}
void UIModelHelper::levelUpArmour() {
  auto shown = role();
  if (!shown) return;
  m_model->send("ShowGoldDress", hasGoldenArmour(*shown));
  m_model->send("playGoldDressRoleAni", carriedWeapon(*shown));
}
void UIModelHelper::levelUpEquipment() {
  auto shown = role();
  if (shown && shown->getCurWeaponItemID() == m_item->itemId) m_model->send("PlayWeaponAnimator", true);
}

void UIModelHelper::RefreshUpgradeAnimation(const ItemUpgradeEvent& event) {
  if (!m_item || !m_model || event.itemId != m_item->itemId) return;
  if (m_item->tag == TagString::Pet) return levelUpPet();
  auto shown = m_item->tag == TagString::Wing ? role() : nullptr;
  if (shown) m_model->send("playWakeUp", carriedWeapon(*shown));
}

void UIModelHelper::PlayRoleUpgradeEffect() {
  if (!m_model) return;
  if (!roleUpgradeEffect) roleUpgradeEffect = Resources::load<Template>("Effects/Upgrade");
  Object& effect = roleUpgradeEffect->copy(m_effectParent ? m_effectParent : Ref<Object>(object()));
  (this->*kindOf(*m_item).effect).applyTo(effect);
  effect.setLayerOfAll(object().layer());
  WeaponAnimationControl::AdaptEffectScale(effect);
  effect.destroyLater(CommonTools::GetEffectTime(CommonTools::EffectsOf(effect)));
}

void UIModelHelper::PlayEquipmentUpgradeEffect() {
  OstrunLog::Log("UIModelShow:PlayEquipmentUpgradeEffect");
}

// --- the gift box

void UIModelHelper::PlayTreasureAnimation(const Callback<>& opened, bool isStopAnimation, bool isParticle) {
  m_isStopTreasure = isStopAnimation;
  m_callback = opened;
  cancelCalls("getPackage");
  float length = 0;
  if (m_model) {
    if (auto player = m_model->getBelow<ClipPlayer>(); player && player->play("open"))
      length = player->state("open").length();
    auto particles = m_model->getAllBelow<ParticleSystem>();
    for (const Ref<ParticleSystem>& effect : particles) effect->object().setActive(isParticle);
    length = std::max(length, CommonTools::GetEffectTime(particles));
    if (isParticle) CommonTools::PlayEffect(particles);
  }
  if (length > 0)
    callLater("getPackage", std::min(length, kLongestClip));
  else
    getPackage();
}

void UIModelHelper::getPackage() {
  cancelCalls("getPackage");
  if (m_isStopTreasure && m_model) showBoxClosed();
  m_callback.fire();
}

void UIModelHelper::showBoxClosed() const {
  if (auto player = m_model->getBelow<ClipPlayer>()) {
    player->state("open").setTime(0);
    player->pose("open");
  }
  for (const Ref<ParticleSystem>& effect : m_model->getAllBelow<ParticleSystem>())
    effect->object().setActive(false);
}

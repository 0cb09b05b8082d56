/*
 * Shows one item at a time on a panel: `init` takes the item and `Refresh` makes or keeps its
 * model, plays its sound, lets it move and fills the caption. What differs between kinds comes
 * from `FigureKind`, while `m_type` decides when and in which way the figure moves. Things that
 * are worn are hung on the model of a role, and that model is kept as long as the same role is
 * needed. `m_goingOn` is the routine that continues a movement, and `clear` stops it together with
 * the model. Upgrade effects and the gift box work on whatever model stands there at the time.
 */
#include "ui/figures/UIModelHelper.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/items/TagString.h"
#include "core/log/OstrunLog.h"
#include "core/models/GameModelHelper.h"
#include "core/toolkit/CommonTools.h"
#include "engine/scene/Class.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/audio/MusicManager.h"
#include "ui/figures/FigureKind.h"
#include "ui/figures/GiftBox.h"
#include "ui/figures/ItemCaption.h"
#include "ui/figures/OldFigures.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/companions/UICompanionCard.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/TransitionsPanel.h"
#include "ui/gear/weapons/WeaponAnimationControl.h"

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

// Used both as the maker of role models and as the wearer when no other role is known.
constexpr int kFirstRole = ItemID::Role1;
constexpr float kRepeatsAfter = 6;
constexpr float kLongestClip = 8;  // nobody waits longer for one
constexpr float kBlend = 0.2f;     // until a movement that was asked for plays

// A new weapon shows itself in front of the offers before a run.
bool isBehindWeapon() {
  return DataController::DistinguishPayUI() && TransitionsPanel::instance &&
         TransitionsPanel::instance->isRunning();
}

}  // namespace

// --- what is shown

void UIModelHelper::onEnabled() {
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &UIModelHelper::onUpgraded);
  if (isHero) init(RoleManager::instance->fighting()->itemID, false);
  if (itemID_test > 0) test_modelByItemID();
}

// A box that is still opening must not report to its caller once the panel is hidden.
void UIModelHelper::onDisabled() {
  cancelCalls("getPackage");
  clear();
}

void UIModelHelper::init(int itemID, bool isTouch) {
  init(ItemManager::instance->GetItem(itemID), isTouch, false);
}

// The item before is kept so that `Refresh` can tell a change. Giving the same item again keeps
// the model and the caption and plays no sound, but the figure moves again unless it is
// `WhenTold`.
void UIModelHelper::init(const std::shared_ptr<Item>& item, bool isTouch, bool isHightWeapon) {
  m_itemOld = std::exchange(m_item, item);
  m_isTouch = isTouch;
  m_isHightWeapon = isHightWeapon;
  Refresh();
}

void UIModelHelper::Refresh() {
  if (!m_item) return clear();
  bool isChanged = m_item != m_itemOld;
  // The model may be missing for the same item too, for instance after `onDisabled` has cleared
  // it.
  if (isChanged || !m_model) {
    build();
    playSelectSound();
  } else if (m_item->tag == TagString::Pet) {
    OstrunLog::Log("=======RefreshPet===========");
    OstrunLog::Log(DataController::DistinguishPayUI() ? "payPetPos=" : "petPos=", kind().placeOn(*this));
    // The same pet may now be on another page, where `placeOn` gives another place.
    place();
  }
  // `AtOnce` uses the acts of the kind straight away, `WhenTold` waits for a call of
  // `RefreshAnimation`, and all other types speak to the old models.
  if (m_type == AtOnce)
    present();
  else if (m_type != WhenTold)
    RefreshAnimation(m_isTouch);
  if (isChanged) ItemCaption::show(*this, figure());
}

// The worn thing and the part taken off hang below the model and go with it, so their references
// are only dropped. With maker and id at 0 the next `build` can't take the old model for its own.
void UIModelHelper::clear() {
  m_goingOn.stop();
  if (m_model) m_model->destroy();
  m_model = m_worn = m_takenOff = nullptr;
  m_maker = m_modelID = 0;
  if (m_effectParent)
    for (int i = m_effectParent->childCount(); i-- > 0;) m_effectParent->child(i).destroy();
}

const FigureKind& UIModelHelper::kind() const {
  return FigureKind::of(*m_item);
}

// A weapon alone is held by a role, except in `AtOnce` views, where it has its own model.
bool UIModelHelper::isWornBySomebody() const {
  return kind().wornOn || (m_item->tag == TagString::Equipment && m_type != AtOnce);
}

// Calls `role` for a weapon alone, and `role` calls back only for kinds with `wornOn`. Equipment
// has none, so the two don't go round in circles; keep it so when a row changes.
int UIModelHelper::wearer() const {
  if (m_item->tag == TagString::Equipment)
    if (auto owner = role()) return owner->itemID;
  if (m_type == WhenTold) return m_lastRoleItemID;
  return m_type == OldRole ? RoleManager::instance->getCurRoleItemID() : kFirstRole;
}

// Roles and their weapons are found by the item itself, worn things by who wears them here, and
// other gear by the show index in its record.
std::shared_ptr<RoleAttr> UIModelHelper::role() const {
  const RoleManager& roles = *RoleManager::instance;
  if (m_item->tag == TagString::Role) return roles.getRoleAttrsByItemID(m_item->itemId);
  if (m_item->tag == TagString::Weapon) return roles.getRoleAttrsByWeaponModelID(m_item->itemId);
  if (kind().wornOn) return roles.getRoleAttrsByItemID(wearer());
  auto gear = std::dynamic_pointer_cast<ICommonPay>(kind().recordOf(*m_item));
  return gear ? roles.getRoleAttrsByItemIDByIndex(gear->getShowIndex()) : nullptr;
}

ShownFigure UIModelHelper::figure() const {
  return {m_item, m_model, role(), isWornBySomebody(), m_isHightWeapon};
}

// --- the model

// A role who tries on one hat after the other is not made anew.
void UIModelHelper::build() {
  if (m_item->tag == TagString::Fish) return;
  if (m_companionCard) {
    bool isCompanion = m_item->tag == TagString::Companion;
    m_companionCard->object().setActive(isCompanion);
    if (isCompanion) {
      // The card takes the place of a model, so the figure shown before has to go.
      clear();
      return m_companionCard->initByItemID(m_item->itemId, true);
    }
  }
  bool isPackage = m_item->tag == TagString::Package, isWorn = isWornBySomebody();
  int maker = isWorn ? kFirstRole : int(kind().maker), id = isWorn ? wearer() : m_item->itemId;
  // Remembered so that a `WhenTold` view puts the next hat or backpack on the role that was shown
  // last.
  if (m_item->tag == TagString::Role) m_lastRoleItemID = id;
  // From a hat to a backpack on the same role, maker and id stay equal, so only the worn thing is
  // exchanged. A package is made anew each time.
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
  // Maker and id are still 0 from `clear`, so a failed load is tried again at the next `build`.
  if (!m_model) return;
  m_maker = maker;
  m_modelID = id;
  m_model->setParent(m_modelParent ? *m_modelParent : object(), Pose::KeepLocal);
  place();
  m_model->send("init");
  if (m_item->tag == TagString::Role) FigureActs::presentWorn(figure());
  wear();
  m_model->setLayerOfAll(object().layer());
  if (m_item->tag == TagString::Equipment || isPackage) WeaponAnimationControl::AdaptEffectScale(m_model);
  if (isPackage) {
    GiftBox::close(*m_model);
    if (m_isMusicModel) MusicManager::PlayTreasureBoxEffect();
  }
}

void UIModelHelper::place() {
  // A copy, so that the half turn for backpacks doesn't add up in the layout's value: 30 degrees
  // become 210 each time.
  PosInfo info = kind().placeOn(*this);
  if (m_item->tag == TagString::Backpack) info.rotate.y += 180;
  info.applyTo(*m_model);
}

// Undoes the last thing before it puts on the next. From a backpack to a hat, the backpack goes,
// the scarf comes back and the hat is set on the head.
void UIModelHelper::wear() {
  if (m_worn) m_worn->destroy();
  if (m_takenOff) m_takenOff->setActive(true);
  m_worn = m_takenOff = nullptr;
  if (!kind().wornOn) return;
  auto models = GameModelHelper::getGameModelHelperByItemIDStart(int(kind().maker));
  Ref<Object> part = m_model->findBelow(kind().wornOn);
  if (!models || !part) return;
  m_worn = models->loadModle(m_item->itemId).modelObj;
  if (!m_worn) return;
  m_worn->setParent(*part, Pose::KeepLocal);
  // Needed here as well, because a model that is kept doesn't pass the `setLayerOfAll` in `build`.
  m_worn->setLayerOfAll(object().layer());
  if (m_item->tag == TagString::Hat) hatPos.applyTo(*m_worn);
  if (!kind().takesOff) return;
  m_takenOff = m_model->findBelow(kind().takesOff);
  // A part that was hidden already is forgotten, or the next call would switch on something that
  // the model itself had off.
  if (m_takenOff && !m_takenOff->isActiveSelf()) m_takenOff = nullptr;
  if (m_takenOff) m_takenOff->setActive(false);
}

// --- its sounds

void UIModelHelper::playSelectSound() const {
  if (!m_isMusicModel) return;
  if (kind().selected)
    kind().selected(m_item->itemId - int(kind().maker));
  else
    OstrunLog::Log("UIModelHelper: " + m_item->tag + " 无音效!");
}

void UIModelHelper::onUpgraded(const ItemUpgradeEvent& event) {
  if (!m_isMusicUpgrade || !m_item || event.itemId != m_item->itemId) return;
  auto record = kind().recordOf(*m_item);
  if (!record) return;
  // At the lowest level the item has just been won: with a minimum of 1, level 1 plays `unlocked`
  // and level 2 `upgraded`.
  bool isNew = m_item->Level() == record->getMinLevel();
  if (auto sound = isNew ? kind().unlocked : kind().upgraded) sound(event.itemId - int(kind().maker));
}

// --- it shows itself

void UIModelHelper::RefreshAnimation(bool isTouch) {
  m_isTouch = isTouch;
  // The old routine would otherwise go on presenting in the middle of the new movement.
  m_goingOn.stop();
  if (!m_model || !m_item) return;
  if (m_type == WhenTold)
    present();
  else if (m_type != AtOnce)
    OldFigures::present(figure(), m_type, wearer(), isTouch);
}

void UIModelHelper::present() {
  // This also runs later as the callback of the transition, when the model may be gone.
  if (!m_model) return;
  auto act = kind().present;
  if (!act) return OstrunLog::Log("UIModelHelper: " + m_item->tag + " 无动画!");
  // While the new weapon shows itself, the role is only dressed. The rest waits until the panel
  // calls this method again.
  if (m_item->tag == TagString::Weapon && isBehindWeapon()) {
    FigureActs::dress(figure());
    TransitionsPanel::instance->callBack = {*this, &UIModelHelper::present};
    return;
  }
  act(figure());
  m_goingOn.start(*this, &UIModelHelper::UpdateAnimation);
}

Routine UIModelHelper::UpdateAnimation() {
  // A role starts over every 6 seconds until the routine is stopped or the model is gone, so it
  // doesn't get to the demonstration below. Other kinds skip the loop.
  while (m_item->tag == TagString::Role) {
    co_await seconds(kRepeatsAfter);
    if (!m_model) co_return;
    FigureActs::presentRole(figure());
  }
  auto demonstrate = kind().demonstrate;
  if (!demonstrate || !WQUIInterface::instance) co_return;
  // The time left is asked for only after the blend, when the new movement plays. With 3 seconds
  // left the demonstration starts after 3.2 in all; with 12 it starts after 8.2.
  co_await seconds(kBlend);
  co_await seconds(std::min(WQUIInterface::instance->mInf->getIdleTimePlaying(m_model), kLongestClip));
  ((*WQUIInterface::instance).*demonstrate)();
}

void UIModelHelper::playUIStand() {
  if (m_model) m_model->send("PlayUIStand", 1);
}

// --- after an upgrade

void UIModelHelper::playUpgradeAnimation() {
  if (!m_item || !m_model) return;
  if (auto act = kind().levelUp) act(figure());
}

// Only pets and wings react here, and wings merely wake instead of running their whole `levelUp`
// act.
void UIModelHelper::RefreshUpgradeAnimation(const ItemUpgradeEvent& event) {
  if (!m_item || !m_model || event.itemId != m_item->itemId) return;
  if (m_item->tag == TagString::Pet) FigureActs::levelUpPet(figure());
  if (m_item->tag == TagString::Wing) FigureActs::wakeWings(figure());
}

// The template and the parent are made once and kept, while each call adds a copy that removes
// itself when its particles are over. `clear` removes those still playing.
void UIModelHelper::PlayRoleUpgradeEffect() {
  if (!m_model) return;
  if (!roleUpgradeEffect) roleUpgradeEffect = Resources::load<Template>("Effects/Upgrade");
  if (!m_effectParent) m_effectParent = Object::create("Effects", object());
  Object& effect = roleUpgradeEffect->copy(m_effectParent);
  (this->*kind().effect).applyTo(effect);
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
  // A timer left from an earlier box would otherwise fire the new callback too soon.
  cancelCalls("getPackage");
  // Without a model or anything to play, the callback comes at once, within this call. A box of 12
  // seconds is cut to 8.
  float length = m_model ? GiftBox::open(*m_model, isParticle) : 0;
  if (length > 0)
    callLater("getPackage", std::min(length, kLongestClip));
  else
    getPackage();
}

void UIModelHelper::getPackage() {
  // When this is called before the time is up, the waiting call must go, or the callback would
  // fire twice.
  cancelCalls("getPackage");
  if (m_isStopTreasure && m_model) GiftBox::close(*m_model);
  m_callback.fire();
}

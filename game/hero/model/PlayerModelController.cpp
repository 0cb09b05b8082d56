/*
 * Finds the parts of a role's model by tag and name, and drives the animators of the body and the
 * wings together. A request reaches them either directly through `onAnimators`, or as an event
 * that the model sends in its own name and `onAnimatorEvent` receives. Some menu operations also
 * start a routine that waits until a clip has come to a certain moment, and then plays particles,
 * changes the weapon or shakes the panel. `init` has to come first, because it makes the two
 * controls that many other methods use without a check.
 */
#include "game/hero/model/PlayerModelController.h"

#include "core/events/GameEventDispatcher.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/LimitedWait.h"
#include "engine/animation/Animator.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "ui/hud/run/UIShakeManger.h"
#include "ui/shop/offers/PayTwiceInterfaceUI.h"

using Event = PlayerAnimatorEventType;

const Class PlayerModelController::description =
    Class::of<PlayerModelController>("PlayerModelController")
        .FIELDS(PlayerModelController, modelTrans, isWingShow, playerId, wingEffectKeyframe,
                weaponChangeKeyframe, wingLevelUpKeyframe)
        .OPERATIONS(
            PlayerModelController, init, SetPlayerId, ShowGoldDress, ShowWing, PutOnWeapon, PlayUIStand,
            playSelectRoleAni, playWakeUp, playGoldDressRoleAni, playSwingWeapon, playWingLevelUp);

namespace {

// Roles count from 0 but the folders from 1: role 0 has its effects in "Players/Effect/Player_1/".
std::string effectsOf(int role) {
  return fmt::format("Players/Effect/Player_{}/", role + 1);
}

void showAll(const CommonTools::Objects& objects, bool show) {
  for (const Ref<Object>& object : objects) CommonTools::SetSafeActive(object, show);
}

// The moment that belongs to a role; the beginning of the clip when nobody has given one.
float momentOf(const std::vector<float>& moments, int role) {
  return role >= 0 && role < int(moments.size()) ? moments[role] : 0;
}

}  // namespace

void PlayerModelController::onCreated() {
  GameEventDispatcher::addListener<PlayerAnimatorEvent>(*this, &PlayerModelController::onAnimatorEvent);
}

// --- fitting

void PlayerModelController::init() {
  // `bindAnimators` adds the controls to this figure, so the model needs a first child or a
  // template that names one.
  if (!modelTrans && object().childCount() > 0) modelTrans = object().child(0);
  findParts();
  fitWingEffects();
  stopRoutines();
  bindAnimators();
}

void PlayerModelController::findParts() {
  for (int i = 0; i < kWeapons; ++i)
    m_weapons[i] = CommonTools::FindChildByTags(object(), fmt::format("Weapon{}", i + 1));
  m_normalDress = CommonTools::FindChildByTags(object(), "NormalDress");
  m_goldDress = CommonTools::FindChildByTags(object(), "GoldDress");
  m_select1 = CommonTools::FindChildsByName(object(), "select1");
  m_select2 = CommonTools::FindChildsByName(object(), "select2");
  m_brokenScreen = object().findBelow("Broken screen");
  m_wing = object().findTagged("Wing");
  // The list is kept because waking up stops these particles and starts them again later.
  if (m_wing) m_wingParticles = m_wing->getAllBelow<ParticleSystem>();
}

// Particles do not grow with the model by themselves.
void PlayerModelController::fitWingEffects() {
  // The sizes are multiplied in place: at a scale of 1.5 a start size of 2 becomes 3, and a second
  // pass would make it 4.5. This is why `init` may run only once for a model. Only x is read, so
  // the scale is taken to be the same in all directions.
  float size = object().scale().x;
  for (const Ref<Object>& effect : CommonTools::FindChildByTags(object(), "WingEffect")) {
    // Effects that are switched off keep the values of their template and are not started.
    if (!effect->isActiveSelf()) continue;
    for (const Ref<ParticleSystem>& particles : effect->getAllBelow<ParticleSystem>()) {
      if (particles->mode == ParticleMode::Mesh) continue;
      particles->startSpeed *= size;
      particles->startSize *= size;
    }
    // Started after the change, so that the particles come out with the new speed and size.
    CommonTools::PlayEffect(*effect);
  }
}

void PlayerModelController::bindAnimators() {
  // Controls that the template has already set are kept.
  if (!aniControl) aniControl = modelTrans->add<PlayerAnimatorControl>();
  if (!wingControl) wingControl = modelTrans->add<WingAnimatorControl>();
  aniControl->Init();
  // Wings without an animator leave their control without one, and `CheckWingShow` then keeps
  // requests away from it.
  if (m_wing)
    if (auto animator = m_wing->getBelow<Animator>()) wingControl->Init(animator);
}

Ref<Object> PlayerModelController::CreatePlayerEffect(const std::string& path) {
  // Not every role has every effect, so a path that leads nowhere is a normal case and gives an
  // empty reference.
  if (!Resources::find<Template>(path)) return {};
  auto source = Resources::load<Template>(path);
  if (!source) return {};
  Object& effect = source->copy(modelTrans);
  effect.setName(source->original->name());
  // Place, turn and scale are relative to the figure, so the effect sits at its origin and takes
  // on its size.
  effect.setLocalPosition(Vec3(0));
  effect.setLocalRotation(Quat::none());
  effect.setLocalScale(Vec3(1));
  return effect;
}

void PlayerModelController::LoadAndShowEffect(int role) {
  if (Ref<Object> hurt = CreatePlayerEffect("Players/Effect/All/HurtEffect")) {
    hurt->setActive(true);
    m_hurtParticles = hurt->getAllBelow<ParticleSystem>();
    // The effect stays active but silent; `PlayHurtEffect` starts the particles from this list
    // without a new copy.
    CommonTools::StopEffect(m_hurtParticles);
  }
  ShowAttackEffect(role);
  CreatePlayerEffect(effectsOf(role) + "Hurt_effec");
  CreatePlayerEffect("Players/Effect/All/baoqi");
  CreatePlayerEffect("Players/Effect/All/Yingzi");
}

void PlayerModelController::ShowAttackEffect(int role) {
  CreatePlayerEffect(effectsOf(role) + "AttackEffect");
}

void PlayerModelController::ChangeAnimatorController(int role) {
  aniControl->animator->setController(Resources::load<AnimatorController>(
      fmt::format("Players/AnimatorController/player{}contorller", role + 1)));
}

// --- gear

void PlayerModelController::PutOnWeapon(int weaponId) {
  for (int i = 0; i < kWeapons; ++i) showAll(m_weapons[i], weaponId == i + 1);
}

void PlayerModelController::ShowWing(bool show) {
  // Asking for what is already so does nothing, so wings that show do not start their effect over.
  if (!m_wing || m_wing->isActiveSelf() == show) return;
  m_wing->setActive(show);
  if (show) CommonTools::PlayEffect(*m_wing);
}

void PlayerModelController::ShowGoldDress(bool showGold) {
  // A role needs both dresses for a change. With only one of them, hiding it would leave the
  // figure without any.
  if (m_normalDress.empty() || m_goldDress.empty()) return;
  showAll(m_normalDress, !showGold);
  showAll(m_goldDress, showGold);
}

bool PlayerModelController::CheckWingShow() const {
  // The wish of the player, a wing that is active and a bound animator are all needed.
  // `onAnimators` relies on this test before it touches the wing control.
  return isWingShow && m_wing && m_wing->isActive() && wingControl && wingControl->animator;
}

void PlayerModelController::PlayHurtEffect() {
  CommonTools::PlayEffect(m_hurtParticles);
}

// --- animation

template <class Use>
void PlayerModelController::onAnimators(Use use) {
  use(*aniControl);
  // Tested anew at each request: wings that are hidden miss it, and do not catch up when they are
  // shown later.
  if (CheckWingShow()) use(static_cast<PlayerAnimatorControl&>(*wingControl));
}

void PlayerModelController::onAnimatorEvent(const Sender& sender, const PlayerAnimatorEvent& event) {
  // The listener is there from creation on, so an event can arrive before `init` has made the
  // controls.
  if (!sender.is(*this) || !aniControl) return;
  onAnimators([&](PlayerAnimatorControl& control) { control.play(event); });
}

void PlayerModelController::SetInteger(std::string_view name, int value) {
  onAnimators([&](PlayerAnimatorControl& control) { control.SetInteger(name, value); });
}
void PlayerModelController::ResetTrigger() {
  onAnimators([](PlayerAnimatorControl& control) { control.ClearAllTrigger(); });
}
void PlayerModelController::SetAnimatorSpeed(float speed) {
  onAnimators([&](PlayerAnimatorControl& control) { control.SetSpeed(speed); });
}
void PlayerModelController::play(const std::string& state) {
  onAnimators([&](PlayerAnimatorControl& control) { control.Play(state); });
}
void PlayerModelController::PlayUIStand(int weaponId) {
  play(fmt::format("Weapon{}Stand", weaponId));
}
void PlayerModelController::PlaySelect(int weaponId) {
  play(fmt::format("Weapon{}Selected", weaponId));
}

void PlayerModelController::PlayPKFinishStart() {
  // This and the next three calls go past `onAnimators`, so the wings take no part in them.
  aniControl->PlayPKFinishStart();
}
void PlayerModelController::PlayPKFinishRush() {
  aniControl->PlayPKFinishRush();
}
void PlayerModelController::PlayPKFinishAction() {
  aniControl->PlayPKFinishAction();
}
void PlayerModelController::PlayHurtFlyFall() {
  aniControl->playHurtFlyFall();
}

void PlayerModelController::playSkill(int skillId) {
  // Sent as an event in the model's own name, so it takes the same way as requests from outside
  // and reaches the wings too.
  GameEventDispatcher::dispatcherEvent(*this, PlayerAnimatorEvent(Event::Skill, skillId));
}
void PlayerModelController::playSkillNext(int skillId) {
  GameEventDispatcher::dispatcherEvent(*this, PlayerAnimatorEvent(Event::SkillNext, skillId));
}
void PlayerModelController::playSkillBQ() {
  GameEventDispatcher::dispatcherEvent(*this, PlayerAnimatorEvent(Event::SkillBQ));
}

// --- in the menus

void PlayerModelController::playSelectRoleAni(int weaponId) {
  PlaySelect(weaponId);
  PutOnWeapon(weaponId);
  // Weapon 1 has effects of its own; every other weapon shares the second list.
  const auto& shown = weaponId == 1 ? m_select1 : m_select2;
  showAll(weaponId == 1 ? m_select2 : m_select1, false);
  showAll(shown, false);  // they start over
  showAll(shown, true);
  for (const Ref<Object>& effect : shown) {
    CommonTools::PlayEffect(*effect);
    CommonTools::PlayAnimation(*effect);
  }
}

void PlayerModelController::playWakeUp(int weaponId) {
  // The particles stay silent until `startWingEffect` finds the wings at the right moment of their
  // clip.
  CommonTools::StopEffect(m_wingParticles);
  GameEventDispatcher::dispatcherEvent(*this, PlayerAnimatorEvent(Event::WakeUp, weaponId));
  m_wakingUp.start(*this, &PlayerModelController::startWingEffect);
}

Routine PlayerModelController::startWingEffect() {
  float moment = momentOf(wingEffectKeyframe, playerId);
  // The animator needs a little time to take up the new state. Without these frames, the time read
  // below could still be that of the state before, and the particles could start too early.
  co_await nextFrame();
  co_await nextFrame();
  // Without a wing animator there is no clip to wait for, and the particles stay off.
  if (!wingControl->animator) co_return;
  co_await untilOrTooLong([=, this] { return wingControl->GetCurrentStateNormalTime() >= moment; });
  CommonTools::PlayEffect(m_wingParticles);
}

void PlayerModelController::playSwingWeapon(int weaponId) {
  // The swing begins with the weapon before the new one: for weapon 2 the hero holds weapon 1, and
  // for weapon 1 he holds none. `changeWeapon` brings out the new one during the clip.
  PutOnWeapon(weaponId - 1);
  GameEventDispatcher::dispatcherEvent(*this, PlayerAnimatorEvent(Event::Swing, weaponId));
  m_swinging.start(*this, &PlayerModelController::changeWeapon, weaponId);
}

Routine PlayerModelController::changeWeapon(int weaponId) {
  // The state has to be reached first, because the moment below is meant for this clip and not for
  // the one that played before it.
  co_await untilOrTooLong([this] { return aniControl->IsName("WeaponSwing"); });
  if (PayTwiceInterfaceUI::instance) PayTwiceInterfaceUI::instance->PlayParticleWeapon();
  float moment = momentOf(weaponChangeKeyframe, playerId);
  co_await untilOrTooLong([=, this] { return aniControl->GetCurrentStateNormalTime() >= moment; });
  PutOnWeapon(weaponId);
}

void PlayerModelController::playWingLevelUp(int weaponId) {
  GameEventDispatcher::dispatcherEvent(*this, PlayerAnimatorEvent(Event::WingLevelUp, weaponId));
  // The routine uses the broken screen without a check, so it starts only for models that have
  // one.
  if (m_brokenScreen) m_breaking.start(*this, &PlayerModelController::breakScreenLater);
}

Routine PlayerModelController::breakScreenLater() {
  co_await untilOrTooLong([this] { return aniControl->IsName("WingLeveUp"); });
  co_await untilOrTooLong([this] {
    // Having left the state counts as well. Otherwise a clip that ends between two looks would
    // keep the routine waiting for a moment that is already past.
    return !aniControl->IsName("WingLeveUp") ||
           aniControl->GetCurrentStateNormalTime() >= wingLevelUpKeyframe;
  });
  if (UIShakeManger::s_instance) UIShakeManger::s_instance->ShakePanel();
  m_brokenScreen->setActive(false);  // its motions begin anew whenever it is switched on
  m_brokenScreen->setActive(true);
  CommonTools::PlayEffect(*m_brokenScreen);
}

void PlayerModelController::playGoldDressRoleAni(int weaponId) {
  // The dress itself is not changed here; that is the work of `ShowGoldDress`.
  PutOnWeapon(weaponId);
  playWingLevelUp(weaponId);
}

/*
 * Offers three kinds of help for a video and slides their buttons in and out. Attack and defence
 * begin in two places remembered at creation; SwitchPropButtons later sends the bar away once and
 * brings it back with health in it. A press only asks, through UIVideoProp; the help is marked as
 * used and given to the game when the video has succeeded. ResetPropInfo makes everything ready
 * for the next run.
 */
#include "ui/hud/props/GameRunVideoProps.h"

#include "core/data/GameDataManager.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/props/UIVideoProp.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/tips/Refusal.h"

const Class GameRunVideoProps::description =
    Class::of<GameRunVideoProps>("GameRunVideoProps")
        .FIELDS(GameRunVideoProps, m_listProp, m_buttons, m_away, m_slideTime)
        .OPERATIONS(GameRunVideoProps, OnClickPropAttack, OnClickPropDefend, OnClickPropHp);

namespace {

constexpr const char* kQuestion = "观看视频即可获得{0}效果\n是否观看视频";
constexpr int kFirstLevel = 2;  // before it, a new player has enough to learn
constexpr Rgba kUsed{0.45f, 0.48f, 0.56f, 0.9f};

// In PK赛模式 the level does not matter; in other modes level 1 is for beginners and level 2 no
// longer is.
bool isForBeginners() {
  return GameDataManager::GetCurrentGameMode() != GameModel::PK赛模式 &&
         GameRunUI::s_levelMessage()->levelID < kFirstLevel;
}

// The keys of a remote control never reach these buttons.
bool canOffer() {
  return !GameHelper::IsIPTV() && !isForBeginners() &&
         ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::游戏道具));
}

}  // namespace

// prop throws if a type is missing, so the flag at the end is reached only when all three buttons
// exist. The places are read before any button is moved.
void GameRunVideoProps::onCreated() {
  m_vec3Prop1 = prop(UIPropType::攻击).button->localPosition();
  m_vec3Prop2 = prop(UIPropType::防御).button->localPosition();
  setUsed(prop(UIPropType::血量), false);
  m_isWhole = true;
}

// The result points into m_listProp, so it must not be kept while that list changes.
UIPropInfo& GameRunVideoProps::prop(UIPropType type) {
  auto found = std::ranges::find(m_listProp, type, &UIPropInfo::type);
  if (found == m_listProp.end())
    throw std::runtime_error("the HUD has no button for " + std::string(nameOf(type)));
  return *found;
}

void GameRunVideoProps::ResetPropInfo() {
  m_slide.stop();
  Hide();
  isSwitchProp = true;
  if (!m_isWhole) return;
  for (UIPropInfo& prop : m_listProp) setUsed(prop, false);
}

void GameRunVideoProps::ShowPropButtons() {
  object().setActive(true);
  if (!m_isWhole) return Hide();
  slide(true);
  show(UIPropType::攻击, &m_vec3Prop1);
  show(UIPropType::防御, &m_vec3Prop2);
  show(UIPropType::血量, nullptr);
  // Must come last, as it takes back what the calls of show have just switched on.
  hideWithoutVideo();
}

// A slot both places and shows the button; null hides it and leaves its position alone.
void GameRunVideoProps::show(UIPropType type, const Vec3* slot) {
  Object& button = *prop(type).button;
  button.setActive(slot != nullptr);
  if (slot) button.setLocalPosition(*slot);
}

// It can still be pressed, to say that it was used.
void GameRunVideoProps::setUsed(UIPropInfo& prop, bool isUsed) {
  prop.isUsed = isUsed;
  prop.button->get<Image>()->setColour(isUsed ? kUsed : Rgba{});
}

void GameRunVideoProps::hideWithoutVideo() {
  if (canOffer()) return;
  for (const UIPropInfo& prop : m_listProp) prop.button->setActive(false);
}

// Coming always starts from m_away, going from wherever the buttons are. The former motion is
// stopped so that two never pull at the same object.
Motion GameRunVideoProps::slide(bool isComing) {
  m_slide.stop();
  if (isComing) m_buttons->setLocalPosition(m_away);
  m_slide = Motion::move(*m_buttons, isComing ? Vec3(0) : m_away, m_slideTime);
  return m_slide;
}

void GameRunVideoProps::SwitchPropButtons() {
  // The flag is cleared by the test itself, so the switch happens once until the next reset. While
  // the bar is hidden the flag is not touched, and a later call can still switch.
  if (object().isActive() && std::exchange(isSwitchProp, false))
    slide(false).onDone(*this, [this] { exchange(); });
}

// A shop may cover the HUD meanwhile.
void GameRunVideoProps::exchange() {
  slide(true);
  show(UIPropType::血量, &m_vec3Prop1);
  // An attack that was used gives up its place; defence leaves in either case.
  show(UIPropType::攻击, prop(UIPropType::攻击).isUsed ? nullptr : &m_vec3Prop2);
  show(UIPropType::防御, nullptr);
  hideWithoutVideo();
}

void GameRunVideoProps::press(UIPropType type) {
  // A sliding bar may be about to exchange its buttons, so presses are dropped until it rests.
  if (m_slide.isRunning()) return;
  const UIPropInfo& wanted = prop(type);
  if (wanted.isUsed) return GameHelper::refuse("道具已使用");
  m_curType = type;
  // With num 20, attack reads 攻击+20%.
  std::string effect = fmt::format("{}+{}%", nameOf(type), wanted.num);
  UIVideoProp::Show(fillIn(kQuestion, effect), {*this, &GameRunVideoProps::OnVideoSuccess});
}

void GameRunVideoProps::OnVideoSuccess() {
  setUsed(prop(m_curType), true);
  WQUIInterface::instance->mInf->UseProp(prop(m_curType));
}

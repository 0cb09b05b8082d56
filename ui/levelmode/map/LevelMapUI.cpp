/*
 * Draws one page of the level map and keeps it current. UIMapManager calls Show, which opens the
 * panel, takes it as the current instance and hands the page's data to init; from there Refresh
 * scrolls the road, sets up levels, arrows and shortcuts, and places the remote control's focus.
 * Later events renew only a part: the shortcuts, or the levels with their marks. A single hand and
 * a single glow serve the whole page and are moved to a new box or to the next level.
 */
#include "ui/levelmode/map/LevelMapUI.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "core/events/TableUpdateEvent.h"
#include "core/log/OstrunLog.h"
#include "engine/ui/ScrollView.h"
#include "services/logs/LogSender.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/LevelStart.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/map/MapItemUI.h"
#include "ui/levelmode/map/SpecialCustomsOpen.h"
#include "ui/menu/levels/MapButton.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvManager.h"

const Class LevelMapUI::description =
    Class::of<LevelMapUI, IptvPanel>("LevelMapUI")
        .FIELDS(LevelMapUI, m_listMapButton, m_listBox, m_mapBuuton, m_scrollMap, m_stringLevelFormat,
                m_buttonLeft, m_buttonRight, m_objecetFinger, m_objectStars, m_vec3Finger, m_vec3Start,
                m_vec3StartBox, m_guid)
        .OPERATIONS(LevelMapUI, ShowPre, ShowNext, OnClickWeapon, OnClickWarWing, OnClickPet, OnClickRole,
                    OnClickPackRoleLog, OnClickPackCompaionLog, OnClickPackPetLog);

namespace {

constexpr const char* kPage = "大地图界面";  // in the logs
constexpr int kBehindAll = -1000;            // other panels open in front of the map
// What comes next stands so much farther to the right than the first level at the page's start.
constexpr float kAhead = 300;
constexpr int kFirstGuide = 1001;  // the dialogue of a player without a victory

ModelLevelInterface& levelMode() {
  return **ModelLevelUIController::ModelLevelImpl;
}

// The parent is set first because the place is counted from it. The marks are shared, so placing
// one here also takes it away from where it stood before.
void put(Object& mark, Object& parent, Vec3 place) {
  mark.setParent(parent);
  mark.setLocalPosition(place);
  mark.setActive(true);
}

}  // namespace

// --- opening and closing

void LevelMapUI::Show(const MapInfo& info) {
  UIManager::instance->ShowPanel(info.Name, kBehindAll);
  instance = UIManager::instance->GetPanel(info.Name)->get<LevelMapUI>().get();
  OstrunLog::Log("LevelMapUI", info.Name);
  instance->init(info);
}

// Item changes touch only the shortcuts. A table update can add or remove levels, so it sets up
// the level buttons again, and the marks with them.
void LevelMapUI::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &LevelMapUI::RefreshShortcuts);
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &LevelMapUI::RefreshShortcuts);
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &LevelMapUI::RefreshLevelButton);
}

// Finds the panel by the name that init kept, and does nothing before a first page was shown. When
// pages change it has to run before Show, which replaces instance: the earlier page could not be
// reached through it afterwards.
void LevelMapUI::Hide() {
  if (instance) UIManager::instance->HidePanel(instance->m_mapInfo.Name);
}

void LevelMapUI::OnClose() {
  Hide();
  levelMode().BackToMenu();
}

void LevelMapUI::init(const MapInfo& info) {
  m_mapInfo = info;
  Refresh();
  initGuid();
}

// Without m_guid the page starts no dialogue. The dialogue's number grows with the victories:
// after 3 of them it is 1001 + 3 = 1004.
void LevelMapUI::initGuid() {
  if (!m_guid) return;
  m_guid->setActive(false);
  levelMode().startSpeak(
      kFirstGuide + ModelLevelCompleteManager::highestLevel(), {*this, [this] { m_guid->setActive(true); }});
}

// --- the page

void LevelMapUI::Refresh() {
  const Object& next = m_listMapButton.at(nextButton())->object();
  // The road goes to the next level first. If a box has just opened, RefreshLevelButton then moves
  // it on to that box, so these two calls must keep their order. The focus at the end follows the
  // same choice.
  RefreshMapToCenter(next);
  RefreshLevelButton();
  RefreshLeftRightButton();
  RefreshShortcuts();
  int box = newBox();
  focusOn(box < 0 ? next : m_listBox[box]->object());
}

// LevelStart::next() counts from 1 and buttons from 0. With fromLevel 20 and next level 25 the
// result is 25 - 1 - 20 = 4, the fifth button. A page that lies ahead gives its first button, a
// page already passed its last one. The page needs at least one level button.
int LevelMapUI::nextButton() const {
  int button = LevelStart::next() - 1 - m_mapInfo.fromLevel;
  return std::clamp(button, 0, int(m_listMapButton.size()) - 1);
}

// If several boxes are new, the first in the layout's order is taken.
int LevelMapUI::newBox() const {
  auto box = std::ranges::find_if(m_listBox, [](const auto& one) { return one->iSsPecialCustomOpen(); });
  return box == m_listBox.end() ? -1 : int(box - m_listBox.begin());
}

// Both places are measured inside the content, so the present scroll does not change them. With
// the first level at 100 and the shown one at 1500, way is 1500 - 100 - 300 = 1100, and the road
// moves that far to the left.
void LevelMapUI::RefreshMapToCenter(const Object& shown) {
  const Object& content = m_scrollMap->content()->object();
  auto placeOnRoad = [&](const Object& widget) { return content.toLocal(widget.position()).x; };
  // The road goes back to its start first, because way is counted from there and not from where
  // the player left it.
  m_scrollMap->setShare({0, 0});
  float way = placeOnRoad(shown) - placeOnRoad(m_listMapButton[0]->object()) - kAhead;
  m_scrollMap->setContentPosition(m_scrollMap->contentPosition() - Vec2(way, 0));
  // Near the ends the wanted place can lie outside the road: for the first level way is -300.
  // Limiting the share to 0..1 brings the road back to its end.
  m_scrollMap->setShare(glm::clamp(m_scrollMap->share(), Vec2(0), Vec2(1)));
}

// One thing beckons: a box that has just opened, or else the next level.
void LevelMapUI::RefreshLevelButton() {
  m_objecetFinger->setActive(false);
  m_objectStars->setActive(false);
  // This has to come before the search below, since isNext compares the level number that init
  // sets.
  for (int i = 0; i < int(m_listMapButton.size()); ++i)
    m_listMapButton[i]->init(m_mapInfo.fromLevel + i, m_stringLevelFormat);
  if (int box = newBox(); box >= 0) return RefreshBoxFinger(box);
  auto next = std::ranges::find_if(m_listMapButton, [](const auto& level) { return level->isNext(); });
  // On a page that is wholly won or still lies ahead, no button is next and both marks stay
  // hidden.
  if (next == m_listMapButton.end()) return;
  put(*m_objectStars, (*next)->object(), m_vec3Start);
  m_objectStars->makeFirstSibling();
  put(*m_objecetFinger, (*next)->m_imageLevelType->object(), m_vec3Finger);
}

// The marks hang on the box's first child, not on the box itself, so the layout must give each box
// one. An id outside the list makes at() throw.
void LevelMapUI::RefreshBoxFinger(int id) {
  Object& box = m_listBox.at(id)->object();
  Object& body = box.child(0);
  put(*m_objectStars, body, m_vec3StartBox);
  m_objectStars->makeFirstSibling();
  put(*m_objecetFinger, body, m_vec3Finger);
  RefreshMapToCenter(box);
}

// ShowPre and ShowNext go round in a circle, but the arrows stop at the first and last page. The
// right one depends on the index that UIMapManager writes into the page's data before Show.
void LevelMapUI::RefreshLeftRightButton() {
  if (m_buttonLeft) m_buttonLeft->object().setActive(m_mapInfo.fromLevel != 0);
  if (m_buttonRight) m_buttonRight->object().setActive(!UIMapManager::instance->isMaxLevel(m_mapInfo));
}

void LevelMapUI::RefreshShortcuts() {
  for (const auto& button : m_mapBuuton) button->Init(Showcase::currentRole());
}

// Both the level buttons and the boxes hand this place to ShowMapPanel.
Vec3 LevelMapUI::placeOf(const Component& widget) {
  return UIManager::instance->UIRoot->toLocal(widget.object().position());
}

// --- the remote control

// The road winds up and down, so the keys follow it from one level to the next, and on to the other pages.
bool LevelMapUI::walk(int way) {
  Ref<Control> focused = IptvManager::Instance->focused();
  // The focused control and the level button are different components, so their objects are
  // compared. If the focus is elsewhere, for instance on an arrow, the walk ends with false.
  auto level = std::ranges::find_if(
      m_listMapButton, [&](const auto& one) { return focused && &one->object() == &focused->object(); });
  if (level == m_listMapButton.end()) return false;
  int next = int(level - m_listMapButton.begin()) + way;
  // On a page of 10 levels, a step right from button 9 gives 10, which is outside the list, so the
  // focus goes to the right arrow. If that is missing or hidden, the result is false and the focus
  // stays.
  const Ref<Control>& arrow = way < 0 ? m_buttonLeft : m_buttonRight;
  if (next >= 0 && next < int(m_listMapButton.size()))
    focusOn(m_listMapButton[next]->object());
  else if (arrow && arrow->object().isActive())
    focusOn(arrow->object());
  else
    return false;
  return true;
}

// --- to what makes the hero stronger

void LevelMapUI::OnClickWeapon() {
  GameHelper::sendLogButton(kPage, "大地图界面_武器按钮", "");
  levelMode().PushWeaponPanel(PayPosCustom::大地图界面);
}

void LevelMapUI::OnClickWarWing() {
  GameHelper::sendLogButton(kPage, "大地图界面_战翅按钮", "");
  levelMode().PushWingPanel(PayPosCustom::大地图界面);
}

void LevelMapUI::OnClickPet() {
  GameHelper::sendLogButton(kPage, "大地图界面_精灵按钮", "");
  levelMode().PushPetPanelNoneCallBack(-1, PayPosCustom::大地图界面);
}

void LevelMapUI::OnClickRole() {
  GameHelper::sendLogButton(kPage, "大地图界面_人物按钮", "");
  levelMode().PushRolePanel(PayPosCustom::大地图界面);
}

// This handler and the two after it only log the press; unlike the four above, they open no panel
// themselves.
void LevelMapUI::OnClickPackRoleLog() {
  LogSender::SendPageLog(false, kPage, "百变Tobble按钮", "");
}

void LevelMapUI::OnClickPackCompaionLog() {
  LogSender::SendPageLog(false, kPage, "Kestrow按钮", "");
}

void LevelMapUI::OnClickPackPetLog() {
  LogSender::SendPageLog(false, kPage, "进击的Pipkin按钮", "");
}

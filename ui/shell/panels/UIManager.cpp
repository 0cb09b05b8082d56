#include "ui/shell/panels/UIManager.h"

#include "engine/base/Console.h"
#include "engine/device/DeviceQuestion.h"
#include "engine/input/Input.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "ui/shell/panels/FadingPicture.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/TipsAbove.h"
#include "ui/shell/tips/UIAlertItem.h"

const Class UIManager::description =
    Class::of<UIManager, PanelStack>("UIManager")
        .FIELDS(UIManager, defaultFromPos, defaultTopPos, defaultEndPos, defaultTime, isAutoScale,
                loadImagesOnLoad);

namespace {

constexpr const char* kGainFocus = "GainFocus";
constexpr const char* kLooseFocus = "LooseFocus";
constexpr const char* kOnClose = "OnClose";

constexpr int kPrepared = -1;  // the priority of a panel that is only made ready

// Where a tip begins, slows down and vanishes, when the scene does not say so.
constexpr Vec3 kFromPos{0, 100, 0}, kTopPos{0, 250, 0}, kEndPos{0, 400, 0};
constexpr float kTipTime = 3;
constexpr float kTipBehindTip = 1.75f;  // seconds; by then the one before is leaving

void tell(const Ref<Object>& panel, const char* message) {
  if (panel && panel->isActive()) panel->send(message);
}

// A screen of another shape shows the panels stretched along one side.
Vec3 scaleOf(Vec2 screen) {
  Vec2 ratio = Screen::kReference / screen;
  Vec3 scale = ratio.x > ratio.y ? Vec3(1, ratio.x / ratio.y, 1) : Vec3(ratio.y / ratio.x, 1, 1);
  Console::information("UI缩放比例为：({}, {}, {})({}/{})", scale.x, scale.y, scale.z, ratio.x, ratio.y);
  return scale;
}

// Paints the texts of a panel and sends its pictures ahead. Otherwise the frame that first shows it takes long.
void paint(const Object& panel) {
  if (!Graphics::isDrawing()) return;
  for (const Ref<Graphic>& graphic : panel.getAllBelow<Graphic>())
    for (const FlatMesh::Part& part : graphic->mesh().parts())
      if (part.texture) Graphics::send(*part.texture);
}

}  // namespace

void UIManager::onCreated() {
  PanelStack::onCreated();
  instance = this;
  if (isAutoScale && object().get<Canvas>()) scale = scaleOf(Screen::pixels);
  if (defaultFromPos.y <= 0) defaultFromPos = kFromPos;
  if (defaultTopPos.y <= 0) defaultTopPos = kTopPos;
  if (defaultEndPos.y <= 0) defaultEndPos = kEndPos;
  if (defaultTime <= 0) defaultTime = kTipTime;
  if (loadImagesOnLoad) ImageUtil::LoadAllAync(this);
}

void UIManager::onFrame() {
  placeTips();
  if (!Input::wasPressed(kBack)) return;
  if (Ref<Object> dialog = DeviceQuestion::top()) return tell(dialog, kOnClose);
  int top = 0;
  while (GetTopPanel(top) && !GetTopPanel(top)->isActive()) ++top;  // some switch themselves off for a while
  tell(GetTopPanel(top), kOnClose);
}

// --- showing

void UIManager::ShowPanel(const std::string& panelName, int priority) {
  show(panelName, true, priority);
  GameHelper::PlayPanelMusic(panelName);
}

void UIManager::PrefarePanel(const std::string& panelName) {
  show(panelName, false, kPrepared);
}

void UIManager::show(const std::string& panelName, bool isEnable, int priority) {
  tell(GetTopPanel(), kLooseFocus);
  Ref<Object> panel = GetPanel(panelName);
  if (!panel && !hasTemplate(panelName)) panel = copyOfPlaced(panelName);
  if (!panel) panel = make(panelName);
  if (!panel) return;

  leaveStack(panel);
  panel->setLocalPosition({0, 0, -priority});
  panel->setLocalScale(scale);  // it may have been put away by a scale of zero
  if (isEnable) {
    panel->makeLastSibling();
    showUIList.push_back(panel);
  }
  panel->setActive(isEnable);
  if (!isEnable) return paint(*panel);
  if (!panel || !panel->isActiveSelf()) return;  // it has found nothing to show
  PanelEvent.emit(panelName, true, showUIList);
  if (GetTopPanel() == panel) tell(panel, kGainFocus);  // it may have opened another one
}

// A panel without a template of its own may stand in the scene, below the UI root; that one stays as it is.
Ref<Object> UIManager::copyOfPlaced(const std::string& panelName) {
  Ref<Object> placed = UIRoot->find(panelName);
  if (!placed) placed = UIRoot->find(panelName + "(Clone)");
  if (!placed) return {};
  return PanelsPool[panelName] = placed->copyInactive(UIRoot);
}

// --- hiding

void UIManager::HidePanel(const std::string& panelName, bool isDestroy) {
  Ref<Object> top = GetTopPanel(), panel = find(panelName);
  if (panel) {
    leaveStack(panel);
    tell(panel, kLooseFocus);
    if (isDestroy)
      PanelsPool.erase(panelName);
    else
      PanelsPool[panelName] = panel;
    if (panel == top && panel->isActive()) FadingPicture::of(*panel);
    panel->setActive(false);
    if (isDestroy && panel) panel->destroy();
  } else {
    Console::warning("Can't HidePanel : {} Because it not exist!", panelName);
  }
  PanelEvent.emit(panelName, false, showUIList);
  if (GetTopPanel() != top) tell(GetTopPanel(), kGainFocus);
}

void UIManager::HidePanels() {
  auto panels = PanelsPool;  // hiding one may destroy or show another
  for (const auto& [name, panel] : panels)
    if (panel && panel->isActive()) HidePanel(name, false);
}

void UIManager::MovePanel(const std::string& panelName, float x) {
  Ref<Object> panel = find(panelName);
  if (!panel) return Console::warning("Can't MovePanel : {} Because it not exist!", panelName);
  leaveStack(panel);
  Vec3 place = panel->localPosition();
  panel->setLocalPosition({x, place.y, place.z});
  Ref<Object> top = GetTopPanel();
  if (top && IptvManager::Instance) IptvManager::Instance->raise(*top);  // it runs on, but without the keys
}

// --- asking

int UIManager::GetTopPanelZ() const {
  Ref<Object> top = GetTopPanel();
  return top ? int(std::abs(top->localPosition().z)) : 0;
}

Ref<Object> UIManager::GetContainerPanel(const Ref<Object>& obj) const {
  Ref<Object> panel = obj;
  while (panel && panel->parent() != UIRoot.get()) panel = panel->parent();
  return panel;
}

// --- tips

void UIManager::showAlertTip(const std::string& tip) {
  if (AlertTip) ShowAlertTip(tip, -1, defaultTime, defaultFromPos, defaultTopPos, defaultEndPos);
}

// The panel may change while a tip can be seen.
void UIManager::placeTips() {
  Ref<Object> top = GetTopPanel();
  Ref<TipsAbove> edge = top ? top->get<TipsAbove>() : nullptr;
  float before = std::exchange(m_tipsHeight, edge ? edge->height : 0);
  if (!AlertTipPanel || m_tipsHeight == before) return;
  AlertTipPanel->setLocalPosition(AlertTipPanel->localPosition() + Vec3(0, m_tipsHeight - before, 0));
}

void UIManager::ShowAlertTip(const std::string& tip, float delayTime, float time, Vec3 fromPos, Vec3 toPos,
                             Vec3 endPos) {
  auto& item = AlertTip->copy(AlertTipPanel).getOrAdd<UIAlertItem>();
  if (delayTime <= 0) delayTime = turnOfNextTip();
  showing.push_back(item);
  item.showTip(tip, delayTime, time, fromPos, toPos, endPos,
               {*this, [this](const Ref<UIAlertItem>& shown, bool isHalf) {
                  if (isHalf)
                    std::erase(showing, shown);
                  else
                    shown->object().destroy();
                }});
}

void UIManager::HideAlertTips() {
  showing.clear();
  for (const Ref<UIAlertItem>& tip : AlertTipPanel->getAllBelow<UIAlertItem>()) tip->object().destroy();
}

float UIManager::turnOfNextTip() const {
  float first = UIAlertItem::kStands;
  return showing.empty() ? first : std::max(first, showing.back()->untilItRises() + kTipBehindTip);
}

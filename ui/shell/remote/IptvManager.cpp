/*
 * Turns held keys into a press, then holds, then a release, and uses them to move or click a focus
 * among the widgets of one panel. m_panels orders the panels, and its last entry gets the keys;
 * takeTop derives m_current from it and has to run whenever that end changes. m_focus is an index
 * into the current panel's buttonList, so it means nothing without m_current. The finger follows
 * the focused widget in the late frame.
 */
#include "ui/shell/remote/IptvManager.h"

#include "engine/input/Input.h"
#include "engine/ui/Button.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"

const Class IptvManager::description =
    Class::of<IptvManager>("IptvManager")
        .FIELDS(IptvManager, UICamera, fingerTemplate, yOffsetMax, isSetTopBox);

// The panel hears of a key first; then an arrow moves the focus that way, and confirm, which has none, clicks.
struct IptvManager::Key {
  std::vector<int> codes;
  // True means that the panel has dealt with the key itself, so that neither a click nor a move
  // follows.
  bool (IptvPanel::*press)();
  void (IptvPanel::*hold)();
  Vec2 way;
};

// m_isDown has one flag for each row here, matched by position, so a new row needs a larger array
// too. All codes of a row share that flag.
const IptvManager::Key IptvManager::kKeys[] = {
    {{kConfirm, kSpace, kJoystickButton, kReturn},
     &IptvPanel::OnPressedConfirm,
     &IptvPanel::OnHoldConfirm,
     {0, 0}},
    {{kKeyUp}, &IptvPanel::OnPressedUp, &IptvPanel::OnHoldUp, {0, 1}},
    {{kKeyDown}, &IptvPanel::OnPressedDown, &IptvPanel::OnHoldDown, {0, -1}},
    {{kKeyLeft}, &IptvPanel::OnPressedLeft, &IptvPanel::OnHoldLeft, {-1, 0}},
    {{kKeyRight}, &IptvPanel::OnPressedRight, &IptvPanel::OnHoldRight, {1, 0}},
};

namespace {

// A widget to which the focus may move, seen from where it stands.
struct Other {
  // The place in the panel's buttonList, not in the list of candidates, which leaves some widgets
  // out.
  int index;
  Vec2 offset;
};

int indexOf(const Other* other) {
  return other ? other->index : -1;
}

// The next one in the same row. What lies straight above or below counts as standing on the left.
int nextBeside(const std::vector<Other>& others, float way, float tolerance) {
  // With tolerance 20 and way 1, offsets (100, 5), (60, 30) and (150, 0) give the first: the
  // second is nearer but 30 off the row.
  const Other* nearest = nullptr;
  auto along = [&](const Other& one) { return one.offset.x * way; };
  for (const Other& one : others) {
    bool isOnThatSide = way < 0 ? along(one) >= 0 : along(one) > 0;
    if (!isOnThatSide || std::abs(one.offset.y) > tolerance) continue;
    if (!nearest || along(one) < along(*nearest)) nearest = &one;
  }
  return indexOf(nearest);
}

// In the next row above or below, the one nearest to the same column.
int nextInColumn(const std::vector<Other>& others, float way, float tolerance) {
  // The first pass finds the nearest row, the second the best column within it. With tolerance 20
  // and way -1, offsets (80, -50), (10, -65) and (0, -120) first give 80, at row 50; then 10 wins,
  // being only 15 further, while the last is 70 further and belongs to another row.
  const Other* nearest = nullptr;
  auto along = [&](const Other& one) { return one.offset.y * way; };
  for (const Other& one : others)
    if (along(one) > tolerance && (!nearest || along(one) < along(*nearest))) nearest = &one;
  if (!nearest) return -1;
  // Fixed before the second pass, which changes nearest; otherwise the row would drift along with
  // each better candidate.
  float row = along(*nearest);
  for (const Other& one : others)
    if (along(one) > tolerance && along(one) - row <= tolerance &&
        std::abs(one.offset.x) < std::abs(nearest->offset.x))
      nearest = &one;
  return indexOf(nearest);
}

Ref<ScrollView> listAround(const Control& widget) {
  return widget.object().getAbove<ScrollView>();
}

}  // namespace

// --- panels

void IptvManager::InitButtons(IptvPanel& panel, bool showFinger) {
  if (!panel.fingerContainer) panel.fingerContainer = Object::create("FingerContainer", panel.object());
  m_panels.insert(levelOf(panel), {panel, showFinger});
  // A panel that was put in under another one leaves the keys and the focus where they are.
  if (m_panels.back().CurrentPanel == Ref(panel)) takeTop();
}

// A window of a panel stands on that panel only: a message may lie over both.
std::vector<IptvManager::PanelInfo>::iterator IptvManager::levelOf(const IptvPanel& panel) {
  auto around = std::ranges::find_if(
      m_panels, [&](const PanelInfo& one) { return panel.object().isBelow(one.CurrentPanel->object()); });
  if (around == m_panels.end()) return around;
  const Object& whole = around->CurrentPanel->object();
  // Passes the surrounding panel and the windows already on it, so a new window comes after them
  // but before an unrelated message. The walk starts at the surrounding panel's own entry, so
  // isBelow has to hold for an object and itself.
  return std::ranges::find_if_not(around, m_panels.end(), [&](const PanelInfo& one) {
    return one.CurrentPanel->object().isBelow(whole);
  });
}

void IptvManager::outPanel(IptvPanel& pe) {
  std::erase_if(m_panels, [&](const PanelInfo& one) { return one.CurrentPanel == Ref(pe); });
  if (m_current == Ref(pe)) takeTop();
}

void IptvManager::raise(const Object& panel) {
  auto isOnIt = [&](const PanelInfo& one) { return one.CurrentPanel->object().isBelow(panel); };
  // If a part of this panel is on top already, the focus stays untouched, since takeTop would
  // choose it anew.
  if (m_panels.empty() || isOnIt(m_panels.back())) return;
  // Both groups keep their inner order: Shop, Window of Shop, Message becomes Message, Shop,
  // Window of Shop.
  std::ranges::stable_partition(m_panels, std::not_fn(isOnIt));
  takeTop();
}

void IptvManager::takeTop() {
  HideFingerTip();
  // Has to be read before m_current is replaced. With no current panel, the answer of the last one
  // is kept.
  if (m_current) m_wasFight = m_current->isFight();
  m_current = m_panels.empty() ? nullptr : m_panels.back().CurrentPanel;
  Button::panelsChanged();
  bool isTalk = m_current && m_current->buttonList.empty();  // which has a pause of its own
  if (m_wasFight && !isTalk) Button::playInterrupted();
  // An index of the old panel says nothing about the new one. If 0 stayed here and the new panel
  // also began at 0, RefreshButtonID would see no change and not report the move.
  m_focus = -1;
  RefreshButtonID();
}

void IptvManager::buttonsAdded(const IptvPanel& panel, int place, int count) {
  // With the focus on 2, three buttons put in at 1 make it 5; put in at 3 they leave it alone.
  if (m_current == Ref(panel) && m_focus >= place) m_focus += count;
}

void IptvManager::resized(const IptvPanel& panel) {
  if (m_current == Ref(panel) && !m_usesTouch && focused()) ScrollView::reveal(focused()->object());
}

void IptvManager::RefreshButtonID() {
  // The panel's default button comes first, then the first enabled one in list order. If there is
  // none, the focus stays at -1.
  int before = std::exchange(m_focus, -1);
  if (!m_current) return;
  if (m_current->CheckButtonEnable(m_current->defaultButtonIndex)) m_focus = m_current->defaultButtonIndex;
  for (int i = 0; m_focus < 0 && i < int(m_current->buttonList.size()); ++i)
    if (m_current->CheckButtonEnable(i)) m_focus = i;
  if (m_focus != before) Button::focusMoved();
  if (showsFinger()) setFingerTip();
}

bool IptvManager::CheckUIComponentVisible(Vec3 worldPos) const {
  Vec2 place = UICamera->toViewport(worldPos);
  return Rect{0, 0, 1, 1}.contains(place);
}

// A list shows whichever of its rows has the focus.
bool IptvManager::isInSight(const Control& widget) const {
  Vec3 place = widget.object().position();
  Ref<ScrollView> list = listAround(widget);
  if (!list) return CheckUIComponentVisible(place);
  // The list with the focus counts all its rows as in sight, as long as the list itself is on the
  // screen. In other lists the row's position must lie within the list's bounds.
  bool hasFocus = focused() && listAround(*focused()) == list;
  Vec2 inList = list->object().toLocal(place);
  return CheckUIComponentVisible(list->object().position()) &&
         (hasFocus || list->rectangle().bounds().contains(inList));
}

// --- keys

void IptvManager::MainControl() {
  // Comes before the keys, so that they meet a focus that was checked in this frame.
  watch();
  for (std::size_t i = 0; i < std::size(kKeys); ++i) {
    if (std::ranges::any_of(kKeys[i].codes, Input::isHeld)) press(kKeys[i], m_isDown[i]);
    if (std::ranges::any_of(kKeys[i].codes, Input::wasReleased)) release(m_isDown[i]);
  }
}

void IptvManager::press(const Key& key, bool& isDown) {
  // Noted even if nobody takes the key: one held since before a text was finished then counts as
  // held, not as a new press.
  bool isHeld = std::exchange(isDown, true);
  if (!m_current || Input::isAskedForText()) return;  // somebody writes a space
  if (isHeld) return ((*m_current).*key.hold)();
  if (std::exchange(m_usesTouch, false)) comeBack();
  // The panel's own operation may close the panel or change the focus, so both are looked at again
  // after it.
  if (((*m_current).*key.press)() || !m_current || !m_current->CheckButtonEnable(m_focus)) return;
  key.way == Vec2(0) ? click() : move(key.way);
  if (showsFinger()) setFingerTip();
}

void IptvManager::release(bool& isDown) {
  isDown = false;
  // Emptied before the call, so the widget is let go once. The click may have switched it off
  // meanwhile, hence the test.
  Ref<Control> widget = std::exchange(m_pressed, {});
  if (widget && widget->isRunning()) widget->onPointerUp({.finger = Pointer::kRemote});
}

// From fingers, which may have scrolled the focus out of sight. Whoever used them has not seen where it stands.
void IptvManager::comeBack() {
  Button::focusShown();
  // While the focus is -1, isInSight exempts no list, so a row that was scrolled away isn't in
  // sight merely because it had the focus.
  int before = std::exchange(m_focus, -1);
  if (m_current->CheckButtonEnable(before))
    m_focus = before;
  else
    RefreshButtonID();
  if (showsFinger()) setFingerTip();
}

void IptvManager::click() {
  Ref<Control> widget = focused();
  if (widget->object().get<Button>() || widget->object().get<Toggle>()) {
    // Remembered before the click, which may change the panel and the focus; release still finds
    // the widget that was pressed.
    m_pressed = widget;
    widget->onPointerDown({.finger = Pointer::kRemote});  // it gives way as under a finger
    Pointers::click(widget->object());
  }
  if (m_current && !m_current->CheckButtonEnable(m_focus)) RefreshButtonID();
}

void IptvManager::move(Vec2 way) {
  Ref<ScrollView> list = listAround(*focused());
  int next = list ? nextWidget(way, list) : -1;  // a list scrolls to its end before the focus leaves it
  if (next < 0) next = nextWidget(way, {});
  if (next < 0) return;
  // Set before focus is called, which then finds the index unchanged and doesn't call
  // Button::focusMoved.
  m_focus = next;  // by himself, so he need not wait
  focus(*m_current, next);
}

void IptvManager::focus(const IptvPanel& panel, int button) {
  if (m_current != Ref(panel)) return;
  if (std::exchange(m_focus, button) != button) Button::focusMoved();
  // Needs a valid index, as focused gives none for one outside buttonList. The test for an enabled
  // button comes after the scrolling, which can change what is in sight.
  ScrollView::reveal(focused()->object());
  if (!m_current->CheckButtonEnable(m_focus)) RefreshButtonID();
  if (showsFinger()) setFingerTip();
}

// As whatever carries both sees it: the rows of a panel that still grows lie as far apart as when it stands, also in its first
// frame, when it has no size.
Vec2 IptvManager::wayTo(Control& widget) const {
  Control& here = *focused();
  // Climbs to the nearest object that carries both widgets. Its own scale is left out of the
  // distance: at a scale of 0.1, rows 100 units apart would otherwise measure 10 and pass for one
  // row under the default tolerance of 20.
  const Object* both = widget.object().parent();
  while (both->parent() && !here.object().isBelow(*both)) both = both->parent();
  auto centreOf = [both](Control& one) {
    Vec3 centre(one.rectangle().bounds().centre(), 0);
    for (const Object* object = &one.object(); object != both; object = object->parent())
      centre = object->localPosition() + object->localRotation() * (object->localScale() * centre);
    return Vec2(centre);
  };
  return centreOf(widget) - centreOf(here);
}

int IptvManager::nextWidget(Vec2 way, const Ref<ScrollView>& list) const {
  std::vector<Other> others;
  for (int i = 0; i < int(m_current->buttonList.size()); ++i) {
    if (i == m_focus || !m_current->CheckButtonEnable(i)) continue;
    Control& widget = *m_current->buttonList[i];
    // With a list given, only widgets in that same list are candidates; with none, all enabled
    // ones are.
    if (!list || listAround(widget) == list) others.push_back({i, wayTo(widget)});
  }
  return way.y == 0 ? nextBeside(others, way.x, yOffsetMax) : nextInColumn(others, way.y, yOffsetMax);
}

// --- the finger

void IptvManager::setFingerTip() {
  if (!fingerTemplate || !focused()) return;
  Object& container = *m_current->fingerContainer;
  // One finger is handed from panel to panel; a new copy is made only if there is none or the old
  // one is leaving.
  if (!m_finger || m_finger->isLeaving()) m_finger = fingerTemplate->copyInactive(container);
  m_finger->setParent(container);
  m_finger->setLocalScale(Vec3(1));
  container.makeLastSibling();
  m_finger->setActive(!m_usesTouch);
  // Placed at once, not just in the late frame, and after setActive, because placeFinger skips an
  // inactive finger.
  placeFinger();
}

void IptvManager::ReSetFingerTip() {
  if (m_finger && m_current && !m_current->buttonList.empty()) setFingerTip();
}

void IptvManager::HideFingerTip() {
  if (m_finger) m_finger->setActive(false);
}

void IptvManager::watch() {
  if (Input::isPointerDown()) {
    m_usesTouch = true;
    HideFingerTip();
  }
  if (!m_current || m_current->buttonList.empty() || m_current->CheckButtonEnable(m_focus)) return;
  RefreshButtonID();
  // Without a focus setFingerTip returns early, so the finger would go on standing at the old
  // widget.
  if (m_focus < 0) HideFingerTip();
}

// After all that moves widgets has had its turn.
void IptvManager::placeFinger() {
  if (!m_finger || !m_finger->isActive() || !focused()) return;
  Rect place = placeOf(*focused());
  m_finger->setLocalPosition(Vec3(place.centre(), 0));
  if (Ref<Rectangle> frame = m_finger->get<Rectangle>()) frame->setSize({place.width, place.height});
}

Rect IptvManager::placeOf(Control& widget) const {
  Rect own = widget.rectangle().bounds();
  auto onPanel = [&](float x, float y) {
    return Vec2(m_current->object().toLocal(widget.object().toWorld({x, y, 0})));
  };
  // Two opposite corners are carried over, so scales between widget and panel are included: bounds
  // of 100 by 40 at a scale of 1.5 give 150 by 60.
  Vec2 low = onPanel(own.x, own.y), size = onPanel(own.right(), own.top()) - low;
  return {low.x, low.y, size.x, size.y};
}

bool IptvManager::showsFinger() const {
  return !m_panels.empty() && m_panels.back().IsShowFinger;
}

Ref<Control> IptvManager::focused() const {
  // The list may have become shorter since the index was set, so both ends are tested.
  bool isWidget = m_current && m_focus >= 0 && m_focus < int(m_current->buttonList.size());
  return isWidget ? m_current->buttonList[m_focus] : nullptr;
}

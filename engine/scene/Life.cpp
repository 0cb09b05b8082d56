/*
 * Takes components through placing, creation, enabling, first frame, disabling and destruction,
 * with flags on each that tell how far it has come. Changes of the tree enter through `follow`,
 * which first updates the activity of the objects and then calls hooks from a list made
 * beforehand, since a hook may change the tree again. Running components stand in `frameLists`,
 * which the steps of a frame walk over. Ended entities lose their references at once but are
 * deleted only in `deleteEnded`, so plain pointers to them hold until then.
 */
#include "engine/scene/Life.h"

#include <deque>

#include "engine/base/Guard.h"
#include "engine/base/Routine.h"
#include "engine/scene/Class.h"
#include "engine/scene/DelayedCalls.h"
#include "engine/scene/Roots.h"
#include "engine/scene/Standstill.h"

namespace {

// The number in a row is its index here and in `Component::m_places`, and the steps of a frame
// pick their list by it, so all three must agree.
HookList frameLists[] = {
    {0, Hook::FixedStep, &Component::onFixedStep, "a fixed step"},
    {1, Hook::Frame, &Component::onFrame, "a frame"},
    {2, Hook::LateFrame, &Component::onLateFrame, "a late frame"},
    {3, Hook::Overlay, &Component::onOverlay, "an overlay"},
};

// These run, but stay out of `frameLists` until their first frame. One that is switched off and on
// meanwhile stands here twice.
Refs<Component> waitingForFirstFrame;
std::vector<Handle> ending;                     // these end with this frame
std::vector<std::unique_ptr<Entity>> toDelete;  // these have ended, but may still be on the call stack

bool isAlive(const Component& component) {
  return Handle(&component).target();
}

void callHook(Component& component, Hook hook, void (Component::*call)(), const char* name) {
  if (component.type().hooks().has(hook)) guarded(name, &component, [&] { (component.*call)(); });
}

// A list of components for one walk over the tree. The lists are used again, so that a walk allocates nothing.
class Walk {
 public:
  // A hook may start a walk within a walk, so each depth has its own list. A deque keeps the
  // references of the outer walks valid when it grows at its end.
  Walk() : m_components(depth < kept.size() ? kept[depth] : kept.emplace_back()) { ++depth; }
  ~Walk() {
    m_components.clear();
    --depth;
  }
  std::vector<Component*>& components() { return m_components; }

 private:
  static inline std::deque<std::vector<Component*>> kept;
  static inline std::size_t depth = 0;
  std::vector<Component*>& m_components;
};

}  // namespace

void HookList::add(Component& component) {
  if (!component.type().hooks().has(m_hook) || component.m_places[m_place] >= 0) return;
  component.m_places[m_place] = static_cast<int>(m_components.size());
  m_components.push_back(&component);
}

void HookList::remove(Component& component) {
  int& place = component.m_places[m_place];
  if (place < 0) return;
  // Erasing would shift the later entries while `run` may be walking over them, and their places
  // would be wrong.
  m_components[place] = nullptr;
  m_hasGaps = true;
  place = -1;
}

void HookList::run() {
  // The count is taken first, so a component that a hook removes and adds again stands behind it
  // and is not called twice in one run.
  for (std::size_t i = 0, count = m_components.size(); i < count; ++i)
    if (Component* component = m_components[i]; component && !Standstill::holds(component->object()))
      guarded(m_name, component, [&] { (component->*m_call)(); });
  if (m_hasGaps) closeGaps();
}

void HookList::closeGaps() {
  std::erase(m_components, nullptr);
  for (std::size_t i = 0; i < m_components.size(); ++i)
    m_components[i]->m_places[m_place] = static_cast<int>(i);
  m_hasGaps = false;
}

void Life::collect(Object& object, std::vector<Component*>& components) {
  for (Component* component : object.m_components)
    if (isAlive(*component)) components.push_back(component);
  for (Object* child : object.m_children) collect(*child, components);
}

void Life::spreadActivity(Object& object) {
  bool active =
      object.m_isActiveSelf && !object.m_isEnding && (!object.m_parent || object.m_parent->m_isActive);
  if (active == object.m_isActive) return;
  object.m_isActive = active;
  if (active)
    ++object.m_activations;
  else
    Routine::stopAllOf(object);
  for (Object* child : object.m_children) spreadActivity(*child);
}

void Life::follow(Object& object) {
  bool before = object.m_isActive;
  spreadActivity(object);
  if (object.m_isActive == before) return;
  // The passes run one after another, so that a creation hook finds the others placed and an
  // enabling hook finds them created. Each step checks its component again, since an earlier hook
  // may have changed it.
  Walk walk;
  collect(object, walk.components());
  if (object.m_isActive)
    for (Component* component : walk.components()) place(*component);
  for (Component* component : walk.components()) create(*component);
  for (Component* component : walk.components()) settle(*component);
}

void Life::placeAll(Object& object) {
  Walk walk;
  collect(object, walk.components());
  for (Component* component : walk.components()) place(*component);
}

void Life::place(Component& component) {
  // Placing is not recorded, so the hook comes again on each call until the component is created.
  if (component.m_isCreated || !isAlive(component)) return;
  callHook(component, Hook::Placed, &Component::onPlaced, "placing");
}

void Life::create(Component& component) {
  if (component.m_isCreated || component.m_isEnding || !component.object().isActive()) return;
  component.m_isCreated = true;
  callHook(component, Hook::Created, &Component::onCreated, "creation");
}

// A component runs while it is enabled and its object is active. If this has changed, the component is told.
void Life::settle(Component& component) {
  bool should = component.m_isCreated && component.m_isEnabled && !component.m_isEnding &&
                component.object().isActive();
  if (should == component.m_isRunning) return;
  // Set before the hooks, so that a hook that switches the component back comes in here as a new
  // change.
  component.m_isRunning = should;
  component.object().treeChanged();
  if (!should) {
    for (HookList& list : frameLists) list.remove(component);
    callHook(component, Hook::Disabled, &Component::onDisabled, "disabling");
    return;
  }
  ++component.m_runs;
  // It is listed before the enabling hook, so if that hook switches it off again, there is an
  // entry to remove.
  if (component.m_hadFirstFrame)
    for (HookList& list : frameLists) list.add(component);
  else
    waitingForFirstFrame.push_back(component);
  callHook(component, Hook::Enabled, &Component::onEnabled, "enabling");
}

void Life::componentAdded(Component& component) {
  if (component.object().isActive()) place(component);
  create(component);
  settle(component);
}

void Life::componentSwitched(Component& component) {
  settle(component);
}

void Life::firstFrames() {
  Refs<Component> waiting = std::exchange(waitingForFirstFrame, {});
  for (Ref<Component>& ref : waiting) {
    Component* component = ref.get();
    if (!component || !component->m_isRunning || component->m_hadFirstFrame) continue;
    component->m_hadFirstFrame = true;
    callHook(*component, Hook::FirstFrame, &Component::onFirstFrame, "the first frame");
    // If the hook switched it off, `settle` adds it when it runs again, since `m_hadFirstFrame` is
    // set by now.
    if (component->m_isRunning)
      for (HookList& list : frameLists) list.add(*component);
  }
}

void Life::fixedStep() {
  frameLists[0].run();
}
void Life::frame() {
  frameLists[1].run();
}
void Life::lateFrame() {
  frameLists[2].run();
}
void Life::overlay() {
  frameLists[3].run();
}

// The caller sets `m_isLeaving` first: in `deleteEnded`, an object without it only has its ended
// components taken off its list.
void Life::destroyAtFrameEnd(Object& object) {
  ending.emplace_back(&object);
}
void Life::destroyAtFrameEnd(Component& component) {
  ending.emplace_back(&component);
}

void Life::end(Component& component) {
  // This makes `settle` stop the component, so that the disabling hook comes before the
  // destruction hook. One that was never created gets neither.
  component.m_isEnding = true;
  settle(component);
  if (std::exchange(component.m_isCreated, false))
    callHook(component, Hook::Destroyed, &Component::onDestroyed, "destruction");
}

// The hooks may move objects out of the subtree or into it, so it is searched until nothing is left.
void Life::endAll(Object& object) {
  for (bool isAnyLeft = true; isAnyLeft;) {
    isAnyLeft = false;
    Walk walk;
    collect(object, walk.components());
    for (Component* component : walk.components()) {
      // An earlier hook may have ended this one or moved it out, and what was moved out lives on.
      if (!component->m_isCreated || !component->object().isBelow(object)) continue;
      end(*component);
      isAnyLeft = true;
    }
  }
}

void Life::destroyNow(Component& component) {
  if (component.m_isEnding) return;
  component.m_isLeaving = true;
  end(component);
  component.stopRoutines();
  // It stays in the object's list until the frame ends, since somebody may be walking over this list.
  ending.emplace_back(&component.object());
  retire(component);
}

void Life::destroyNow(Object& object) {
  if (object.m_isEnding) return;
  object.m_isLeaving = object.m_isEnding = true;
  follow(object);  // stops its routines, disables its components
  endAll(object);
  object.detach();
  retire(object);
}

// References to it are none from now on, but its memory stays until the frame ends.
void Life::retire(Component& component) {
  // A component that was destroyed before its object is still in the object's list, and a second
  // entry in `toDelete` would delete it twice.
  if (!isAlive(component)) return;
  component.retire();
  toDelete.emplace_back(&component);
}

void Life::retire(Object& object) {
  if (!Ref(object)) return;
  for (Component* component : object.m_components) retire(*component);
  for (Object* child : object.m_children) retire(*child);
  object.retire();
  toDelete.emplace_back(&object);
}

void Life::deleteEnded() {
  for (std::size_t i = 0; i < ending.size(); ++i) {  // hooks may add to the list
    Entity* entity = ending[i].target();
    if (auto component = dynamic_cast<Component*>(entity)) destroyNow(*component);
    if (auto object = dynamic_cast<Object*>(entity)) {
      // An object that is not leaving is here because one of its components ended. The pointers to
      // ended components have to go before their memory does.
      if (object->m_isLeaving)
        destroyNow(*object);
      else
        std::erase_if(object->m_components, [](Component* c) { return !isAlive(*c); });
    }
  }
  ending.clear();
  // The last component that refers to a template may end here. Then the objects of the template end, too, in the next
  // round.
  static std::vector<std::unique_ptr<Entity>> deleted;
  // The swap leaves `toDelete` empty, so a destructor can add to it while `deleted` is being
  // cleared.
  for (; !toDelete.empty(); deleted.clear()) deleted.swap(toDelete);
}

void Life::announce(Hook hook, void (Component::*call)()) {
  Walk walk;
  for (Object* root : {&Roots::kept(), &Roots::scene()}) collect(*root, walk.components());
  for (Component* component : walk.components())
    if (component->m_isRunning) callHook(*component, hook, call, "an announcement");
}

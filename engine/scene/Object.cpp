/*
 * Keeps the tree of objects and tells `Life` when a change may switch something on or off. In
 * `m_children` the first `m_childCount` entries are the living children, and destroyed ones
 * follow; `attach`, `detach` and `setSiblingIndex` keep this order, and look-ups stop at the
 * count. Above the topmost objects stand hidden roots, which `parent` conceals while `m_parent`
 * still points to them.
 */
#include "engine/scene/Object.h"

#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "engine/scene/Copier.h"
#include "engine/scene/DelayedCalls.h"
#include "engine/scene/Life.h"
#include "engine/scene/Project.h"
#include "engine/scene/Roots.h"

namespace {

// Visits all objects of one depth before those of the next.
template <class Fits>
Ref<Object> findBreadthFirst(Object& start, Fits&& fits) {
  RecycledList<Object*> level{&start};
  for (std::size_t i = 0; i < level.size(); ++i) {
    Object* object = level[i];
    if (fits(*object)) return object;
    for (int child = 0; child < object->childCount(); ++child) level.push_back(&object->child(child));
  }
  return {};
}

}  // namespace

Object& Object::make(std::string name, const Ref<Object>& parent, bool active) {
  // A parent that is gone throws here, before anything is allocated.
  Object& place = placeBelow(parent);
  Object& object = *new Object;
  object.m_name = std::move(name);
  object.m_isActiveSelf = active;
  object.attach(place);
  object.setAbove(object.parent(), false);
  Life::follow(object);
  return object;
}

Object& Object::create(std::string name, const Ref<Object>& parent) {
  return make(std::move(name), parent, true);
}

Object& Object::createInactive(std::string name, const Ref<Object>& parent) {
  return make(std::move(name), parent, false);
}

std::string Object::path() const {
  const Object* above = parent();
  return above ? above->path() + "/" + m_name : m_name;
}

void Object::setTag(std::string tag) {
  Project::requireTag(tag);
  m_tag = std::move(tag);
}

bool Object::hasTag(std::string_view tag) const {
  Project::requireTag(tag);
  return m_tag == tag;
}

void Object::setLayerOfAll(int layer) {
  m_layer = layer;
  for (int i = 0; i < m_childCount; ++i) m_children[i]->setLayerOfAll(layer);
}

void Object::setActive(bool active) {
  if (m_isActiveSelf == active) return;
  // Below an inactive parent this has no effect yet; the flag counts once the parent becomes
  // active.
  m_isActiveSelf = active;
  Life::follow(*this);
}

// --- the tree

Object* Object::parent() const {
  return m_parent && !m_parent->m_isRoot ? m_parent : nullptr;
}

Object& Object::root() {
  Object* top = this;
  while (Object* above = top->parent()) top = above;
  return *top;
}

void Object::treeChanged() {
  static std::uint32_t latest = 0;  // no two trees ever share a version
  root().m_treeVersion = ++latest;
}

Object& Object::placeBelow(const Ref<Object>& parent) {
  // An empty reference means the top of the scene. One whose object is gone is not equal to it and
  // throws when it is followed.
  return parent == Ref<Object>() ? Roots::scene() : *parent;
}

void Object::attach(Object& parent) {
  m_parent = &parent;
  // With A, B and the destroyed X, `m_childCount` is 2. A new C goes to index 2, before X, and the
  // count becomes 3.
  if (m_isLeaving) {
    parent.m_children.push_back(this);
  } else {
    parent.m_children.insert(parent.m_children.begin() + parent.m_childCount, this);
    ++parent.m_childCount;
  }
  treeChanged();
}

void Object::detach() {
  if (!m_parent) return;
  // Called while the parent is still known, so that the tree it leaves gets a new version.
  // `attach` does the same for the tree it enters.
  treeChanged();
  auto& siblings = m_parent->m_children;
  auto place = std::find(siblings.begin(), siblings.end(), this);
  // The position decides and not `m_isLeaving`, since `Life::destroyNow` sets that flag while the
  // object may still stand among the living.
  if (place - siblings.begin() < m_parent->m_childCount) --m_parent->m_childCount;
  siblings.erase(place);
  m_parent = nullptr;
}

void Object::setParent(const Ref<Object>& parent, Pose pose) {
  if (!Ref(this)) throw NoneRef(typeid(Object));
  // Without a parent, an object of the scene stays in the scene, and one that is kept across scenes stays kept.
  Object& place = parent == Ref<Object>() ? *root().m_parent : *parent;
  if (place.isBelow(*this)) throw std::logic_error("an object cannot stand below itself");
  if (&place == this->parent()) return;
  detach();
  attach(place);
  // The pose is set after the move, as it depends on the new parent, and before `follow`, whose
  // hooks may read it.
  setAbove(this->parent(), pose == Pose::KeepWorld);
  Life::follow(*this);
}

Object& Object::child(int index) const {
  if (index < 0 || index >= m_childCount)
    throw std::out_of_range(path() + " has no child " + std::to_string(index));
  return *m_children[index];
}

Refs<Object> Object::children() const {
  return {m_children.begin(), m_children.begin() + m_childCount};
}

int Object::siblingIndex() const {
  if (!m_parent) return 0;
  const auto& siblings = m_parent->m_children;
  return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Object::setSiblingIndex(int index) {
  // A destroyed object has to stay behind the living ones.
  if (m_isLeaving || !m_parent) return;
  treeChanged();
  auto& siblings = m_parent->m_children;
  // Of three children the last has index 2, so 10 becomes 2 and -5 becomes 0. After the erasure
  // `index` is the final position: A moved to 1 in A, B, C gives B, A, C.
  index = std::clamp(index, 0, m_parent->m_childCount - 1);
  siblings.erase(siblings.begin() + siblingIndex());
  siblings.insert(siblings.begin() + index, this);
}

void Object::makeLastSibling() {
  setSiblingIndex(std::numeric_limits<int>::max());
}

bool Object::isBelow(const Object& other) const {
  for (const Object* object = this; object; object = object->m_parent)
    if (object == &other) return true;
  return false;
}

// --- look-ups

Ref<Object> Object::find(std::string_view path) const {
  std::size_t slash = path.find('/');
  std::string_view first = path.substr(0, slash);
  for (int i = 0; i < m_childCount; ++i) {
    Object* child = m_children[i];
    if (child->m_name != first) continue;
    if (slash == std::string_view::npos) return child;
    // If the first child called Body has no Arm, the path Body/Arm is still looked for in the next
    // child of that name.
    if (Ref<Object> found = child->find(path.substr(slash + 1))) return found;
  }
  return {};
}

Ref<Object> Object::findBelow(std::string_view name) {
  return findBreadthFirst(*this, [&](const Object& object) { return object.m_name == name; });
}

Ref<Object> Object::findTagged(std::string_view tag) {
  Project::requireTag(tag);
  return findBreadthFirst(*this, [&](const Object& object) { return object.m_tag == tag; });
}

Ref<Component> Object::get(std::string_view className) const {
  const Class* wanted = Class::named(className);
  if (!wanted) return {};
  for (Component* component : m_components)
    if (!component->m_isLeaving && component->type().derivesFrom(*wanted)) return component;
  return {};
}

// --- components and messages

void requireOwnDescription(const Class& description, const std::type_info& type) {
  // A class without one would inherit that of its base. `add` would then make an object of the
  // base and cast it to the derived class.
  if (description.cppType() != type)
    throw std::logic_error(std::string(type.name()) + " has no class description of its own");
}

Component& Object::add(const Class& description) {
  if (!Ref(this)) throw NoneRef(typeid(Object));
  Component& component = *description.make();
  // The object and its list are set before `componentAdded`, since the hooks called there may ask
  // for either.
  component.m_object = this;
  m_components.push_back(&component);
  Life::componentAdded(component);
  return component;
}

void Object::send(std::string_view operation, const Argument& argument, Receiver receiver) {
  bool received = false;
  eachComponent([&](Component& component) {
    const Operation* found = component.type().findOperation(operation);
    if (!found) return;
    received = true;
    found->call(component, argument);
  });
  if (!received && receiver == Receiver::Required)
    Console::error("nothing on {} answers to {}", path(), operation);
}

// --- copies and ends

Object& Object::copy(const Ref<Object>& parent) const {
  return Copier::copy(*this, parent, {});
}

Object& Object::copyAt(Vec3 position, const Quat& rotation, const Ref<Object>& parent) const {
  return Copier::copy(*this, parent, {.position = position, .rotation = rotation});
}

Object& Object::copyInactive(const Ref<Object>& parent) const {
  return Copier::copy(*this, parent, {.inactive = true});
}

void Object::destroy() {
  if (m_isLeaving || !Ref(this)) return;
  Object* parent = m_parent;
  // It moves behind the living children but keeps its parent, so its activity does not change and
  // its components go on until `Life::deleteEnded`. The flag is set between the two steps because
  // `attach` chooses the position by it.
  detach();
  m_isLeaving = true;
  attach(*parent);
  Life::destroyAtFrameEnd(*this);
}

void Object::destroyLater(float seconds) {
  DelayedCalls::destroy(*this, seconds);
}
void Object::destroyNow() {
  Life::destroyNow(*this);
}

bool Object::isLeaving() const {
  // Destroying an object sets the flag on that object alone, so the ones below it have to look
  // upwards.
  for (const Object* object = this; object; object = object->m_parent)
    if (object->m_isLeaving) return true;
  return false;
}

void Object::keepAcrossScenes() {
  if (!Ref(this)) throw NoneRef(typeid(Object));
  // Only topmost objects stand directly below a hidden root, so the whole tree changes over.
  Object& top = root();
  top.detach();
  top.attach(Roots::kept());
  Life::follow(top);
}

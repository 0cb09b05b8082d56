#include "engine/physics/Contacts.h"

#include "engine/base/Guard.h"
#include "engine/physics/CollisionWorld.h"
#include "engine/scene/Class.h"
#include "engine/scene/Standstill.h"

namespace {

using Activations = std::pair<std::uint32_t, std::uint32_t>;  // the smaller number first

struct Contact {
  Activations activations;
  Ref<Collider> one, other;
  bool isTouching = true;
  // Which side has heard of its beginning. A listener may destroy either side at that moment. Then nobody after this
  // listener hears of the contact any more.
  bool isKnownToOne = false, isKnownToOther = false;
  const Component* latest = nullptr;  // this listener, while its side hears of the beginning
};

struct Event {
  Hook hook;
  void (Component::*call)(Collider&);
  const char* name;
};
constexpr Event kEnter{Hook::ContactEnter, &Component::onContactEnter, "the start of a contact"};
constexpr Event kStay{Hook::ContactStay, &Component::onContactStay, "a contact"};
constexpr Event kExit{Hook::ContactExit, &Component::onContactExit, "the end of a contact"};

// The contacts are in the order in which their colliders were switched on. Both lists keep their memory from step to
// step.
std::vector<Contact> contacts;
std::vector<std::pair<Collider*, Collider*>> touching;
// The contacts of each collider by index. The list is made when a collider is destroyed, at most once between two
// steps.
std::vector<std::pair<Handle, std::size_t>> byCollider;

bool isEarlier(const Contact& a, const Contact& b) {
  return a.activations < b.activations;
}

// The references are copies, since the calls may end colliders.
void tell(const Event& event, Contact& contact, Ref<Collider> listener, Ref<Collider> other) {
  if (!listener || !other || !listener->object().isActive()) return;
  const Component* last = contact.latest;
  bool isOver = false;
  listener->object().eachComponent([&](Component& component) {
    if (isOver || !listener || !other) return;
    isOver = &component == last;
    if (!component.type().hooks().has(event.hook)) return;
    if (event.hook == Hook::ContactEnter) contact.latest = &component;
    guarded(event.name, &component, [&] { (component.*event.call)(*other); });
  });
  if (event.hook == Hook::ContactEnter) contact.latest = nullptr;
}

// Whoever stands still hears of it when he goes on.
void goOn(Contact& contact, bool& isKnown, Ref<Collider> listener, Ref<Collider> other) {
  if (!listener || !other || Standstill::holds(listener->object())) return;
  tell(std::exchange(isKnown, true) ? kStay : kEnter, contact, listener, other);
}

void goOn(Contact& contact) {
  goOn(contact, contact.isKnownToOne, contact.one, contact.other);
  goOn(contact, contact.isKnownToOther, contact.other, contact.one);
}

void finish(Contact& contact) {
  if (std::exchange(contact.isKnownToOne, false)) tell(kExit, contact, contact.one, contact.other);
  if (std::exchange(contact.isKnownToOther, false)) tell(kExit, contact, contact.other, contact.one);
}

void listByCollider() {
  for (std::size_t i = 0; i < contacts.size(); ++i) {
    byCollider.emplace_back(contacts[i].one.handle(), i);
    byCollider.emplace_back(contacts[i].other.handle(), i);
  }
  std::sort(byCollider.begin(), byCollider.end());
}

}  // namespace

void Contacts::step() {
  CollisionWorld::get().findTouching(touching);
  for (Contact& contact : contacts) contact.isTouching = false;
  for (std::size_t known = contacts.size(); auto [one, other] : touching) {
    if (one->m_activation > other->m_activation) std::swap(one, other);
    Contact contact{{one->m_activation, other->m_activation}, one, other};
    auto end = contacts.begin() + known, same = std::lower_bound(contacts.begin(), end, contact, isEarlier);
    if (same != end && same->activations == contact.activations)
      same->isTouching = true;
    else
      contacts.push_back(contact);
  }
  std::sort(contacts.begin(), contacts.end(), isEarlier);
  byCollider.clear();

  for (Contact& contact : contacts) {  // the calls may switch colliders, but they do not change this list
    if (!contact.isTouching)
      finish(contact);
    else if (isOn(contact.one, contact.activations.first) && isOn(contact.other, contact.activations.second))
      goOn(contact);
  }
  std::erase_if(contacts, [](const Contact& contact) { return !contact.isTouching; });
  byCollider.clear();
}

void Contacts::end(const Collider& collider) {
  if (byCollider.empty()) listByCollider();
  Handle wanted = Ref(collider).handle();
  auto first = std::lower_bound(byCollider.begin(), byCollider.end(), std::pair(wanted, std::size_t(0)));
  // This loop uses an index, since the calls may end other colliders.
  for (std::size_t i = first - byCollider.begin(); i < byCollider.size() && byCollider[i].first == wanted;
       ++i)
    finish(contacts[byCollider[i].second]);
}

bool Contacts::isOn(const Ref<Collider>& collider, std::uint32_t activation) {
  return collider && collider->m_activation == activation;
}

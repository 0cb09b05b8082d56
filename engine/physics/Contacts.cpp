#include "engine/physics/Contacts.h"

#include "engine/base/Guard.h"
#include "engine/physics/CollisionWorld.h"
#include "engine/scene/Class.h"

namespace {

using Activations = std::pair<std::uint32_t, std::uint32_t>;  // the older one first

struct Contact {
  Activations activations;
  Ref<Collider> one, other;
  bool isTouching = true;
  bool isKnown = false;  // both sides heard of its beginning
};

struct Event {
  Hook hook;
  void (Component::*call)(Collider&);
  const char* name;
};
constexpr Event kEnter{Hook::ContactEnter, &Component::onContactEnter, "the start of a contact"};
constexpr Event kStay{Hook::ContactStay, &Component::onContactStay, "a contact"};
constexpr Event kExit{Hook::ContactExit, &Component::onContactExit, "the end of a contact"};

// In the order in which their colliders were switched on. Both lists keep their room from step to step.
std::vector<Contact> contacts;
std::vector<std::pair<Collider*, Collider*>> touching;

bool isEarlier(const Contact& a, const Contact& b) {
  return a.activations < b.activations;
}

void tell(const Event& event, const Ref<Collider>& listener, const Ref<Collider>& other) {
  if (!listener || !other || !listener->object().isActive()) return;
  listener->object().eachComponent([&](Component& component) {
    if (!component.type().hooks().has(event.hook) || !listener || !other) return;
    guarded(event.name, &component, [&] { (component.*event.call)(*other); });
  });
}

void tellBoth(const Event& event, const Contact& contact) {
  Ref<Collider> one = contact.one, other = contact.other;
  tell(event, one, other);
  tell(event, other, one);
}

void finish(Contact& contact) {
  if (std::exchange(contact.isKnown, false)) tellBoth(kExit, contact);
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

  for (Contact& contact : contacts) {  // the calls may switch colliders, but this list stays as it is
    if (!contact.isTouching)
      finish(contact);
    else if (isOn(contact.one, contact.activations.first) && isOn(contact.other, contact.activations.second))
      tellBoth(std::exchange(contact.isKnown, true) ? kStay : kEnter, contact);
  }
  std::erase_if(contacts, [](const Contact& contact) { return !contact.isTouching; });
}

void Contacts::end(const Collider& collider) {
  for (Contact& contact : contacts)
    if (contact.one.get() == &collider || contact.other.get() == &collider) finish(contact);
}

bool Contacts::isOn(const Ref<Collider>& collider, std::uint32_t activation) {
  return collider && collider->m_activation == activation;
}

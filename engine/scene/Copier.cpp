/*
 * Copies an object with its components and children in three walks over the original. The first
 * builds the new tree and notes in each original's `m_copy` which twin it got, the second copies
 * the fields and turns references within the tree to the twins, and the third clears the notes.
 * Only then does the copy join its parent and come under the care of Life.
 */
#include "engine/scene/Copier.h"

#include "engine/base/Guard.h"
#include "engine/scene/Class.h"
#include "engine/scene/Life.h"

namespace {

// This does not look at the fields of a record, since one of them may be a list of the same records.
bool mayHoldReferences(const Type& type) {
  // A list is judged by its elements. Types that pass none of these tests are copied without a
  // search for references.
  const Type& one = type.kind == Type::Kind::List ? *type.element : type;
  return one.target || one.element || one.record;
}

}  // namespace

Object& Copier::copy(const Object& original, const Ref<Object>& parent, const Options& options) {
  Object& place = Object::placeBelow(parent);
  Object& source = const_cast<Object&>(original);  // only `m_copy` changes, and it is reset below
  Object& copy = copyTree(source, nullptr);
  // All twins must exist by now, because a field may refer to a component or child anywhere in the
  // tree.
  copyFields(source);
  // A note left behind would make a later copy of another object point its references to this
  // one's twins.
  forgetCopies(source);

  copy.m_name += "(Clone)";
  if (options.inactive) copy.m_isActiveSelf = false;
  // Joining comes after the walks, so they do not meet the copy even if the parent lies inside the
  // original.
  copy.attach(place);
  copy.setAbove(copy.parent(), false);
  if (parent && !options.isUnread) Life::placeAll(copy);
  if (options.position) {
    copy.setPosition(*options.position);
    copy.setRotation(options.rotation);
  }
  Life::follow(copy);
  return copy;
}

Object& Copier::copyTree(Object& original, Object* parent) {
  Object& copy = *new Object;
  original.m_copy = &copy;
  copy.m_name = original.m_name;
  copy.m_tag = original.m_tag;
  copy.m_layer = original.m_layer;
  copy.m_isActiveSelf = original.m_isActiveSelf;
  copy.copyPose(original);
  if (parent) {
    copy.attach(*parent);
    copy.setAbove(parent, false);
  }
  original.eachComponent([&](Component& component) {
    // The twin is made from the component's real class, and its fields keep their defaults until
    // `copyFields`.
    Component* twin = component.type().make();
    twin->m_object = &copy;
    twin->m_isEnabled = component.m_isEnabled;
    component.m_copy = twin;
    copy.m_components.push_back(twin);
  });
  for (int i = 0; i < original.m_childCount; ++i) copyTree(*original.m_children[i], &copy);
  return copy;
}

void Copier::copyFields(Object& original) {
  original.eachComponent([&](Component& component) {
    component.type().each([&](const Field& field) {
      guarded("copying", &component, [&] {
        if (mayHoldReferences(*field.type))
          field.copy(component.m_copy, &component, [&](void* value) { pointToCopies(*field.type, value); });
        else
          field.copy(component.m_copy, &component);
      });
    });
  });
  for (int i = 0; i < original.m_childCount; ++i) copyFields(*original.m_children[i]);
}

void Copier::forgetCopies(Object& original) {
  original.m_copy = nullptr;
  original.eachComponent([](Component& component) { component.m_copy = nullptr; });
  for (int i = 0; i < original.m_childCount; ++i) forgetCopies(*original.m_children[i]);
}

void Copier::pointToCopies(const Type& type, void* value) {
  if (type.target) {
    Entity* target = type.target(value);
    // A target outside the copied tree has no twin, so the copy goes on sharing it with the
    // original. An empty reference stays empty.
    if (target && target->m_copy) type.aim(value, target->m_copy);
  } else if (type.element) {
    // Lists and records are searched to any depth, so a reference in a record in a list is found
    // too.
    for (std::size_t i = 0; i < type.count(value); ++i) pointToCopies(*type.element, type.at(value, i));
  } else if (type.record) {
    type.record->each([&](const Field& field) {
      field.edit(value, [&](void* inner) { pointToCopies(*field.type, inner); });
    });
  }
}

/*
 * Lists the values of an object as text to read and write, and its argument-free operations as
 * closures to run. fieldsOf puts six plain fields first, then walks the components: addFields
 * follows the class descriptions down through nested records and makes a closure pair for each
 * value with a text form. A pair stores no value, only the route of fields to it and a function
 * that fetches the owner, so every read shows the present state. Changes to a record are encoded
 * again after each write, while fields of other components are changed in place.
 */
#include "app/roads/ObjectFields.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "engine/scene/Scene.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/scenery/BuildGroup.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "leveldata/editor/DataSerializableBehavior.h"
#include "leveldata/editor/RecordOrigin.h"
#include "leveldata/format/DataSerializable.h"
#include "leveldata/format/RecordTextEdit.h"

namespace {

using Kind = Type::Kind;
using Path = std::vector<const Field*>;  // from a component or record to a value inside it

// Each field hands its value to a callback, and the next field starts from there, so look runs
// inside the callbacks of all fields above. The path must hold at least one field.
void view(const void* owner, std::span<const Field* const> path,
          const std::function<void(const void*)>& look) {
  path.front()->view(
      owner, [&](const void* value) { path.size() == 1 ? look(value) : view(value, path.subspan(1), look); });
}

// The same descent for changes. The change happens while every outer field is still in its own
// edit, so whatever those do after their callbacks already sees the new value.
void edit(void* owner, std::span<const Field* const> path, const std::function<void(void*)>& change) {
  path.front()->edit(
      owner, [&](void* value) { path.size() == 1 ? change(value) : edit(value, path.subspan(1), change); });
}

// References to objects have no text, and lists with a factory have objects of their own.
bool hasText(const Field& field) {
  // A list is judged by its elements: a list of numbers has text, a list of objects has none.
  const Type& type = field.type->kind == Kind::List ? *field.type->element : *field.type;
  auto mark = std::any_cast<DataSerializable>(&field.mark);
  bool hasObjects = field.type->kind == Kind::List && mark && mark->factory;
  // This relies on the order of Type::Kind: whatever has a text form must stand before Object
  // there.
  return type.kind < Kind::Object && !hasObjects;
}

// The object shows its pose itself.
bool isPose(const Field& field) {
  static constexpr std::string_view kPose[] = {
      "position", "rotation", "scale", "localPosition", "localRotation", "localScale"};
  // The type counts as well as the key, so a plain number that happens to be called "scale" stays
  // in the list.
  bool isPart = field.type->kind == Kind::Vec3 || field.type->kind == Kind::Quat;
  return isPart && std::ranges::find(kPose, field.key) != std::end(kPose);
}

// The collider shows its box itself, and what stands there is stored.
bool isBoxOfCollider(const EditedField& field) {
  // The endings begin with a dot, so they fit behind any class name but not a field whose name
  // merely ends in the same letters.
  static constexpr std::string_view kBox[] = {
      ".data.center", ".data.size", ".data.colliderCenter", ".data.colliderSize", ".data.colliderRadius"};
  return std::ranges::any_of(kBox, [&](std::string_view end) { return field.name.ends_with(end); });
}

// Records are flattened into dotted names: owner "Box." with a record "data" that holds "size"
// gives "Box.data.size". Only the values at the ends get an entry, and the path grows by one field
// per level.
void addFields(const Fields& fields, const std::string& owner, const Path& above,
               const std::function<void*()>& target, const std::function<void()>& changed,
               std::vector<EditedField>& found) {
  fields.each([&](const Field& field) {
    if (!hasText(field) || isPose(field)) return;
    Path path = above;
    path.push_back(&field);
    std::string name = owner + field.key;
    if (field.type->kind == Kind::Record)
      return addFields(*field.type->record, name + ".", path, target, changed, found);
    // The closures outlive this call, so they hold copies of the path and of target. The owner is
    // fetched at each use.
    auto read = [path, target] {
      std::string text;
      view(target(), path,
           [&](const void* value) { text = RecordTextEdit::print(*path.back()->type, value); });
      return text;
    };
    // When the text cannot be parsed, the exception leaves before changed is called, so nothing is
    // encoded then.
    auto write = [path, target, changed](const std::string& text) {
      edit(target(), path, [&](void* value) { RecordTextEdit::parse(*path.back()->type, text, value); });
      changed();
    };
    found.push_back({name, read, write});
  });
}

// For values that are reached by a getter and a setter instead of a field. The text is parsed into
// a fresh value first, so a bad one throws before the setter is called.
template <class T>
EditedField plainField(const char* name, std::function<T()> get, std::function<void(const T&)> set) {
  return {name,
          [get] {
            T value = get();
            return RecordTextEdit::print(typeOf<T>(), &value);
          },
          [set](const std::string& text) {
            T value{};
            RecordTextEdit::parse(typeOf<T>(), text, &value);
            set(value);
          }};
}

// Only one scheme is switched on, and the scene does not find what stands in the others.
Ref<Object> objectAt(const std::string& path) {
  // "A/B/C" looks up "A" in the scene and then "B/C" below it, switched on or not. Without a slash
  // the whole path is the name of the top object.
  std::size_t slash = path.find('/');
  Ref<Object> top = Scene::find(path.substr(0, slash));
  return top && slash != path.npos ? top->find(path.substr(slash + 1)) : top;
}

// The check comes before the move: an object below one of its own descendants would close a circle
// in the tree.
void hangBelow(Object& object, const std::string& path) {
  Ref<Object> parent = objectAt(path);
  if (!parent || parent->isBelow(object)) throw std::runtime_error("there is no object " + path);
  object.setParent(parent);
}

// The changed record is encoded first and the one at the root after it, if there is one.
void storeRecord(DataSerializableBehavior& behavior) {
  behavior.UpdateEncodedDataThroughSerializedObject();
  if (Ref<DataSerializableBehavior> root = behavior.GetParentDataSerializableBehavior())
    root->UpdateEncodedDataThroughSerializedObject();
}

}  // namespace

std::vector<EditedField> ObjectFields::fieldsOf(Object& object) {
  Ref<Object> self = object;
  // The record of a scheme is made anew of its parts.
  bool isScheme = object.get<ObstacleGroup>() || object.get<BuildGroup>();
  // These six keep their places at the front. RoadEditor remembers a chosen field by its index in
  // this list, so the order has to be the same at each call.
  std::vector<EditedField> found{
      plainField<std::string>(
          "name", [self] { return self->name(); }, [self](const std::string& name) { self->setName(name); }),
      plainField<std::string>(
          "parent", [self] { return self->parent() ? self->parent()->path() : ""; },
          [self](const std::string& path) { hangBelow(*self, path); }),
      plainField<bool>(
          "active", [self] { return self->isActiveSelf(); }, [self](bool on) { self->setActive(on); }),
      plainField<Vec3>(
          "position", [self] { return self->localPosition(); },
          [self](const Vec3& place) { self->setLocalPosition(place); }),
      plainField<Vec3>(
          "rotation", [self] { return self->localEuler() + Vec3(0); },
          [self](const Vec3& degrees) { self->setLocalEuler(degrees); }),
      plainField<Vec3>(
          "scale", [self] { return self->localScale(); },
          [self](const Vec3& scale) { self->setLocalScale(scale); }),
  };
  // Fields of a record stand without a prefix, those of other components behind the name of their
  // class. A RecordOrigin is left out altogether.
  object.eachComponent([&](Component& component) {
    Ref<Component> owner = component;
    if (auto behavior = dynamic_cast<DataSerializableBehavior*>(&component)) {
      IDataSerializable data = behavior->GetDataSerializable();
      Ref<DataSerializableBehavior> holder = *behavior;
      if (data && !isScheme)
        addFields(
            data.description(), "", {}, [data] { return data.record(); }, [holder] { storeRecord(*holder); },
            found);
    } else if (!dynamic_cast<RecordOrigin*>(&component)) {
      addFields(
          component.type(), component.type().name() + ".", {},
          [owner] { return static_cast<void*>(&*owner); }, [] {}, found);
    }
  });
  if (object.get<Collider>()) std::erase_if(found, isBoxOfCollider);
  return found;
}

// Operations of a class come before those of its bases. The closures refer to the operation
// itself, so the list from EditedScene has to outlive them.
std::vector<EditedOperation> ObjectFields::operationsOf(Object& object) {
  std::vector<EditedOperation> found;
  object.eachComponent([&](Component& component) {
    Ref<Component> owner = component;
    for (const Class* type = &component.type(); type; type = type->base())
      for (const Operation& operation : EditedScene::operationsOf(*type))
        if (operation.kind == ArgumentKind::None)
          found.push_back({operation.name, [owner, &operation] {
                             // An operation that answers false counts as failed. The exception
                             // carries that to whoever runs it.
                             if (operation.call(*owner, {}) == Argument(false))
                               throw std::runtime_error(operation.name + " was not possible");
                           }});
  });
  // Obstacle numbers begin at 1: the first prefab name gets 1, the second 2.
  if (Ref<ObstacleGroup> scheme = object.get<ObstacleGroup>())
    for (int id = 0; const std::string& name : SpawnManager::instance->prefabNames)
      found.push_back({"Create" + name, [scheme, id = ++id] { scheme->CreateObstacle(id); }});
  return found;
}

/*
 * Builds objects from the XML of a template or a scene in two passes. `readChildren` walks the
 * elements, makes objects and components and notes them with their elements in `m_unread`;
 * `readValues` then goes through that list and fills in attributes and fields. References can
 * therefore name objects that stand further down in the file. While values are read, paths start
 * from `m_top` or `m_reading`, and `m_values` calls back into this class for references and
 * signals.
 */
#include "engine/scene/TemplateReader.h"

#include <sstream>

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/scene/Copier.h"
#include "engine/scene/Project.h"
#include "engine/scene/Roots.h"
#include "engine/scene/Template.h"

namespace {

constexpr const char *kCopy = "copy", *kOriginal = "of";   // <copy of="Figures/Imp"/>
constexpr const char *kChange = "at", *kChanged = "path";  // <at path="ArmR" .../> changes a part of the copy
constexpr const char* kSockets = "into";                   // <copy of="Weapons/Fan" into="HandR; HandL"/>

// Attributes that every object has. They set the pose of a widget, too, which its rectangle then moves to its anchor.
struct OwnAttribute {
  const char* name;
  void (*read)(Object& object, const std::string& text);
};

// Throws for text that does not read, so no setter in `kOwnAttributes` gets a default value in its
// place.
template <class T>
T parsed(const std::string& text) {
  T value{};
  if (!parseValue(typeOf<T>(), text, &value)) throw std::invalid_argument("\"" + text + "\" does not read");
  return value;
}

// The third number may be left out, as in "20 -40" for a widget.
Vec3 parsedPosition(const std::string& text) {
  // Two numbers are tried first: "20 -40" becomes (20, -40, 0), while "1 2 3" has to fail as a
  // `Vec2` to be read as a `Vec3`.
  Vec2 flat;
  return parseValue(typeOf<Vec2>(), text, &flat) ? Vec3(flat, 0) : parsed<Vec3>(text);
}

// These names go before the fields of components: a field called "scale" can be set only in its
// component's own element, not among the attributes of the object.
constexpr OwnAttribute kOwnAttributes[] = {
    {"name", [](Object& o, const std::string& text) { o.setName(text); }},
    {"tag", [](Object& o, const std::string& text) { o.setTag(text); }},
    {"layer", [](Object& o, const std::string& text) { o.setLayerOfAll(Project::layer(text)); }},
    {"active", [](Object& o, const std::string& text) { o.setActive(parsed<bool>(text)); }},
    {"position", [](Object& o, const std::string& text) { o.setLocalPosition(parsedPosition(text)); }},
    {"rotation", [](Object& o, const std::string& text) { o.setLocalEuler(parsed<Vec3>(text)); }},
    {"scale", [](Object& o, const std::string& text) { o.setLocalScale(parsed<Vec3>(text)); }},
};

// Points the reference to the object, or to its first component of the right class.
bool aim(const Type& type, void* reference, Object& object) {
  bool fits = type.kind == Type::Kind::Object && type.aim(reference, &object);
  // Once a component has taken the reference, `||` skips the others, so the first that fits wins.
  object.eachComponent([&](Component& component) { fits = fits || type.aim(reference, &component); });
  return fits;
}

std::string classNeeded(const Type& reference) {
  for (const Class* one : Class::all())
    if (one->cppType() == *reference.targetClass) return one->name();
  return "component that fits";  // an interface has no name in content
}

// What is added to a copy belongs to the copy's layer, unless it has one of its own.
void adoptLayer(Object& added, int layer) {
  // Layer 0, the first in the project, counts as none here.
  if (added.layer() == 0) added.setLayer(layer);
  for (const Ref<Object>& child : added.children()) adoptLayer(*child, layer);
}

// The case of the first letter alone tells the element of a component from the others, so a short
// name in project.xml has to start in lower case.
bool isClassName(const char* name) {
  return std::isupper(static_cast<unsigned char>(name[0]));
}

}  // namespace

TemplateReader::TemplateReader(const AssetFile& file)
    : m_file(file.file.string(), file.text()), m_values(m_file) {
  // Both functions hold `this`, so the reader has to stay where it was made.
  m_values.readReference =
      [this](const Type& type, const std::string& text, pugi::xml_node place, void* value) {
        readReference(type, text, place, value);
      };
  m_values.readReferences =
      [this](const Type& type, const std::string& text, pugi::xml_node place, void* list) {
        readReferences(type, text, place, list);
      };
}

Object& TemplateReader::readTemplate() {
  // `m_top` is set only when the first pass returns, so nothing in that pass may resolve a path
  // through `target`.
  m_top = readObject(m_file.root(), Roots::templates());
  if (!m_top) throw std::runtime_error("its first element is no object");
  readValues();
  return *m_top;
}

// The root element stands for the scene itself: a component right below it goes onto the scene's
// root object, and its own attributes are not read.
void TemplateReader::readScene(Object& scene) {
  m_top = &scene;
  readChildren(m_file.root(), scene);
  readValues();
}

// --- first the objects and components

void TemplateReader::readChildren(pugi::xml_node element, Object& parent) {
  std::vector<Component*> brought;  // these came with the short name of the element or with its template
  // Collected before the loop, so that a component added by one element is not taken for a brought
  // one when the next element has the same class.
  parent.eachComponent([&](Component& component) { brought.push_back(&component); });
  for (pugi::xml_node child : element.children()) {
    if (child.type() != pugi::node_element) continue;
    // With `into` the whole element is read once for each socket, so "HandR; HandL" gives two
    // separate objects.
    if (isClassName(child.name()))
      readComponent(child, parent, brought);
    else if (child.name() == std::string_view(kChange))
      for (Object* part : parts(child, kChanged, parent)) readInto(child, part);
    else if (child.attribute(kSockets))
      for (Object* socket : parts(child, kSockets, parent)) readObject(child, *socket);
    else
      readObject(child, parent);
  }
}

// Finds parts of a copy by their paths or by their names, wherever they stand: "Body/Arm; ArmL".
std::vector<Object*> TemplateReader::parts(
    pugi::xml_node element, const char* attribute, Object& parent) const {
  std::vector<Object*> found;
  // The added semicolon gives an empty attribute one empty path instead of none, so the loop still
  // runs once for it.
  std::istringstream paths(element.attribute(attribute).value() + std::string(";"));
  for (std::string one; std::getline(paths, one, ';');) {
    std::string path(trimmed(one));
    Ref<Object> part = parent.find(path);
    if (!part) part = parent.findBelow(path);
    if (part)
      found.push_back(part.get());
    else
      m_file.report(element, "there is nothing at \"" + path + "\"");
  }
  return found;
}

Object* TemplateReader::readObject(pugi::xml_node element, Object& parent) {
  bool isCopy = element.name() == std::string_view(kCopy);
  Object* made = isCopy ? makeCopy(element, parent) : makeObject(element, parent);
  // Comes before the children are read, so that they take the layer from this object in turn. A
  // `layer` attribute is read only in the second pass and then replaces it.
  if (made && parent.layer() != 0) adoptLayer(*made, parent.layer());
  return readInto(element, made);
}

Object* TemplateReader::readInto(pugi::xml_node element, Object* object) {
  if (!object) return nullptr;
  // The name is set here and not with the other values, since paths need it.
  if (pugi::xml_attribute name = element.attribute("name")) object->setName(name.value());
  // Noted before the children, so outer attributes are read first and the `layer` of a child can
  // still replace the one that its parent has set on all below.
  m_unread.push_back({element, object, nullptr});
  readChildren(element, *object);
  return object;
}

Object* TemplateReader::makeObject(pugi::xml_node element, Object& parent) {
  std::string kind = element.name();
  const Project::Element* known = Project::element(kind);
  if (!known && kind != "object") {
    m_file.report(element, "there is no element <" + kind + ">");
    return nullptr;
  }
  // With a template, the components listed for the short name are not used. The object is called
  // by the short name, not by the template's, unless a `name` attribute changes it.
  if (known && !known->model.empty()) {
    Object* object = copyTemplate(known->model, parent, element);
    if (object) object->setName(kind);
    return object;
  }
  Object& object = Object::create(kind, &parent);
  std::istringstream classes(known ? known->components : "");
  for (std::string name; classes >> name;) addComponent(name, object, element);
  return &object;
}

Object* TemplateReader::makeCopy(pugi::xml_node element, Object& parent) {
  return copyTemplate(element.attribute(kOriginal).value(), parent, element);
}

Object* TemplateReader::copyTemplate(const std::string& path, Object& parent, pugi::xml_node place) {
  if (!Resources::exists<Template>(path)) {
    m_file.report(place, "there is no template \"" + path + "\"");
    return nullptr;
  }
  // The pointer must be held while copying, since the original is destroyed with its template. A
  // file that exists but does not load gives no object, and the children of its element are then
  // left out.
  auto source = Resources::load<Template>(path);
  if (!source) return nullptr;
  Object& object = Copier::copy(*source->original, parent, {.isUnread = true});
  object.setName(source->original->name());
  return &object;
}

void TemplateReader::readComponent(pugi::xml_node element, Object& object, std::vector<Component*>& brought) {
  auto same = std::find_if(brought.begin(), brought.end(), [&](Component* component) {
    return component->type().name() == element.name();
  });
  Component* component = nullptr;
  if (same != brought.end()) {
    component = *same;
    brought.erase(same);  // a second element of the class adds a second one
  } else {
    component = addComponent(element.name(), object, element);
  }
  // A component that could not be made is not noted, so its values are left out.
  if (component) m_unread.push_back({element, &object, component});
}

Component* TemplateReader::addComponent(const std::string& className, Object& object, pugi::xml_node place) {
  const Class* description = Class::named(className);
  Component* component = nullptr;
  if (description)
    m_file.attempt(place, [&] { component = &object.add(*description); });
  else
    m_file.report(place, "there is no class " + className);
  return component;
}

// --- then their values

void TemplateReader::readValues() {
  for (const Unread& unread : m_unread) {
    // Paths with "./" and "../" and the search for an operation start here, so it has to be set
    // for each entry, that of a component too.
    m_reading = unread.object;
    if (unread.component)
      m_file.attempt(unread.element, [&] {
        m_values.readFields(unread.component->type(), unread.element, unread.component);
      });
    else
      readAttributes(unread);
  }
  // Runs when all values of the file have been read, so a reference that the file sets anywhere is
  // kept. Only components with an element of their own in this file are looked at.
  for (const Unread& unread : m_unread)
    if (unread.component) findByName(*unread.component);
  m_unread.clear();
}

// A reference that the file leaves out is set to the object below the component that has the name of the field.
void TemplateReader::findByName(Component& component) {
  component.type().each([&](const Field& field) {
    if (!field.type->target) return;
    Entity* known = nullptr;
    field.view(&component, [&](const void* value) { known = field.type->target(value); });
    // A reference that already points somewhere stays, even if an object below has the name of the
    // field.
    Ref<Object> named = known ? nullptr : component.object().findBelow(field.key);
    // The component's own object may share the name but does not count. The result of `aim` is
    // dropped: an object with the right name but no fitting class changes nothing and is not
    // reported.
    if (named && named.get() != &component.object())
      field.edit(&component, [&](void* value) { aim(*field.type, value, *named); });
  });
}

bool TemplateReader::readOwnAttribute(Object& object, const std::string& name, const std::string& text) {
  for (const OwnAttribute& own : kOwnAttributes)
    if (name == own.name) return own.read(object, text), true;
  return false;
}

void TemplateReader::readAttributes(const Unread& unread) {
  std::string_view kind = unread.element.name();
  for (pugi::xml_attribute attribute : unread.element.attributes()) {
    std::string name = attribute.name();
    // The first pass has used these. `of` and `path` are passed over only on the elements they
    // belong to, so elsewhere they can name fields; `into` is passed over everywhere.
    if ((kind == kCopy && name == kOriginal) || (kind == kChange && name == kChanged) || name == kSockets)
      continue;
    m_file.attempt(unread.element, [&] {
      if (readOwnAttribute(*unread.object, name, attribute.value())) return;
      bool isKnown = false;
      unread.object->eachComponent([&](Component& component) {
        // The first component with the field takes the value. If two have a "color", the second
        // can be set only through its own element.
        const Field* field = isKnown ? nullptr : component.type().find(name);
        if (!field) return;
        isKnown = true;
        field->edit(&component, [&](void* value) {
          m_values.readText(*field->type, attribute.value(), unread.element, value);
        });
      });
      if (!isKnown) m_file.report(unread.element, "nothing here has a field \"" + name + "\"");
    });
  }
}

void TemplateReader::readReference(const Type& type, const std::string& text, pugi::xml_node place,
                                   void* value) const {
  if (type.kind == Type::Kind::Calls) {
    std::istringstream calls(text);
    // The calls in the file replace those already in the list.
    type.resize(value, 0);
    for (std::string one; std::getline(calls, one, ';');) {
      Call call;
      // A call that does not resolve is dropped before the list grows, so no empty one stays in
      // it. Semicolons part the text even within parentheses.
      if (!readCall(one, place, call)) continue;
      std::size_t count = type.count(value);
      type.resize(value, count + 1);
      *static_cast<Call*>(type.at(value, count)) = call;
    }
    return;
  }
  // Empty text leaves the reference as it is, without a report.
  Object* object = text.empty() ? nullptr : target(text, place);
  if (object && !aim(type, value, *object))
    m_file.report(place, "\"" + text + "\" has no " + classNeeded(type));
}

// "Shelf/*/Price" finds the object "Price" below each child of "Shelf", in their order. Children without one are
// skipped.
void TemplateReader::readReferences(const Type& type, const std::string& text, pugi::xml_node place,
                                    void* list) const {
  std::size_t star = text.find('*'), before = type.count(list);
  std::string_view path = text, rest = path.substr(star + 1);
  if (rest.starts_with('/')) rest.remove_prefix(1);
  Object* shelf = target(path.substr(0, star ? star - 1 : 0), place);
  if (!shelf) return;
  for (const Ref<Object>& child : shelf->children()) {
    Ref<Object> found = rest.empty() ? child : child->find(rest);
    std::size_t count = type.count(list);
    // `aim` needs a place in the list to write to, so one is added first and taken away again if
    // the child does not fit.
    type.resize(list, count + 1);
    if (!found || !aim(*type.element, type.at(list, count), *found)) type.resize(list, count);
  }
  if (type.count(list) == before) m_file.report(place, "nothing fits \"" + text + "\"");
}

// A path starts at the top of the file, as "Body/Arm", at the object itself, as "./Arm", or at its parent, as "../Arm".
// The top itself is "/".
Object* TemplateReader::target(std::string_view path, pugi::xml_node place) const {
  Object* start = m_top;
  std::string_view rest = path;
  // Takes off a whole step with its slash: "." matches "." and "./Arm", but not "../Arm".
  auto skip = [&](std::string_view prefix) {
    if (rest != prefix && !rest.starts_with(std::string(prefix) + "/")) return false;
    rest.remove_prefix(std::min(prefix.size() + 1, rest.size()));
    return true;
  };
  // For "../../Arm" the start is the object being read; the loop climbs two parents and leaves
  // "Arm" for `find`. A climb past the last parent ends with null and a report.
  if (skip("."))
    start = m_reading;
  else if (rest.starts_with(".."))
    start = m_reading;
  else if (rest.starts_with("/"))
    rest.remove_prefix(1);
  while (start && skip("..")) start = start->parent();
  if (start && !rest.empty()) start = start->find(rest).get();
  if (!start) m_file.report(place, "there is no object \"" + std::string(path) + "\"" + likelyMeant(path));
  return start;
}

std::string TemplateReader::likelyMeant(std::string_view path) const {
  // Looks for the last step of the path anywhere below the top: if "Arm" is not found but stands
  // below "Body", the report proposes "Body/Arm".
  Ref<Object> found = m_top->findBelow(path.substr(path.rfind('/') + 1));
  if (!found || found == m_top) return "";
  std::string whole = found->name();
  for (Object* above = found->parent(); above && above != m_top; above = above->parent())
    whole = above->name() + "/" + whole;
  return ", but a \"" + whole + "\"";
}

// "OnClose" and "OnPick(3)" call the operation on this object or on the nearest one above that has it.
// "Body:Play(Walk)" names the object by its path.
bool TemplateReader::readCall(std::string_view text, pugi::xml_node place, Call& call) const {
  text = trimmed(text);
  // In "OnPick(3)" the bracket is at 6 of 9 characters, so the argument is the one character "3".
  // It is cut off before the colon is looked for, so an argument may hold a colon.
  if (std::size_t open = text.find('('); open != std::string_view::npos && text.ends_with(')')) {
    call.argument = text.substr(open + 1, text.size() - open - 2);
    text = text.substr(0, open);
  }
  std::size_t colon = text.rfind(':');
  call.operation = trimmed(text.substr(colon == std::string_view::npos ? 0 : colon + 1));

  const Operation* operation = nullptr;
  auto look = [&](Object& object) {
    object.eachComponent([&](Component& component) {
      if (!operation) operation = component.type().findOperation(call.operation);
    });
    if (operation) call.target = object;
    return operation != nullptr;
  };
  if (colon != std::string_view::npos) {
    Object* object = target(text.substr(0, colon), place);
    if (!object) return false;
    // With a path only this object is asked, not those above it.
    look(*object);
  } else {
    for (Object* object = m_reading; object && !look(*object);) object = object->parent();
  }
  // Parsed here only as a check, while the element is at hand for a report. The call keeps the
  // text, and `Call::run` parses it again.
  Argument constant;
  if (!operation)
    m_file.report(place, "nothing here answers to \"" + call.operation + "\"");
  else if (!call.argument.empty() && !parseArgument(operation->kind, call.argument, constant))
    m_file.report(place, call.operation + " cannot take \"" + call.argument + "\"");
  else
    return true;
  return false;
}

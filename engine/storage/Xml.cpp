/*
 * Turns XML into values and back, led by the `Type` and `Record` descriptions of the values. An
 * `XmlFile` parses the text, and `completeFromModel` and `fillIn` rewrite the tree, so they have
 * to run before an `XmlReader` walks it. The reader descends from fields through elements to texts
 * and hands mistakes to its two callbacks. The writers go the other way: `writeRecord` writes the
 * stored fields, `writeChanges` only those that differ from a fresh value. The reader must
 * understand both forms, so a change of a form concerns both sides.
 */
#include "engine/storage/Xml.h"

#include <sstream>

#include "engine/base/Console.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Resources.h"

namespace {

using Kind = Type::Kind;

constexpr int kDeepestElement = 200;
// A file that is like itself has no end of models, so `completeFromModel` counts them: ten in a
// row pass, the eleventh throws.
constexpr int kMostModels = 10;  // files that are like another one, which is like another one

constexpr const char* kKind = "kind";  // the attribute with the class of a record

bool hasKinds(const Type& type) {
  return type.kind == Kind::Pointer && type.family().members().size() > 1;
}

bool isReference(const Type& type) {
  return type.kind == Kind::Object || type.kind == Kind::Component || type.kind == Kind::Calls ||
         type.kind == Kind::Bound;
}

// True for a list whose values can contain blanks.
bool isJoined(const Type& type) {
  if (type.kind != Kind::List || hasTextForm(type)) return false;
  return isReference(*type.element) || type.element->kind == Kind::Asset || hasTextForm(*type.element);
}

bool isNone(const Type& type, const void* value) {
  return type.kind == Kind::Pointer && !type.held(value);
}

std::string listed(const Names& names) {
  std::string list;
  for (const Names::Entry& entry : names.entries()) list.append(list.empty() ? "" : ", ").append(entry.name);
  return list;
}

std::string kindsOf(const Family& family) {
  std::string names;
  for (const Family::Member& member : family.members())
    names.append(names.empty() ? "" : ", ").append(member.name);
  return names;
}

void setText(pugi::xml_node element, const std::string& text) {
  // The parser would ignore a text of blanks only.
  bool isBlank = trimmed(text).empty() && !text.empty();
  element.append_child(isBlank ? pugi::node_cdata : pugi::node_pcdata).set_value(text.c_str());
}

// True when only the class of the record must be written.
bool isFresh(const Type& type, const Held& held) {
  AnyValue fresh = type.make();
  held.member->create(fresh.get());
  return equalFields(*held.member->record, held.record, type.held(fresh.get()).record);
}

void writeKind(const Type& type, const Held& held, pugi::xml_node element) {
  if (hasKinds(type)) element.append_attribute(kKind).set_value(held.member->name.c_str());
}

// The first attribute with this value, for example "$ink". The name "$" finds any value that begins with "$".
pugi::xml_attribute findValue(pugi::xml_node element, std::string_view name) {
  // `find_node` visits what is below the element, not the element itself, so the attributes that
  // give values are not taken for places to fill. A name must be the whole value: "2 $ink" does
  // not match "$ink".
  pugi::xml_attribute found;
  element.find_node([&](pugi::xml_node inner) {
    found = inner.find_attribute([&](pugi::xml_attribute attribute) {
      std::string_view value = attribute.value();
      return name == "$" ? value.starts_with(name) : value == name;
    });
    return bool(found);
  });
  return found;
}

}  // namespace

const char* elementName(const Type& type) {
  // Every class of a family goes under the name of the first one, so a list has a single element
  // name and "kind" tells the classes apart.
  if (type.kind == Kind::Pointer) return type.family().members().front().record->name().c_str();
  return type.record ? type.record->name().c_str() : type.name;
}

XmlFile::XmlFile(std::string name, std::string text) : m_name(std::move(name)), m_text(std::move(text)) {
  // `load_buffer` parses a copy, so `m_text` stays as it came and the offsets of nodes still point
  // into it.
  auto result = m_document.load_buffer(m_text.data(), m_text.size());
  if (!result) throw std::runtime_error(place(result.offset) + ": " + result.description());
  refuseDeepNesting();
}

// Readers call themselves for each level, so a damaged file must not have thousands.
void XmlFile::refuseDeepNesting() const {
  // This walk must not call itself, or it would fail on the very files that it refuses. `depth`
  // counts the steps down from the document: the root element has 1, and a node at 201 throws.
  int depth = 0;
  for (pugi::xml_node node = m_document; node;) {
    if (pugi::xml_node child = node.first_child()) {
      if (++depth > kDeepestElement)
        throw std::runtime_error(place(child) + ": its elements are nested too deeply");
      node = child;
      continue;
    }
    while (node && !node.next_sibling()) node = node.parent(), --depth;
    if (node) node = node.next_sibling();
  }
}

// A text begins with the blanks before it.
std::string XmlFile::place(pugi::xml_node node) const {
  // A node that was made by code or copied from a model has the offset -1. The search then finds
  // nothing, and the clamp in the other `place` turns that into the first line.
  return place(std::ptrdiff_t(m_text.find_first_not_of(" \t\r\n", node.offset_debug())));
}

std::string XmlFile::place(std::ptrdiff_t offset) const {
  auto end = m_text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, m_text.size());
  return fmt::format("{}:{}", m_name, 1 + std::count(m_text.begin(), end, '\n'));
}

void XmlFile::report(pugi::xml_node place, const std::string& problem) const {
  Console::error("{}: {}", this->place(place), problem);
}

void XmlFile::completeFromModel(std::initializer_list<const char*> lists) {
  constexpr const char* kLike = "like";
  std::string path = root().attribute(kLike).value();
  if (path.empty()) return;
  root().remove_attribute(kLike);
  auto text = Resources::text(path);
  if (!text) throw std::runtime_error(fmt::format("{}: there is no \"{}\" to be like", place(root()), path));
  if (++m_models > kMostModels) throw std::runtime_error(m_name + ": it is like itself");
  XmlFile model(path, *text);
  // The count goes on in the model, which is completed first: with A like B and B like C, B has
  // the elements of C before A takes them over.
  model.m_models = m_models;
  model.completeFromModel(lists);

  // An empty comment marks the place before the first element; the reader skips it. Named elements
  // then follow the order of the model: with a, b there and b, c here, the result is a, b, c, with
  // b from here.
  pugi::xml_node last = root().prepend_child(pugi::node_comment);
  for (pugi::xml_node theirs : model.root().children()) {
    pugi::xml_attribute name = theirs.attribute("name");
    pugi::xml_node own = root().find_child_by_attribute(theirs.name(), "name", name.value());
    if (!name)
      root().append_copy(theirs);  // the elements of this file come first
    else
      last = own ? root().insert_move_after(own, last) : root().insert_copy_after(theirs, last);
  }
  for (pugi::xml_attribute theirs : model.root().attributes()) {
    pugi::xml_attribute own = root().attribute(theirs.name());
    std::string name = std::string("$") + theirs.name();
    // A model may have ink="#2a1018" only to fill its own "$ink". If nothing here asks for it, it
    // is left out, or it would be read as a field. The elements must be merged before this test,
    // because copied ones can bring "$ink" along.
    bool isSpare = findValue(model.root(), name) && !findValue(root(), name);
    if (!own && !isSpare)
      root().append_copy(theirs);
    else if (own && std::ranges::find(lists, std::string_view(theirs.name())) != lists.end())
      own.set_value(fmt::format("{} {}", theirs.value(), own.value()).c_str());
  }
}

// First the attributes of the element itself fill the names below it, and those that were used are
// removed, so that they are not read as fields. Then `other` fills the rest. Places that were
// filled before a throw stay filled.
void fillIn(pugi::xml_node element, pugi::xml_node other) {
  for (pugi::xml_attribute given = element.first_attribute(), next; given; given = next) {
    next = given.next_attribute();
    std::string name = std::string("$") + given.name();
    // A value that begins with "$" is not passed on: ink="$ink" would put "$ink" back into each
    // place, and the loop below would never end.
    if (*given.value() == '$' || !findValue(element, name)) continue;
    while (pugi::xml_attribute place = findValue(element, name)) place.set_value(given.value());
    element.remove_attribute(given);
  }
  while (pugi::xml_attribute place = findValue(element, "$")) {
    const char* value = other.attribute(place.value() + 1).value();
    // An empty value counts as missing here. Another name is refused, because this loop would find
    // it again.
    if (!*value || *value == '$')
      throw std::invalid_argument(fmt::format("nothing says what {} is", place.value()));
    place.set_value(value);
  }
}

void XmlReader::readFields(const Fields& fields, pugi::xml_node element, void* value) const {
  auto read = [&](const char* name, auto&& readValue) {
    if (const Field* field = fields.find(name)) {
      field->edit(value, [&](void* inner) { readValue(*field->type, inner); });
      std::string problem = field->problem(value);
      if (!problem.empty()) m_remark(element, fmt::format("{}: {}", name, problem));
    } else if (name != std::string_view(kKind)) {
      m_remark(element, fields.name() + " has no field \"" + name + "\"");
    }
  };
  // A repeated field is remarked but still read if the callback returns, so the last one wins.
  // Elements come after attributes: with 1 in the attribute and 2 in the element, the field ends
  // as 2.
  auto readOnce = [&](const char* name, bool isFirst, auto&& readValue) {
    if (!isFirst) m_remark(element, fmt::format("\"{}\" stands here twice", name));
    read(name, readValue);
  };
  remarkText(element);
  for (pugi::xml_attribute attribute : element.attributes())
    readOnce(attribute.name(), attribute == element.attribute(attribute.name()),
             [&](const Type& type, void* inner) { readText(type, attribute.value(), element, inner); });
  for (pugi::xml_node child : element.children())
    if (child.type() == pugi::node_element)
      readOnce(child.name(), child == element.child(child.name()) && !element.attribute(child.name()),
               [&](const Type& type, void* inner) { readElement(type, child, inner); });
  // This comes last, because whether a field is stored can depend on the values that were just
  // read.
  remarkUnstored(fields, element, value);
}

void XmlReader::remarkUnstored(const Fields& fields, pugi::xml_node element, const void* value) const {
  fields.each([&](const Field& field) {
    const char* key = field.key.c_str();
    if (!field.isStored(value) && (element.attribute(key) || element.child(key)))
      m_remark(element, fmt::format("\"{}\" has no meaning in this {}", key, fields.name()));
  });
}

// A name where a record belongs, say. `listed` is what the element is a list of.
void XmlReader::remarkText(pugi::xml_node element, const char* listed) const {
  for (pugi::xml_node child : element.children())
    if (child.type() == pugi::node_pcdata || child.type() == pugi::node_cdata) {
      std::string needed = listed ? fmt::format(": it is a list of <{}>", listed) : "";
      return m_remark(child, fmt::format("text has no meaning in <{}>{}", element.name(), needed));
    }
}

// For an unknown kind nothing is made, and the answer false stops `readPointer` before it reads
// fields for a class that was not found.
bool XmlReader::makeKind(const Type& type, std::string_view kind, pugi::xml_node place, void* pointer) const {
  const Family& family = type.family();
  const Family::Member* member = hasKinds(type) ? family.find(kind) : &family.members().front();
  if (member)
    member->create(pointer);
  else
    m_report(place, fmt::format("kind \"{}\" is none of {}", kind, kindsOf(family)));
  return member;
}

void XmlReader::readPointer(const Type& type, pugi::xml_node element, void* pointer) const {
  if (!makeKind(type, element.attribute(kKind).value(), element, pointer)) return;
  Held held = type.held(pointer);
  readFields(*held.member->record, element, held.record);
}

void XmlReader::readElement(const Type& type, pugi::xml_node element, void* value) const {
  if (type.kind == Kind::Record) return readFields(*type.record, element, value);
  if (type.kind == Kind::Pointer) return readPointer(type, element, value);
  // True when the element begins with text, as for a list in its text form. An element with
  // nothing in it gives false, so it is read as a list without values.
  bool isWritten = element.first_child().type() != pugi::node_element && element.first_child();
  if (type.kind != Type::Kind::List || (isWritten && hasTextForm(type)))
    return readText(type, element.text().get(), element, value);
  // The list is built apart and assigned at the end, so `value` keeps its old list if a callback
  // throws.
  AnyValue list = type.make();
  std::size_t count = 0;
  std::string_view expected = elementName(*type.element);
  remarkText(element, expected.data());
  for (pugi::xml_node child : element.children()) {
    if (child.type() != pugi::node_element) continue;
    if (m_checksNames && child.name() != expected) {
      m_remark(child, fmt::format("<{}> stands in a list of <{}>", child.name(), expected));
      continue;
    }
    // The list grows only for accepted elements, so a skipped one leaves no gap.
    type.resize(list.get(), ++count);
    readElement(*type.element, child, type.at(list.get(), count - 1));
  }
  type.assign(value, list.get());
}

// Reads a list from one text: "Plate/Close; Plate/Buy", "0 0 3; 0 0 8".
void XmlReader::readJoined(const Type& type, const std::string& text, pugi::xml_node place,
                           void* list) const {
  // Unlike `readElement`, this works in the list itself. "a; b" gives two values, "a;" one and an
  // empty text none, but the empty part in "a;;b" is read as a value too.
  type.resize(list, 0);
  std::istringstream parts(text);
  for (std::string part; std::getline(parts, part, ';');) {
    if (readReferences && isReference(*type.element) && part.find('*') != part.npos) {
      readReferences(type, std::string(trimmed(part)), place, list);
      continue;
    }
    std::size_t count = type.count(list);
    type.resize(list, count + 1);
    readText(*type.element, std::string(trimmed(part)), place, type.at(list, count));
  }
}

void XmlReader::readText(const Type& type, const std::string& text, pugi::xml_node place, void* value) const {
  if (isJoined(type)) return readJoined(type, text, place, value);
  if (isReference(type)) {
    if (readReference)
      readReference(type, text, place, value);
    else
      m_report(place, "a reference to a scene object has no meaning here");
  } else if (hasKinds(type)) {
    makeKind(type, text, place, value);
  } else if (type.kind == Kind::Asset) {
    // A broken file still exists, so `load` answers true, `Resources` logs the failure and no
    // second report comes from here. An empty text gives none without a report.
    if (!type.load(value, text)) m_report(place, "there is no \"" + text + "\"");
  } else if (!parseValue(type, text, value)) {
    std::string wanted = type.kind == Kind::Enumeration ? "one of " + listed(type.names()) : type.name;
    m_report(place, "\"" + text + "\" does not read as " + wanted);
  }
}

void writeRecord(const Record& record, const void* value, pugi::xml_node element) {
  record.each([&](const Field& field) {
    if (!field.isStored(value)) return;
    field.view(value, [&](const void* inner) {
      if (!isNone(*field.type, inner))
        writeElement(*field.type, inner, element.append_child(field.key.c_str()));
    });
  });
}

void writeElement(const Type& type, const void* value, pugi::xml_node element) {
  if (type.kind == Kind::Record) return writeRecord(*type.record, value, element);
  // Callers must test `isNone` first, because an empty pointer has no member to write.
  if (type.kind == Kind::Pointer) {
    Held held = type.held(value);
    writeKind(type, held, element);
    return writeRecord(*held.member->record, held.record, element);
  }
  if (type.kind == Kind::Asset) return setText(element, type.path(value));
  if (type.kind != Kind::List) return setText(element, printValue(type, value));
  for (std::size_t i = 0; i < type.count(value); ++i) {
    void* inner = type.at(const_cast<void*>(value), i);
    if (!isNone(*type.element, inner))
      writeElement(*type.element, inner, element.append_child(elementName(*type.element)));
  }
}

void writeChanges(const Record& record, const void* value, const void* fresh, pugi::xml_node element) {
  auto write = [&](const Field& field, const void* inner) {
    std::string text = printValue(*field.type, inner);
    // The present value has no name, so it is not written.
    if (field.type->kind == Kind::Enumeration && text.empty()) return;
    // The forms go from short to long: an attribute with the text, an attribute with the class
    // name alone, or an element with its own changes. `readText` takes the class name back through
    // `makeKind`.
    if (hasTextForm(*field.type))
      element.append_attribute(field.key.c_str()).set_value(text.c_str());
    else if (isNone(*field.type, inner))
      return;
    else if (hasKinds(*field.type) && isFresh(*field.type, field.type->held(inner)))
      element.append_attribute(field.key.c_str()).set_value(field.type->held(inner).member->name.c_str());
    else
      writeChanges(*field.type, inner, element.append_child(field.key.c_str()));
  };
  record.each([&](const Field& field) {
    if (!field.isStored(value)) return;
    field.view(value, [&](const void* inner) {
      field.view(fresh, [&](const void* before) {
        if (!equalValues(*field.type, inner, before)) write(field, inner);
      });
    });
  });
}

void writeChanges(const Type& type, const void* value, pugi::xml_node element) {
  AnyValue fresh = type.make();
  if (type.kind == Kind::Record) return writeChanges(*type.record, value, fresh.get(), element);
  if (type.kind == Kind::Pointer) {
    Held held = type.held(value);
    // The comparison is with a new record of the same class, since `readPointer` also makes one
    // before it reads the fields. A circle with another radius thus needs only its kind and that
    // radius.
    held.member->create(fresh.get());
    writeKind(type, held, element);
    return writeChanges(*held.member->record, held.record, type.held(fresh.get()).record, element);
  }
  if (type.kind != Kind::List) return writeElement(type, value, element);
  // A value with nothing but defaults still gets its element, or the list would come back shorter.
  for (std::size_t i = 0; i < type.count(value); ++i) {
    void* inner = type.at(const_cast<void*>(value), i);
    if (!isNone(*type.element, inner))
      writeChanges(*type.element, inner, element.append_child(elementName(*type.element)));
  }
}

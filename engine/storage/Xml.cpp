#include "engine/storage/Xml.h"

XmlFile::XmlFile(std::string name, std::string text) : m_name(std::move(name)), m_text(std::move(text)) {
  auto result = m_document.load_buffer(m_text.data(), m_text.size());
  if (!result) throw std::runtime_error(place(result.offset) + ": " + result.description());
}

std::string XmlFile::place(pugi::xml_node node) const {
  return place(node.offset_debug());
}

std::string XmlFile::place(std::ptrdiff_t offset) const {
  auto end = m_text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, m_text.size());
  return fmt::format("{}:{}", m_name, 1 + std::count(m_text.begin(), end, '\n'));
}

void XmlReader::readFields(const Fields& fields, pugi::xml_node element, void* value) const {
  auto read = [&](const char* name, auto&& readValue) {
    if (const Field* field = fields.find(name))
      field->edit(value, [&](void* inner) { readValue(*field->type, inner); });
    else if (m_unknown == Unknown::Report)
      m_report(element, fields.name() + " has no field \"" + name + "\"");
  };
  for (pugi::xml_attribute attribute : element.attributes())
    read(attribute.name(),
         [&](const Type& type, void* inner) { readText(type, attribute.value(), element, inner); });
  for (pugi::xml_node child : element.children())
    if (child.type() == pugi::node_element)
      read(child.name(), [&](const Type& type, void* inner) { readElement(type, child, inner); });
}

void XmlReader::readElement(const Type& type, pugi::xml_node element, void* value) const {
  if (type.kind == Type::Kind::Record) return readFields(*type.record, element, value);
  bool isWritten = element.first_child().type() != pugi::node_element && element.first_child();
  if (type.kind != Type::Kind::List || (isWritten && hasTextForm(type)))
    return readText(type, element.text().get(), element, value);
  std::shared_ptr<void> list = type.make();
  std::size_t count = 0;
  for (pugi::xml_node child : element.children()) {
    if (child.type() != pugi::node_element) continue;
    type.resize(list.get(), ++count);
    readElement(*type.element, child, type.at(list.get(), count - 1));
  }
  type.assign(value, list.get());
}

void XmlReader::readText(const Type& type, const std::string& text, pugi::xml_node place, void* value) const {
  using Kind = Type::Kind;
  if (type.kind == Kind::Object || type.kind == Kind::Component || type.kind == Kind::Calls ||
      type.kind == Kind::Bound) {
    if (readReference)
      readReference(type, text, place, value);
    else
      m_report(place, "a reference to a scene object has no meaning here");
  } else if (type.kind == Kind::Asset) {
    if (!type.load(value, text)) m_report(place, "cannot load \"" + text + "\"");
  } else if (!parseValue(type, text, value)) {
    m_report(place, "\"" + text + "\" does not read as " + type.name);
  }
}

void writeRecord(const Record& record, const void* value, pugi::xml_node element) {
  record.each([&](const Field& field) {
    if (!field.isStored(value)) return;
    field.view(value, [&](const void* inner) {
      writeElement(*field.type, inner, element.append_child(field.key.c_str()));
    });
  });
}

void writeElement(const Type& type, const void* value, pugi::xml_node element) {
  if (type.kind == Type::Kind::Record) return writeRecord(*type.record, value, element);
  if (type.kind == Type::Kind::Asset) {
    element.text().set(type.path(value).c_str());
    return;
  }
  if (type.kind != Type::Kind::List) {
    element.text().set(printValue(type, value).c_str());
    return;
  }
  const Type& inner = *type.element;
  const char* name = inner.record ? inner.record->name().c_str() : inner.name;
  for (std::size_t i = 0; i < type.count(value); ++i)
    writeElement(inner, type.at(const_cast<void*>(value), i), element.append_child(name));
}

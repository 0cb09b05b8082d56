/*
 * Turns a record into XML and back, and finds the line of a part of the text. The factory supplies
 * both the record to fill when reading and the fresh one whose values count as the defaults when
 * writing. All errors in reading become exceptions that name the place.
 */
#include "leveldata/format/RecordText.h"

#include <sstream>

#include "engine/base/Numbers.h"
#include "engine/storage/Xml.h"

namespace {

// Creates a record by the name of its class. The factory must know the class.
IDataSerializable make(const IDataSerializableFactory& factory, std::string_view name) {
  // The labels are names for the editor, so an instance of each type is made to compare the name
  // of its class.
  for (const auto& [type, label] : factory.GetTypes()) {
    IDataSerializable record = factory.GetInstance(type);
    if (record && record.description().name() == name) return record;
  }
  return {};
}

// By its name, its number or the value of an attribute.
pugi::xml_node childAt(pugi::xml_node parent, const std::string& step) {
  // "buildName=Well" looks for a child whose attribute `buildName` is "Well"; the second argument
  // points just behind the equals sign.
  if (std::size_t equals = step.find('='); equals != step.npos)
    return parent.find_child_by_attribute(step.substr(0, equals).c_str(), step.c_str() + equals + 1);
  std::optional<int> number = parseInt(step);
  if (!number) return parent.child(step.c_str());
  pugi::xml_node child = parent.first_child();
  // Counts from 0, so "2" is the third child. Past the last child the node is empty and stays
  // empty.
  for (int i = 0; i < *number; ++i) child = child.next_sibling();
  return child;
}

}  // namespace

std::string RecordText::write(const IDataSerializable& record, const IDataSerializableFactory& factory) {
  const Record& description = record.description();
  // A new record of the same class, so that only values that differ from it are written.
  IDataSerializable fresh = factory.GetInstance(factory.GetSerializableType(record));
  pugi::xml_document document;
  writeChanges(
      description, record.record(), fresh.record(), document.append_child(description.name().c_str()));
  std::ostringstream text;
  document.save(text, "  ", pugi::format_default | pugi::format_no_declaration);
  return text.str();
}

IDataSerializable RecordText::read(const std::string& text, const std::string& name,
                                   const IDataSerializableFactory& factory) {
  XmlFile file(name, text);
  auto fail = [&](pugi::xml_node place, const std::string& problem) {
    throw std::runtime_error(file.place(place) + ": " + problem);
  };
  IDataSerializable record = make(factory, file.root().name());
  // `fail` throws, so the lines below have a record.
  if (!record) fail(file.root(), fmt::format("<{}> cannot stand here", file.root().name()));
  XmlReader(fail, fail).readFields(record.description(), file.root(), record.record());
  return record;
}

std::string RecordText::place(const std::string& text, const std::string& name, const std::string& part) {
  XmlFile file(name, text);
  pugi::xml_node found = file.root();
  std::istringstream steps(part);
  for (std::string step; std::getline(steps, step, '/');) {
    pugi::xml_node next = childAt(found, step);
    // `found` stays at the last step that exists. An empty part has no steps and gives the root.
    if (!next) break;
    found = next;
  }
  return file.place(found);
}

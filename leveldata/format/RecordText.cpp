#include "leveldata/format/RecordText.h"

#include <sstream>

#include "engine/storage/Xml.h"

namespace {

// Creates a record by the name of its class. The factory must know the class.
IDataSerializable make(const IDataSerializableFactory& factory, std::string_view name) {
  for (const auto& [type, label] : factory.GetTypes()) {
    IDataSerializable record = factory.GetInstance(type);
    if (record && record.description().name() == name) return record;
  }
  return {};
}

}  // namespace

std::string RecordText::write(const IDataSerializable& record, const IDataSerializableFactory& factory) {
  const Record& description = record.description();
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
  if (!record) fail(file.root(), fmt::format("<{}> cannot stand here", file.root().name()));
  XmlReader(fail).readFields(record.description(), file.root(), record.record());
  return record;
}

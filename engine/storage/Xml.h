// Values and records in XML, for the engine's own files: includes the parser, so include it in .cpp files
// only.
//
// A field is an attribute or an element of its own: <key time="1"/> or <key><time>1</time></key>. A list
// holds one element per value. Unknown fields are ignored or reported, missing ones keep what they have.
// A record that is one of a family says which by "kind": <shape kind="circle" radius="2"/>, or where there is
// nothing else to say, <figure shape="circle"/>.
#pragma once

#include <functional>
#include <pugixml.hpp>

#include "engine/base/Record.h"

// A parsed file that knows the line of each of its elements.
class XmlFile {
 public:
  XmlFile(std::string name, std::string text);  // throws when it does not parse
  pugi::xml_node root() const { return m_document.document_element(); }
  std::string place(pugi::xml_node node) const;  // "content/UI/Pause.xml:12"
  const std::string& name() const { return m_name; }

  // Where the root says like="Graphs/Enemy", it gets all that the other file has, but for the elements that it names
  // itself: those stand in the place of the other's. Words in the attributes of `lists` are added to the other's.
  void completeFromModel(std::initializer_list<const char*> lists);

 private:
  void refuseDeepNesting() const;
  std::string place(std::ptrdiff_t offset) const;
  std::string m_name, m_text;
  int m_models = 0;
  pugi::xml_document m_document;
};

// What an element is given by name stands for that name in all that it holds: with ink="#2a1018", colour="$ink" is that
// colour. What it is not given it has from `other`. Throws for a name that neither knows.
void fillIn(pugi::xml_node element, pugi::xml_node other = {});

class XmlReader {
 public:
  // Gets what is wrong, with the element that has it. If it returns, reading goes on.
  using Report = std::function<void(pugi::xml_node, const std::string& problem)>;

  explicit XmlReader(const Report& report) : m_report(report), m_remark(report) {}
  // For texts that may be made for another version of the program. `remark` gets what can be left out: unknown fields, and
  // elements of a list that have another name than its values.
  XmlReader(Report report, Report remark)
      : m_report(std::move(report)), m_remark(std::move(remark)), m_checksNames(true) {}

  void readFields(const Fields& fields, pugi::xml_node element, void* value) const;
  void readElement(const Type& type, pugi::xml_node element, void* value) const;
  void readText(const Type& type, const std::string& text, pugi::xml_node place, void* value) const;

  // For references to scene objects, which only a template can resolve.
  std::function<void(const Type&, const std::string& text, pugi::xml_node place, void* value)> readReference;
  // The same for "Shelf/*" in a list of them, to which it adds all that fit.
  std::function<void(const Type&, const std::string& text, pugi::xml_node place, void* list)> readReferences;

 private:
  void remarkUnstored(const Fields& fields, pugi::xml_node element, const void* value) const;
  bool makeKind(const Type& type, std::string_view kind, pugi::xml_node place, void* pointer) const;
  void readPointer(const Type& type, pugi::xml_node element, void* pointer) const;
  void readJoined(const Type& type, const std::string& text, pugi::xml_node place, void* list) const;

  Report m_report, m_remark;
  bool m_checksNames = false;  // of the elements of lists
};

// What an element of a list is called that holds such a value.
const char* elementName(const Type& type);

// Writes the fields as elements, lists with one element per value.
void writeRecord(const Record& record, const void* value, pugi::xml_node element);
void writeElement(const Type& type, const void* value, pugi::xml_node element);

// The short form, for people: plain values as attributes, and only what differs from a new record.
void writeChanges(const Type& type, const void* value, pugi::xml_node element);
void writeChanges(const Record& record, const void* value, const void* fresh, pugi::xml_node element);

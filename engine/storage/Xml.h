// Reads and writes values and records as XML. It includes the parser, so include it in .cpp files only.
//
// A field is an attribute or an element: <key time="1"/> or <key><time>1</time></key>. A list has an element for each
// value. A missing field keeps its value. "kind" names the class of a record that belongs to a family:
// <shape kind="circle" radius="2"/>, or without other fields <figure shape="circle"/>.
#pragma once

#include <functional>
#include <pugixml.hpp>

#include "engine/base/Record.h"

// A parsed file that knows the line of each of its elements.
class XmlFile {
 public:
  XmlFile(std::string name, std::string text);  // throws when the text is not XML
  pugi::xml_node root() const { return m_document.document_element(); }
  std::string place(pugi::xml_node node) const;  // "content/UI/Pause.xml:12"
  const std::string& name() const { return m_name; }

  void report(pugi::xml_node place, const std::string& problem) const;  // logs a mistake with its line
  // Reports what `read` throws.
  template <class Read>
  void attempt(pugi::xml_node place, Read&& read) const {
    try {
      read();
    } catch (const std::exception& error) {
      report(place, error.what());
    }
  }

  // With like="Graphs/Enemy", the root element also gets the elements and attributes of that file. An element with the
  // same name replaces the one of the other file. For the attributes in `lists`, the words of both files are joined.
  void completeFromModel(std::initializer_list<const char*> lists);

 private:
  void refuseDeepNesting() const;
  std::string place(std::ptrdiff_t offset) const;
  std::string m_name, m_text;
  int m_models = 0;
  pugi::xml_document m_document;
};

// Replaces names by values in all elements below this one. With ink="#2a1018" here, colour="$ink" becomes that colour.
// `other` gives the values that are missing here. A name without any value throws.
void fillIn(pugi::xml_node element, pugi::xml_node other = {});

class XmlReader {
 public:
  // Is called for each mistake, with its element. If the call returns, reading continues.
  using Report = std::function<void(pugi::xml_node, const std::string& problem)>;

  explicit XmlReader(const Report& report) : m_report(report), m_remark(report) {}
  // Mistakes are reported by the file, which has to outlive the reader.
  explicit XmlReader(const XmlFile& file)
      : XmlReader([&file](pugi::xml_node place, const std::string& problem) {
          file.report(place, problem);
        }) {}
  // For texts that may be made for another version of the program. `remark` gets what can be left out: unknown fields,
  // fields that come twice, text between elements, and elements of a list that have another name than its values.
  XmlReader(Report report, Report remark)
      : m_report(std::move(report)), m_remark(std::move(remark)), m_checksNames(true) {}

  void readFields(const Fields& fields, pugi::xml_node element, void* value) const;
  void readElement(const Type& type, pugi::xml_node element, void* value) const;
  void readText(const Type& type, const std::string& text, pugi::xml_node place, void* value) const;

  // Reads a reference to a scene object. Only templates have such references.
  std::function<void(const Type&, const std::string& text, pugi::xml_node place, void* value)> readReference;
  // Reads "Shelf/*" in a list of references: it adds all objects that fit.
  std::function<void(const Type&, const std::string& text, pugi::xml_node place, void* list)> readReferences;

 private:
  void remarkUnstored(const Fields& fields, pugi::xml_node element, const void* value) const;
  void remarkText(pugi::xml_node element, const char* listed = nullptr) const;
  bool makeKind(const Type& type, std::string_view kind, pugi::xml_node place, void* pointer) const;
  void readPointer(const Type& type, pugi::xml_node element, void* pointer) const;
  void readJoined(const Type& type, const std::string& text, pugi::xml_node place, void* list) const;

  Report m_report, m_remark;
  bool m_checksNames = false;  // of the elements of lists
};

// The name of a list element with a value of this type.
const char* elementName(const Type& type);

// These write each field as an element, and a list with an element for each value.
void writeRecord(const Record& record, const void* value, pugi::xml_node element);
void writeElement(const Type& type, const void* value, pugi::xml_node element);

// These write a short form for people: plain values are attributes, and fields with default values are left out.
void writeChanges(const Type& type, const void* value, pugi::xml_node element);
void writeChanges(const Record& record, const void* value, const void* fresh, pugi::xml_node element);

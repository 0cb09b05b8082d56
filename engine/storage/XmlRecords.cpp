/*
 * Turns XML text into records and back, led by the run-time description of their type. Reading
 * parses the text, compares the root with the name that the type asks for, fills a fresh value and
 * hands it over only at the end. Writing builds a document under the same root name, so its output
 * can be read again as the same type.
 */
#include "engine/storage/XmlRecords.h"

#include <cctype>
#include <set>
#include <sstream>

#include "engine/base/Console.h"
#include "engine/storage/Xml.h"

namespace {

// With a document type, a small text can grow until the memory is full.
constexpr const char* kDocumentType = "!DOCTYPE";

constexpr std::size_t kMostRemarks = 20;  // a damaged text could have a different one on each of its lines

// An element name "shopItem" gives "ArrayOfShopItem" for a list of such elements; a single record
// keeps its own element name.
std::string rootName(const Type& type) {
  if (type.kind != Type::Kind::List) return elementName(type);
  std::string element = elementName(*type.element);
  element[0] = static_cast<char>(std::toupper(element[0]));
  return "ArrayOf" + element;
}

XmlFile parsed(const std::string& text, const std::string& name) {
  // The search covers the whole text, so the word is refused even inside a comment.
  if (text.find(kDocumentType) != text.npos) throw std::runtime_error(name + " declares a document type");
  return XmlFile(name, text);
}

}  // namespace

std::string xmlRoot(const std::string& text, const std::string& name) {
  return parsed(text, name).root().name();
}

void readXml(const Type& type, const std::string& text, void* value, const std::string& name) {
  XmlFile file = parsed(text, name);
  std::string expected = rootName(type);
  if (file.root().name() != expected)
    throw std::runtime_error(
        fmt::format("{} has <{}> for its root, not <{}>", name, file.root().name(), expected));
  std::set<std::string> known;
  XmlReader reader(
      [&](pugi::xml_node place, const std::string& problem) {
        throw std::runtime_error(file.place(place) + ": " + problem);
      },
      [&](pugi::xml_node place, const std::string& problem) {
        // The size is tested first: after 20 different remarks the set stops growing and no more
        // are printed. A known remark fails the insert and stays silent.
        if (known.size() < kMostRemarks && known.insert(problem).second)
          Console::warning("{}: {}", file.place(place), problem);
      });
  // The reader may throw halfway, so it never works on the caller's value. What the text leaves
  // out therefore gets the default of the type, not what the caller had before.
  AnyValue fresh = type.make();
  reader.readElement(type, file.root(), fresh.get());
  type.assign(value, fresh.get());
}

std::string writeXml(const Type& type, const void* value) {
  pugi::xml_document document;
  writeElement(type, value, document.append_child(rootName(type).c_str()));
  std::ostringstream text;
  document.save(text, "  ");
  return text.str();
}

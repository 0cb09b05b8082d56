// The attributes of one element of a content file, by name. A value that does not parse and an
// attribute that was never read are logged with file and line. This header includes the XML parser: only .cpp files
// include it.
//
//   XmlAttributes(file, element).read("name", clip.name).read("length", clip.length);
#pragma once

#include "engine/storage/Xml.h"

class XmlAttributes {
 public:
  XmlAttributes(const XmlFile& file, pugi::xml_node element) : m_file(file), m_element(element) {}
  ~XmlAttributes() {
    for (pugi::xml_attribute attribute : m_element.attributes())
      if (std::ranges::find(m_known, std::string_view(attribute.name())) == m_known.end())
        m_file.report(m_element, fmt::format("<{}> has no \"{}\"", m_element.name(), attribute.name()));
  }

  template <class T>
  XmlAttributes& read(const char* name, T& value) {
    m_known.push_back(name);
    if (pugi::xml_attribute attribute = m_element.attribute(name))
      m_reader.readText(typeOf<T>(), attribute.value(), m_element, &value);
    return *this;
  }

 private:
  const XmlFile& m_file;
  pugi::xml_node m_element;
  XmlReader m_reader{m_file};
  std::vector<std::string_view> m_known;
};

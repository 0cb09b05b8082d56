// Finds the places of all elements and attributes in an XML text, so that tools can change a part of it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct XmlText {
  struct Attribute {
    std::string_view name;
    std::size_t value, valueEnd;  // inside its quotes
    std::size_t end;
  };
  std::string_view name;
  std::size_t begin = 0, end = 0;
  std::size_t tagEnd = 0;  // where its content begins
  bool isClosed = false;   // it is written as <name/>
  std::vector<Attribute> attributes;
  std::vector<XmlText> children;

  static XmlText read(std::string_view text);  // of a text that a parser has accepted; answers its root

  const Attribute* attribute(std::string_view key) const;
  const XmlText* child(std::string_view key) const;
  std::size_t attributesEnd() const;  // where another one can follow
};

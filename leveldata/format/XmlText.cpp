/*
 * Scans a text once from left to right and notes the offsets of its elements and attributes. One
 * position is shared by all steps: each starts where the one before it stopped, and elements
 * recurse into their children. Names are views into the text, so the text must outlive the result.
 */
#include "leveldata/format/XmlText.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr std::string_view kBlanks = " \t\r\n";

class Scanner {
 public:
  explicit Scanner(std::string_view text) : m_text(text) {}

  // Goes to the next tag of an element. False at the end of the text.
  bool toTag() {
    for (m_at = m_text.find('<', m_at); m_at != m_text.npos; m_at = m_text.find('<', m_at)) {
      // The longer marks are tested first, because "<!" also matches them and would stop at the
      // first ">", which may lie inside a comment.
      if (starts("<!--"))
        skip("-->");
      else if (starts("<![CDATA["))
        skip("]]>");
      else if (starts("<?"))
        skip("?>");
      else if (starts("<!"))
        skip(">");
      else
        return true;
    }
    return false;
  }

  // For <a b="c"/> at offset 0, the value runs from 6 to 7, the attribute ends at 8, and tagEnd
  // and end are both 10.
  XmlText element() {
    XmlText read;
    read.begin = m_at++;
    read.name = word();
    while (m_text.at(toWord()) != '>' && !starts("/>")) read.attributes.push_back(attribute());
    read.isClosed = starts("/>");
    m_at += read.isClosed ? 2 : 1;
    read.tagEnd = m_at;
    if (!read.isClosed) readContent(read);
    read.end = m_at;
    return read;
  }

 private:
  bool starts(std::string_view mark) const { return m_text.substr(m_at).starts_with(mark); }
  void skip(std::string_view mark) {
    std::size_t found = m_text.find(mark, m_at);
    m_at = found == m_text.npos ? m_text.size() : found + mark.size();
  }
  // Stops at the size of the text, where at() in the caller's loop throws instead of reading on.
  std::size_t toWord() { return m_at = std::min(m_text.find_first_not_of(kBlanks, m_at), m_text.size()); }
  std::string_view word() {
    std::size_t begin = m_at;
    m_at = std::min(m_text.find_first_of(" \t\r\n=/>", m_at), m_text.size());
    return m_text.substr(begin, m_at - begin);
  }

  XmlText::Attribute attribute() {
    XmlText::Attribute read{.name = word()};
    m_at = m_text.find_first_of("\"'", m_at);
    read.value = m_at + 1;
    // The value ends at the same kind of quote that opened it, so "it's" is read whole.
    read.valueEnd = m_text.find(m_text.at(m_at), read.value);
    m_at = read.end = read.valueEnd + 1;
    return read;
  }

  void readContent(XmlText& parent) {
    while (toTag() && !starts("</")) parent.children.push_back(element());
    // Passes the closing tag without comparing its name.
    skip(">");
  }

  std::string_view m_text;
  std::size_t m_at = 0;
};

}  // namespace

XmlText XmlText::read(std::string_view text) {
  Scanner scanner(text);
  if (!scanner.toTag()) throw std::runtime_error("the text has no element");
  return scanner.element();
}

const XmlText::Attribute* XmlText::attribute(std::string_view key) const {
  auto found = std::ranges::find(attributes, key, &Attribute::name);
  return found == attributes.end() ? nullptr : &*found;
}

const XmlText* XmlText::child(std::string_view key) const {
  auto found = std::ranges::find(children, key, &XmlText::name);
  return found == children.end() ? nullptr : &*found;
}

// Without attributes this is the place after the name: 2 for <a/> at offset 0.
std::size_t XmlText::attributesEnd() const {
  return attributes.empty() ? begin + 1 + name.size() : attributes.back().end;
}

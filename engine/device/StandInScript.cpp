/*
 * Turns an XML file into a StandInScript and finds the method that answers a call. The reader goes
 * down from the root through methods and choices to messages, and reports elements that do not
 * belong where they stand. find() then chooses by name and by what earlier calls have kept.
 */
#include "engine/device/StandInScript.h"

#include "engine/animation/XmlAttributes.h"

namespace {

class ScriptReader {
 public:
  explicit ScriptReader(const XmlFile& file) : m_file(file) {}

  std::shared_ptr<StandInScript> read() const {
    auto script = std::make_shared<StandInScript>();
    XmlAttributes(m_file, m_file.root()).read("class", script->className);
    for (pugi::xml_node element : m_file.root().children())
      if (isCalled(element, "method")) script->methods.push_back(readMethod(element));
    return script;
  }

 private:
  // Text and comments between the elements are passed over in silence; only a wrong element is
  // reported.
  bool isCalled(pugi::xml_node element, std::string_view name) const {
    if (element.type() != pugi::node_element) return false;
    if (element.name() == name) return true;
    m_file.report(element, fmt::format("<{}> cannot stand here", element.name()));
    return false;
  }

  StandInScript::Method readMethod(pugi::xml_node element) const {
    StandInScript::Method method;
    std::string text;
    int number = 0;
    bool flag = false;
    XmlAttributes(m_file, element)
        .read("name", method.name)
        .read("text", text)
        .read("number", number)
        .read("flag", flag)
        .read("question", method.question)
        .read("quits", method.quits)
        .read("secret", method.secret)
        .read("keeps", method.keeps)
        .read("needs", method.needs);
    // The result is set only where the attribute exists, so a method with none of the three keeps
    // an empty result, while text="" gives an empty string. If there are several, the last of
    // these lines wins: flag over number over text.
    if (element.attribute("text")) method.result = text;
    if (element.attribute("number")) method.result = number;
    if (element.attribute("flag")) method.result = flag;
    for (pugi::xml_node child : element.children()) {
      // Choices are tested without isCalled(), which would report each of them as a wrong element.
      // The string_view makes this compare characters and not pointers.
      if (child.name() == std::string_view("choice"))
        method.choices.push_back(readChoice(child));
      else if (isCalled(child, "message"))
        method.messages.push_back(readMessage(child));
    }
    return method;
  }

  StandInScript::Choice readChoice(pugi::xml_node element) const {
    StandInScript::Choice choice;
    XmlAttributes(m_file, element)
        .read("text", choice.text)
        .read("offer", choice.offer)
        .read("quits", choice.quits);
    for (pugi::xml_node child : element.children())
      if (isCalled(child, "message")) choice.messages.push_back(readMessage(child));
    return choice;
  }

  StandInScript::Message readMessage(pugi::xml_node element) const {
    StandInScript::Message message;
    XmlAttributes(m_file, element)
        .read("object", message.object)
        .read("method", message.method)
        .read("after", message.after)
        .read("times", message.times)
        .read("each", message.each)
        .read("network", message.network);
    // The text of a message is the content of its element, not an attribute; an element without
    // content gives an empty text.
    message.text = element.text().get();
    return message;
  }

  const XmlFile& m_file;
};

}  // namespace

std::shared_ptr<StandInScript> StandInScript::read(const AssetFile& file) {
  // The reader keeps only a reference to the XmlFile. Both are temporaries that live until the end
  // of this statement, and the script holds its own strings.
  return ScriptReader(XmlFile(file.file.string(), file.text())).read();
}

// The first match in file order wins, so a variant with `needs` must stand before the plain one of
// the same name. If "login" that needs "user" comes first and a plain "login" second, the second
// answers until "user" is kept, then the first. The pointer leads into `methods` and is valid only
// as long as they are.
const StandInScript::Method* StandInScript::find(
    const std::string& method, const std::map<std::string, std::string>& kept) const {
  auto answers = [&](const Method& one) {
    return one.name == method && (one.needs.empty() || kept.contains(one.needs));
  };
  auto found = std::ranges::find_if(methods, answers);
  return found == methods.end() ? nullptr : &*found;
}

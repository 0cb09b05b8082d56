// Marks on fields of components, for a tool that shows them. The game does not read them.
//
//   .field("speed", &Cart::speed).mark(OstrunInspectorLabel("Speed"))
#pragma once

#include <string>

// Each derived mark hands its own value to the base, so its kind can be told from the base alone.
enum class OstrunInspectorType { NONE, LABEL, TAG, BUTTON, HIDE, BOX_START, BOX_END, BAR };

// There is no virtual destructor, so a derived mark must not be deleted through a pointer to this
// base.
struct OstrunInspector {
  explicit OstrunInspector(OstrunInspectorType type) : m_inspectorType(type) {}
  OstrunInspectorType m_inspectorType;
};

// Only the label is required; the other fields keep their defaults unless set after construction.
struct OstrunInspectorLabel : OstrunInspector {
  explicit OstrunInspectorLabel(std::string label)
      : OstrunInspector(OstrunInspectorType::LABEL), m_label(std::move(label)) {}
  std::string m_label, toolTip;
  float height = 0;
  std::string keySet, keyGet;
};

struct OstrunInspectorTag : OstrunInspector {
  explicit OstrunInspectorTag(std::string tag)
      : OstrunInspector(OstrunInspectorType::TAG), m_tag(std::move(tag)) {}
  std::string m_tag;
};

// The method is held as text, so the compiler does not notice when the operation is renamed.
struct OstrunInspectorButton : OstrunInspector {
  OstrunInspectorButton(std::string label, std::string method)
      : OstrunInspector(OstrunInspectorType::BUTTON),
        m_label(std::move(label)),
        m_method(std::move(method)) {}
  std::string m_label, m_method;  // the operation that it calls
  bool isRefresh = false;
};

// The kind is the whole message.
struct OstrunInspectorHide : OstrunInspector {
  OstrunInspectorHide() : OstrunInspector(OstrunInspectorType::HIDE) {}
};

struct OstrunInspectorBoxStart : OstrunInspector {
  explicit OstrunInspectorBoxStart(bool isFirst)
      : OstrunInspector(OstrunInspectorType::BOX_START), m_isFirst(isFirst) {}
  bool m_isFirst;
};

// Holds no link to a particular start mark.
struct OstrunInspectorBoxEnd : OstrunInspector {
  OstrunInspectorBoxEnd() : OstrunInspector(OstrunInspectorType::BOX_END) {}
};

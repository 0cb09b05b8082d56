// Leads to one page. The button of the page that is shown stands out.
#pragma once

#include "engine/ui/Image.h"

class Text;

class PageButton final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  Ref<Image> m_icon;
  Ref<Text> m_name;
  Ref<Object> m_select;  // lies around the button of the page that is shown

  void init(const std::string& icon, const std::string& name);
  void show(int page, int shown);
  void OnClickBtn();

 private:
  int m_showIndex = 0;  // its page
};

// A line that the player writes. It listens from a tap on it until return or a tap elsewhere.
//
//   <input name="Name" hint="请输入昵称" limit="9"/>
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class Text;

class TextInput final : public Control {
 public:
  static const Class description;

  const std::string& text() const { return m_text; }
  void setText(const std::string& text);  // cut to the limit
  int limit = 0;                          // UTF-16 units; 0: none
  std::string hint;                       // shown while it is empty

  Signal<> changed;
  Signal<> submitted;  // by return

  bool isWriting() const { return m_isWriting; }
  void setWriting(bool writing);

  void onCreated() override;
  void onFrame() override;
  void onClick(const Pointer&) override { setWriting(true); }
  void onDisabled() override;

 private:
  void write();
  void show();

  std::string m_text;
  bool m_isWriting = false, m_showsCaret = false;
};

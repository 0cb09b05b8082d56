// A line that the player can write. Writing begins with a tap on it, and ends with the return key or a tap
// elsewhere.
//
//   <input name="Name" hint="请输入昵称" limit="9"/>
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class TextInput final : public Control {
 public:
  static const Class description;

  const std::string& text() const { return m_text; }
  void setText(const std::string& text);  // what is longer than the limit is cut off
  int limit = 0;                          // in UTF-16 units; 0 for no limit
  std::string hint;                       // shown while the text is empty

  Signal<> changed;
  Signal<> submitted;  // the player has pressed the return key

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

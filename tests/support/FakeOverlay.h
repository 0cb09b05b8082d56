// Shows debug windows to a test, and presses their buttons.
//
//   FakeOverlay overlay;
//   overlay.press("2X");
//   EXPECT_THAT(overlay.draw(), ElementsAre("Road 3"));
#pragma once

#include <string>
#include <vector>

class FakeOverlay {
 public:
  FakeOverlay();
  ~FakeOverlay();

  std::vector<std::string> draw();  // all captions and texts, in order
  void press(const std::string& caption);
  void type(const std::string& text);  // into the field that is shown
  // What a designer does in the road viewer, with the row that begins with this field.
  void change(const std::string& field, const std::string& value);
};

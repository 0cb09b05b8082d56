// One of the small lamps around a game of chance. It is lit or not, and goes through the colours of a table.
#pragma once

#include "engine/base/Record.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

// A row of such a table; each channel goes up to 255.
struct LampColour {
  int colorid = 0, r = 0, g = 0, b = 0, a = 0;
  static const Record description;

  Rgba colour() const { return {r / 255.f, g / 255.f, b / 255.f, a / 255.f}; }
};

class PaoMaDeng final : public Component {
 public:
  static const Class description;

  int mStartColorId = 0;     // the colour and the phase of the blinking in which it rests
  bool mStartFlash = false;  // its neighbours have the other one
  bool getStartFlash() const { return mStartFlash; }

  void ChangeFlash(bool isLit);
  void ChangeColor(int step);  // so many rows on, round and round
  void ResetColor();           // the colour of the layout
  void rest(const std::vector<Rgba>& colours);
  void blink(int step);

  void onCreated() override;

 private:
  void showColour();

  Ref<Image> point;
  std::vector<Rgba> m_colours;
  Rgba m_ownColour;
  int curColorId = 0;
  bool curFlash = false;
};

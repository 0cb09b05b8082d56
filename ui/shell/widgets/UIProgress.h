// Shows a value as marks in a row of slots, such as lives or levels.
//
//   <UIProgress m_listImageForeground="./Mark" m_listImageBackground="./Slot" maxValue="5" m_IImageCount="5"
//               m_vec3Interval="40 0 0"/>
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Image.h"

class UIProgress : public Component {
 public:
  static const Class description;

  int minValue = 0, maxValue = 100;
  std::vector<Ref<Image>> m_listImageForeground, m_listImageBackground;  // the layout has the first of each
  int m_IImageCount = 5;                                                 // the number of slots
  Vec3 m_vec3Interval{0};                                                // from one slot to the next
  int m_testInt = 0;

  Signal<> onValueChange;

  void init(int value);
  int value() const { return m_IValue; }
  void test() { init(m_testInt); }

 private:
  void place(std::vector<Ref<Image>>& images, int count, Vec3 middle);
  int marks() const;

  bool m_isFirstTime = true;
  Vec3 m_vec3StartForeground{0}, m_vec3StartBackground{0};  // the middle of both rows
  int m_IValue = 0;
};

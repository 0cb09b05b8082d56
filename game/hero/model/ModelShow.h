// Shows one of several models; two buttons go through them.
#pragma once

#include "engine/scene/Component.h"

class ModelShow final : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> Models;
  int ID = 0;  // of the one that shows, from 0 on

  void Show(int id);
  void PreBtn() { step(-1); }
  void NextBtn() { step(1); }

  void onFirstFrame() override { Show(ID); }

 private:
  void step(int by);
};

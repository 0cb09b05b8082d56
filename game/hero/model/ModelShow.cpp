/*
 * Keeps one model of a list switched on and all the others off.
 */
#include "game/hero/model/ModelShow.h"

#include "engine/scene/Class.h"

const Class ModelShow::description =
    Class::of<ModelShow>("ModelShow").FIELDS(ModelShow, Models, ID).OPERATIONS(ModelShow, PreBtn, NextBtn);

void ModelShow::Show(int id) {
  if (id < 0 || id >= int(Models.size())) return;
  for (int i = 0; i < int(Models.size()); ++i) Models[i]->setActive(i == id);
}

void ModelShow::step(int by) {
  if (Models.empty()) return;
  int count = int(Models.size());
  // With 3 models, a step back from 0 gives (0 - 1 + 3) % 3 = 2.
  Show(ID = (ID + by + count) % count);
}

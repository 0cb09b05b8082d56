// Versions of the pets that were once downloaded. Nobody compares them any more.
#pragma once

struct PublicData {
  int serverPetVersion = 1, localPetVersion = 2;
  bool isNeedDeletLocal = false;
};

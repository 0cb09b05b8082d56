// Where the game shows its picture.
#pragma once

enum class Display {
  Window,
  Hidden,  // nowhere, but scripts can take pictures
  None     // nothing is drawn; everything else works as usual
};

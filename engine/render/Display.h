// Where the game can be seen.
#pragma once

enum class Display {
  Window,
  Hidden,  // drawn for pictures only
  None     // all is the same but the drawing
};

// What panels ask about the screen and the device that shows them.
#pragma once

#include "engine/base/Asset.h"
#include "engine/math/Math.h"

struct Texture;

namespace GameHelper {

bool IsIPTV();  // a set-top box with a remote control
bool isGame();  // the whole game runs, not a scene alone

Vec2 s_rect();  // the room for panels, in canvas units
Asset<Texture> CaptureScreenshot();

}  // namespace GameHelper

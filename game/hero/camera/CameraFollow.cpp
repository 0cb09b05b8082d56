#include "game/hero/camera/CameraFollow.h"

#include "engine/render/Camera.h"
#include "engine/scene/Class.h"

const Class CameraFollow::description = Class::of<CameraFollow>("CameraFollow");

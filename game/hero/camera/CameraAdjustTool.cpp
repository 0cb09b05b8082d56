/*
 * Registers the component with its `id` as a field, and has no behaviour of its own.
 */
#include "game/hero/camera/CameraAdjustTool.h"

#include "engine/scene/Class.h"

const Class CameraAdjustTool::description =
    Class::of<CameraAdjustTool>("CameraAdjustTool").field("id", &CameraAdjustTool::id);

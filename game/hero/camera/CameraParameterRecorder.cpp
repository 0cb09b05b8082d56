#include "game/hero/camera/CameraParameterRecorder.h"

#include "engine/scene/Class.h"

const Class CameraParameterRecorder::description =
    Class::of<CameraParameterRecorder>("CameraParameterRecorder");

#include "game/hero/camera/CameraFlight.h"

const Record CameraSplineData::description =
    Record::of<CameraSplineData>("CameraSplineData")
        .field("points", &CameraSplineData::points)
        .field("duration", &CameraSplineData::duration)
        .field("close", &CameraSplineData::close);

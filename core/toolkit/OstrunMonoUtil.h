// Sets the layer of a whole figure.
#pragma once

#include "engine/scene/Object.h"

namespace OstrunMonoUtil {

// Also changes all objects below it.
inline void SetLayer(Ref<Object> object, int layer) {
  if (object) object->setLayerOfAll(layer);
}

}  // namespace OstrunMonoUtil

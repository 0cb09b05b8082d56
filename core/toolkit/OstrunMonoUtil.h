// One call for the layer of a whole figure.
#pragma once

#include "engine/scene/Object.h"

namespace OstrunMonoUtil {

// Of the whole subtree; none is ignored.
inline void SetLayer(Ref<Object> object, int layer) {
  if (object) object->setLayerOfAll(layer);
}

}  // namespace OstrunMonoUtil

// Short-lived things over the HUD, such as digits and coins. They are copies of what stands in the layout, and are used again.
//
//   Object& digits = PopUps::show(*m_crit, *m_layer);     // where the layout has it
//   digits.setPosition(PopUps::onHud(pixel));
//   GameHelper::DestroyObject(digits, m_crit, 1);         // gone after a second
#pragma once

#include "core/pools/UIBufferHelper.h"

namespace PopUps {

Object& show(Object& original, Object& layer);
template <class T>
T& show(T& original, Object& layer) {
  return *show(original.object(), layer).template get<T>();
}

Vec3 onHud(Vec3 pixel);  // the place in the world where the HUD covers this point of the screen

void replay(Object& object);  // shows it from the beginning: its motions that play `whenShown` start again

}  // namespace PopUps

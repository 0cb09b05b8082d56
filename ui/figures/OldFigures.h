// Speaks to models of earlier times, which show themselves in ways of their own.
#pragma once

#include "ui/figures/FigureActs.h"

namespace OldFigures {

// `view` is the `m_type` of the view, `wearer` the item of a role. With `isTouch` he and his pet play with each other.
void present(const ShownFigure& figure, int view, int wearer, bool isTouch);

}  // namespace OldFigures

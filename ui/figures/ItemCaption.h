// What a panel says about an item beside its figure: the name and a few words, the badge of its grade, and a background by its
// kind. Each of them may be missing in the layout.
#pragma once

#include "ui/figures/FigureActs.h"

class UIModelHelper;

namespace ItemCaption {

// An item without a figure has its icon instead.
void show(const UIModelHelper& view, const ShownFigure& figure);

}  // namespace ItemCaption

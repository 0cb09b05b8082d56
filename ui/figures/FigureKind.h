// All that panels need to know of a kind of item to show it as a figure: its models, where they stand, what they do and how they
// sound. A new kind of thing has a row in the .cpp file.
#pragma once

#include "core/items/IPayData.h"
#include "core/models/GameModelHelper.h"
#include "ui/figures/FigureActs.h"
#include "ui/figures/UIModelHelper.h"

class WQUIInterface;

struct FigureKind {
  using Place = PosInfo UIModelHelper::*;
  using Jingle = void (*)(int number);
  using Act = void (*)(const ShownFigure& figure);

  const char* tag = "";
  ItemIDCustom maker = ItemIDCustom::None;  // of its models; sounds count from its first item, too
  const IManager& (*records)() = nullptr;
  const char* wornOn = nullptr;    // the part of a role that wears it
  const char* takesOff = nullptr;  // the part for which there is no room then

  Place place = nullptr, inOffers = nullptr, inDuels = nullptr, inOffersOfDuels = nullptr;
  Place effect = &UIModelHelper::roleUpgradePosInfo;
  Jingle selected = nullptr, unlocked = nullptr, upgraded = nullptr;
  Act present = nullptr, levelUp = nullptr;
  void (WQUIInterface::*demonstrate)() = nullptr;  // on the preview stage, when it has shown itself

  std::string UIModelHelper::*background = nullptr;
  Vec3 UIModelHelper::*backgroundPlace = nullptr;

  static const FigureKind& of(const Item& item);  // an empty one for all others

  std::shared_ptr<IPayData> recordOf(const Item& item) const;  // may be none
  const PosInfo& placeOn(const UIModelHelper& view) const;     // for the page on which it stands now
};

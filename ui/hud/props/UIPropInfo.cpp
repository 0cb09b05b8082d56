/*
 * Names the prop types from first to last enumerator, and lists the fields of UIPropInfo except
 * `isUsed`.
 */
#include "ui/hud/props/UIPropInfo.h"

#include "engine/base/EnumNames.h"

const Names& names(UIPropType) {
  using enum UIPropType;
  static const Names table = namesOf<UIPropType, int(血量), int(防御)>();
  return table;
}

const Record UIPropInfo::description =
    Record::of<UIPropInfo>("UIPropInfo").FIELDS(UIPropInfo, button, type, duration, num);

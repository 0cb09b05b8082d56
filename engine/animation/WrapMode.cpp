/*
 * Lists the names by which wrap modes are read; "Clamp" is a second name for Once.
 */
#include "engine/animation/WrapMode.h"

const Names& names(WrapMode) {
  static const Names table{
      {"Default", WrapMode::Default},   {"Once", WrapMode::Once},
      {"Clamp", WrapMode::Once},        {"Loop", WrapMode::Loop},
      {"PingPong", WrapMode::PingPong}, {"ClampForever", WrapMode::ClampForever}};
  return table;
}

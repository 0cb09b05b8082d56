/*
 * Poses a copy of a figure, films it in front of black and then of white, and works out from the
 * difference how opaque each pixel is. Each step builds on the one before: parts are switched
 * before the figure is posed and measured, its bounds place the camera, and the height of the
 * camera sets the width of the lines. The size of the screen and the scene are shared with the
 * rest of the program, so `paint` needs a running engine and removes its objects at the end.
 */
#include "tools/portraits/Portrait.h"

#include <sstream>

#include "core/toolkit/CommonTools.h"
#include "engine/Engine.h"
#include "engine/animation/StillFigure.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Ink.h"
#include "engine/render/Lamp.h"
#include "engine/render/Paint.h"
#include "engine/render/Screen.h"
#include "engine/scene/Template.h"

const Record Portrait::description =
    Record::of<Portrait>("portrait")
        .field("name", &Portrait::name)
        .field("of", &Portrait::of)
        .field("size", &Portrait::size)
        .field("turn", &Portrait::turn)
        .field("tilt", &Portrait::tilt)
        .field("roll", &Portrait::roll)
        .field("ink", &Portrait::ink)
        .field("window", &Portrait::window)
        .field("zoom", &Portrait::zoom)
        .field("centre", &Portrait::centre)
        .field("show", &Portrait::show)
        .field("hide", &Portrait::hide)
        .field("palette", &Portrait::palette)
        .field("clip", &Portrait::clip)
        .field("moment", &Portrait::moment);

namespace {

constexpr float kMargin = 1.08f;  // the picture is larger than the figure by this factor
constexpr float kInk = 0.013f;    // width of the line around all, as a share of the picture
constexpr float kFar = 50;        // distance of the camera; no figure is larger

void switchParts(Object& figure, const std::string& tags, bool isOn) {
  std::istringstream words(tags);
  for (std::string tag; words >> tag;)
    for (const Ref<Object>& part : CommonTools::FindChildByTags(figure, tag)) part->setActive(isOn);
}

// Adds an `Ink` when the figure has none. One of width 0 stays without a line. The division makes
// up for scale: an object scaled by 2 gets half the width.
void drawLines(Object& figure, float width) {
  if (!figure.getBelow<Ink>()) figure.add<Ink>();
  for (const Ref<Ink>& ink : figure.getAllBelow<Ink>())
    if (ink->width() > 0) ink->setWidth(width / std::abs(ink->object().scale().y));
}

Asset<Texture> film(Camera& camera, const Rgba& background) {
  camera.background = background;
  // No time passes in this step, so both pictures show the same moment and differ only in the
  // background.
  Engine::step(0);
  return Graphics::picture();
}

// Where the picture has the colour of the background, in front of black as well as white, there is no figure.
std::shared_ptr<Texture> cutOut(const Texture& onBlack, const Texture& onWhite) {
  std::vector<Rgba8> pixels;
  for (std::size_t i = 0; i < onBlack.pixels().size(); ++i) {
    Rgba dark = Rgba::from8(onBlack.pixels()[i]), light = Rgba::from8(onWhite.pixels()[i]);
    // A pixel of opacity a lets 1 - a of the background through. Half opaque red is (0.5, 0, 0) on
    // black and (1, 0.5, 0.5) on white: alpha is 1 - 1.5 / 3 = 0.5, and red is 0.5 / 0.5 = 1.
    float alpha = clamp01(1 - (light.r - dark.r + light.g - dark.g + light.b - dark.b) / 3);
    // Avoids a division by zero where there is no figure; the alpha that is stored stays 0.
    float whole = std::max(alpha, 0.001f);
    pixels.push_back(Rgba{dark.r / whole, dark.g / whole, dark.b / whole, alpha}.to8());
  }
  return Texture::make(onBlack.width(), onBlack.height(), std::move(pixels));
}

}  // namespace

std::shared_ptr<Texture> Portrait::paint() const {
  auto original = Resources::load<Template>(of);
  if (!original) throw std::runtime_error("there is no figure \"" + of + "\"");
  Screen::pixels = size;
  Object& figure = original->copyAt(Vec3(0), Quat::fromEuler({0, 180 + turn, 0}));
  // `hide` goes first, so a part with a tag in both lists is seen.
  switchParts(figure, hide, false);
  switchParts(figure, show, true);
  if (!palette.empty()) figure.add<Paint>().setPalette(Resources::load<Palette>(palette));
  StillFigure still(figure);
  if (!clip.empty()) still.pose(clip, moment);

  // Seen from the front, with the light from the upper left.
  Box bounds = still.bounds();
  Vec3 extent = bounds.size();
  Object& view = Object::create("View");
  view.setEuler({tilt, 0, roll});
  view.setPosition(bounds.min + extent * Vec3(centre, 0.5f) - view.rotation() * kForward * kFar);
  Camera& camera = view.add<Camera>();
  camera.isFlat = true;
  // The width must fit too: a figure 4 wide and 1 high, in a picture of 200 by 100, needs 4 * 100
  // / 200 = 2, with the margin 2.16.
  camera.height = std::max(extent.y, extent.x * size.y / size.x) * kMargin / zoom;
  camera.far = 2 * kFar;
  // A window overrides `centre` and `zoom`. Its width does not change the scale, which follows
  // from its height alone.
  if (window.height > 0) {
    view.setPosition(Vec3(window.centre(), 0) - view.rotation() * kForward * kFar);
    camera.height = window.height;
  }
  drawLines(figure, camera.height * kInk * ink);
  Object& lamp = Object::create("Lamp");
  lamp.setEuler({35, 25, 0});
  lamp.add<Lamp>().sky = {0.5f, 0.52f, 0.66f, 1};

  auto onBlack = film(camera, {0, 0, 0, 1}), onWhite = film(camera, {1, 1, 1, 1});
  for (Object* object : {&figure, &view, &lamp}) object->destroyNow();
  return cutOut(*onBlack, *onWhite);
}

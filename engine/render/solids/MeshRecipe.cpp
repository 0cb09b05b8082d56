/*
 * Reads solids from XML and builds a mesh from them at several levels of detail. Each element
 * becomes a function that holds its checked values and draws itself with a modeller. The XML is
 * thus read once, while the same list of functions runs for the full mesh, for the coarse body
 * and, if no other mesh lends them, for the line and shadow hulls. An element with bad values is
 * reported and left out, and the rest are still built.
 */
#include "engine/render/solids/MeshRecipe.h"

#include "engine/animation/XmlAttributes.h"
#include "engine/render/Hull.h"
#include "engine/render/Palette.h"
#include "engine/render/solids/Modeller.h"

namespace {

constexpr int kMostSides = 100, kMostCopies = 200;

// A number left over at the end is dropped: five numbers make two points.
std::vector<Vec2> pairs(const std::vector<float>& numbers) {
  std::vector<Vec2> points;
  for (std::size_t i = 1; i < numbers.size(); i += 2) points.emplace_back(numbers[i - 1], numbers[i]);
  return points;
}

// Below 3 there is no solid, and the upper limit keeps a mistyped number from making a huge mesh.
int sidesFrom(int sides) {
  return std::clamp(sides, 3, kMostSides);
}

using Solid = std::function<void(Modeller&)>;

Solid readBox(XmlAttributes& has) {
  Vec3 size(1);
  float round = 0;
  int steps = 1;
  has.read("size", size).read("round", round).read("steps", steps);
  // Captures by value, because the function runs after the attributes are gone, and more than
  // once.
  return [=](Modeller& modeller) { modeller.box(size, round, std::clamp(steps, 1, kMostSides)); };
}

Solid readSphere(XmlAttributes& has) {
  float radius = 0.5f;
  int sides = 16;
  has.read("radius", radius).read("sides", sides);
  return [=](Modeller& modeller) { modeller.sphere(radius, sidesFrom(sides)); };
}

Solid readCapsule(XmlAttributes& has) {
  float radius = 0.25f, height = 1;
  int sides = 12;
  has.read("radius", radius).read("height", height).read("sides", sides);
  return [=](Modeller& modeller) { modeller.capsule(radius, height, sidesFrom(sides)); };
}

// With a top of 0 it is a cone.
Solid readCylinder(XmlAttributes& has) {
  float radius = 0.5f, top = -1, height = 1;
  int sides = 18;
  has.read("radius", radius).read("top", top).read("height", height).read("sides", sides);
  // A negative top means that none was given, so the sides run straight up.
  if (top < 0) top = radius;
  // Radius 0.5 and height 1 give (0, -0.5), (0.5, -0.5), (0.5, 0.5) and then (0, 0.5) to close the
  // top. A cone already ends on the axis at its third point, and a fourth would make a part
  // without length.
  std::vector<Vec2> profile{{0, -height / 2}, {radius, -height / 2}, {top, height / 2}};
  if (top > 0) profile.emplace_back(0, height / 2);
  return [=](Modeller& modeller) { modeller.turned(profile, sidesFrom(sides)); };
}

Solid readTurned(XmlAttributes& has) {
  std::vector<float> profile;
  int sides = 16;
  has.read("profile", profile).read("sides", sides);
  // Counts numbers, two for each point.
  if (profile.size() < 4) throw std::invalid_argument("a profile needs two points");
  return [=](Modeller& modeller) { modeller.turned(pairs(profile), sidesFrom(sides)); };
}

Solid readSlab(XmlAttributes& has) {
  std::vector<float> outline;
  float thickness = 0.1f;
  has.read("outline", outline).read("thickness", thickness);
  if (outline.size() < 6) throw std::invalid_argument("an outline needs three points");
  return [=](Modeller& modeller) { modeller.slab(pairs(outline), thickness); };
}

Solid readTube(XmlAttributes& has) {
  std::vector<Vec3> path;
  std::vector<float> radius{0.1f};
  Vec2 flat(1);
  int sides = 10;
  has.read("path", path).read("radius", radius).read("flat", flat).read("sides", sides);
  // The largest radius is looked up later, which needs at least one.
  if (path.size() < 2 || radius.empty()) throw std::invalid_argument("a tube needs two points and a radius");
  return
      [=](Modeller& modeller) { modeller.tube(path, radius, glm::max(flat, Vec2(0.01f)), sidesFrom(sides)); };
}

Solid readPlane(XmlAttributes& has) {
  Vec2 size(1);
  has.read("size", size);
  return [=](Modeller& modeller) { modeller.plane(size); };
}

// The element's name picks the reader, so a new kind of solid needs an entry here.
const std::map<std::string_view, Solid (*)(XmlAttributes&)> kinds = {
    {"box", readBox},       {"sphere", readSphere}, {"capsule", readCapsule}, {"cylinder", readCylinder},
    {"turned", readTurned}, {"slab", readSlab},     {"plane", readPlane},     {"tube", readTube},
};

// A colour such as "#c92c24", or its name in the palette.
class Colours {
 public:
  Colours(const AssetFile& file, const Palette* palette)
      : m_folder(file.path.substr(0, file.path.rfind('/'))), m_palette(palette) {}

  SolidPaint::Colours read(XmlAttributes& has) {
    // Without a colour of its own the top takes the main one, which makes the solid plain.
    Rgba colour = read(has, "colour", {});
    return {colour, read(has, "topColour", colour)};
  }

 private:
  Rgba read(XmlAttributes& has, const char* attribute, Rgba colour) {
    std::string text;
    has.read(attribute, text);
    // An attribute that is missing keeps the default. Otherwise the text is tried as a colour
    // value first, and only then as a name.
    if (text.empty() || parseValue(typeOf<Rgba>(), text, &colour)) return colour;
    const Rgba* named = m_palette ? m_palette->find(text) : nullptr;
    // The folder's palette is loaded only when a name is not in the given one, and is kept for the
    // names that follow.
    if (!named && !m_own) m_own = Resources::load<Palette>(m_folder);
    if (!named && m_own) named = m_own->find(text);
    if (!named) throw std::invalid_argument("there is no colour \"" + text + "\"");
    return *named;
  }

  std::string m_folder;
  const Palette* m_palette;
  Asset<Palette> m_own;
};

SolidPaint::Band readBand(const XmlFile& file, pugi::xml_node element, Colours& colours) {
  // Far beyond the size of a solid, so a band without one of its limits is open on that side.
  constexpr float kEndless = 1e6f;
  SolidPaint::Band band{.from = -kEndless, .to = kEndless};
  Vec3 rotation(0);
  XmlAttributes has(file, element);
  has.read("from", band.from).read("to", band.to).read("rotation", rotation);
  band.colours = colours.read(has);
  // The band's limits are measured along this axis, which is straight up unless it is rotated.
  band.axis = Quat::fromEuler(rotation) * kUp;
  return band;
}

Rect readFace(const XmlFile& file, pugi::xml_node element) {
  Vec2 size(0.5f), position(0);
  XmlAttributes(file, element).read("size", size).read("position", position);
  // The position is the middle, but the rectangle starts at its low corner: by default it is
  // {-0.25, -0.25, 0.5, 0.5}.
  return {position.x - size.x / 2, position.y - size.y / 2, size.x, size.y};
}

SolidPaint readPaint(const XmlFile& file, pugi::xml_node element, XmlAttributes& has, Colours& colours) {
  SolidPaint paint{colours.read(has)};
  // Bands are kept in the order of the file, and of several faces the last one counts. Text and
  // comments between the elements are passed over in silence.
  for (pugi::xml_node child : element.children()) {
    std::string_view name = child.name();
    if (name == "band")
      paint.bands.push_back(readBand(file, child, colours));
    else if (name == "face")
      paint.face = readFace(file, child);
    else if (child.type() == pugi::node_element)
      file.report(child, fmt::format("no solid has a <{}>", name));
  }
  return paint;
}

// The solid and its copies. Each copy is a step and a turn away from the last one. `mirror` adds all of them again on the
// other side.
Solid readSolid(const XmlFile& file, pugi::xml_node element, Colours& colours) {
  auto kind = kinds.find(element.name());
  if (kind == kinds.end()) throw std::invalid_argument(fmt::format("<{}> is no solid", element.name()));
  Vec3 position(0), rotation(0), scale(1), step(0), turn(0);
  int copies = 1;
  bool mirror = false;
  XmlAttributes has(file, element);
  has.read("position", position).read("rotation", rotation).read("scale", scale);
  has.read("copies", copies).read("step", step).read("turn", turn).read("mirror", mirror);
  SolidPaint paint = readPaint(file, element, has, colours);
  // The pose applies to the solid itself and is not repeated from copy to copy, so a scale does
  // not build up.
  const Mat4 pose = poseMatrix(position, Quat::fromEuler(rotation), scale),
             next = poseMatrix(step, Quat::fromEuler(turn), Vec3(1)),
             otherSide = poseMatrix(Vec3(0), Quat::none(), {-1, 1, 1});
  // The reader runs here, while the element is being read, and not when the solid is drawn. Its
  // exceptions therefore reach the handler that reports this element.
  return [=, solid = kind->second(has)](Modeller& modeller) {
    Mat4 start(1);
    // Steps and turns add up: a step of (1, 0, 0) without a turn puts three copies at 0, 1 and 2.
    // With a turn, each step goes in the direction that the last copy faces.
    for (int i = 0; i < std::clamp(copies, 1, kMostCopies); ++i, start = start * next)
      for (const Mat4& side : {Mat4(1), otherSide}) {
        // The mirror comes last, so it flips the whole row across x = 0 and not each solid about
        // its own middle.
        modeller.place(side * start * pose, paint);
        solid(modeller);
        if (!mirror) break;
      }
  };
}

std::vector<Solid> readSolids(const AssetFile& file, const Palette* palette) {
  XmlFile xml(file.file.string(), file.text());
  Colours colours(file, palette);
  std::vector<Solid> solids;
  for (pugi::xml_node element : xml.root().children())
    if (element.type() == pugi::node_element) {
      // Caught for each element, so one bad solid does not cost the others.
      try {
        solids.push_back(readSolid(xml, element, colours));
      } catch (const std::invalid_argument& error) {
        xml.report(element, error.what());
      }
    }
  return solids;
}

void build(const std::vector<Solid>& solids, const Fineness& fineness, Mesh& mesh) {
  // A new modeller for each build, so that no corners carry over from another level of detail.
  Modeller modeller(fineness);
  for (const Solid& solid : solids) solid(modeller);
  modeller.fill(mesh);
}

}  // namespace

void MeshRecipe::read(const AssetFile& file, Mesh& mesh, const Palette* palette, const Mesh* alike) {
  std::vector<Solid> solids = readSolids(file, palette);
  build(solids, {}, mesh);
  auto body = std::make_shared<Mesh>();
  build(solids, {.error = Mesh::Coarse::kError}, *body);
  // The body has colours and must be this mesh's own. The line and the shadow have none, so they
  // are taken over and no hulls are made.
  if (const Mesh::Coarse* coarse = alike ? alike->coarse() : nullptr)
    return mesh.setCoarse({body, coarse->line, coarse->shadow});
  auto hull = [&](const Fineness& fineness) {
    Mesh bare;
    // Hulls are made from a mesh without paint, so that no corners are spent on the borders of
    // colours.
    build(solids, fineness, bare);
    return Hull(bare).make();
  };
  mesh.setCoarse(
      {.body = body,
       .line = hull({.error = Mesh::Coarse::kError, .hasPaint = false}),
       .shadow = hull({.error = Mesh::Coarse::kErrorOfShadow, .hasPaint = false, .isRough = true})});
}

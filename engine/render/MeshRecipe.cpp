/*
 * Builds one mesh from an XML list of solids. read() takes the elements below the root in order.
 * For each, addSolid() looks up the name in a table, finds the colours, hands pose and colours to
 * the modeller and calls the function that reads the solid's own attributes and adds its shape.
 * The solids of a file share one Modeller, which fills the mesh once at the end. An element that
 * cannot be used is reported, and the rest are still built.
 */
#include "engine/render/MeshRecipe.h"

#include "engine/animation/XmlAttributes.h"
#include "engine/render/Mesh.h"
#include "engine/render/Modeller.h"
#include "engine/render/Palette.h"

namespace {

constexpr int kMostSides = 100;

std::vector<Vec2> pairs(const std::vector<float>& numbers) {
  std::vector<Vec2> points;
  // i is the second number of each pair, so a last one without a partner is left out: 5 numbers
  // give 2 points.
  for (std::size_t i = 1; i < numbers.size(); i += 2) points.emplace_back(numbers[i - 1], numbers[i]);
  return points;
}

std::vector<Vec2> arc(Vec2 centre, float radius, float fromDegrees, float toDegrees, int steps) {
  std::vector<Vec2> points;
  // Both ends are included, so 4 steps give 5 points. The number of steps divides, so it must not
  // be 0.
  for (int i = 0; i <= steps; ++i) {
    float angle = (fromDegrees + (toDegrees - fromDegrees) * float(i) / float(steps)) * kPi / 180;
    points.push_back(centre + Vec2(std::cos(angle), std::sin(angle)) * radius);
  }
  return points;
}

int sidesFrom(int sides) {
  return std::clamp(sides, 3, kMostSides);
}

void addBox(XmlAttributes& has, Modeller& modeller) {
  Vec3 size(1);
  float round = 0;
  int steps = 1;
  has.read("size", size).read("round", round).read("steps", steps);
  modeller.box(size, round, std::clamp(steps, 1, kMostSides));
}

void addSphere(XmlAttributes& has, Modeller& modeller) {
  float radius = 0.5f;
  int sides = 16;
  has.read("radius", radius).read("sides", sides);
  sides = sidesFrom(sides);
  // Half a circle from the lowest point to the highest: 16 sides give 8 steps. With 3 sides the
  // division gives 1, which would leave only the two ends on the axis, hence at least 2.
  modeller.turned(arc(Vec2(0), radius, -90, 90, std::max(sides / 2, 2)), sides);
}

void addCapsule(XmlAttributes& has, Modeller& modeller) {
  float radius = 0.25f, height = 1;
  int sides = 14;
  has.read("radius", radius).read("height", height).read("sides", sides);
  // The centre of the upper cap. Height 1 and radius 0.25 put it at 0.25, so the capsule reaches
  // from -0.5 to 0.5. A height below two radii gives a ball instead of caps that cross.
  Vec2 middle{0, std::max(0.0f, height / 2 - radius)};
  std::vector<Vec2> profile = arc(-middle, radius, -90, 0, 4), upper = arc(middle, radius, 0, 90, 4);
  // The last point of the lower arc and the first of the upper one have the same distance from the
  // axis, so the straight wall runs between them.
  profile.insert(profile.end(), upper.begin(), upper.end());
  modeller.turned(profile, sidesFrom(sides));
}

// A cone, too: with a top of 0.
void addCylinder(XmlAttributes& has, Modeller& modeller) {
  float radius = 0.5f, top = -1, height = 1;
  int sides = 18;
  has.read("radius", radius).read("top", top).read("height", height).read("sides", sides);
  // The -1 above marks a top that was not given; 0 has to stay free for the cone.
  if (top < 0) top = radius;
  // The points at distance 0 close the ends. With a top of 0 the third point already lies on the
  // axis, and a fourth would only repeat it.
  std::vector<Vec2> profile{{0, -height / 2}, {radius, -height / 2}, {top, height / 2}};
  if (top > 0) profile.emplace_back(0, height / 2);
  modeller.turned(profile, sidesFrom(sides));
}

void addTurned(XmlAttributes& has, Modeller& modeller) {
  std::vector<float> profile;
  int sides = 16;
  has.read("profile", profile).read("sides", sides);
  if (profile.size() < 4) throw std::invalid_argument("a profile needs two points");
  modeller.turned(pairs(profile), sidesFrom(sides));
}

void addSlab(XmlAttributes& has, Modeller& modeller) {
  std::vector<float> outline;
  float thickness = 0.1f;
  has.read("outline", outline).read("thickness", thickness);
  if (outline.size() < 6) throw std::invalid_argument("an outline needs three points");
  modeller.slab(pairs(outline), thickness);
}

void addPlane(XmlAttributes& has, Modeller& modeller) {
  Vec2 size(1);
  has.read("size", size);
  modeller.plane(size);
}

const std::map<std::string_view, void (*)(XmlAttributes&, Modeller&)> solids = {
    {"box", addBox},       {"sphere", addSphere}, {"capsule", addCapsule}, {"cylinder", addCylinder},
    {"turned", addTurned}, {"slab", addSlab},     {"plane", addPlane},
};

// "#c92c24", or a name from a palette.
class Colours {
 public:
  Colours(const AssetFile& file, const Palette* palette)
      : m_folder(file.path.substr(0, file.path.rfind('/'))), m_palette(palette) {}

  void read(XmlAttributes& has, const char* attribute, Rgba& colour) {
    std::string text;
    has.read(attribute, text);
    // Without the attribute the colour keeps what the caller put there. Text that can be read as a
    // colour never gets to the palettes.
    if (text.empty() || parseValue(typeOf<Rgba>(), text, &colour)) return;
    const Rgba* named = m_palette ? m_palette->find(text) : nullptr;
    // The palette of the folder is loaded only when the given one lacks the name, and is then kept
    // for the next solids of the file.
    if (!named && !m_own) m_own = Resources::load<Palette>(m_folder);
    if (!named && m_own) named = m_own->find(text);
    if (!named) throw std::invalid_argument("there is no colour \"" + text + "\"");
    colour = *named;
  }

 private:
  std::string m_folder;
  const Palette* m_palette;
  std::shared_ptr<const Palette> m_own;
};

void addSolid(const XmlFile& file, pugi::xml_node element, Colours& colours, Modeller& modeller) {
  auto solid = solids.find(element.name());
  if (solid == solids.end()) return reportAt(file, element, fmt::format("<{}> is no solid", element.name()));
  Vec3 position(0), rotation(0), scale(1);
  Rgba colour;
  XmlAttributes has(file, element);
  has.read("position", position).read("rotation", rotation).read("scale", scale);
  colours.read(has, "colour", colour);
  // The colour has to be known by now, as it is the default here: without topColour both ends are
  // the same.
  Rgba top = colour;
  colours.read(has, "topColour", top);
  modeller.place(poseMatrix(position, Quat::fromEuler(rotation), scale), colour, top);
  solid->second(has, modeller);
}

}  // namespace

void MeshRecipe::read(const AssetFile& file, Mesh& mesh, const Palette* palette) {
  XmlFile xml(file.file.string(), file.text());
  Colours colours(file, palette);
  Modeller modeller;
  for (pugi::xml_node element : xml.root().children())
    if (element.type() == pugi::node_element) {
      // Only an invalid argument costs a single solid. Any other exception leaves read() before
      // the mesh is filled.
      try {
        addSolid(xml, element, colours, modeller);
      } catch (const std::invalid_argument& error) {
        reportAt(xml, element, error.what());
      }
    }
  modeller.fill(mesh);
}

/*
 * Checks the meshes that are built from written recipes of solids, bands and faces. Each test
 * writes a recipe into a content folder, loads it as a mesh and then measures the result: its
 * volume, bounds, colours, picture coordinates or open edges. Later tests cover what is derived
 * from a mesh, namely its hull and its coarser forms, and the last one covers recipes that cannot
 * be made.
 */
#include "engine/render/Mesh.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/Volume.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct MeshRecipeTest : EngineTest {
  ContentFolder content;

  Asset<Mesh> make(const std::string& solids) {
    std::string name = fmt::format("Mesh{}", m_count++);
    content.write(name + ".mesh", "<mesh>\n" + solids + "\n</mesh>");
    return Resources::load<Mesh>(name);
  }

 private:
  int m_count = 0;
};

constexpr Rgba8 kRed{255, 0, 0, 255}, kBlue{0, 0, 255, 255};

TEST_F(MeshRecipeTest, TubesAreWholeWhereverTheyRun) {
  constexpr float kStraight = kPi * 0.01f;  // of a line of length 1, without its round ends
  for (const char* path :
       {"0 0 0; 0 1 0", "0 0 0; 0 -1 0", "0 0 0; 1 0 0", "1 2 3; 1 2 2", "0 0 0; 0 0.7 0.7"}) {
    auto tube = make(fmt::format("<tube path=\"{}\" radius=\"0.1\" sides=\"40\"/>", path));
    // The two round ends make one ball of radius 0.1. Together with the straight part of about
    // 0.0314 that gives about 0.0356.
    EXPECT_NEAR(volumeOf(*tube), kStraight + 4 / 3.f * kPi * 0.001f, 0.002f) << path;
  }
  auto horn =
      make(R"(<tube path="0 0 0; 0.5 0.2 0; 0.6 0.8 0.2; 0.2 1 0" radius="0.1 0.3 0.01" flat="1 0.4"/>)");
  EXPECT_GT(volumeOf(*horn), 0.02f);
}

TEST_F(MeshRecipeTest, SolidsAreMirroredAndRepeated) {
  // The mirrored box stands at x = -2, so the volumes add up to 2 and the bounds are centred on 0.
  auto eyes = make(R"(<box size="1 1 1" position="2 0 0" rotation="0 30 0" mirror="true"/>)");
  EXPECT_NEAR(volumeOf(*eyes), 2, 1e-4f);
  EXPECT_NEAR(eyes->bounds().centre().x, 0, 1e-5f);

  // The first box counts as one of the three copies. Their centres are at heights 0, 2 and 4, and
  // half a box more makes 4.5.
  auto stairs = make(R"(<box size="1 1 1" copies="3" step="0 2 0"/>)");
  EXPECT_NEAR(volumeOf(*stairs), 3, 1e-4f);
  EXPECT_NEAR(stairs->bounds().max.y, 4.5f, 1e-5f);

  // Each copy is turned by a further 90 degrees around the origin, so the boxes stand 3 away on
  // all four sides and reach 3.5.
  auto crown = make(R"(<box size="1 1 1" position="0 0 3" copies="4" turn="0 90 0"/>)");
  EXPECT_NEAR(distance(crown->bounds().max, Vec3(3.5f, 0.5f, 3.5f)), 0, 1e-4f);
  EXPECT_NEAR(distance(crown->bounds().min, Vec3(-3.5f, -0.5f, -3.5f)), 0, 1e-4f);
}

TEST_F(MeshRecipeTest, BandsHaveSharpEdgesAcrossTheirSolid) {
  // A band is measured from the middle of its solid along y, and its rotation tilts that
  // direction. Turned by 90 degrees around x it runs along z, and without an end it goes on to the
  // surface.
  auto isBelt = [](Vec3 place) { return place.y > 0.1f && place.y < 0.3f; };
  auto isBelly = [](Vec3 place) { return place.z > 0.2f; };
  const struct {
    const char* band;
    bool (*isInside)(Vec3);
  } kCases[] = {{R"(from="0.1" to="0.3")", isBelt}, {R"(from="0.2" rotation="90 0 0")", isBelly}};

  for (const auto& it : kCases) {
    auto ball = make(fmt::format(
        "<sphere radius=\"0.5\" colour=\"#ff0000\"><band {} colour=\"#0000ff\"/></sphere>", it.band));
    EXPECT_NEAR(volumeOf(*ball), 0.5f, 0.03f) << "its shape stays";
    int inside = 0;
    for (std::size_t i = 0; i < ball->triangles().size(); i += 3) {
      Vec3 middle(0);
      // The middle decides where a triangle belongs, since its corners may lie right on the edge.
      // All three must then have one colour, which means that the edge has separate corners for
      // either side.
      for (int j = 0; j < 3; ++j) middle += ball->positions()[ball->triangles()[i + j]] / 3.f;
      inside += it.isInside(middle);
      for (int j = 0; j < 3; ++j)
        ASSERT_EQ(ball->colours()[ball->triangles()[i + j]], it.isInside(middle) ? kBlue : kRed) << it.band;
    }
    // Without this a ball whose band was missing entirely could pass, if no triangle had its
    // middle inside.
    EXPECT_GT(inside, 10);
  }
}

// Whatever the number of its sides is. From afar it has fewer, and its ends would change their colour.
TEST_F(MeshRecipeTest, ABandThatReachesTheEndLeavesOutTheEndItself) {
  for (int sides = 3; sides <= 24; ++sides) {
    auto drum = make(fmt::format(
        "<cylinder height=\"0.5\" sides=\"{}\" colour=\"#ff0000\"><band from=\"0.17\" to=\"0.25\" "
        "colour=\"#0000ff\"/></cylinder>",
        sides));
    // The normal tells the top end from the side, which has corners at the same height of 0.25.
    for (std::size_t i = 0; i < drum->positions().size(); ++i)
      if (drum->normals()[i].y > 0.9f) {
        EXPECT_EQ(drum->colours()[i], kRed) << sides;
      }
  }
}

// At one corner the side of a round solid begins and ends, so it has two corners there, and its bottom has one. The line must
// not lean for that: it would come out of what the solid lies on.
TEST_F(MeshRecipeTest, TheLineAroundARoundSolidLeansEverywhereAlike) {
  auto knob = make(R"(<cylinder radius="0.12" top="0.05" height="0.05" sides="8"/>)");
  const Mesh& line = knob->hull();
  // Corners below 0 are those around the bottom, and the lean of corner 0 is the measure for them.
  for (std::size_t i = 0; i < line.positions().size(); ++i)
    if (line.positions()[i].y < 0) {
      EXPECT_NEAR(line.normals()[i].y, line.normals()[0].y, 1e-4f);
    }
}

TEST_F(MeshRecipeTest, BandsOfATubeCountAlongIt) {
  auto tail = make(R"(<tube path="0 0 0; 0 0 -2; 0 3 -2" radius="0.1" colour="#ff0000">
    <band from="0.75" colour="#0000ff"/></tube>)");
  for (std::size_t i = 0; i < tail->positions().size(); ++i) {
    Vec3 place = tail->positions()[i];
    // The second part stays near z = -2, so it cannot be taken for the root. Corners between the
    // two are left out, because the edge is near and either colour may be right.
    bool isTip = place.y > 1.8f, isRoot = place.z > -1.5f;  // the edge lies halfway up the second part
    if (isTip || isRoot) {
      EXPECT_EQ(tail->colours()[i], isTip ? kBlue : kRed) << place.y << " " << place.z;
    }
  }
}

// The picture on a face is upright for the viewer, and no other part of the mesh shows it.
TEST_F(MeshRecipeTest, APictureCoversTheFaceAlone) {
  auto head = make(R"(<sphere radius="0.5" position="0 1 0"><face size="0.4 0.2" position="0 0.1"/></sphere>
    <box position="0 2 0"/>)");
  Vec2 lowest(1), highest(0);
  for (std::size_t i = 0; i < head->positions().size(); ++i) {
    Vec3 place = head->positions()[i] - kUp;
    Vec2 uv = head->uvs()[i];
    // Corners without a picture have zero here. This also skips the picture's own corner at (0,
    // 0), but others along its borders still bring the lowest values down to 0.
    if (uv == Vec2(0)) continue;
    // The face is 0.4 wide around x = 0 and seen from +z, where x runs to the left. So x = 0.2 is
    // the left border at 0, and x = -0.2 the right one at 1.
    EXPECT_NEAR(uv.x, 0.5f - place.x / 0.4f, 1e-4f);
    EXPECT_NEAR(uv.y, place.y / 0.2f, 1e-4f);
    EXPECT_GE(place.z, 0);
    lowest = glm::min(lowest, uv), highest = glm::max(highest, uv);
  }
  EXPECT_LT(glm::distance(lowest, Vec2(0)), 1e-4f);
  EXPECT_LT(glm::distance(highest, Vec2(1)), 1e-4f);
}

// Paint cuts the surface into pieces. Each edge of one has to be a whole edge of its neighbour, or the background shines through.
TEST_F(MeshRecipeTest, PaintLeavesNoGaps) {
  // The text begins by ending the opening tag and stops within the closing one, so that any solid
  // can be put around it.
  constexpr const char* kPaint =
      R"(><band from="0.1" to="0.15"/><band from="0.1" rotation="70 20 0" colour="#ff0000"/>
    <face size="0.5 0.6" position="0.05 0.02"/></)";
  for (const char* solid : {"sphere radius=\"0.4\" sides=\"14\"", "box round=\"0.1\"", "capsule", "cylinder",
                            "tube path=\"0 0 0; 0 1 0.4; 0 1 1\"", "box"}) {
    // The closing tag needs the name alone, which is the text before the first space. A solid
    // without attributes has no space, and then the whole text is taken.
    auto mesh = make(fmt::format(
        "<{}{}{}>", solid, kPaint, std::string_view(solid).substr(0, std::string_view(solid).find(' '))));
    EXPECT_EQ(openEdgesOf(*mesh), 0) << solid;
  }
}

TEST_F(MeshRecipeTest, ACoarserMeshKeepsItsSizeItsColoursAndItsSurface) {
  auto colours = [](const Mesh& mesh) {
    // A set needs an order, which plain numbers have, so each colour is stored as its 32 bits.
    std::set<std::uint32_t> found;
    for (Rgba8 colour : mesh.colours()) found.insert(std::bit_cast<std::uint32_t>(colour));
    return found;
  };
  for (
      const char* solid :
      {R"(<sphere radius="0.4" sides="20" colour="#ff0000"><band from="0.1" colour="#0000ff"/><face/></sphere>)",
       R"(<capsule radius="0.09" height="0.3" sides="12" colour="#ff0000"/>)",
       R"(<tube path="0 0 0; 0 0.5 0.1; 0 0.6 0.5" radius="0.05 0.1 0.01" mirror="true" sides="12"/>)",
       R"(<cylinder radius="0.2" height="0.4" top="0.1"/>)"}) {
    auto mesh = make(solid);
    const Mesh::Coarse& coarse = *mesh->coarse();
    // Simplifying may move the surface a little, so both corners of the bounds may be off by less
    // than twice the allowed error.
    auto isNear = [&](const Mesh& other, float error) {
      const Box &a = mesh->bounds(), &b = other.bounds();
      return glm::distance(a.min, b.min) < 2 * error && glm::distance(a.max, b.max) < 2 * error;
    };
    // The forms get simpler in this order: the body has under 80 percent of the triangles, the
    // line no more than the body, and the shadow fewer than the line.
    EXPECT_LT(coarse.body->triangles().size(), mesh->triangles().size() * 0.8f) << solid;
    EXPECT_LE(coarse.line->triangles().size(), coarse.body->triangles().size()) << solid;
    EXPECT_LT(coarse.shadow->triangles().size(), coarse.line->triangles().size()) << solid;
    EXPECT_TRUE(isNear(*coarse.body, Mesh::Coarse::kError)) << solid;
    EXPECT_TRUE(isNear(*coarse.line, Mesh::Coarse::kError)) << solid;
    EXPECT_TRUE(isNear(*coarse.shadow, Mesh::Coarse::kErrorOfShadow)) << solid;
    // Comparing in both directions shows that a narrow band is not lost and that no blended colour
    // appears.
    EXPECT_EQ(colours(*coarse.body), colours(*mesh)) << solid;
    for (const Asset<Mesh>& one : {coarse.body, coarse.line, coarse.shadow})
      EXPECT_TRUE(openEdgesOf(*one) == 0 && one->isClosed()) << solid;
  }
}

TEST_F(MeshRecipeTest, WhatCannotBeMadeIsLoggedWithItsPlace) {
  make("<tube path=\"0 0 0\"/>\n<ball/>\n<box><belt/></box>");
  EXPECT_THAT(
      logged(), ElementsAre(HasSubstr("mesh:2: a tube needs"), HasSubstr("mesh:3: <ball> is no solid"),
                            HasSubstr("mesh:4: no solid has a <belt>")));
}

}  // namespace

// Draws small pictures and looks at their pixels.
#include "engine/render/Atmosphere.h"
#include "engine/render/Camera.h"
#include "engine/render/Face.h"
#include "engine/render/Graphics.h"
#include "engine/render/Ink.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Screen.h"
#include "engine/render/Sky.h"
#include "engine/render/Texture.h"
#include "engine/render/TrailRenderer.h"
#include "engine/render/solids/Modeller.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GraphicsDriver.h"

namespace {

constexpr Rgba kRed{1, 0, 0, 1}, kGreen{0, 1, 0, 1}, kBlue{0, 0, 1, 1};
constexpr int kSize = 32, kMiddle = kSize / 2;

// Graphics starts once for the whole suite, and the tests share it, so what a test changes there
// it has to put back. Each test gets a picture of 32 by 32 pixels and a camera 10 units before the
// origin with a blue background, so pixels that nothing covers are blue. The size of the screen is
// shared as well and is set back at the end of each test.
struct DrawingTest : EngineTest {
  static void SetUpTestSuite() {
    Graphics::start(Display::Hidden);
    keepGraphicsDriver();
  }
  static void TearDownTestSuite() { Graphics::stop(); }

  DrawingTest() {
    Screen::pixels = {kSize, kSize};
    camera.object().setPosition({0, 0, -10});
    camera.background = kBlue;
  }
  ~DrawingTest() override { Screen::pixels = {1280, 720}; }

  // A square that faces the camera and keeps its colour in every light.
  static MeshRenderer& addSquare(Vec3 position, float size, const Rgba& colour,
                                 const char* shader = "Unlit") {
    MeshRenderer& renderer = Object::create("Square").add<MeshRenderer>();
    renderer.mesh = std::make_shared<Mesh>(Mesh::square());
    renderer.colour = colour;
    renderer.setSharedMaterial(Material::make(shader));
    renderer.object().setPosition(position);
    renderer.object().setLocalScale(Vec3(size));
    return renderer;
  }

  static Asset<Texture> draw() {
    step();
    return Graphics::picture();
  }
  // Each call runs and draws one more frame, so a change made just before it shows, and two calls
  // in a row look at two frames.
  static Rgba middle() { return Rgba::from8(draw()->pixel(kMiddle, kMiddle)); }

  Camera& camera = Object::create("Camera").add<Camera>();
};

void expectNear(const Rgba& seen, const Rgba& wanted) {
  EXPECT_TRUE(std::abs(seen.r - wanted.r) < 0.02f && std::abs(seen.g - wanted.g) < 0.02f &&
              std::abs(seen.b - wanted.b) < 0.02f)
      << seen.r << " " << seen.g << " " << seen.b << " instead of " << wanted.r << " " << wanted.g << " "
      << wanted.b;
}

TEST_F(DrawingTest, FrontsShowAndBacksDoNot) {
  Object& square = addSquare(Vec3(0), 4, kRed).object();
  auto picture = draw();
  expectNear(Rgba::from8(picture->pixel(kMiddle, kMiddle)), kRed);
  expectNear(Rgba::from8(picture->pixel(0, 0)), kBlue);
  // A half turn shows the back, which is not drawn. Mirroring along z swaps front and back once
  // more, so the square is visible with neither of the two or with both.
  square.setEuler({0, 180, 0});
  expectNear(middle(), kBlue);
  square.setLocalScale({4, 4, -4});  // mirrored: the other side is its front
  expectNear(middle(), kRed);
  square.setEuler({0, 0, 0});
  expectNear(middle(), kBlue);
}

TEST_F(DrawingTest, NearerBodiesCoverFartherOnes) {
  MeshRenderer& near = addSquare({0, 0, -1}, 4, kRed);
  addSquare({0, 0, 1}, 8, kGreen);
  expectNear(middle(), kRed);
  // Half the red mixes with half the green behind it. For that the farther body has to be drawn
  // first, although the nearer one was created first.
  near.colour.a = 0.5f;
  expectNear(middle(), {0.5f, 0.5f, 0, 1});
  near.material().setFloat("_Alpha", 0);
  expectNear(middle(), kGreen);
}

TEST_F(DrawingTest, FiguresFlashInTheColourOfTheirMaterial) {
  MeshRenderer& figure = addSquare(Vec3(0), 4, kRed, "Figure");
  figure.material().setColour("_Color", {0, 1, 0, 1});
  expectNear(middle(), kGreen);
}

TEST_F(DrawingTest, AFaceShowsTheCellOfItsLook) {
  MeshRenderer& head = addSquare(Vec3(0), 8, kRed);
  // Five cells in a row, found by the number of the look, and all clear but that of Hurt. The red
  // head shows through a clear cell, and green appears once the face takes the painted one.
  // Without smoothing no colour runs over from the next cell.
  std::vector<Rgba8> cells(5, Rgba8{});
  cells[static_cast<int>(Look::Hurt)] = kGreen.to8();
  std::shared_ptr<Texture> sheet = Texture::make(5, 1, cells);
  sheet->isSmooth = false;
  Face& face = head.object().add<Face>();
  face.setSheet(sheet);
  Rgba skin = middle();
  EXPECT_GT(skin.r, 0.3f);
  EXPECT_LT(skin.g, 0.2f);
  face.setLook(Look::Hurt);
  EXPECT_GT(middle().g, 0.3f);
  EXPECT_LT(middle().r, 0.2f);
}

TEST_F(DrawingTest, EveryShaderWorks) {
  MeshRenderer& square = addSquare(Vec3(0), 8, kRed);
  for (const Shader& shader : Shader::all()) {
    // At 45 degrees the camera sees the front, at 225 the back, which a shader for backs needs to
    // show anything. The background has no red, so a little of it proves that the shader has
    // drawn.
    square.object().setEuler({0, shader.sides == Shader::Sides::Back ? 225.f : 45.f, 0});
    square.setSharedMaterial(Material::make(shader.name));
    EXPECT_GT(middle().r, 0.1f) << shader.name;
  }
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(DrawingTest, AnInkLineGoesAroundABodyWithoutGapsAtItsEdges) {
  Object& figure = Object::create("Figure");
  MeshRenderer& box = Object::create("Box", &figure).add<MeshRenderer>();
  auto mesh = std::make_shared<Mesh>();
  Modeller modeller;
  modeller.box(Vec3(1), 0, 1);
  modeller.fill(*mesh);
  box.mesh = mesh;
  box.colour = kRed;
  box.setSharedMaterial(Material::make("Unlit"));
  Ink& ink = figure.add<Ink>();
  ink.setWidth(0.2f);
  ink.setColour(kGreen);
  constexpr int kInside = 4, kLine = 9, kOutside = 13;  // pixels from the middle
  for (Vec3 scale : {Vec3(4), Vec3(4, 4, -4)}) {
    figure.setLocalScale(scale);
    auto picture = draw();
    for (int x : {-1, 0, 1})
      for (int y : {-1, 0, 1}) {
        // Looks in eight directions. The diagonals matter most, as a line that follows each face
        // by itself would gape at the corners. For x -1, y 1 and 9 steps the pixel is (7, 25).
        if (!x && !y) continue;
        auto at = [&](int way) { return Rgba::from8(picture->pixel(kMiddle + x * way, kMiddle + y * way)); };
        expectNear(at(kInside), kRed);
        expectNear(at(kLine), kGreen);
        expectNear(at(kOutside), kBlue);
      }
  }
  box.colour.a = 0.5f;  // it fades with its body
  expectNear(Rgba::from8(draw()->pixel(kMiddle + kLine, kMiddle)), {0, 0.5f, 0.5f, 1});
}

TEST_F(DrawingTest, LayersAndClearModes) {
  addSquare(Vec3(0), 8, kGreen);
  MeshRenderer& above = addSquare({0, 0, 5}, 8, kRed);
  above.object().setLayer(2);
  Camera& second = *camera.object().copy().get<Camera>();
  second.depth = 1;
  second.mask = 1 << 2;
  // The red square is farther away than the green one, so it shows only because the second camera
  // clears the depth that the first has left. With Nothing that depth stays, and the red is hidden
  // by the green.
  second.clearMode = ClearMode::Depth;
  expectNear(middle(), kRed);
  second.clearMode = ClearMode::Nothing;
  expectNear(middle(), kGreen);
}

TEST_F(DrawingTest, PicturesStandUpright) {
  Rgba8 red = kRed.to8(), green = kGreen.to8();
  MeshRenderer& square = addSquare(Vec3(0), 8, {});
  // The first row of a texture is its upper one, and the rows of the picture count from the top as
  // well, so red is found 4 pixels above the middle.
  std::shared_ptr<Texture> texture = Texture::make(2, 2, {red, red, green, green});
  texture->isSmooth = false;
  square.material().setTexture("_MainTex", texture);
  auto picture = draw();
  EXPECT_EQ(picture->pixel(kMiddle, kMiddle - 4), red);
  EXPECT_EQ(picture->pixel(kMiddle, kMiddle + 4), green);

  texture->write(0, 1, 2, 1, std::vector{red, red});
  EXPECT_EQ(draw()->pixel(kMiddle, kMiddle + 4), red);
}

TEST_F(DrawingTest, AllIsThereAgainOnAnotherCard) {
  MeshRenderer& square = addSquare(Vec3(0), 8, {});
  square.material().setTexture("_MainTex", Texture::make(1, 1, {kRed.to8()}));
  std::vector<Rgba8> before = draw()->pixels();
  Graphics::renew();
  EXPECT_EQ(draw()->pixels(), before);
  EXPECT_EQ(middle(), kRed);
}

// Where the processor draws, the scene in a window is coarser than the canvas.
TEST_F(DrawingTest, AWindowShowsTheWholeSceneBelowASharpCanvas) {
  // SDL reads this when its video starts, so it has to be set before the window is made; the
  // offscreen driver needs no display. Later tests want the hidden start back, hence the last two
  // lines.
  setenv("SDL_VIDEODRIVER", "offscreen", true);
  Graphics::start(Display::Window);
  addSquare({-2.5f, 0, 0}, 5, kRed);
  Graphics::setCanvasPass([] {
    // The corners enclose just the pixel in column 20 of row 10. Its neighbour must stay blue,
    // which it would not if the canvas were as coarse as the scene.
    constexpr Graphics::FlatVertex kCorners[] = {{{20, 10, 0}}, {{20, 11, 0}}, {{21, 11, 0}}, {{21, 10, 0}}};
    constexpr std::uint16_t kTriangles[] = {0, 1, 2, 0, 2, 3};
    Graphics::drawFlat(Graphics::pixelView(), nullptr, kCorners, kTriangles);
  });
  step();
  while (!Graphics::prepare(true, FogMode::Linear)) {
  }
  auto picture = draw();
  Graphics::setCanvasPass({});
  EXPECT_EQ(picture->width(), kSize);
  expectNear(Rgba::from8(picture->pixel(kMiddle - 4, kMiddle)), kRed);
  expectNear(Rgba::from8(picture->pixel(kMiddle + 2, kMiddle)), kBlue);
  expectNear(Rgba::from8(picture->pixel(20, 10)), Rgba{});
  expectNear(Rgba::from8(picture->pixel(21, 10)), kBlue);
  unsetenv("SDL_VIDEODRIVER");
  Graphics::start(Display::Hidden);
}

TEST_F(DrawingTest, CopiesOfOneMeshBendApart) {
  Asset<Mesh> shared = addSquare(Vec3(0), 8, kRed).mesh;
  draw();
  auto shown = std::make_shared<Mesh>(*shared), hidden = std::make_shared<Mesh>(*shared);
  // With all corners on one point the nearest square covers nothing. If the copies still shared
  // their corners on the card, this one would show blue or the other would lose its green.
  hidden->setPositions(std::vector<Vec3>(4, Vec3(0)));
  shown->setPositions(std::vector<Vec3>(shared->positions()));
  addSquare({0, 0, -2}, 8, kBlue).mesh = hidden;
  addSquare({0, 0, -1}, 8, kGreen).mesh = shown;
  expectNear(middle(), kGreen);
}

TEST_F(DrawingTest, TrailsShowWhereSomethingFlew) {
  TrailRenderer& trail = Object::create("Star").add<TrailRenderer>();
  trail.width = trail.endWidth = 4;
  trail.colour = trail.endColour = kRed;
  // Eleven places one unit apart with a frame at each, so that the trail can follow the flight
  // through the middle. Its red is added to the blue behind it, which gives {1, 0, 1}.
  for (int i = -5; i <= 5; ++i) {
    trail.object().setPosition({static_cast<float>(i), 0, 0});
    step();
  }
  expectNear(middle(), {1, 0, 1, 1});  // it glows
}

TEST_F(DrawingTest, FogHidesWhatIsFar) {
  // The square is 10 from the camera, halfway from 5 to 15, so half of its red gives way to green.
  Atmosphere::fog = {.isOn = true, .colour = kGreen, .mode = FogMode::Linear, .start = 5, .end = 15};
  addSquare(Vec3(0), 8, kRed);
  expectNear(middle(), {0.5f, 0.5f, 0, 1});
}

TEST_F(DrawingTest, TheSkyLiesBehindEverythingAndItsPictureOnTheSky) {
  Sky& sky = Object::create("Sky").add<Sky>();
  sky.picture = Texture::make(3, 1, {kRed.to8(), Rgba8{0, 0, 0, 0}, kRed.to8()});
  Atmosphere::sky = {.high = kGreen, .low = kBlue};
  // This fog is full at a distance of 1 and would turn all red, so the sky has to stay out of it.
  // The middle column shows the sky's own colours through the clear cell of the picture, and the
  // sky has to come along to the camera's new place.
  Atmosphere::fog = {.isOn = true, .colour = kRed, .mode = FogMode::Linear, .start = 0, .end = 1};
  camera.object().setPosition({500, 80, -10});
  auto picture = draw();
  EXPECT_GT(picture->pixel(kMiddle, 0).g, 240);
  expectNear(Rgba::from8(picture->pixel(kMiddle, kSize - 1)), kBlue);
  Atmosphere::fog = {};
  addSquare({500, 80, 900}, 500, kRed);
  expectNear(middle(), kRed);
}

TEST_F(DrawingTest, CamerasFilmOntoTextures) {
  Camera& film = *camera.object().copy().get<Camera>();
  // The lower depth makes this camera draw first, so its texture is ready when the main camera
  // shows it. The filmed square covers y 0 to 3, which makes the film red above and green below.
  film.depth = -1;
  film.mask = 1 << 2;
  film.background = kGreen;
  auto texture = RenderTexture::make(16, 16);
  film.setTarget(texture);
  addSquare({0, 1.5f, 0}, 3, kRed).object().setLayer(2);
  MeshRenderer& screen = addSquare({0, 0, 1}, 8, {});
  screen.material().setTexture("_MainTex", texture);
  auto picture = draw();
  expectNear(Rgba::from8(picture->pixel(kMiddle, kMiddle - 3)), kRed);
  expectNear(Rgba::from8(picture->pixel(kMiddle, kMiddle + 3)), kGreen);
}

// Works on the finished picture of the camera whose object it is added to, and draws it through a
// material that mixes in half a green. Red {1, 0, 0} becomes {0.5, 0.5, 0} and blue {0, 0, 1}
// becomes {0, 0.5, 0.5}.
struct Veil : Component {
  static const Class description;
  void onImagePass() override {
    std::shared_ptr<Material> veil = Material::make("Veil");
    veil->setColour("_Color", kGreen.withAlpha(0.5f));
    Graphics::drawThrough(*veil);
  }
};
const Class Veil::description = Class::of<Veil>("TestVeil");

// One sample a pixel, as on a weak device, and several.
struct SamplesTest : DrawingTest, testing::WithParamInterface<int> {
  SamplesTest() {
    Graphics::samples = GetParam();
    Graphics::renew();
  }
  ~SamplesTest() override {
    Graphics::samples = 0;
    Graphics::renew();
  }
};
INSTANTIATE_TEST_SUITE_P(, SamplesTest, testing::Values(1, 4));

// A level square, cut into triangles that fan out from its middle.
std::shared_ptr<Mesh> makeFan(int parts) {
  std::vector<Vec3> corners{{0, 0, 0}};
  std::vector<int> triangles;
  for (int i = 0; i <= parts; ++i) {
    // A quarter of pi starts the round at a corner of the square. The number of parts has to be a
    // multiple of 4 to meet all corners; with 4 and 40 the outline is the same and just the cuts
    // differ.
    float angle = (2 * static_cast<float>(i) / static_cast<float>(parts) + 0.25f) * kPi;
    Vec3 outward{std::cos(angle), 0, std::sin(angle)};
    // Pushes the point out until its larger coordinate is 20: {0.707, 0, 0.707} times 28.3 is {20,
    // 0, 20}.
    corners.push_back(outward * (20 / std::max(std::abs(outward.x), std::abs(outward.z))));
    // Index 0 is the middle, so the corner just added has the index i + 1 and the one before it i.
    // The last round comes back to the first place and closes the square.
    if (i > 0) triangles.insert(triangles.end(), {0, i + 1, i});
  }
  auto mesh = std::make_shared<Mesh>();
  mesh->fill({.positions = corners, .triangles = triangles});
  return mesh;
}

TEST_P(SamplesTest, ShadowsDoNotBreakWhereTrianglesMeet) {
  Screen::pixels = {128, 128};
  Atmosphere::light.direction = {0.1f, -1, 0.3f};
  camera.object().setPosition({0, 6, -8});
  camera.object().setEuler({38, 0, 0});
  MeshRenderer& ground = Object::create("Ground").add<MeshRenderer>();
  addSquare({0, 3, 0}, 3, kRed, "LitBothSides").object().setEuler({70, 30, 0});
  auto drawOn = [&](int parts) {
    ground.mesh = makeFan(parts);
    return draw();
  };
  auto whole = drawOn(4), cut = drawOn(40);
  int shaded = 0, broken = 0;
  for (std::size_t i = 0; i < whole->pixels().size(); ++i) {
    Rgba8 a = whole->pixels()[i], b = cut->pixels()[i];
    shaded += a.g < whole->pixel(64, 127).g - 20;
    broken += std::abs(a.g - b.g) > 8;
  }
  EXPECT_GT(shaded, 100);
  EXPECT_EQ(broken, 0);
}

TEST_P(SamplesTest, AFinishedPictureGoesThroughAMaterial) {
  addSquare({0, 1, 0}, 2, kRed);
  camera.object().add<Veil>();
  auto picture = draw();
  expectNear(Rgba::from8(picture->pixel(kMiddle, kMiddle - 2)), {0.5f, 0.5f, 0, 1});
  expectNear(Rgba::from8(picture->pixel(kMiddle, kMiddle + 6)), {0, 0.5f, 0.5f, 1});
}

TEST_P(SamplesTest, FlatTrianglesAndBodiesLieInTheOrderInWhichTheyCome) {
  constexpr std::uint16_t kTriangles[] = {0, 1, 2, 0, 2, 3};
  auto cover = [&](const Rgba& colour, Graphics::Clip clip) {
    Graphics::FlatVertex corners[4] = {{{-1, -1, 0}}, {{-1, 1, 0}}, {{1, 1, 0}}, {{1, -1, 0}}};
    for (Graphics::FlatVertex& corner : corners) corner.colour = colour.to8();
    Graphics::drawFlat(Mat4(1), nullptr, corners, kTriangles, nullptr, clip);
  };
  MeshRenderer& model = addSquare({0, 0, 50}, 200, kRed);
  model.object().setLayer(3);
  camera.mask = 1;
  Graphics::setCanvasPass([&] {
    Renderer* bodies[] = {&model};
    cover(kGreen, {0, 0, kSize, kSize});
    // The clip counts its rows from below, the picture from above: 0 to 16 is the lower half. So
    // green stays at the upper right, red lies over it at the lower right, and the blue that comes
    // last covers the left half of both.
    Graphics::drawBodies(camera.view(), bodies, Graphics::Clip{0, 0, kSize, kMiddle});
    cover(kBlue, {0, 0, kMiddle, kSize});
  });
  auto picture = draw();
  // The pass refers to locals of this test, so it has to be taken away before they end.
  Graphics::setCanvasPass({});
  EXPECT_EQ(picture->pixel(kSize - 1, 0), kGreen.to8()) << "above the clip of the model";
  EXPECT_EQ(picture->pixel(kSize - 1, kSize - 1), kRed.to8());
  EXPECT_EQ(picture->pixel(0, kSize - 1), kBlue.to8());
}

TEST_F(DrawingTest, BodiesOnPanelsAreLitFromTheUpperLeftFrontWhateverTheHour) {
  // With the lamp, the sky and the ground of the world black, what brightness is left comes from
  // the light that drawBodies brings along. The mask keeps the camera itself from drawing the
  // card.
  Atmosphere::light.lamp = Atmosphere::light.sky = Atmosphere::light.ground = {0, 0, 0, 1};
  MeshRenderer& card = addSquare(Vec3(0), 8, {}, "LitBothSides");
  card.object().setLayer(3);
  camera.mask = 1;
  Graphics::setCanvasPass([&] {
    Renderer* bodies[] = {&card};
    Graphics::drawBodies(camera.view(), bodies);
  });
  auto brightnessWhenTurned = [&](Vec3 euler) {
    card.object().setEuler(euler);
    return middle().g;
  };
  float toTheLeft = brightnessWhenTurned({0, 50, 0}), toTheRight = brightnessWhenTurned({0, -50, 0});
  float up = brightnessWhenTurned({50, 0, 0}), down = brightnessWhenTurned({-50, 0, 0});
  Graphics::setCanvasPass({});
  EXPECT_GT(toTheLeft, toTheRight + 0.2f);
  EXPECT_GT(up, down + 0.2f);
}

}  // namespace

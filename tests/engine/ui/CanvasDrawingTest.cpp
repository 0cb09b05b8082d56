// Draws a canvas on a small screen and looks at its pixels.
#include "engine/render/MeshRenderer.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/GraphicsDriver.h"

namespace {

constexpr Rgba kRed{1, 0, 0, 1}, kGreen{0, 1, 0, 1}, kBlue{0, 0, 1, 1};

// Graphics start once for the whole suite and without a visible window. Each test then sets a
// screen of 64 by 36 pixels, which keeps reading the picture cheap.
struct CanvasDrawingTest : CanvasTest {
  static void SetUpTestSuite() {
    Graphics::start(Display::Hidden);
    keepGraphicsDriver();
  }
  static void TearDownTestSuite() { Graphics::stop(); }
  CanvasDrawingTest() { Screen::pixels = {64, 36}; }

  Object& placeColour(const Rgba& colour, Object& parent, Vec2 position, Vec2 size) {
    Object& object = place("colour", parent, position, size);
    object.get<Image>()->setColour(colour);
    return object;
  }

  // The place is given in canvas units from the middle of the canvas.
  static Rgba8 seenAt(Vec2 units) {
    step();
    Vec2 pixel = units / Screen::unitsPerPixel() + Screen::pixels * 0.5f;
    return Graphics::picture()->pixel(int(pixel.x), int(Screen::pixels.y - pixel.y));
  }
};

// Fails each time it is drawn.
struct BrokenGraphic : Graphic {
  static const Class description;
  Vec2 naturalSize(float) override { return Vec2(0); }
  void draw(FlatMesh&) override { throw std::runtime_error("no ink"); }
};
const Class BrokenGraphic::description = Class::of<BrokenGraphic, Graphic>("TestBrokenGraphic");

TEST_F(CanvasDrawingTest, APanelIsSeenHoweverDeepItLies) {
  // Widgets and the model must cover each other in the order of the tree, green, then red, then
  // blue, at whatever depth the panel lies.
  for (float depth : {0.0f, -500.0f, -7000.0f, 3000.0f}) {
    Object& panel = Object::create("panel", &canvas);
    panel.setLocalPosition({0, 0, depth});
    placeColour(kGreen, panel, {0, 0}, {800, 400});
    MeshRenderer& model = Object::create("model", &panel).add<MeshRenderer>();
    model.mesh = std::make_shared<Mesh>(Mesh::square());
    model.colour = kRed;
    model.setSharedMaterial(Material::make("Unlit"));
    model.object().setLocalScale(Vec3(300));
    // Reaches from -150 to -50, so it is seen at -100 and leaves the model free at 100.
    placeColour(kBlue, panel, {-100, 0}, {100, 100});
    EXPECT_EQ(seenAt({300, 0}), kGreen.to8()) << depth;
    EXPECT_EQ(seenAt({100, 0}), kRed.to8()) << depth;
    EXPECT_EQ(seenAt({-100, 0}), kBlue.to8()) << depth;
    // Gone at once, so that the panel of the next depth is not drawn together with this one.
    panel.destroyNow();
  }
}

TEST_F(CanvasDrawingTest, AWidgetThatCannotBeDrawnHidesNoOther) {
  Object::create("broken", &canvas).add<BrokenGraphic>();
  placeColour(kGreen, canvas, {0, 0}, {200, 200});
  EXPECT_EQ(seenAt({0, 0}), kGreen.to8());
  // Looks a second time because seenAt draws a new frame, in which the broken widget fails again
  // without another line in the log.
  EXPECT_EQ(seenAt({0, 0}), kGreen.to8());
  EXPECT_EQ(logged().size(), 1u) << "told once, not with every frame";
}

}  // namespace

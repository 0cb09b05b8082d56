// Shows the tiles of a texture one after another, from the upper left. The lowest row is not shown.
//
//   <plane material="Materials/Smoke"><TextureAnimation rowCount="4" colCount="4" fps="12"/></plane>
#include "engine/base/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Class.h"

class TextureAnimation final : public Component {
 public:
  static const Class description;

  int rowCount = 1, colCount = 1;
  int fps = 2;
  bool isLoop = true;

  void onFirstFrame() override {
    curCol = rowCount - 1;
    material().tiling = material().offset = Vec2(scale());
  }

  void onFrame() override {
    if (isEnd) return;
    if (curTime < lastTime + 1.0f / float(fps)) {
      curTime += Clock::delta();
      return;
    }
    if (curRow >= rowCount && !nextRow()) return;
    material().offset = Vec2(float(curRow), float(curCol)) * scale();
    lastTime = curTime;
    ++curRow;
  }

 private:
  Material& material() { return object().get<Renderer>()->material(); }
  float scale() const { return 1.0f / float(colCount); }

  // Answers whether there is one.
  bool nextRow() {
    curRow = 0;
    if (--curCol > 0) return true;
    curCol = colCount - 1;
    isEnd = !isLoop;
    return isLoop;
  }

  int curRow = 0, curCol = 0;  // the place in a row, and the row from below
  float curTime = 0, lastTime = 0;
  bool isEnd = false;
};
const Class TextureAnimation::description =
    Class::of<TextureAnimation>("TextureAnimation").FIELDS(TextureAnimation, rowCount, colCount, fps, isLoop);

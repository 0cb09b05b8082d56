/*
 * Turns draw lists and flat triangles into OpenGL calls. look comes first: it uploads the values
 * shared by the programs and sets m_air, which goes to Programs::use in later calls. For a list,
 * load puts the bodies into one buffer, and drawBatch draws a batch's part of it with one
 * instanced call. Solid and flat drawing have a vertex array each and set the depth test and
 * culling themselves, so they can alternate.
 */
#include "engine/render/gl/Painter.h"

#include "engine/render/Mesh.h"
#include "engine/render/gl/Attribute.h"
#include "engine/render/gl/MeshBuffers.h"
#include "engine/render/gl/Programs.h"

namespace {

// The values that all programs share, in the order in which Programs.cpp declares them.
struct Frame {
  // Whole Vec4s throughout, which leaves no gaps under the std140 rules; a lone float or Vec3
  // would shift what follows.
  Mat4 view, lampView;
  Vec4 eye, towardsLamp, lamp, air, rise, rim, fogColour, fog;
};

constexpr float kRim = 0.35f;

Vec4 vectorOf(const Rgba& colour) {
  return {colour.r, colour.g, colour.b, colour.a};
}

Vec4 valuesOf(const Fog& fog) {
  if (fog.isClear) return {0, 1, 0, 0};
  // With these values end * part - distance * part runs from 1 at the start to 0 at the end: for
  // 10 to 60, part is 0.02, and distance 35 gives 1.2 - 0.7 = 0.5. The lower bound prevents a
  // division by 0.
  float part = 1 / std::max(fog.end - fog.start, 0.0001f);
  return {fog.density, fog.end * part, part, 0};
}

const void* offsetAt(std::size_t offset) {
  return reinterpret_cast<const void*>(offset);
}

void setBlending(const Material& material, bool isOpaque) {
  if (isOpaque) return glDisable(GL_BLEND);
  bool glows = material.shader().blend == Shader::Blend::Glow;
  glEnable(GL_BLEND);
  // Alpha has factors of its own, so that layers add up: 0.5 over 0.5 gives 0.5 + 0.5 * 0.5 =
  // 0.75.
  glBlendFuncSeparate(GL_SRC_ALPHA, glows ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA, GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

// The front of a triangle is where its corners run clockwise, as seen on the screen, unless it is mirrored.
void showSides(const Material& material, bool isMirrored) {
  Shader::Sides sides = material.shader().sides;
  glFrontFace(isMirrored ? GL_CCW : GL_CW);
  glCullFace(sides == Shader::Sides::Back ? GL_FRONT : GL_BACK);
  sides == Shader::Sides::Both ? glDisable(GL_CULL_FACE) : glEnable(GL_CULL_FACE);
}

}  // namespace

void Painter::look(const View& view, const Setting& setting) {
  const Light& light = setting.light;
  const Fog& fog = Atmosphere::fog;
  m_air = fog.isOn && setting.hasFog ? static_cast<int>(fog.mode) : -1;
  // air + rise * y is the sky's light for a normal pointing up and the ground's for one pointing
  // down: 0.5 and 0.36 give 0.43 + 0.07 and 0.43 - 0.07.
  const Vec4 sky = vectorOf(light.sky), ground = vectorOf(light.ground);
  Frame frame{
      .view = view.matrix,
      .lampView = setting.lampView,
      .eye = Vec4(view.eye, 1),
      .towardsLamp = Vec4(-normalized(light.direction), 0),
      .lamp = vectorOf(light.lamp),
      .air = (sky + ground) * 0.5f,
      .rise = (sky - ground) * 0.5f,
      .rim = vectorOf(light.rim) * kRim,
      .fogColour = vectorOf(fog.colour),
      .fog = valuesOf(fog)};
  glBindBuffer(GL_UNIFORM_BUFFER, m_frame);
  glBufferData(GL_UNIFORM_BUFFER, sizeof frame, &frame, GL_STREAM_DRAW);
  glBindBufferBase(GL_UNIFORM_BUFFER, Programs::kFrame, m_frame);
}

void Painter::load(std::span<const DrawList::Body> bodies) {
  glBindVertexArray(m_solid);
  for (unsigned i = 0; i < Attribute::kCount; ++i) {
    glEnableVertexAttribArray(i);
    glVertexAttribDivisor(i, i >= Attribute::kFirstOfBody);
  }
  glBindBuffer(GL_ARRAY_BUFFER, m_bodies);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(bodies.size_bytes()), bodies.data(), GL_STREAM_DRAW);
}

void Painter::drawBatch(const DrawList::Batch& batch) {
  MeshBuffers::bind(*batch.mesh);
  // MeshBuffers::bind leaves a buffer of the mesh bound. The batch's place goes into the pointers
  // because OpenGL ES 3.0 has no first instance to pass; kTint, three Vec4s after kRows, lies 48
  // bytes further.
  glBindBuffer(GL_ARRAY_BUFFER, m_bodies);
  std::size_t first = batch.first * sizeof(DrawList::Body);
  for (unsigned i = Attribute::kFirstOfBody; i < Attribute::kCount; ++i)
    glVertexAttribPointer(i, 4, GL_FLOAT, false, sizeof(DrawList::Body),
                          offsetAt(first + (i - Attribute::kFirstOfBody) * sizeof(Vec4)));
  glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(batch.mesh->triangles().size()), GL_UNSIGNED_INT,
                          nullptr, static_cast<GLsizei>(batch.count));
}

void Painter::draw(const DrawList& list) {
  if (list.batches().empty()) return;
  load(list.bodies());
  glEnable(GL_DEPTH_TEST);
  // Equal depths must pass, or the fading bodies would fail against the depth that
  // drawDepthOfFading has just written for them.
  glDepthFunc(GL_LEQUAL);
  auto seeThrough = std::ranges::find(list.batches(), false, &DrawList::Batch::isOpaque);
  drawSurfaces({list.batches().begin(), seeThrough});
  drawDepthOfFading({seeThrough, list.batches().end()});
  // See-through surfaces must not hide each other, so they test depth without writing it. The mask
  // goes back on for what follows, glClear included.
  glDepthMask(false);
  drawSurfaces({seeThrough, list.batches().end()});
  glDepthMask(true);
}

void Painter::drawUnseen(const DrawList::Batch& look, int air) {
  constexpr DrawList::Body kAtOrigin{.rows = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}}};
  this->look({}, {});
  // look sets m_air itself, so the wanted value has to follow it.
  m_air = air;
  load({&kAtOrigin, 1});
  glEnable(GL_DEPTH_TEST);
  glDepthFunc(GL_LEQUAL);
  glDepthMask(look.isOpaque);
  drawSurfaces({&look, 1});
  glDepthMask(true);
}

void Painter::drawSurfaces(std::span<const DrawList::Batch> batches) {
  for (const DrawList::Batch& batch : batches) {
    const Material& material = *batch.material;
    Programs::use(material, material.picture(), batch.hasShadows, m_air);
    showSides(material, batch.isMirrored);
    setBlending(material, batch.isOpaque);
    drawBatch(batch);
    beginEarly(batch);
  }
}

// The software renderer collects all that is drawn, until something waits for the picture. Its threads shall not be idle
// meanwhile. A phone must not be asked for this: it would store the picture each time.
void Painter::beginEarly(const DrawList::Batch& last) {
  constexpr std::size_t kTogether = 5000;  // triangles
  if (!GlContext::isSoftware()) return;
  // From 0, a mesh of 600 indices on 30 bodies adds 200 * 30 = 6000, enough to flush.
  m_collected += last.mesh->triangles().size() / 3 * last.count;
  if (m_collected < kTogether) return;
  glFlush();
  m_collected = 0;
}

// A solid body fades as a whole: its inner parts do not shine through.
void Painter::drawDepthOfFading(std::span<const DrawList::Batch> batches) {
  glColorMask(false, false, false, false);
  for (const DrawList::Batch& batch : batches) {
    // What passes here is solid by its shader but in a see-through batch. Materials that blend by
    // nature lay down no depth, so that other see-through surfaces behind them still show.
    if (batch.material->shader().blend != Shader::Blend::Opaque) continue;
    Programs::useForShadows();
    showSides(*batch.material, batch.isMirrored);
    drawBatch(batch);
  }
  glColorMask(true, true, true, true);
}

void Painter::drawShadows(const DrawList& list) {
  load(list.bodies());
  glEnable(GL_DEPTH_TEST);
  glDepthFunc(GL_LEQUAL);
  Programs::useForShadows();
  for (const DrawList::Batch& batch : list.batches()) {
    // An open sheet may turn its back to the lamp, so both of its sides cast a shadow.
    batch.mesh->isClosed() ? showSides(*batch.material, batch.isMirrored) : glDisable(GL_CULL_FACE);
    drawBatch(batch);
  }
}

void Painter::drawFlat(const Material& material, const Texture* texture, std::span<const Corner> corners,
                       std::span<const std::uint16_t> triangles) {
  glBindVertexArray(m_flat);
  glBindBuffer(GL_ARRAY_BUFFER, m_corners);
  glBufferData(
      GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(corners.size_bytes()), corners.data(), GL_STREAM_DRAW);
  glVertexAttribPointer(
      Attribute::kPosition, 3, GL_FLOAT, false, sizeof(Corner), offsetAt(offsetof(Corner, position)));
  glVertexAttribPointer(Attribute::kUv, 2, GL_FLOAT, false, sizeof(Corner), offsetAt(offsetof(Corner, uv)));
  glVertexAttribPointer(Attribute::kCornerColour, 4, GL_UNSIGNED_BYTE, true, sizeof(Corner),
                        offsetAt(offsetof(Corner, colour)));
  for (unsigned i : {Attribute::kPosition, Attribute::kUv, Attribute::kCornerColour})
    glEnableVertexAttribArray(i);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, m_triangles);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(triangles.size_bytes()), triangles.data(),
               GL_STREAM_DRAW);

  DrawList::Body body = DrawList::bodyOf(material, Mat4(1), {});
  const Vec4* values = body.rows;
  // These inputs have no array in m_flat, so one value holds for all corners. The loop reads on
  // from rows into the fields after it, so Body must keep the order of the Attribute numbers.
  for (unsigned i = Attribute::kFirstOfBody; i < Attribute::kCount; ++i)
    glVertexAttrib4fv(i, &values[i - Attribute::kFirstOfBody].x);

  Programs::use(material, texture, false, m_air);
  setBlending(material, material.shader().blend == Shader::Blend::Opaque);
  glDisable(GL_CULL_FACE);
  // Without the depth test nothing is written to the depth either, and later triangles cover
  // earlier ones.
  glDisable(GL_DEPTH_TEST);
  glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(triangles.size()), GL_UNSIGNED_SHORT, nullptr);
}

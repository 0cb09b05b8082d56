/*
 * Puts together the source of a program from fixed texts and the two pieces a shader brings along,
 * builds it when it is first asked for, and keeps it in a map. The key is a `Kind`: the shader,
 * whether there is a picture, whether shadows fall, and the mode of the fog. These choices become
 * `#define` lines, so each program holds only the branches it needs. `Programs::use` and
 * `useForShadows` both go through the inner `use`, which leaves the program current; the uniforms
 * and the picture are set after that.
 */
#include "engine/render/gl/Programs.h"

#include "engine/render/Material.h"
#include "engine/render/gl/TextureBuffer.h"

namespace {

// Stands in front of both stages, so they agree on the block. Under `std140` the places are fixed:
// the two matrices take bytes 0 to 127, `eye` begins at 128 and `fog` at 240, which makes 256
// bytes in all. Whatever fills the buffer has to keep this order.
constexpr const char* kShared = R"(
precision highp float;
precision highp sampler2DShadow;
layout(std140) uniform Frame {
  mat4 view;
  mat4 lampView;
  vec4 eye;
  vec4 towardsLamp;
  vec4 lamp, air, rise, rim;  // light without a lamp is `air`, and more by `rise` on what faces the sky
  vec4 fogColour;
  vec4 fog;  // the density; where it is linear, how clear it is at the eye, and how much less with each metre
};
)";

// Reading the frame's values for each pixel would take the software renderer a quarter of its time. Those of a triangle cost
// it nothing.
constexpr const char* kFrameOfSurface = R"(
#ifdef SOFTWARE
flat WAY vec3 lampHere, airHere, riseHere, rimHere, fogColourHere, fogHere;
#else
#define lampHere lamp.rgb
#define airHere air.rgb
#define riseHere rise.rgb
#define rimHere rim.rgb
#define fogColourHere fogColour.rgb
#define fogHere fog.xyz
#endif
#ifdef AT_CORNERS  // it also works out there how much light a surface gets
WAY vec3 skylight;
WAY vec3 facing;  // the lamp, the sky and the eye, the last one times the way to it
#endif
)";

// `GROWTH` gives way to the shader's own lines, which run after the defaults are set and before
// anything is derived from `world`, `normal` and `side`. The normal is built from cross products
// of the body's axes, not from the axes themselves. With a scale of 2 along x, the normal (1, 1,
// 0) becomes (1, 2, 0), which is still at a right angle to the stretched edge (2, -1, 0). The
// 0.4985 moves the compared depth 0.0015 towards the lamp.
constexpr const char* kCorner = R"(
layout(location = 0) in vec3 cornerPlace;
layout(location = 1) in vec3 cornerNormal;
layout(location = 2) in vec2 cornerUv;
layout(location = 3) in vec4 cornerColour;
layout(location = 4) in vec4 row0;
layout(location = 5) in vec4 row1;
layout(location = 6) in vec4 row2;
layout(location = 7) in vec4 bodyTint;
layout(location = 8) in vec4 bodyColour;
layout(location = 9) in vec4 bodyValues;
layout(location = 10) in vec4 tiling;
uniform mat4 turning;

// None of them is `centroid`: shadows and pictures would break where triangles meet.
out vec3 place, normal, toEye;
out float towards;  // the lamp
out vec2 uv;
out vec4 tint;
flat out vec4 colour, values;
#ifdef SHADOWS
out vec3 inLamp;
#endif

// The normal in the world. It is as long as the corner's own one, whatever the scale of the body is.
vec3 outward() { return normal * (length(cornerNormal) / max(length(normal), 1e-6)); }

void main() {
  vec4 corner = vec4(cornerPlace, 1);
  vec3 world = vec3(dot(row0, corner), dot(row1, corner), dot(row2, corner));
  vec3 x = vec3(row0.x, row1.x, row2.x), y = vec3(row0.y, row1.y, row2.y), z = vec3(row0.z, row1.z, row2.z);
  // The normal stays at a right angle to the surface, also when the body is mirrored or flattened.
  vec3 yz = cross(y, z);
  normal = (yz * cornerNormal.x + cross(z, x) * cornerNormal.y + cross(x, y) * cornerNormal.z) *
           (dot(x, yz) < 0.0 ? -1.0 : 1.0);
  place = cornerPlace;
  uv = (turning * vec4(cornerUv * tiling.xy + tiling.zw, 0, 1)).xy;
  tint = bodyTint * cornerColour;
  colour = bodyColour;
  values = bodyValues;
  float side = 1.0;
  GROWTH
#ifdef SHADOWS
  // A little off the surface, which would throw shadows on itself.
  vec3 above = world + normal * (0.04 * side / max(length(normal), 1e-6));
  inLamp = (lampView * vec4(above, 1)).xyz * 0.5 + vec3(0.5, 0.5, 0.4985);
#endif
  toEye = eye.xyz - world;
  towards = dot(normal, towardsLamp.xyz);
#ifdef SOFTWARE
  lampHere = lamp.rgb, airHere = air.rgb, riseHere = rise.rgb, rimHere = rim.rgb;
  fogColourHere = fogColour.rgb, fogHere = fog.xyz;
#endif
#ifdef AT_CORNERS
  vec3 unit = normal * inversesqrt(max(dot(normal, normal), 1e-30));
  skylight = air.rgb + rise.rgb * unit.y;
  facing = vec3(dot(unit, towardsLamp.xyz), unit.y, dot(unit, toEye));
#endif
  gl_Position = view * vec4(world, 1);
}
)";

// `SOURCE` becomes the body of `surface`, which may call `picture` and `lit` in any program:
// without a picture the first gives white, and without shadows `lamplight` gives 1. Points outside
// the shadow map count as fully lit, and full shade still lets 0.15 of the lamp through. If two of
// the four lookups are dark, the sum is 2 and the result 0.575. A shader that sets
// `isBehindTheAir` keeps its colour free of fog.
constexpr const char* kSurface = R"(
in vec3 place, normal, toEye;
in float towards;
in vec2 uv;
in vec4 tint;
flat in vec4 colour, values;
uniform sampler2D mainTexture;
uniform sampler2DShadow shadows;
out vec4 result;

#ifdef PICTURE
vec4 picture(vec2 at) { return texture(mainTexture, at); }
#else
vec4 picture(vec2 at) { return vec4(1); }
#endif

#ifndef SHADOWS
float lamplight() { return 1.0; }
#else
in vec3 inLamp;
float lamplight() {
  if (any(greaterThan(abs(inLamp - 0.5), vec3(0.5)))) return 1.0;
#ifdef SOFTWARE
  return mix(0.15, 1.0, texture(shadows, inLamp));
#else
  vec2 texel = vec2(0.75) / vec2(textureSize(shadows, 0));
  float sum = 0.0;
  for (float x = -1.0; x <= 1.0; x += 2.0)
    for (float y = -1.0; y <= 1.0; y += 2.0)
      sum += texture(shadows, inLamp + vec3(vec2(x, y) * texel, 0));
  return mix(0.15, 1.0, sum / 4.0);
#endif
}
#endif

// Two tones with a soft edge between them, and a rim that lifts a body off its background.
vec4 lit(vec4 body, vec3 skylight, float toLamp, float up, float toEye) {
  float bright = smoothstep(-0.05, 0.3, toLamp) * (0.8 + 0.2 * toLamp);
  vec3 light = skylight + lampHere * (bright * lamplight());
  float away = 1.0 - max(toEye, 0.0);
  float edge = away * away * away * (0.4 + 0.6 * max(up, 0.0));  // on weak devices `pow` takes far longer
  return vec4(body.rgb * light + rimHere * edge, body.a);
}

vec4 lit(vec4 body) {
  float nearness = inversesqrt(dot(toEye, toEye));
#ifdef AT_CORNERS
  return lit(body, skylight, facing.x, facing.y, facing.z * nearness);
#else
  float shorter = inversesqrt(max(dot(normal, normal), 1e-30)) * (gl_FrontFacing ? 1.0 : -1.0);
  float up = normal.y * shorter;
  return lit(body, airHere + riseHere * up, towards * shorter, up, dot(normal, toEye) * shorter * nearness);
#endif
}

// A mode per program, since weak devices compute all branches for every pixel.
vec3 throughAir(vec3 seen) {
#ifdef AIR
  float way = length(toEye), thick = way * fogHere.x;
#if AIR == 0
  float clear = fogHere.y - way * fogHere.z;
#elif AIR == 1
  float clear = exp(-thick);
#else
  float clear = exp(-thick * thick);
#endif
  return mix(fogColourHere, seen, clamp(clear, 0.0, 1.0));
#else
  return seen;
#endif
}

bool isBehindTheAir = false;  // fog does not change it

vec4 surface() {
SOURCE
}

void main() {
  vec4 seen = surface();
  result = vec4(isBehindTheAir ? seen.rgb : throughAir(seen.rgb), seen.a);
}
)";

// The pixel stage when only depths are wanted: it writes no colour, and the depth comes from the
// triangle itself.
constexpr const char* kNothing = "void main() {}";

struct Program {
  GLuint name = 0;
  // It stays -1 if the linked program does not use the matrix. OpenGL ignores a uniform set at -1,
  // so `turn` needs no check.
  GLint turning = -1;
};
struct Kind {
  // Kinds are compared by this address, not by the text of the shader. That is why `Programs::use`
  // passes it through `firstAlike` first.
  const Shader* shader = nullptr;  // none: only depths are drawn
  bool hasPicture = false, hasShadows = false;
  int air = -1;  // the mode of the fog, or -1
  auto operator<=>(const Kind&) const = default;
};
std::map<Kind, Program> programs;
int generation = 0;  // of the connection to the graphics card for which they were built

// The back of a surface is lit in another way than its front.
bool isLitAtCorners(const Shader* shader) {
  // The pixel stage turns the normal round for back faces by `gl_FrontFacing`, which the corner
  // stage cannot know. So only shaders that show nothing but fronts may be lit at their corners.
  return GlContext::isSoftware() && shader && shader->sides == Shader::Sides::Front;
}

GLuint compile(GLenum stage, const Kind& kind, const std::string& source) {
  GLuint shader = glCreateShader(stage);
  // Mode 0 must be defined too, as the source asks `#ifdef AIR` before it looks at the number.
  // Mode 1 gives "#define AIR 1", and -1 gives no line at all.
  std::string air = kind.air < 0 ? "" : fmt::format("#define AIR {}\n", kind.air);
  // The order matters: `#version` has to be the very first line, and the defines must precede the
  // texts that test them. A source that does not compile makes the linking in `build` fail, which
  // is where errors are noticed.
  const char* parts[] = {
      "#version 300 es\n",
      air.c_str(),
      kind.hasPicture ? "#define PICTURE\n" : "",
      GlContext::isSoftware() ? "#define SOFTWARE\n" : "",
      isLitAtCorners(kind.shader) ? "#define AT_CORNERS\n" : "",
      kind.hasShadows ? "#define SHADOWS\n" : "",
      kShared,
      stage == GL_VERTEX_SHADER ? "#define WAY out\n" : "#define WAY in\n",
      kFrameOfSurface,
      source.c_str()};
  glShaderSource(shader, std::size(parts), parts, nullptr);
  glCompileShader(shader);
  return shader;
}

std::string filled(std::string program, std::string_view gap, const std::string& part) {
  // Replaces the first match only. The gap must be in the text: without it `find` returns `npos`,
  // and `replace` throws.
  return program.replace(program.find(gap), gap.size(), part);
}

std::string cornerOf(const Shader* shader) {
  return filled(kCorner, "GROWTH", shader ? shader->growth : "");
}

std::string surfaceOf(const Shader* shader) {
  return shader ? filled(kSurface, "SOURCE", shader->source) : kNothing;
}

Program build(const Kind& kind) {
  const Shader* shader = kind.shader;
  Program program{glCreateProgram()};
  for (GLuint part : {compile(GL_VERTEX_SHADER, kind, cornerOf(shader)),
                      compile(GL_FRAGMENT_SHADER, kind, surfaceOf(shader))}) {
    glAttachShader(program.name, part);
    glDeleteShader(part);  // it is deleted together with the program
  }
  glLinkProgram(program.name);
  GLint isGood = 0;
  glGetProgramiv(program.name, GL_LINK_STATUS, &isGood);
  if (!isGood) {
    char problem[1000] = "";
    glGetProgramInfoLog(program.name, sizeof problem, nullptr, problem);
    throw std::runtime_error(
        "the shader " + (shader ? shader->name : "of shadows") + " is broken: " + problem);
  }
  // `glUniform1i` works on the current program, so this comes before the texture units are set.
  // The program remembers them, and later uses need not set them again.
  glUseProgram(program.name);
  glUniformBlockBinding(program.name, glGetUniformBlockIndex(program.name, "Frame"), Programs::kFrame);
  glUniform1i(glGetUniformLocation(program.name, "mainTexture"), Programs::kPicture);
  glUniform1i(glGetUniformLocation(program.name, "shadows"), Programs::kShadows);
  program.turning = glGetUniformLocation(program.name, "turning");
  return program;
}

const Program& use(const Kind& kind) {
  // Names from an earlier connection mean nothing in a new one, so all are forgotten and built
  // again on demand. Until then the returned references stay valid, as a map does not move its
  // entries when it grows.
  if (std::exchange(generation, GlContext::generation()) != GlContext::generation()) programs.clear();
  auto [found, isNew] = programs.try_emplace(kind);
  if (isNew) found->second = build(kind);
  glUseProgram(found->second.name);
  return found->second;
}

// Many shaders differ only in how they blend, and share their programs.
const Shader& firstAlike(const Shader& shader) {
  // Holds, for each shader, the first one in the list with the same texts. If the first and third
  // of three are alike, the entries are first, second, first. It is worked out once, at the first
  // call.
  static const std::vector<const Shader*> firsts = [] {
    std::vector<const Shader*> found;
    for (const Shader& one : Shader::all())
      found.push_back(&*std::ranges::find_if(Shader::all(), [&](const Shader& other) {
        return other.source == one.source && other.growth == one.growth;
      }));
    return found;
  }();
  // The index is the distance from the start of the list, so `shader` has to be an element of
  // `Shader::all()` and not a copy.
  return *firsts[std::size_t(&shader - Shader::all().data())];
}

void turn(const Program& program, const Mat4& matrix) {
  glUniformMatrix4fv(program.turning, 1, false, &matrix[0][0]);
}

}  // namespace

void Programs::use(const Material& material, const Texture* picture, bool hasShadows, int air) {
  const Shader& shader = firstAlike(material.shader());
  // A shader that is not lit never asks for shadows, so both values of `hasShadows` lead to the
  // same program and none is built twice.
  const Program& program = ::use({&shader, picture != nullptr, hasShadows && shader.isLit, air});
  turn(program, material.turning());
  if (!picture) return;
  // The unit is chosen first, because binding a texture affects whichever unit is active, and that
  // may still be the one of the shadow map.
  glActiveTexture(GL_TEXTURE0 + kPicture);
  TextureBuffer::bind(picture);
}

void Programs::useForShadows() {
  turn(::use({}), Mat4(1));
}

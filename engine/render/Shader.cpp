#include "engine/render/Shader.h"

#include "engine/base/Console.h"

namespace {

using enum Shader::Slot;
using enum Shader::Blend;
using enum Shader::Sides;

constexpr Vec4 kWhite{1}, kNoFlash{1, 1, 1, 0}, kOne{1, 0, 0, 0};

const Shader::Property kColour{"_Color", Colour, kWhite}, kFlash{"_Color", Colour, kNoFlash},
    kTexture{"_MainTex", Texture}, kAlpha{"_Alpha", X, kOne};

// Each source is the body of the function `vec4 surface()`. It can use `tint`, which is the colour of the renderer times
// that of the corner; `colour` and `values` of the material; `uv`, `picture(uv)` and `lit(colour)`.
constexpr const char* kLit = "return lit(tint * colour * picture(uv)) * vec4(1, 1, 1, values.x);";
constexpr const char* kUnlit = "return tint * colour * picture(uv) * vec4(1, 1, 1, values.x);";

// Shadows fall on the side that the eye sees.
constexpr const char* kSeenSide = "if (dot(normal, eye.xyz - world) < 0.0) side = -1.0;";

// A flash covers the colours of the lit body. A figure of type 1 also turns pale while its alpha sinks.
constexpr std::string_view kFlashes = R"(
  body.rgb = mix(body.rgb, colour.rgb, colour.a);
  if (values.y > 0.5) body.rgb = mix(vec3(0.75, 0.8, 1.0), body.rgb, values.x);
  return body * vec4(1, 1, 1, values.x);)";
const std::string kFigure = fmt::format("vec4 body = lit(tint * picture(uv));{}", kFlashes);
// A face is a picture on the skin.
const std::string kFace = fmt::format(
    "vec4 drawn = picture(uv), body = lit(vec4(mix(tint.rgb, drawn.rgb, drawn.a), tint.a));{}", kFlashes);

// The crests of its waves are brighter, and the highest ones white.
constexpr const char* kWater = R"(
  vec4 ripples = picture(uv + values.xy) * picture(uv * 0.7 - values.yx);
  vec4 water = lit(tint * colour * ripples);
  float foam = smoothstep(0.66, 0.92, ripples.r) * 0.45;
  return vec4(mix(water.rgb * (0.85 + clamp(place.y * 4.0, 0.0, 0.6)), vec3(0.85, 0.95, 1.0), foam), water.a);)";

constexpr const char* kBar = R"(
  vec4 full = tint * colour * picture(uv);
  return uv.x <= values.x ? full : vec4(full.rgb * 0.2, full.a);)";

constexpr const char* kDissolve = R"(
  vec3 cell = floor(place * 14.0 + 0.5);
  float grain = fract(sin(dot(cell, vec3(12.9898, 78.233, 37.719))) * 43758.5453);
  if (grain < values.x) discard;
  vec4 body = lit(tint * colour * picture(uv));
  float ember = smoothstep(values.x + 0.12, values.x, grain) * step(0.001, values.x);
  return vec4(mix(body.rgb, vec3(1.0, 0.7, 0.2), ember), body.a);)";

// This draws the back sides of a slightly larger body. Only its outline is visible around the body itself.
constexpr const char *kInk = "return tint;", *kInkGrowth = "world += outward() * values.x;";

// Light that has a body: a shell is brightest at its outline, a ray in its middle.
constexpr std::string_view kShining = R"(
  float facing = dot(normal, toEye);
  float square = min(facing * facing / (dot(normal, normal) * dot(toEye, toEye)), 1.0);
  return tint * colour * picture(uv) * vec4(1, 1, 1, values.x * {});)";
const std::string kShell = fmt::format(kShining, "pow(1.0 - sqrt(square), 1.6)"),
                  kRay = fmt::format(kShining, "square");

// From the colour of the horizon to that above, with a picture on it.
constexpr const char* kSky = R"(
  vec4 drawn = picture(uv);
  isBehindTheAir = true;
  return vec4(mix(mix(colour.rgb, tint.rgb, smoothstep(0.5, 1.0, uv.y)), drawn.rgb, drawn.a), 1);)";

constexpr const char* kVeil = "return vec4(mix(picture(uv).rgb, colour.rgb, colour.a), 1);";

const std::vector<Shader> shaders = {
    {"Lit", kLit, Opaque, Front, {kColour, kTexture, kAlpha}},
    {"Unlit", kUnlit, Opaque, Front, {kColour, kTexture, kAlpha}},
    {"LitBothSides", kLit, Opaque, Both, {kColour, kTexture, kAlpha}, kSeenSide},
    {"UnlitBothSides", kUnlit, Fade, Both, {kColour, kTexture, kAlpha}},  // digits, flat effects
    {"Glow", kUnlit, Glow, Both, {kColour, kTexture, kAlpha}},
    {"Shell", kShell, Glow, Both, {kColour, kTexture, kAlpha}},
    {"Ray", kRay, Glow, Both, {kColour, kTexture, kAlpha}},
    {"Figure", kFigure, Opaque, Front, {kFlash, kTexture, kAlpha, {"_Type", Y}}},
    {"Face", kFace, Opaque, Front, {kFlash, kTexture, kAlpha, {"_Type", Y}}},
    {"Custom/CustomAlphaColor", kFigure, Opaque, Front, {kFlash, kTexture, kAlpha}},
    {"Water", kWater, Fade, Front, {kColour, kTexture, {"_WaveOffset", Values}}},
    {"Bar", kBar, Fade, Both, {kColour, kTexture, {"_FillAmount", X, kOne}}},
    {"Turning", kUnlit, Fade, Both, {kColour, kTexture, kAlpha, {"_Rotation", Matrix}}},
    {"Dissolve", kDissolve, Opaque, Front, {kColour, kTexture, {"_DissolvePercent", X}}},
    {"Ink", kInk, Fade, Back, {{"_Width", X}}, kInkGrowth},
    {"Sky", kSky, Opaque, Both, {kColour, kTexture}},
    {"Veil", kVeil, Opaque, Both, {kFlash, kTexture}},  // over a camera's finished picture
};

}  // namespace

const std::vector<Shader>& Shader::all() {
  return shaders;
}

const Shader& Shader::named(std::string_view name) {
  for (const Shader& shader : shaders)
    if (shader.name == name) return shader;
  Console::error("There is no shader \"{}\"", name);
  return shaders.front();
}

const Shader::Property* Shader::find(std::string_view name) const {
  for (const Property& property : properties)
    if (property.name == name) return &property;
  return nullptr;
}

bool Shader::usesMatrix() const {
  return std::ranges::any_of(
      properties, [](const Property& property) { return property.slot == Slot::Matrix; });
}

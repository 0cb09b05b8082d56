// How a surface looks: a shader and the values of its properties, such as "_Color" and "_MainTex".
//
//   <material shader="Water" _Color="#3377aa" _MainTex="Textures/Waves" tiling="4 4"/>
//
// Unlike other assets, a shared material may change. All its users then show the change.
#pragma once

#include "engine/render/Shader.h"
#include "engine/storage/Resources.h"

struct Texture;

struct Material : Resource {
  static constexpr bool changesWhileShared = true;
  static constexpr const char* extensions[] = {".material"};
  static std::shared_ptr<Material> read(const AssetFile& file);
  static std::shared_ptr<Material> make(std::string_view shader = "Lit");
  std::shared_ptr<Material> copy() const;

  const Shader& shader() const { return *m_shader; }
  void setShader(std::string_view name);  // properties that both have keep their values

  bool has(std::string_view property) const { return m_shader->find(property); }
  // Setting a property that the shader does not have changes nothing; reading one gives 0 or none.
  float getFloat(std::string_view property) const { return getVector(property).x; }
  Rgba getColour(std::string_view property = "_Color") const;
  Vec4 getVector(std::string_view property) const;
  Asset<Texture> getTexture(std::string_view property = "_MainTex") const;
  const Texture* picture() const { return m_texture.get(); }  // that texture, for many calls in a frame
  void setFloat(std::string_view property, float value) { setVector(property, {value, 0, 0, 0}); }
  void setInt(std::string_view property, int value) { setFloat(property, static_cast<float>(value)); }
  void setColour(std::string_view property, const Rgba& colour);
  void setVector(std::string_view property, Vec4 value);
  void setMatrix(std::string_view property, const Mat4& value);
  void setTexture(std::string_view property, Asset<Texture> texture);

  Vec2 tiling{1}, offset{0};  // of its textures

  // The matrix that turns the texture coordinates.
  const Mat4& turning() const { return m_matrix; }

  // Bodies with a lower queue are drawn first. From `kSeeThrough` on, the farthest body is drawn first.
  static constexpr int kSeeThrough = 2500;
  int renderQueue() const { return m_queue >= 0 ? m_queue : m_shader->renderQueue(); }
  void setRenderQueue(int queue) { m_queue = queue; }

 private:
  friend class DrawList;
  Material() = default;

  const Shader* m_shader = nullptr;
  int m_queue = -1;  // -1: that of the shader
  Vec4 m_colour{1}, m_values{0};
  Mat4 m_matrix{1};
  Asset<Texture> m_texture;
};

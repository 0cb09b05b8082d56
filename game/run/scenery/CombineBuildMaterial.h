// Joins the meshes of all objects below it into one of its own, which keeps their places in the lightmap. So scenery of many
// small pieces is drawn at once. The pieces are copies of one mesh.
#pragma once

#include "engine/scene/Component.h"

class CombineBuildMaterial final : public Component {
 public:
  static const Class description;

  bool combinePrefab = false;  // when it is created

  void CombineWithLightMap();
  void GetChildMaterial();    // its own renderer shows the material of the first piece
  void ResetChildMaterial();  // each piece gets the mesh, the material and the light of its template

  void onCreated() override;
};

// Sorts the meshes of a road by their names, so that each kind can be joined. It works once, and then removes itself.
class CombineRoadMeshMaterialUtils final : public Component {
 public:
  static const Class description;
  void resetRoadChilds();

 private:
  void getAllChildName(Object& from);
  bool isPiece(const Object& child) const;
  Object& groupOf(const Object& child);
  void addCombineScript();

  std::map<std::string, Ref<Object>> childDic;  // the groups by name
  std::string nameTag;                          // the time, so that each use makes new groups
};

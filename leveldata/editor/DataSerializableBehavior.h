// Shows a level-data record as a tree of scene objects, so that a designer can select, move and change its parts:
//
//   Road_1_4            holds the record of the road
//     Chunks            one object for each list of records ...
//       0-TrackChunk    ... and one for each record in it
//         Waypoints
//
//   behavior.CreateProxyObjects();      // builds the tree below the object
//   behavior.SaveProxyObjects(true);    // writes it back into the record
//
// It works only in a scene that is edited.
#pragma once

#include "engine/base/Global.h"
#include "engine/scene/Object.h"
#include "leveldata/format/IDataSerializable.h"

class CustomDataSerializableBehavior;
class DataSerializableArrayBehavior;

class DataSerializableBehavior : public Component {
 public:
  static const Class description;

  std::string encodedData;  // the record in Base64, which the scene stores
  // Stores `encodedData` after a change. The editor sets it.
  using EditorEvent = std::function<void(DataSerializableBehavior&)>;
  static inline Global<EditorEvent> editorEvent;
  bool isShowGizmos = false;  // marks show where it is

  virtual const IDataSerializableFactory* GetFactory() { return nullptr; }
  virtual IDataSerializable GetDataSerializable() { return {}; }
  virtual void SetDataSerializable(const IDataSerializable& /*data*/) {}

  void Init();  // reads the stored record if there is none
  void UpdateData() { LoadEncodedData(encodedData); }
  void LoadEncodedData(const std::string& text);
  std::string SaveEncodedData();  // with all that the tree says now

  void CreateProxyObjects();
  void RemoveProxyObjects();
  // With `isSaveButton`, the obstacles and scenery of the schemes become records, too.
  void SaveProxyObjects(bool isSaveButton);

  Ref<DataSerializableArrayBehavior> GetArrayBehavior(std::string_view fieldName);
  Ref<DataSerializableBehavior> FindParentWithDataOfType(const Record& type) const;
  template <class T>
  std::shared_ptr<T> FindParentDataWithDataOfType() const {
    const Object* parent = object().parent();
    return parent ? dataAbove(parent->parent(), T::description).template as<T>() : nullptr;
  }
  Ref<DataSerializableBehavior> GetParentDataSerializableBehavior() const;
  static Ref<DataSerializableBehavior> rootAbove(const Object& object);  // the nearest that is no proxy

  const std::shared_ptr<CustomDataSerializableBehavior>& GetCustomDataSerializableBehavior();
  void UpdateEncodedDataThroughSerializedObject();

  void onCreated() override { Init(); }
  void onFrame() override;
  void onLateFrame() override;
  void onOverlay() override;

  // The same for any record and the objects below any other.
  static void CreateProxyObjects(Object& parent, const IDataSerializable& record);
  static void SaveProxyObjects(Object& parent, const IDataSerializable& record, bool isSaveButton);

 private:
  static IDataSerializable dataAbove(Object* from, const Record& type);
  void UpdateCustomDataSerializableBehavior();
  void UpdateDataFromTransform(const IDataSerializable& data, bool& dirty) const;

  const Record* m_customFor = nullptr;  // the class of the record for which `m_custom` was made
  std::shared_ptr<CustomDataSerializableBehavior> m_custom;  // none when the record has no rules of its own
};

// What the level editor has to know of a stored field. Lists with a factory get scene objects of their own,
// one for each record; everything else is edited inside its owner.
//
//   .field("chunks", &SegmentSequence::chunks)
//   .mark(DataSerializable{.factory = &TrackChunkFactory::Instance, .editorName = "路段"})
#pragma once

class IDataSerializableFactory;

struct DataSerializable {
  const IDataSerializableFactory* factory = nullptr;
  const char* editorName = "";  // label
  bool inlineEditing = true;    // false: a single record gets a scene object too
  bool editable = true, visible = true;
};

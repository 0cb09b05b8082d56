// How the level editor shows a stored field. For a list with a factory it makes a scene object for each record of the
// list. All other fields are edited together with the record that has them.
//
//   .field("chunks", &SegmentSequence::chunks)
//   .mark(DataSerializable{.factory = &TrackChunkFactory::Instance, .editorName = "路段"})
#pragma once

class IDataSerializableFactory;

struct DataSerializable {
  const IDataSerializableFactory* factory = nullptr;
  const char* editorName = "";  // the label in the editor
  bool inlineEditing = true;    // false: the editor makes a scene object also for a single record
  bool editable = true, visible = true;
};

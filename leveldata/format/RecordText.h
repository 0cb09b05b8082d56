// Level data as XML, for people. Plain values are attributes, and default values are left out.
//
//   <SegmentSequence>
//     <chunks>
//       <TrackChunk trackType="Snow"> ... </TrackChunk>
//
// The root element has the name of its record class. Everything that the binary format can store can be written as XML
// and read back.
#pragma once

#include "leveldata/format/IDataSerializable.h"

namespace RecordText {

std::string write(const IDataSerializable& record, const IDataSerializableFactory& factory);
// Errors begin with the file and the line, as "name:12". `name` is the file from which the text comes.
IDataSerializable read(const std::string& text, const std::string& name,
                       const IDataSerializableFactory& factory);
// The file and the line of a part: "obstacles/0/trapControls/2" is the third trap of the first scheme, and
// "builds/0/buildList/buildName=Well" a piece of scenery. For what the text does not have, it answers the line of what that
// would stand in.
std::string place(const std::string& text, const std::string& name, const std::string& part);

}  // namespace RecordText
